namespace Game.CardGame;

/// <summary>One picture of the card atlas before it is drawn.</summary>
/// <param name="Path">Names the artwork in the log.</param>
/// <param name="Width">In pixels.</param>
internal readonly record struct CardDrawing(string Name, string Path, Artwork? Artwork, int Width, int Height)
{
    /// <summary>Transparent pixels on each side: what is drawn turned or between two pixels needs them to look smooth.</summary>
    public const int Border = 1;

    /// <summary>Callable from any thread. Null for what is missing or broken.</summary>
    public Picture? Draw() => Artwork?.Draw(Rect.Unit, Width, Height) is { } inside ? Framed(inside) : null;

    /// <summary>Whether the atlas holds this picture in its size.</summary>
    public bool IsIn(KDRAtlas atlas) =>
        atlas.ContainsSprite(Name) && atlas[Name] is { Area: var area } && area.Size == new Vector2(Width + 2 * Border, Height + 2 * Border)
        && area.Intersect(new(0, 0, atlas.atlasTexture.Width, atlas.atlasTexture.Height)) == area;

    /// <summary>What is shown instead of a missing picture: an empty card.</summary>
    public Picture DrawBlank()
    {
        byte[] white = new byte[Width * Height * 4];
        Array.Fill<byte>(white, 255);
        return Framed(new(Width, Height, white));
    }

    private static Picture Framed(Picture inside)
    {
        int width = inside.Width + 2 * Border, height = inside.Height + 2 * Border;
        byte[] pixels = new byte[width * height * 4];
        for (int row = 0; row < inside.Height; row++)
        {
            Span<byte> target = pixels.AsSpan(((row + Border) * width + Border) * 4);
            inside.Pixels.AsSpan(row * inside.Width * 4, inside.Width * 4).CopyTo(target);
        }
        return new(width, height, pixels);
    }
}
