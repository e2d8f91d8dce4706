namespace Game.UI;

/// <summary>How the interface fits the running game's window: its layout, its canvas, and the edges that a notch or a
/// system bar covers. Canvas units: the window's short side measures 2048.</summary>
public sealed class ScreenFit
{
    private const float FourThree = 4 / 3f, Tolerance = 0.001f;

    public static ScreenFit Current => Stage.Current.Shared<ScreenFit>();

    /// <summary>One object for the whole run, updated in place.</summary>
    public KDRLayout Layout { get; } = new();

    /// <summary>In canvas units.</summary>
    public Insets SafeInsets { get; private set; }

    /// <summary>After every change of the window or of its safe area, when all screens have their new layout.</summary>
    public event Action? onScreenSizeChanged;

    public static Vector2 CanvasSize => CanvasSizeFor(isPortrait: KDRScreen.width < KDRScreen.height);

    public static Vector2 CanvasSizeFor(bool isPortrait)
    {
        Vector2 window = Stage.Current.WindowSize;
        float longSide = Canvas.ShortSide * Math.Max(window.X, window.Y) / Math.Min(window.X, window.Y);
        return isPortrait ? new(Canvas.ShortSide, longSide) : new(longSide, Canvas.ShortSide);
    }

    public void UpdateLayout(bool isTablet)
    {
        Vector2 window = Stage.Current.WindowSize;
        float ratio = Math.Max(window.X, window.Y) / Math.Min(window.X, window.Y);
        Layout.device = isTablet ? KDRLayout.LayoutDevices.Tablet : KDRLayout.LayoutDevices.Phone;
        Layout.orientation = window.X < window.Y ? KDRLayout.LayoutOrientations.Portrait : KDRLayout.LayoutOrientations.Landscape;
        Layout.aspectRatio = ratio < FourThree + Tolerance
            ? KDRLayout.LayoutAspectRatios.FourThree : KDRLayout.LayoutAspectRatios.SixteenNine;
        Layout.platform = KDRLayout.LayoutPlatforms.Android;
    }

    internal void TellScreenSizeChanged() => onScreenSizeChanged?.Invoke();

    public void UpdateSafeAreaEdgeOffsets()
    {
        Insets pixels = Stage.Current.Platform.Window.SafeInsets;
        Vector2 unitsPerPixel = CanvasSize / Stage.Current.WindowSize;
        SafeInsets = new(pixels.Left * unitsPerPixel.X, pixels.Bottom * unitsPerPixel.Y,
            pixels.Right * unitsPerPixel.X, pixels.Top * unitsPerPixel.Y);
    }
}
