/*
 * Measures rectangles and tests whether one encloses another, reading their edges and sizes
 * without changing them.
 */
namespace Game.Foundation;

public static class RectExtensions
{
    /// <summary>
    /// Shared edges count as inside, so a rectangle contains itself. A part sticking out on one
    /// side is enough for false.
    /// </summary>
    public static bool Contains(this Rect rect, Rect other) =>
        rect.Left <= other.Left && rect.Right >= other.Right && rect.Bottom <= other.Bottom && rect.Top >= other.Top;

    public static float Area(this Rect rect) => rect.Width * rect.Height;

    public static float SmallerDimension(this Rect rect) => Math.Min(rect.Width, rect.Height);

    public static float LargerDimension(this Rect rect) => Math.Max(rect.Width, rect.Height);

    /// <summary>
    /// By Pythagoras: 3 wide and 4 high gives 5.
    /// </summary>
    public static float Diagonal(this Rect rect) => rect.Size.Length();

    /// <summary>The longer side divided by the shorter one; 0 for a rectangle without an area.</summary>
    public static float AspectRatio(this Rect rect) =>
        rect.SmallerDimension() == 0 ? 0 : rect.LargerDimension() / rect.SmallerDimension();
}
