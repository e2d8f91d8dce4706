using System.Numerics;

namespace Engine.Layout;

/// <summary>A rectangle with y up: (X, Y) is the lower-left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static readonly Rect Unit = new(0, 0, 1, 1);

    public Rect(Vector2 corner, Vector2 size) : this(corner.X, corner.Y, size.X, size.Y) { }

    public static Rect FromEdges(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);

    public static Rect Centred(Vector2 centre, Vector2 size) => new(centre - size / 2, size);

    public float Left => X;
    public float Bottom => Y;
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= Left && point.X < Right && point.Y >= Bottom && point.Y < Top;

    public bool Overlaps(Rect other) => other.Left < Right && other.Right > Left && other.Bottom < Top && other.Top > Bottom;

    /// <summary>The shared part; without one the size is 0.</summary>
    public Rect Intersect(Rect other)
    {
        float left = Math.Max(Left, other.Left), bottom = Math.Max(Bottom, other.Bottom);
        return new(left, bottom, Math.Max(0, Math.Min(Right, other.Right) - left), Math.Max(0, Math.Min(Top, other.Top) - bottom));
    }

    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    /// <summary>The largest rectangle of the given proportions inside this one, centred.</summary>
    public Rect Fit(Vector2 proportions) => Scaled(proportions, Math.Min(Width / proportions.X, Height / proportions.Y));

    /// <summary>The smallest rectangle of the given proportions around this one, centred.</summary>
    public Rect Cover(Vector2 proportions) => Scaled(proportions, Math.Max(Width / proportions.X, Height / proportions.Y));

    private Rect Scaled(Vector2 proportions, float scale) => Centred(Centre, proportions * scale);
}
