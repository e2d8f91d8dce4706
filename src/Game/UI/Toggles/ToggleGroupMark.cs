namespace Game.UI;

/// <summary>Lies behind the chosen option, or as a line below it, and slides from one to the next.</summary>
internal sealed class ToggleGroupMark : Box
{
    private Element? option;
    private float left, width; // where it came from
    private float share = 1;   // of the way to the option

    public ToggleGroupMark(bool isLine)
    {
        Pivot = Vector2.Zero;
        AnchorMin = Vector2.Zero;
        AnchorMax = isLine ? Vector2.Zero : Vector2.UnitY;
        SizeDelta = new(0, isLine ? Metrics.TabLine : -2 * Metrics.SegmentsInset);
        AnchoredPosition = new(0, isLine ? 0 : Metrics.SegmentsInset);
        Radius = isLine ? 0 : Metrics.SegmentCorner;
        this.Tone = isLine ? Tones.AccentText : Tones.Accent;
    }

    public void MoveTo(Element next)
    {
        if (next == option) return;
        share = option is null || !ActiveInTree ? 1 : 0;
        (left, width, option) = (AnchoredPosition.X, SizeDelta.X, next);
    }

    protected override void LateUpdate(float seconds)
    {
        if (option is null) return;
        share = Math.Min(1, share + seconds / Motion.Switch);
        float eased = 1 - MathF.Pow(1 - share, 3);
        float goal = option.OffsetMin.X, goalWidth = option.Width;
        AnchoredPosition = AnchoredPosition with { X = float.Lerp(left, goal, eased) };
        SizeDelta = SizeDelta with { X = float.Lerp(width, goalWidth, eased) };
    }
}
