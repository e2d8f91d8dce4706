namespace Game.Foundation;

/// <summary>Converts between the canvas, the screen and the world. All three are measured from the window's middle; on
/// the canvas and on the screen y points down, in the world up. Canvas points are canvas units, the others pixels.</summary>
public static class KDRCoordinatesUtil
{
    public static float PixelsPerCanvasUnit
    {
        get
        {
            Vector2 window = Stage.Current.WindowSize;
            return Math.Min(window.X, window.Y) / Canvas.ShortSide;
        }
    }

    /// <summary>A scale only, so it converts sizes, too.</summary>
    public static Vector2 CanvasPointToScreenPoint(Vector2 point) => point * PixelsPerCanvasUnit;

    public static Vector2 ScreenPointToCanvasPoint(Vector2 point) => point / PixelsPerCanvasUnit;

    public static Vector3 ScreenPointToWorldPoint(Vector2 point) => new(point.X, -point.Y, 0);

    public static Vector2 WorldPointToScreenPoint(Vector3 point) => new(point.X, -point.Y);

    public static Vector3 CanvasPointToWorldPoint(Vector2 point) => ScreenPointToWorldPoint(CanvasPointToScreenPoint(point));

    public static Vector2 WorldPointToCanvasPoint(Vector3 point) => ScreenPointToCanvasPoint(WorldPointToScreenPoint(point));
}
