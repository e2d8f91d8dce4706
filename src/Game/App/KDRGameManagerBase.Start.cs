namespace Game.App;

// From the first frame to the table: checks, the first update, and the end of the boot screen.
public abstract partial class KDRGameManagerBase
{
    private bool doSystemsNeedToBeChecked = true;
    private int numFailedInitializations;
    private bool hasEverPerformedATTPromptStartupDelay;

    public bool HaveSystemChecksBeenCompleted { get; private set; }

    /// <summary>The first update has succeeded.</summary>
    public bool isInitialized { get; private set; }

    /// <summary>The boot screen may go.</summary>
    public bool dismissLoadingScreen { get; private set; }

    /// <summary>As the parameters had it when they last arrived.</summary>
    public bool playfieldBannerAdEnabledByAdParams { get; private set; }

    /// <summary>In seconds.</summary>
    protected virtual float loadingScreenAdParamsTimeout => 2;

    /// <summary>The boot screen has faded away.</summary>
    public virtual void OnLoadingScreenDismissed() => KDRUIManager.instance?.TryToShowPlayfieldBannerAd();

    protected virtual void DoSystemChecks() => KDRTexturePacker.PerformTexturePackerFunctionalityCheck(mostTries: 20, OnTexturePackerFunctionalityChecked);

    /// <summary>When it fails, it runs again from its beginning in the next frame.</summary>
    protected virtual void DoFirstUpdate()
    {
        LoadUserData();
        SetupFirebaseRemoteConfig();
        KDRAnalyticsManager.instance?.onSDKsInitialized += OnAllAnalyticsInitialized;
        KDRNotificationManager.instance?.ClearAllLocalNotifications();
        KDRAdManager.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
        KDRAdManager.RegisterOnAdParamsReadyCB(DismissLoadingScreen);
        KDRTimerManager.instance!.StartCountdownTimer(loadingScreenAdParamsTimeout, _ => DismissLoadingScreen());
        SetupAppRater();
        frameRateLimiter.DoFirstUpdate();
        tapMovePrompt?.StartTrackingIfNeeded();
    }

    protected virtual void OnFirstUpdateFinished()
    {
        gameLogicBase.CountPendingWin();
        KDRLinkManager.instance?.DoFirstUpdate();
        if (!ShouldWaitForAdParamsToDismissLoadingScreen()) DismissLoadingScreen();
        hasEverPerformedATTPromptStartupDelay = true;
        CheckForDailyEvents();
        AttemptPendingRestore();
        RenewLocalNotifications();
    }

    /// <summary>Only the very first start has no parameters from earlier on.</summary>
    protected virtual bool ShouldWaitForAdParamsToDismissLoadingScreen() => !hasEverPerformedATTPromptStartupDelay;

    /// <summary>A scene without a boot screen, as tools build it, begins at the table and asks nothing.</summary>
    protected virtual void DismissLoadingScreen()
    {
        if (dismissLoadingScreen || KDRLoadingScreenController.instance is null) return;
        dismissLoadingScreen = true;
        HandleLoadingScreenDismissed();
    }

    /// <summary>The player sees the table for the first time in this run.</summary>
    public virtual void HandleLoadingScreenDismissed()
    {
        ShellAnalytics.LoadingScreenDismissed();
        ShowBeforeStartupPrompts(AttemptToShowStartupPrompts);
    }

    protected virtual void HandleAdParamsReady()
    {
        KDRTextHintsLoader.KeepForNextStart(KDRAdManager.GetAdParamString(KDRTextHintsLoader.AdParamsHintKey, ""));
        termsOfServicePrompt.OnAdParamsReady();
        playfieldBannerAdEnabledByAdParams = KDRAdManager.GetAdParamBool(PLAYFIELD_BANNER_AD_ENABLED_KEY, true);
        ReadIdleFrameRate();
    }

    private bool TrySystemChecks()
    {
        if (!doSystemsNeedToBeChecked) return HaveSystemChecksBeenCompleted;
        try
        {
            DoSystemChecks();
            doSystemsNeedToBeChecked = false;
        }
        catch (Exception error)
        {
            KDRLogger.LogException("DoSystemChecksFailed", "There was an exception in DoSystemChecks", error);
        }
        return HaveSystemChecksBeenCompleted;
    }

    private void OnTexturePackerFunctionalityChecked(KDRTexturePacker.TexturePackerFunctionalityCheckResults result)
    {
        HaveSystemChecksBeenCompleted = true; // the game goes on, whatever came of it
        if (!result.isFunctionalityAvailable) KDRLogger.LogError("Pictures can't be packed into an atlas");
        if (result.numTries > 1 || !result.isFunctionalityAvailable) ShellAnalytics.TexturePackerStartupFailed(result.numTries, result.secondsPassed);
    }

    private void TryFirstUpdate()
    {
        try
        {
            DoFirstUpdate();
        }
        catch (Exception error)
        {
            if (numFailedInitializations++ == 0)
                KDRLogger.LogException("DoFirstUpdateFailed", "There was an exception in DoFirstUpdate", error);
            return;
        }
        if (numFailedInitializations > 0)
        {
            KDRLogger.LogException("DoFirstUpdateRecovery",
                $"Do first update failed initially, but was able to recover after {numFailedInitializations} attempts",
                "KDRGameManagerBase.DoFirstUpdate()");
        }
        isInitialized = true;
        OnFirstUpdateFinished();
    }
}
