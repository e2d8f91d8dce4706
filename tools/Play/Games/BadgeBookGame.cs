using Engine.Scene;
using Game.App;
using Game.Events;
using Game.Spider;

namespace Play;

/// <summary>The game of a player who has completed every event for over a year, with the badge book open over the hub.</summary>
public sealed class BadgeBookGame : SpiderGameLogic
{
    private const int Weeks = 60;

    public static void Build(Stage stage) => GameScene.Build(stage, new BadgeBookGame());

    public override bool IsFirstDeal() => false;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        Stage.Post(OpenBook); // the events have their first update after this one
    }

    private static void OpenBook()
    {
        KDREventsHubManager hub = KDREventsHubManager.instance!;
        hub.RemoveEventSuppression();
        hub.AttemptRewardCollectionRestore("holiday", Weeks);
        hub.AttemptRewardCollectionRestore("travel", Weeks);
        hub.ShowEventsHub(showInstantly: true);
        hub.ShowEventsRewardCollection();
    }
}
