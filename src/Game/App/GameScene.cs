using Game.Daily;
using Game.Events;
using Game.Goals;

namespace Game.App;

/// <summary>Builds everything that lives as long as the game.</summary>
public static class GameScene
{
    /// <summary>With the boot screen, behind which the game appears.</summary>
    public static void Start(Stage stage)
    {
        Theme.Current.Switch(KDRUserSettings.wasDarkModeEnabled, animated: false);
        stage.Root.Add(new KDRLoadingScreenController { BuildGame = () => Build(stage) });
    }

    /// <param name="logic">For games that derive from Spider's.</param>
    public static SpiderGameManager Build(Stage stage, SpiderGameLogic? logic = null)
    {
        logic ??= new();
        var settings = new SpiderUserSettings();
        return stage.Root.Add(new SpiderGameManager
        {
            gameSettings = settings,
            gameLogic = logic,
            // the managers, which are loaded and saved in this order
            Children =
            [
                new KDRThreadManager(),
                new KDRStorageManager(),
                new KDRNetworkingManager(),
                new KDRServerTimeManager(),
                new KDRPlayerIDManager(),
                new KDRLinkManager(),
                new SpiderAnalytics(),
                new SpiderABTestManager(),
                new SpiderNotificationManager(),
                new KDRAdManager(),
                new KDRTimerManager(),
                new KDRTweenManager(),
                new SpiderProgressionManager(),
                logic,
                new SpiderPlayableWinningDealsManager(),
                new SpiderDailyChallengesManager(),
                new SpiderUIManager(),
                new SpiderNumberedDealsManager(),
                new SpiderGoalsManager(),
                new SpiderEventsHubManager(),
                new SpiderHolidayEventsManager(),
                new SpiderTravelEventsManager(),
                new SpiderInputManager(logic),
                new SpiderAudioManager { settings = settings },
                new SpiderMusicManager { musicProvider = new KDRTravelEventsMusicProviderSO() },
            ],
        });
    }
}
