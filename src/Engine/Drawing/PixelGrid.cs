using System.Numerics;
using Engine.Layout;

namespace Engine.Drawing;

/// <summary>Where a node's coordinates fall on the pixels of the picture, so that edges and letters can lie exactly on
/// them. Pixels are counted from the picture's bottom-left corner.</summary>
/// <param name="Origin">The pixel at which the node's origin lies.</param>
/// <param name="Scale">Pixels per unit across and up, at the node's origin; 0 for what lies behind the viewer.</param>
/// <param name="IsUpright">Neither turned nor mirrored: only then can anything be snapped.</param>
public readonly record struct PixelGrid(Vector2 Origin, Vector2 Scale, bool IsUpright)
{
    private const float Straight = 1e-4f;
    private const float ThickestLine = 4; // pixels

    internal static PixelGrid From(in Matrix4x4 toPicture, Vector2 pictureSize)
    {
        float depth = toPicture.M44; // 1 where nothing looks smaller far away
        if (!(depth > 0)) return default;
        Vector2 half = pictureSize / 2, place = new Vector2(toPicture.M41, toPicture.M42) / depth;
        Vector2 right = (new Vector2(toPicture.M11, toPicture.M12) - place * toPicture.M14) * half / depth;
        Vector2 up = (new Vector2(toPicture.M21, toPicture.M22) - place * toPicture.M24) * half / depth;
        Vector2 origin = (place + Vector2.One) * half;
        bool upright = right.X > 0 && up.Y > 0 && Math.Abs(right.Y) < Straight * right.X && Math.Abs(up.X) < Straight * up.Y
            && toPicture.M14 == 0 && toPicture.M24 == 0;
        return new(origin, new(right.Length(), up.Length()), upright);
    }

    public Vector2 ToPixels(Vector2 local) => Origin + local * Scale;

    public Vector2 ToLocal(Vector2 pixels) => (pixels - Origin) / Scale;

    /// <summary>The nearest point that lies on a corner between pixels.</summary>
    public Vector2 Snap(Vector2 local) => IsUpright ? ToLocal(Round(ToPixels(local))) : local;

    /// <summary>All edges on pixel borders. Lines are equally thick wherever they lie, and at least one pixel.</summary>
    public Rect Snap(Rect local)
    {
        if (!IsUpright) return local;
        Vector2 min = Round(ToPixels(local.Min)), max = Round(ToPixels(local.Max)), exact = local.Size * Scale;
        if (exact.X is > 0 and < ThickestLine) max.X = min.X + Math.Max(1, MathF.Round(exact.X));
        if (exact.Y is > 0 and < ThickestLine) max.Y = min.Y + Math.Max(1, MathF.Round(exact.Y));
        min = ToLocal(min);
        return new(min, ToLocal(max) - min);
    }

    // a little more than a half, so that two edges at the same place never fall apart by a rounding error
    internal static Vector2 Round(Vector2 pixels) => new(MathF.Floor(pixels.X + 0.501f), MathF.Floor(pixels.Y + 0.501f));
}
