using System.Numerics;

namespace Engine.Layout;

/// <summary>The part of the parent to which an element is pinned, from (0, 0) lower left to (1, 1) upper right.</summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public static readonly Anchor BottomLeft = At(0, 0), Bottom = At(0.5f, 0), BottomRight = At(1, 0);
    public static readonly Anchor Left = At(0, 0.5f), Centre = At(0.5f, 0.5f), Right = At(1, 0.5f);
    public static readonly Anchor TopLeft = At(0, 1), Top = At(0.5f, 1), TopRight = At(1, 1);

    /// <summary>The whole parent, and strips of it that are as wide or as high as the parent.</summary>
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One);
    public static readonly Anchor FillTop = new(new(0, 1), new(1, 1)), FillBottom = new(new(0, 0), new(1, 0));
    public static readonly Anchor FillLeft = new(new(0, 0), new(0, 1)), FillRight = new(new(1, 0), new(1, 1));
    public static readonly Anchor FillWidth = new(new(0, 0.5f), new(1, 0.5f));

    public static Anchor At(float x, float y) => new(new(x, y), new(x, y));

    public Vector2 Middle => (Min + Max) / 2;
}
