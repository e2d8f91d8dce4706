namespace Game.Screens;

/// <summary>The first thing the player sees. The game is built behind it; when the table stands and the frames come evenly, it
/// fades away.</summary>
public sealed class KDRLoadingScreenController : KDRSingletonBehaviour<KDRLoadingScreenController>
{
    private enum Phase { Consent, Loading, Stabilizing, Fading }

    public const int CanvasOrder = 20; // above the whole game

    public const float PauseAfterConsent = 0.1f;

    private const int ComparedFrames = 10;
    private const float LongestFadeStep = 1 / 30f;
    private const float ReferenceDpi = 240, ConsentDragThreshold = 15;
    private const float SpinnerDelay = 0.3f, IconSize = 480, SpinnerGap = 120;

    private readonly Canvas screen;
    private readonly Icon icon;
    private readonly KDRTextHintsLoader loadingScreenTips;
    private readonly Queue<float> frameCollection = new(ComparedFrames + 1);
    private Spinner? loadingAnimation;
    private float waitedSeconds;
    private double stabilizingSince;
    private Phase phase;

    public KDRLoadingScreenController() => screen = Add(new Canvas
    {
        Order = CanvasOrder,
        Children =
        [
            new LampFelt(),
            icon = new Icon { Art = "cards/app_icon", Size = new(IconSize) },
            loadingScreenTips = new KDRTextHintsLoader(),
        ],
    });

    /// <summary>The game is not ready: no sounds and no messages until it is.</summary>
    public static bool isLoadingScreenVisible => instance is { phase: Phase.Loading or Phase.Stabilizing };

    public required Action BuildGame { get; init; }

    /// <summary>Answers true when the player has to be asked first, and then calls what it is given when he has agreed.
    /// Until then nothing of the game is built or started.</summary>
    public Func<Action, bool>? AttemptToShowConsent { get; init; }

    /// <summary>In seconds.</summary>
    public float fadeTime { get; init; } = 1;

    /// <summary>The frames come evenly when the longest of the last ten took at most so many seconds more than the shortest.</summary>
    public float frameAverageTolerance { get; init; } = 0.1f;

    /// <summary>After so many seconds the screen goes however the frames come; with 0 it doesn't wait for them.</summary>
    public float maxFrameStabilizationWaitTime { get; init; } = 2;

    protected override void Started() => BeginLoadingProcess();

    protected override void LateUpdate(float seconds)
    {
        if (phase != Phase.Consent && screen.Opacity == 1) Stage.HiddenAt = Stage.Time.RealSeconds;
        if (phase == Phase.Loading) WaitToDismiss(seconds);
        else if (phase == Phase.Stabilizing) WaitForStableFrames(seconds);
        else if (phase == Phase.Fading) Fade(seconds);
    }

    private void BeginLoadingProcess()
    {
        if (AttemptToShowConsent?.Invoke(() => Run(WaitBeforeStartGameLoading())) != true)
        {
            StartGameLoading();
            return;
        }
        loadingScreenTips.HideHint();
        Stage.Pointer.DragThreshold = (int)MathF.Round(KDRUtil.GetScreenDPI() / ReferenceDpi * ConsentDragThreshold);
    }

    private IEnumerator<Wait?> WaitBeforeStartGameLoading()
    {
        yield return Wait.ForSeconds(PauseAfterConsent);
        StartGameLoading();
    }

    private void StartGameLoading()
    {
        if (phase != Phase.Consent) return;
        phase = Phase.Loading;
        loadingScreenTips.ShowHintIfAble();
        Stage.Post(BuildGame); // in the next frame: this one shows the screen
        KDRFirebaseHandler.Initialize();
    }

    private void WaitToDismiss(float seconds)
    {
        if (KDRGameManagerBase.instance is { isInitialized: true, dismissLoadingScreen: true })
        {
            DismissLoadingScreen(seconds);
            return;
        }
        waitedSeconds += seconds;
        if (waitedSeconds > SpinnerDelay)
            loadingAnimation ??= screen.Add(new Spinner { AnchoredPosition = new(0, -IconSize / 2 - SpinnerGap) });
    }

    private void DismissLoadingScreen(float seconds)
    {
        loadingAnimation?.Active = false;
        (phase, stabilizingSince) = (Phase.Stabilizing, Stage.Time.RealSeconds);
        WaitForStableFrames(seconds);
    }

    private void WaitForStableFrames(float seconds)
    {
        if (Stage.Time.RealSeconds - stabilizingSince < maxFrameStabilizationWaitTime)
        {
            frameCollection.Enqueue(seconds);
            if (frameCollection.Count <= ComparedFrames) return;
            frameCollection.Dequeue();
            if (frameCollection.Max() - frameCollection.Min() > frameAverageTolerance) return;
        }
        phase = Phase.Fading;
    }

    private void Fade(float seconds)
    {
        screen.Opacity -= Math.Min(seconds, LongestFadeStep) / fadeTime;
        icon.Opacity = screen.Opacity; // faster than the ground, or its edge would be seen
        if (screen.Opacity > 0) return;
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        game.ScheduleMemoryCleanup(3);
        game.AuthenticateUserIfScheduled(authenticateFromLaunch: true, delay: 0.5f);
        game.OnLoadingScreenDismissed();
        Destroy();
    }
}
