/*
 * Puts up the boot screen and, through its callback, assembles the managers that run the game.
 * Start sets the theme and hands Build over as a delegate, so constructing the game is left to the
 * boot screen. Build fills in a default logic and variant, lets the variant create the managers a
 * derived game may replace, and adds the finished game manager to the stage's root.
 */
using Game.Ads;
using Game.Competition;
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.Services;

namespace Game.App;

/// <summary>Builds everything that lives as long as the game.</summary>
public static class GameScene
{
    /// <summary>With the boot screen, behind which the game appears.</summary>
    public static void Start(Stage stage)
    {
        // Comes before the boot screen is created, so that the screen is already built under the
        // player's choice.
        Theme.Current.Switch(KDRUserSettings.wasDarkModeEnabled);
        stage.Root.Add(CreateBootScreen(() => Build(stage), KDRUserDataRightsConsentHandler.AttemptToShow));
    }

    /// <summary>It goes as soon as the table stands: waiting for ten even frames would make the start noticeably longer.</summary>
    public static KDRLoadingScreenController CreateBootScreen(Action buildGame, Func<Action, bool>? attemptToShowConsent = null) =>
        new() { BuildGame = buildGame, AttemptToShowConsent = attemptToShowConsent, fadeTime = 0.25f, maxFrameStabilizationWaitTime = 0 };

    /// <param name="logic">For games that derive from Spider's.</param>
    public static SpiderGameManager Build(Stage stage, SpiderGameLogic? logic = null, GameVariant? variant = null)
    {
        // Settled once here, because the same instance goes to the game manager, into the list and
        // to the input manager; separate ones would not share their state.
        logic ??= new();
        variant ??= new();
        var settings = new SpiderUserSettings();
        // The list is evaluated before CreateGameManager is entered, so a manager's constructor
        // can't count on the game manager being there.
        return stage.Root.Add(variant.CreateGameManager(settings, logic,
            // the managers, which are loaded and saved in this order
            [
                new KDRThreadManager(),
                new KDRStorageManager(),
                new KDRNetworkingManager(),
                new KDRServerTimeManager(),
                new KDRUserDataRightsManager(),
                new KDRPlayerIDManager(),
                new KDRLinkManager(),
                variant.CreateAnalytics(),
                new SpiderABTestManager(),
                new SpiderNotificationManager(),
                new SpiderAdManager(),
                new KDRTimerManager(),
                new KDRTweenManager(),
                new SpiderProgressionManager(),
                logic,
                new SpiderPlayableWinningDealsManager(),
                variant.CreateDailyChallengesManager(),
                variant.CreateUIManager(),
                new SpiderNumberedDealsManager(),
                new KDRLocalLeaderboardsManager(),
                new KDRSocialManager(),
                new SpiderHelpDeskProvider(variant.HelpDesk),
                new SpiderEmailCustomerServiceProvider(),
                new SpiderGoalsManager(),
                .. variant.CreateEventManagers(),
                new KDRCrossPromoManager(),
                new SpiderInputManager(logic),
                SilentBehindBootScreen(variant.CreateAudioManager(settings)),
                new SpiderMusicManager { musicProvider = new KDRTravelEventsMusicProviderSO() },
            ]));
    }

    private static SpiderAudioManager SilentBehindBootScreen(SpiderAudioManager audio)
    {
        // A delegate and not a value: a bool read here would stay as it was while the game was
        // being built.
        audio.MustBeSilent = () => KDRLoadingScreenController.isLoadingScreenVisible;
        return audio;
    }
}
