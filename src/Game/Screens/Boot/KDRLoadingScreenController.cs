namespace Game.Screens;

/// <summary>The first thing the player sees. The game is built behind it; as soon as the table stands it fades away.</summary>
public sealed class KDRLoadingScreenController : KDRSingletonBehaviour<KDRLoadingScreenController>
{
    private const int CanvasOrder = 20; // above everything
    private const float FadeSeconds = 0.25f, LongestFadeStep = 1 / 30f;
    private const float SpinnerDelay = 0.3f, IconSize = 480, SpinnerGap = 120;

    private readonly Canvas screen;
    private readonly Icon icon;
    private readonly KDRTextHintsLoader loadingScreenTips;
    private Spinner? loadingAnimation;
    private float waitedSeconds;
    private bool isWaiting = true;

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
    public static bool isLoadingScreenVisible => instance is { isWaiting: true };

    public required Action BuildGame { get; init; }

    protected override void Started()
    {
        loadingScreenTips.ShowHintIfAble();
        Stage.Post(BuildGame); // in the next frame: this one shows the screen
    }

    protected override void LateUpdate(float seconds)
    {
        if (isWaiting) WaitToDismiss(seconds);
        else DismissLoadingScreen(seconds);
    }

    private void WaitToDismiss(float seconds)
    {
        if (KDRGameManagerBase.instance is { isInitialized: true } game)
        {
            isWaiting = false;
            game.HandleLoadingScreenDismissed();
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
        if (screen.Opacity <= 0) Destroy();
    }
}
