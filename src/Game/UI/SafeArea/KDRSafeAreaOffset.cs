namespace Game.UI;

/// <summary>Keeps what is in it away from the window's edges that a notch or a system bar covers.</summary>
public sealed class KDRSafeAreaOffset : Element
{
    private readonly Padding own;

    [Flags]
    public enum OffsetOptions { None = 0, Top = 1, Bottom = 2, Left = 4, Right = 8, All = 15 }

    public KDRSafeAreaOffset(OffsetOptions edges, Padding own = default)
    {
        (offsetOptions, this.own) = (edges, own);
        Anchor = Anchor.Fill;
        UpdateSafeArea();
    }

    public OffsetOptions offsetOptions { get; }

    /// <summary>At these edges it grows outwards instead.</summary>
    public OffsetOptions invertOffset { get; init; }

    /// <summary>For an element that doesn't fill the window: it gives way only as far as it lies outside the safe area.</summary>
    public bool useOverlapMode { get; init; }

    public void UpdateSafeArea() => Inset = Widen(own, useOverlapMode ? FindOverlap() : ScreenFit.Current.SafeInsets, offsetOptions, invertOffset);

    internal static Padding Widen(Padding own, Insets covered, OffsetOptions edges, OffsetOptions inverted)
    {
        return new(own.Left + Chosen(OffsetOptions.Left, covered.Left), own.Bottom + Chosen(OffsetOptions.Bottom, covered.Bottom),
            own.Right + Chosen(OffsetOptions.Right, covered.Right), own.Top + Chosen(OffsetOptions.Top, covered.Top));

        float Chosen(OffsetOptions edge, float inset) => !edges.HasFlag(edge) ? 0 : inverted.HasFlag(edge) ? -inset : inset;
    }

    protected override void Enabled()
    {
        ScreenFit.Current.onScreenSizeChanged += UpdateSafeArea;
        UpdateSafeArea();
    }

    protected override void Disabled() => ScreenFit.Current.onScreenSizeChanged -= UpdateSafeArea;

    private Insets FindOverlap()
    {
        Inset = default;
        Insets covered = ScreenFit.Current.SafeInsets;
        float pixels = KDRCoordinatesUtil.PixelsPerCanvasUnit;
        Vector2 before = ScreenBox.Min / pixels, after = ScreenFit.CanvasSize - ScreenBox.Max / pixels;
        return new(Math.Max(0, covered.Left - before.X), Math.Max(0, covered.Bottom - before.Y),
            Math.Max(0, covered.Right - after.X), Math.Max(0, covered.Top - after.Y));
    }
}
