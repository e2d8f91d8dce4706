/*
 * Connects the managers and the game logic to the life of the app. DoFirstUpdate wakes them in a
 * fixed order, DoUpdate then drives them with the time values of the frame, and OnPause and
 * OnResume stop and resume the play time. OnBlockingViewDismissed does the same kind of resuming
 * once dialogs are gone. Managers reached with "!" have to exist by then, while those reached with
 * "?." may be missing or switched off and are skipped.
 */
using System.Text;
using Game.Competition;
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.Services;
using Game.Weekly;

namespace Game.App;

/// <summary>The one object through which every part reaches the running game.</summary>
public partial class SpiderGameManager : KDRGameManagerBase
{
    /// <summary>The deals that new players get first.</summary>
    public KDRDealScriptableObject[] tutorialDeals { get; private set; } = [];

    /// <summary>
    /// Null while there is no manager or the running one is of another class.
    /// </summary>
    public static SpiderGameManager? AsGM => instance as SpiderGameManager;

    public required SpiderGameLogic gameLogic { get; init; }

    public required SpiderUserSettings gameSettings { get; init; }

    /// <summary>
    /// Base class code reaches the same object through this, without knowing the Spider type;
    /// baseSettings does likewise for the settings.
    /// </summary>
    public override KDRGameLogic gameLogicBase => gameLogic;

    public override KDRUserSettings baseSettings => gameSettings;

    public override string GetAppTitle() => KDRLocalization.Get(LocKey.Game.APPTITLE);

    /// <summary>Of the deal on the table, or else of the next one.</summary>
    public bool IsCurrentGameModeOrGameSettingSpiderette() => gameLogic.currDeal?.isSpiderette ?? gameSettings.selectedGameModeIsSpiderette;

    // dialogs stop the play time, and hints have waited in vain behind them
    public override void OnBlockingViewDismissed()
    {
        base.OnBlockingViewDismissed();
        // With another view up or coming, or with no game in play, nothing resumes. tellsIfStuck
        // isn't cleared then, so the message waits for a later dismissal.
        if (KDRUIManager.instance!.WillAnyViewBeShowing() || !gameLogic.IsGameInProgress()) return;
        gameLogic.hintManager.ScheduleAutoHints();
        gameLogic.AdjustGameplayTimerForResumedFocus();
        if (!tellsIfStuck) return;
        // Cleared before the message is asked for: if that shows a view, its dismissal leads back
        // here and must not ask again.
        tellsIfStuck = false;
        gameLogic.AttemptToShowOutOfMovesMessage();
    }

    /// <summary>
    /// The order counts. The theme is switched before the UI manager starts, so that what it builds
    /// has the chosen colours from the beginning, and the tutorial deals are read before the game
    /// logic starts and may want them.
    /// </summary>
    protected override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        KDRABTestManager.instance!.DoFirstUpdate();
        KDRAdManager.instance!.DoFirstUpdate();
        // The ads are initialized in either case; whether they are enabled decides just about
        // loading them.
        KDRAdManager.instance.InitializeAds(loadAds: KDRAdManager.instance.AreAdsEnabled(requireFacade: false));
        KDRAnalyticsManager.instance!.DoFirstUpdate();
        KDRCrossPromoGameList.SendInstalledGameCheckEvent();
        KDRABTestManager.instance.InitializeTests(isFreshInstall);
        tutorialDeals = ReadTutorialDeals();
        Theme.Current.Switch(gameSettings.isDarkModeEnabled);
        // Hands over the method, not its result, so the limiter can ask again later whether such
        // tweens are running.
        AddFrameRateLimiterBlocker(KDRTweenManager.instance!.AreBlockFrameRateTweenersActive);
        KDRUIManager.instance!.DoFirstUpdate();
        KDRTouchInputManager.instance!.DoFirstUpdate();
        gameLogic.DoFirstUpdate();
        gameLogic.AcceptPackRestoreLinks();
        KDRAudioManager.instance!.DoFirstUpdate();
        KDRPlayableWinningDealsManager.instance!.DoFirstUpdate();
        KDRNotificationManager.instance!.DoFirstUpdate();
        KDRProgressionManager.instance?.DoFirstUpdate();
        KDRProgressionManager.instance?.SetProgressionProfile(playerProfile);
        SpiderNumberedDealsManager.instance!.DoFirstUpdate();
        KDRGoalsManager.instance?.DoFirstUpdate();
        KDRHolidayEventsManager.IfEnabled?.DoFirstUpdate();
        SpiderTravelEventsManager.gameInstance?.InitializeTravelEvents();
        SpiderMusicManager.gameInstance?.DoFirstUpdate();
        KDREventsHubManager.IfEnabled?.DoFirstUpdate();
        KDRWeeklyEventsManager.IfEnabled?.LoadRemoteConfigData();
        KDRWeeklyEventsManager.IfEnabled?.DoFirstUpdate();
        KDRTimedEventLibraryManager.instance?.DoFirstUpdate();
        KDRDailyChallengesManager.instance?.DoFirstUpdate();
        KDRCrossPromoManager.instance?.DoFirstUpdate();
        // Passes a method to be called with the answer, which is why this stands after the first
        // update of the UI.
        IsCustomerServiceResponseWaiting(SpiderUIManager.gameInstance.UpdateCustomerServiceBadging);
        KDRUserDataRightsManager.instance?.DoFirstUpdate();
        KDRTimerManager.instance!.StartCountdownTimer(SpiderAnalytics.SecondsToFirstSnapshot, _ => SpiderAnalytics.gameInstance?.UpdateSettingsParameters());
        ShellAnalytics.Started(gameLogic.statisticsBase.numGamesEverStarted);
        KDRSocialManager.instance?.DoFirstUpdate();
        ScheduleUserAuthentication();
        // A game can be in progress right at the start; its winning animation is then prepared
        // now, as no new deal comes first.
        if (gameLogic.IsGameInProgress()) gameLogic.CacheWinningAnimation();
        DeleteOldNotificationChannels();
    }

    /// <summary>
    /// Timers, tweens and touches go before the game logic, and the game logic before the UI, so
    /// that the UI works with this frame's state. The frame rate limiter comes last, when the
    /// others have had their turn.
    /// </summary>
    protected override void DoUpdate(KDRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        KDRThreadManager.instance!.DoUpdate(timeVals);
        KDRABTestManager.instance!.DoUpdate(timeVals);
        KDRTimerManager.instance!.DoUpdate(timeVals);
        KDRTweenManager.instance!.DoUpdate(timeVals);
        KDRTouchInputManager.instance!.DoUpdate(timeVals);
        gameLogic.DoUpdate(timeVals);
        KDRUIManager.instance!.DoUpdate(timeVals);
        KDRAudioManager.instance!.DoUpdate(timeVals);
        SpiderMusicManager.gameInstance?.DoUpdate(timeVals);
        KDRAdManager.instance!.DoUpdate(timeVals);
        SpiderNumberedDealsManager.instance!.DoUpdate(timeVals);
        KDRGoalsManager.instance?.DoUpdate(timeVals);
        KDRHolidayEventsManager.IfEnabled?.DoUpdate(timeVals);
        KDRTravelEventsManager.IfEnabled?.DoUpdate(timeVals);
        KDRWeeklyEventsManager.IfEnabled?.DoUpdate(timeVals);
        KDRTimedEventLibraryManager.instance?.DoUpdate(timeVals);
        UpdateFrameRateLimiter(timeVals);
    }

    protected override void OnPause()
    {
        base.OnPause();
        gameLogic.PauseGameplayTimerIfNeeded();
        // The app may be ended while it is paused, so waiting events are sent now.
        KDRAnalyticsManager.instance!.SendQueuedEvents();
    }

    protected override void OnResume()
    {
        base.OnResume();
        gameLogic.AdjustGameplayTimerForResumedFocus();
    }

    // one deal in each line
    private KDRDealScriptableObject[] ReadTutorialDeals()
    {
        // Without content there are no bytes, so the result is an empty array and not an error.
        byte[] file = Stage.Platform.Files.ReadContent("deals/tutorial.txt") ?? [];
        // Trimming takes off the carriage return of lines that end in "\r\n", and lines with
        // nothing but blanks are dropped. Two deals with an empty line between them thus give two
        // entries.
        string[] deals = Encoding.UTF8.GetString(file).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return [.. deals.Select(deal => new KDRDealScriptableObject(deal))];
    }
}
