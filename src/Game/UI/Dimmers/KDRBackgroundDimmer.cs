namespace Game.UI;

/// <summary>Darkens everything behind a view and catches the taps there.</summary>
public class KDRBackgroundDimmer : Element
{
    /// <summary>For dimmers without a colour of their own.</summary>
    public static readonly Tone DEFAULT_GLOBAL_END_COLOR = new(Color.Black.Fade(0.75f), Color.Black.Fade(0.75f));

    // reaches over the edges of a view that keeps to the safe area
    private const float OVER_SIZE_DIM_SCALE = 2;
    private const float SpecialDuration = 0.35f;

    private readonly KDRCanvasGroupAlphaTweener tweener;

    public KDRBackgroundDimmer()
    {
        Anchor = Anchor.Fill;
        target = Add(new Image
        {
            Anchor = Anchor.Fill, LocalScale = new(OVER_SIZE_DIM_SCALE, OVER_SIZE_DIM_SCALE, 1), Opacity = 0, Active = false,
            TakesInput = true, Clicked = OnEventTriggerClicked,
        });
        tweener = new(0, 1, target, tweenDuration);
    }

    /// <summary>A tap beside the view.</summary>
    public Action<KDRBackgroundDimmer>? onClicked { get; set; }

    public Graphic target { get; }

    public Tone endColor { get; set; } = DEFAULT_GLOBAL_END_COLOR;

    public float tweenDuration { get; set; } = 0.2f;

    public float tweenDelay { get; set; }

    public TweenEasing tweenEasingTypeIn { get; set; } = TweenEasing.IOSEaseOut;

    public TweenEasing tweenEasingTypeOut { get; set; } = TweenEasing.IOSEaseOut;

    public bool isVisible => target.Active && target.Opacity > 0;

    /// <summary>It darkens, and isn't done yet.</summary>
    public bool isDimming => target.Active && target.Opacity < 1 && tweener.to > 0;

    /// <summary>What it leaves of the light behind it, from 0 to 1. A view that steps aside takes it along.</summary>
    public float remainingLight => target.Active ? 1 - target.Color.A * target.Opacity * Opacity * ((Parent as Element)?.Opacity ?? 1) : 1;

    public void Dim(bool instant = false)
    {
        StopTween();
        target.Tone = endColor;
        target.Active = true;
        if (instant) target.Opacity = 1;
        else Tween(0, 1, tweenEasingTypeIn);
    }

    public void Clear(bool instant = false)
    {
        float darkness = target.Opacity; // little when the view leaves as soon as it has come
        StopTween();
        target.Opacity = darkness;
        if (!instant && darkness > 0)
        {
            Tween(darkness, 0, tweenEasingTypeOut);
            return;
        }
        target.Opacity = 0;
        target.Active = false;
    }

    /// <summary>For a view that covers the safe area only: what lies beside it turns black.</summary>
    public void SetupSpecialFullscreenDim()
    {
        endColor = new("#000000");
        tweenDuration = SpecialDuration;
        tweenEasingTypeIn = TweenEasing.CubeIn;
        tweenEasingTypeOut = TweenEasing.CubeOut;
    }

    protected virtual void OnEventTriggerClicked() => onClicked?.Invoke(this);

    protected override void Disabled() => StopTween();

    private void Tween(float from, float to, TweenEasing easing)
    {
        tweener.from = from;
        tweener.to = to;
        tweener.easing = easing;
        (tweener.duration, tweener.delay) = (tweenDuration, tweenDelay);
        tweener.SetOnTweenCompleted(TweenFinished);
        tweener.Reset();
        tweener.Start();
    }

    private void TweenFinished() => target.Active = tweener.to > 0;

    private void StopTween()
    {
        if (tweener.tweenRunning) tweener.Remove(tweenValueToEnd: true, callOnComplete: false);
    }
}
