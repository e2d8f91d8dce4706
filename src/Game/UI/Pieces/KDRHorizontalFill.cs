namespace Game.UI;

/// <summary>A bar that fills from the left, for progress.</summary>
public sealed class KDRHorizontalFill : Element
{
    private readonly Box bar;
    private float fillAmount;

    public KDRHorizontalFill()
    {
        PreferredHeight = Metrics.ProgressHeight;
        Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.ProgressHeight, Tone = Tones.Sunk });
        bar = Add(new Box { Anchor = Anchor.FillLeft, Radius = Metrics.ProgressHeight, Tone = ButtonLook.Green.Normal, Active = false });
    }

    /// <summary>From 0 to 1. Nothing at all is seen of an empty bar.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set
        {
            fillAmount = Math.Clamp(value, 0, 1);
            bar.Active = fillAmount > 0;
            FitBar();
        }
    }

    // the shortest bar is a round dot
    private void FitBar() => bar.Width = Height + (Width - Height) * fillAmount;

    protected override void LateUpdate(float seconds) => FitBar();
}
