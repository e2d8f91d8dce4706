namespace Game.Screens;

/// <summary>The first thing the player sees. The game is built behind it; as soon as the table stands it fades away.</summary>
public sealed class KDRLoadingScreenController : KDRSingletonBehaviour<KDRLoadingScreenController>
{
    private enum Phase { Consent, Loading, Fading }

    public const int CanvasOrder = 20; // above the whole game

    private const float FadeSeconds = 0.25f, LongestFadeStep = 1 / 30f, PauseAfterConsent = 0.1f;
    private const float SpinnerDelay = 0.3f, IconSize = 480, SpinnerGap = 120;

    private readonly Canvas screen;
    private readonly Icon icon;
    private readonly KDRTextHintsLoader loadingScreenTips;
    private Spinner? loadingAnimation;
    private float waitedSeconds;
    private Phase phase;

    public KDRLoadingScreenController() => screen = Add(new Canvas
    {
        Order = CanvasOrder,
        Children =
        [
            new Image { Anchor = Anchor.Fill, Tone = Tones.Felt },
            icon = new Icon { Art = "cards/app_icon", Size = new(IconSize) },
            loadingScreenTips = new KDRTextHintsLoader(),
        ],
    });

    /// <summary>The game is not ready: no sounds and no messages until it is.</summary>
    public static bool isLoadingScreenVisible => instance is { phase: Phase.Loading };

    public required Action BuildGame { get; init; }

    /// <summary>Answers true when the player has to be asked first, and then calls what it is given when he has agreed.
    /// Until then nothing of the game is built or started.</summary>
    public Func<Action, bool>? AttemptToShowConsent { get; init; }

    protected override void Started() => BeginLoadingProcess();

    protected override void LateUpdate(float seconds)
    {
        if (phase == Phase.Loading) WaitToDismiss(seconds);
        else if (phase == Phase.Fading) DismissLoadingScreen(seconds);
    }

    private void BeginLoadingProcess()
    {
        if (AttemptToShowConsent?.Invoke(() => Run(WaitBeforeStartGameLoading())) == true) loadingScreenTips.HideHint();
        else StartGameLoading();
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
            phase = Phase.Fading;
            return;
        }
        waitedSeconds += seconds;
        if (waitedSeconds > SpinnerDelay)
            loadingAnimation ??= screen.Add(new Spinner { AnchoredPosition = new(0, -IconSize / 2 - SpinnerGap) });
    }

    private void DismissLoadingScreen(float seconds)
    {
        screen.Opacity -= Math.Min(seconds, LongestFadeStep) / FadeSeconds;
        icon.Opacity = screen.Opacity; // faster than the ground, or its edge would be seen
        if (screen.Opacity > 0) return;
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        game.ScheduleMemoryCleanup(3);
        game.AuthenticateUserIfScheduled(authenticateFromLaunch: true, argDelay: 0.5f);
        game.OnLoadingScreenDismissed();
        Destroy();
    }
}
