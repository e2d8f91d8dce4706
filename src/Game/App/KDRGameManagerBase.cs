namespace Game.App;

public enum KDREnvType { Local, Dev, Test, Stage, Prod }

/// <summary>Drives the whole application: starts all managers in a fixed order, updates them once a frame, and has them
/// saved and loaded.</summary>
public abstract partial class KDRGameManagerBase : KDRSingletonBehaviour<KDRGameManagerBase>, KDRISaveable
{
    public const KDREnvType ENV = KDREnvType.Prod;

    private const float LongestGameFrame = 0.2f;

    /// <summary>Only in a developer's own build.</summary>
    public static bool DEBUG => ENV == KDREnvType.Local;

    /// <summary>Slows everything down, or speeds it up, where <see cref="DEBUG"/> is on.</summary>
    public float debugTimeScale { get; init; } = 1;

    /// <summary>How dropped cards settle on their column.</summary>
    public TweenEasing cardDragTweeningMethod { get; init; } = TweenEasing.QuadOut;

    public float cardDragTweeningDuration { get; init; } = 0.25f;

    public abstract KDRGameLogic gameLogicBase { get; }

    public abstract KDRUserSettings baseSettings { get; }

    public virtual void PauseGameplayTimer() => gameLogicBase.PauseGameplayTimerIfNeeded();

    /// <summary>The last view that lay over the table has gone.</summary>
    public virtual void OnBlockingViewDismissed() { }

    /// <summary>For whoever has changed something that the open menu shows.</summary>
    public virtual void UpdateSettingsMenu() => KDRUIManager.instance!.RefreshDailyChallengesView();

    protected override void Created()
    {
        base.Created();
        gameBootDateTime = KDRDateTime.Now;
        baseSettings.LoadEnginePreferenceValues();
        RestoreScreenToSupportedOrientation();
        RestoreAndroidFullscreenSetting();
        FollowTheWindow();
        UploadOnlyWhileIdle();
        KDRPlayerPrefs.onFailureLogged += ShellAnalytics.LoadOrSaveFailed;
    }

    protected override void Update(float seconds)
    {
        FollowFullScreenKey();
        TakeLaunches();
        if (!TrySystemChecks()) return;
        if (!isInitialized)
        {
            TryFirstUpdate();
            return;
        }
        float scale = DEBUG ? debugTimeScale : 1;
        DoUpdate(new(Math.Min(seconds, LongestGameFrame) * scale, seconds * scale));
        SaveSoonAfterInput();
        FollowLastSave();
        CountDownToMemoryCleanup();
        ShowAnnouncedScreen();
    }

    protected virtual void DoUpdate(KDRTimeVals timeVals) { }
}
