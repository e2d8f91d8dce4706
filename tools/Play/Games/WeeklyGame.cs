using Engine.Scene;
using Game.App;
using Game.Spider;
using Game.Weekly;

namespace Play;

/// <summary>A game without the events hub, in which the weekly event runs; a new player doesn't have to wait for it.</summary>
public sealed class WeeklyGame : SpiderGameLogic
{
    public static void Build(Stage stage) => GameScene.Build(stage, new WeeklyGame(), new WithoutHub());

    public override bool IsFirstDeal() => false;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        Stage.Post(Announce); // the event has its first update after this one
    }

    private void Announce()
    {
        KDRWeeklyEventsManager weekly = KDRWeeklyEventsManager.instance!;
        weekly.ForceDelayedStartHasPassed();
        if (!IsGameInProgress() || IsTutorialDeal()) DealNewRandomGameWithNumSuits(1); // beside a tutorial the event's button is hidden
        _ = weekly.AttemptToShowEndEventPrompt() || weekly.AttemptToShowStartupPrompt() || weekly.AttemptToShowWeeklyEventsEndingSoonPopup();
    }

    private sealed class WithoutHub : GameVariant
    {
        public override Node[] CreateEventManagers() => [new SpiderWeeklyEventsManager()];
    }
}
