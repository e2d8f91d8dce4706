/*
 * Wires a Spider scene for leagues by replacing its game manager, UI manager, analytics and audio.
 * BuildOn passes a LeagueGame and this variant to GameScene, which gets the parts from the Create
 * methods. The manager then attaches the avatars and the leagues as sub-managers, built from the
 * sample configuration. Calls that come back from the UI or the leagues, such as a forfeit or a
 * new game from the play menu, reach the game logic through Logic.
 */
using Engine.Scene;
using Engine.Widgets;
using Game.App;
using Game.Competition;
using Game.EngineServices;
using Game.Screens;
using Game.Spider;
using Game.UI;
using static Game.Competition.ZRKLeaguesAudioType;

namespace Play;

/// <summary>All that a game derives to have leagues.</summary>
public sealed class LeagueVariant : GameVariant
{
    /// <summary>
    /// The cast holds because BuildOn creates no other logic than LeagueGame. It needs the game
    /// manager's instance, so it can't be used before the scene exists.
    /// </summary>
    private static LeagueGame Logic => (LeagueGame)KDRGameManagerBase.instance!.gameLogicBase;

    /// <summary>
    /// Can be set in an initializer before BuildOn to replace the popups' templates; Build takes
    /// the defaults.
    /// </summary>
    public ZRKLeaguesLazyLoadingDefinitions Templates { get; init; } = DefaultTemplates;

    public static ZRKLeaguesLazyLoadingDefinitions DefaultTemplates => new() { leaguesInfoPopupTemplate = () => new(Screens.CreateHelp) };

    public static SpiderGameManager Build(Stage stage) => new LeagueVariant().BuildOn(stage);

    public SpiderGameManager BuildOn(Stage stage) => GameScene.Build(stage, new LeagueGame(), this);

    public override SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers) =>
        new Manager { gameSettings = settings, gameLogic = logic, Children = managers };

    public override SpiderUIManager CreateUIManager() => new Screens(Templates);

    public override SpiderAnalytics CreateAnalytics() => new Analytics();

    public override SpiderAudioManager CreateAudioManager(SpiderUserSettings settings) => new Audio { settings = settings };

    private sealed class Manager : ZRKGameManager
    {
        public override ZRKLocStringConfiguration GetLocStrings() => SampleLeagues.MenuTexts;

        protected override void AttachRequiredSubManagers()
        {
            ZRKLeaguesConfiguration configuration = SampleLeagues.CreateConfiguration();
            // The starting deals take their bots from this same configuration object, so the
            // opponents in them are the ones that the lowest tier knows.
            var leagues = new Leagues(configuration) { leaguesStartingDeals = SampleLeagues.CreateStartingDeals(configuration) };
            // The holder for a suspended game is set before the leagues are attached, so they
            // never run as a sub-manager without it.
            leagues.InitSuspendedGame(new SuspendedLeagueGame());
            AddSubManager(new LeagueAvatars());
            AddSubManager(leagues);
        }

        protected override void OnFirstUpdateFinished()
        {
            base.OnFirstUpdateFinished();
            // Offers the leagues once the first update is complete, and only on a fresh install.
            // Declining has no further effect, as no callback is given.
            if (isFreshInstall) ZRKLeaguesUIManager.ShowLeagueModePopup(onDenied: null);
        }
    }

    private sealed class Leagues(ZRKLeaguesConfiguration configuration) : ZRKLeaguesManager(configuration)
    {
        public override bool CanForfeitLeaguesGame() => true;

        /// <summary>
        /// Ends in LeagueGame.Complete with a score of -1, so a forfeit is ranked, booked and saved
        /// like any finished game.
        /// </summary>
        public override void ForfeitLeaguesGame() => Logic.Forfeit();
    }

    private sealed class Screens(ZRKLeaguesLazyLoadingDefinitions templates) : ZRKUIManager
    {
        private const float PictureSize = 360;

        public override ZRKLeaguesLazyLoadingDefinitions leaguesDefinitions => templates;

        /// <summary>The player's own choice stays.</summary>
        protected override void InitSupportedOrientations() { }

        protected override KDRPlayMenuController BuildPlayMenuController() => new SpiderPlayMenuController();

        /// <summary>
        /// Deals the relaxed game. If a league game is active, LeagueGame.DealGame suspends it on
        /// the way.
        /// </summary>
        protected override void DealNewGameFromPlayMenu() => Logic.DealNewRandomGame();

        /// <summary>
        /// The number of moves follows the constant, but the sentence about winning and losing
        /// points is fixed text. It describes the 6, 3, 0 and -2 in
        /// SampleLeagues.CreateConfiguration and has to change with them.
        /// </summary>
        public static KDRFTUEHelpElements CreateHelp() => new(
            Page("", $"You and three others play the same deal for {LeagueGame.MovesInGame} moves. Each card that you turn or clear counts."),
            Page("events/motifs/star", "The first two places win points, the last one loses some. With enough of them you go up a league."))
        {
            header = { Text = "Leagues" },
        };

        private static KDRPaginatedPopupPage Page(string art, string text) => new() { Picture = new Icon { Art = art, Size = new(PictureSize) }, pageText = text };
    }

    private sealed class Analytics : ZRKAnalyticsManager;

    private sealed class Audio : SpiderAudioManager
    {
        public override KDRCoreAudioHooks coreAudioHooks { get; } = new Sounds();
    }

    private sealed class Sounds : ZRKCoreAudioHooks
    {
        public Sounds()
        {
            // Each type in Single has one sound, and a second entry for the same type would
            // replace the first.
            foreach ((ZRKLeaguesAudioType type, string name) in new[]
            {
                (NextButtonPressed, "tap"), (HubWindowAppear, "flourish"), (OpponentsReadySound, "appear"), (ResultsScreenPointsSound, "count-done"),
                (NewTierPopupSound, "trophy"), (NewTierClosePopupSound, "tap"),
            }) leaguesAudioHooks.Single[type] = Sound(name);
            // Sound is called once and its result repeated, so all six entries are the same
            // object; the two ticks below work alike.
            leaguesAudioHooks.Series[GainPointsSounds] = [.. Enumerable.Repeat(Sound("coin", isFrequent: true), 6)];
            leaguesAudioHooks.Series[LosePointsSounds] = [.. Enumerable.Repeat(Sound("tick", isFrequent: true), 2)];
            leaguesAudioHooks.Series[PlayerPassSounds] = goalAwarded;
        }
    }
}
