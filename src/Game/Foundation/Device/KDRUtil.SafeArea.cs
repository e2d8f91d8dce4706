namespace Game.Foundation;

// The safe area is the part of the window that no notch and no system bar covers.
public static partial class KDRUtil
{
    public static bool DeviceHasSafeArea() => Stage.Current.Platform.Window.SafeInsets != default;

    /// <summary>In pixels from the window's lower-left corner.</summary>
    public static Rect GetSafeAreaRect()
    {
        Insets insets = Stage.Current.Platform.Window.SafeInsets;
        Vector2 window = Stage.Current.WindowSize;
        return Rect.FromEdges(insets.Left, insets.Bottom, window.X - insets.Right, window.Y - insets.Top);
    }

    /// <summary>In canvas units from the canvas's lower-left corner.</summary>
    public static Rect GetSafeAreaInUISpace()
    {
        Rect area = GetSafeAreaRect();
        float scale = KDRCoordinatesUtil.PixelsPerCanvasUnit;
        return new(area.Min / scale, area.Size / scale);
    }

    /// <summary>On the table, where a unit is a pixel and the window's middle is the origin.</summary>
    public static Rect GetSafeAreaInWorldSpace()
    {
        Rect area = GetSafeAreaRect();
        return new(Stage.Current.ScreenToWorld(area.Min), area.Size);
    }

    /// <summary>Fits an element that is stretched over the whole canvas.</summary>
    public static void UpdateFullscreenRectTransformToSafeAreaSize(Element element)
    {
        Insets insets = Stage.Current.Platform.Window.SafeInsets;
        float scale = KDRCoordinatesUtil.PixelsPerCanvasUnit;
        element.Inset = new(insets.Left / scale, insets.Bottom / scale, insets.Right / scale, insets.Top / scale);
    }
}
