namespace Game.UI;

/// <summary>Keeps what is in it away from the window's edges that a notch or a system bar covers. It must fill the canvas
/// along the chosen edges.</summary>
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

    public void UpdateSafeArea()
    {
        Insets covered = ScreenFit.Current.SafeInsets;
        Inset = new(
            own.Left + Chosen(OffsetOptions.Left, covered.Left), own.Bottom + Chosen(OffsetOptions.Bottom, covered.Bottom),
            own.Right + Chosen(OffsetOptions.Right, covered.Right), own.Top + Chosen(OffsetOptions.Top, covered.Top));
    }

    protected override void Enabled()
    {
        ScreenFit.Current.onScreenSizeChanged += UpdateSafeArea;
        UpdateSafeArea();
    }

    protected override void Disabled() => ScreenFit.Current.onScreenSizeChanged -= UpdateSafeArea;

    private float Chosen(OffsetOptions edge, float inset) => offsetOptions.HasFlag(edge) ? inset : 0;
}
