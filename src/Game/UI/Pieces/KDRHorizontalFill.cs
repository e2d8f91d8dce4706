namespace Game.UI;

/// <summary>A bar on a track, for progress. Its ends are round at every height.</summary>
public sealed class KDRHorizontalFill : Element
{
    private const float RoundEnds = 1000;

    private readonly Box track, bar;
    private float fillAmount;

    public enum KDRHorizontalFillDirection { LeftToRight, RightToLeft }

    public KDRHorizontalFill()
    {
        PreferredHeight = Metrics.ProgressHeight;
        track = Add(new Box { Anchor = Anchor.Fill, Radius = RoundEnds, Tone = Tones.Sunk });
        bar = Add(new Box { Anchor = Anchor.FillLeft, Radius = RoundEnds, Tone = ButtonLook.Green.Normal, Active = false });
    }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set
        {
            fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            UpdateFillImage();
        }
    }

    public KDRHorizontalFillDirection fillDirection { get; set; }

    /// <summary>Of the shortest bar; null makes that a round dot.</summary>
    public float? minimumWidth { get; set; }

    /// <summary>Otherwise nothing at all is seen of an empty bar.</summary>
    public bool displayIfZero { get; set; }

    /// <summary>Between the track's edges and the bar.</summary>
    public Padding padding { get; set; }

    public Tone BarTone { set => bar.Tone = value; }

    public Tone TrackTone { set => track.Tone = value; }

    public void ApplyMaterialToBar(Material? material) => bar.Material = material;

    public void UpdateFillImage()
    {
        bool isFromLeft = fillDirection == KDRHorizontalFillDirection.LeftToRight;
        float longest = Width - padding.Left - padding.Right, edges = padding.Top + padding.Bottom;
        bar.Active = fillAmount > 0 || displayIfZero;
        bar.Anchor = isFromLeft ? Anchor.FillLeft : Anchor.FillRight;
        bar.SizeDelta = new(float.Lerp(minimumWidth ?? Height - edges, longest, fillAmount), -edges);
        bar.AnchoredPosition = new(isFromLeft ? padding.Left : -padding.Right, (padding.Bottom - padding.Top) / 2);
    }

    protected override void LateUpdate(float seconds) => UpdateFillImage();
}
