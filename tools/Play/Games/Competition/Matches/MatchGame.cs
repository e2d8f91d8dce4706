/*
 * Adds matches against recorded opponents to Spider, started from the play menu. The menu's
 * callback leaves any current match and requests a new one; DoStartMultiplayerMatch then closes
 * the game on the table and hands control to a MatchReplayer, which deals the match through
 * DealGame. Any deal that isn't a fresh one of type Multi leads out of the matches again. The
 * variant adds the match source to the scene, and the manager starts it before the menu appears.
 */
using Engine.Scene;
using Game.App;
using Game.CardGame;
using Game.Competition;
using Game.EngineServices;
using Game.Screens;
using Game.Spider;

namespace Play;

/// <summary>A Spider in whose play menu one can ask for a recorded opponent.</summary>
public sealed class MatchGame : GameAgainstOthers
{
    /// <summary>
    /// Read only when the replayer is created, at the first match; later matches reuse that
    /// replayer and its duration.
    /// </summary>
    public float MatchSeconds { get; init; } = 90;

    /// <summary>
    /// Null until a match has been started.
    /// </summary>
    public MatchReplayer? Match => multiplayerReplayer as MatchReplayer;

    public static void Build(Stage stage) => Build(stage, new());

    public static SpiderGameManager Build(Stage stage, MatchGame logic) => GameScene.Build(stage, logic, new Variant());

    /// <summary>Any other game ends the matches.</summary>
    public override void DealGame(KDRDealBase? deal, bool isReplay)
    {
        // The replayer's own deals are of type Multi and no replays, so they pass without ending
        // the match that they belong to.
        if (isReplay || deal?.type != KDRDealBase.Type.Multi) LeaveMatches();
        base.DealGame(deal, isReplay);
    }

    public void LeaveMatches()
    {
        // A running match counts as forfeited. Between matches only the offer of a rematch is
        // withdrawn, and without a replayer nothing happens.
        if (Match is { IsPlayingMatch: true }) OnMultiplayerMatchForfeited();
        else Match?.OnRematchQuit();
    }

    protected override void DoStartMultiplayerMatch(KDRMultiplayerGhostMatches matches)
    {
        // The game on the table is counted as lost and ended before the replayer takes over, so it
        // can't go on behind the match.
        LoseGame(isReplay: false);
        logicStateBase.EndGame();
        MatchReplayer match = Match ?? new(MatchSeconds);
        match.InitializeReplayer(matches, OnMultiplayerMatchEnded, OnMultiplayerEnded);
        // Set before DealNextMatch, because Match and the code that asks it read the replayer from
        // this field.
        multiplayerReplayer = match;
        match.DealNextMatch();
    }

    private sealed class Variant : GameVariant
    {
        public override SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers) =>
            new Manager { gameSettings = settings, gameLogic = logic, Children = [.. managers, MatchSource.Create()] };

        public override SpiderUIManager CreateUIManager() => new Screens();
    }

    private sealed class Manager : SpiderGameManager
    {
        protected override void DoFirstUpdate()
        {
            base.DoFirstUpdate();
            // The source must be in the scene by now, which Variant sees to by adding it to the
            // managers.
            MatchSource.instance!.DoFirstUpdate();
            UI.ShowPlayMenu();
        }
    }

    private sealed class Screens : SpiderUIManager
    {
        protected override void InitPlayMenu()
        {
            base.InitPlayMenu();
            playMenu.SetPlayMenuButtonLocalization(PlayMenuButtons.Multiplayer, LocKey.KDR.PLAY_MULTIPLAYER);
            playMenu.SetPlayMenuButtonCaption(PlayMenuButtons.Multiplayer, "The same deal, against the clock");
            playMenu.SetPlayMenuButtonCallback(PlayMenuButtons.Multiplayer, () =>
            {
                var game = (MatchGame)GameManager.gameLogicBase;
                DismissPlayMenu();
                // Comes before the request, so that a match still being played is forfeited and
                // not carried into the next one.
                game.LeaveMatches();
                game.RequestMultiplayerMatch();
            });
        }
    }
}
