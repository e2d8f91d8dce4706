namespace Game.CardGame;

/// <summary>One picture of the card atlas before it is drawn.</summary>
/// <param name="Path">A drawing, or a picture file of the player.</param>
/// <param name="Width">In pixels.</param>
internal readonly record struct CardDrawing(string Name, string Path, int Width, int Height)
{
    // what is drawn turned or between two pixels needs a transparent edge to look smooth
    private const int Border = 1;

    /// <summary>Callable from any thread. Null for what is missing or broken.</summary>
    public Picture? Draw(IFiles files)
    {
        if (!System.IO.Path.HasExtension(Path))
            return files.ReadContent($"art/{Path}.svg") is { } drawing && VectorArt.TryRead(drawing, out VectorArt? art) ? Framed(art.Draw(Width, Height)) : null;
        return files.Read(Path) is { } file && PictureFile.TryRead(file, out Picture? photo) ? Framed(photo.Stretch(Rect.Unit, Width, Height)) : null;
    }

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
            inside.Pixels.AsSpan(row * inside.Width * 4, inside.Width * 4).CopyTo(pixels.AsSpan(((row + Border) * width + Border) * 4));
        return new(width, height, pixels);
    }
}
