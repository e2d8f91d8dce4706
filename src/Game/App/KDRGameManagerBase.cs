namespace Game.App;

/// <summary>Drives the whole application: starts all managers in a fixed order, updates them once a frame, and has them
/// saved and loaded.</summary>
public abstract partial class KDRGameManagerBase : KDRSingletonBehaviour<KDRGameManagerBase>, KDRISaveable
{
    private const float LongestGameFrame = 0.2f;

    private int numFailedInitializations;

    /// <summary>The first update has succeeded.</summary>
    public bool isInitialized { get; private set; }

    public abstract KDRGameLogic gameLogicBase { get; }

    public abstract KDRUserSettings baseSettings { get; }

    protected override void Created()
    {
        base.Created();
        gameBootDateTime = KDRDateTime.Now;
        baseSettings.LoadEnginePreferenceValues();
        RestoreScreenToSupportedOrientation();
        RestoreAndroidFullscreenSetting();
        FollowTheWindow();
    }

    protected override void Update(float seconds)
    {
        FollowFullScreenKey();
        if (!isInitialized)
        {
            TryFirstUpdate();
            return;
        }
        var timeVals = new KDRTimeVals(Math.Min(seconds, LongestGameFrame), seconds);
        DoUpdate(timeVals);
        frameRateLimiter.DoUpdate(timeVals);
        SaveNowAndThen();
    }

    /// <summary>Runs again in the next frame when it fails.</summary>
    protected abstract void DoFirstUpdate();

    protected abstract void DoUpdate(KDRTimeVals timeVals);

    private void TryFirstUpdate()
    {
        KDRTexturePacker.PerformTexturePackerFunctionalityCheck(static result =>
        {
            if (!result.isFunctionalityAvailable) KDRLogger.LogError("Pictures can't be packed into an atlas");
        });
        try
        {
            LoadUserData();
            SetupFirebaseRemoteConfig();
            KDRAdManager.RegisterOnAdParamsReadyCB(frameRateLimiter.ReadIdleRate);
            DoFirstUpdate();
        }
        catch (Exception error)
        {
            if (numFailedInitializations++ == 0)
                KDRLogger.LogException("DoFirstUpdateFailed", "There was an exception in DoFirstUpdate", error);
            return;
        }
        if (numFailedInitializations > 0)
            KDRLogger.LogWarning($"The first update needed {numFailedInitializations + 1} attempts");
        isInitialized = true;
    }
}
