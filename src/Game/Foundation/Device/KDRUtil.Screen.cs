namespace Game.Foundation;

// The window counts as the screen. Everything is read anew at each call, because it can be resized and moved.
public static partial class KDRUtil
{
    private const float FallbackDpi = 240;

    public static float GetScreenDPI()
    {
        float dpi = Stage.Current.Platform.Window.DotsPerInch;
        return dpi > 0 ? dpi : FallbackDpi;
    }

    public static float GetScreenVectorLengthInches(Vector2 pixels) => pixels.Length() / GetScreenDPI();

    public static float GetScreenDiagonal() => GetScreenVectorLengthInches(Stage.Current.WindowSize);

    /// <summary>The longer side divided by the shorter one.</summary>
    public static float GetScreenAspectRatio()
    {
        Vector2 window = Stage.Current.WindowSize;
        return Math.Max(window.X, window.Y) / Math.Min(window.X, window.Y);
    }

    /// <summary>Tablets have the roomier layouts. A start option decides, else the size.</summary>
    public static bool IsDeviceTablet() =>
        Stage.Current.Platform.Facts.IsTablet ?? GetScreenDiagonal() >= (GetScreenAspectRatio() < 1.4f ? 5 : 7);
}
