namespace Game.UI;

[Flags]
public enum SafeAreaEdges { None = 0, Top = 1, Bottom = 2, Left = 4, Right = 8, All = 15 }

/// <summary>Keeps what is in it away from the window's edges that a notch or a system bar covers. It must fill the canvas
/// along the chosen edges.</summary>
public sealed class KDRSafeAreaOffset : Element
{
    private readonly Padding own;

    public KDRSafeAreaOffset(SafeAreaEdges edges, Padding own = default)
    {
        (offsetOptions, this.own) = (edges, own);
        Anchor = Anchor.Fill;
        UpdateSafeArea();
    }

    public SafeAreaEdges offsetOptions { get; }

    public void UpdateSafeArea()
    {
        Insets covered = ScreenFit.Current.SafeInsets;
        Inset = new(
            own.Left + Chosen(SafeAreaEdges.Left, covered.Left), own.Bottom + Chosen(SafeAreaEdges.Bottom, covered.Bottom),
            own.Right + Chosen(SafeAreaEdges.Right, covered.Right), own.Top + Chosen(SafeAreaEdges.Top, covered.Top));
    }

    protected override void Enabled()
    {
        ScreenFit.Current.Changed += UpdateSafeArea;
        UpdateSafeArea();
    }

    protected override void Disabled() => ScreenFit.Current.Changed -= UpdateSafeArea;

    private float Chosen(SafeAreaEdges edge, float inset) => offsetOptions.HasFlag(edge) ? inset : 0;
}
