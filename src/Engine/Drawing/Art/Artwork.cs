using Engine.Layout;
using Engine.Machine;

namespace Engine.Drawing.Art;

/// <summary>A drawing or a picture file that is read only when somebody draws it: in any size, and on any thread. It holds
/// nothing that has to be freed.</summary>
/// <param name="path">One that ends with ".svg" names a drawing.</param>
/// <param name="read">Gets the path; null when there is no such file.</param>
public sealed class Artwork(string path, Func<string, byte[]?> read)
{
    /// <param name="name">Below the folder of all drawings, such as "cards/shadow".</param>
    public static Artwork OfDrawing(IFiles files, string name) => new($"art/{name}.svg", files.ReadContent);

    /// <summary>Null for what is missing or broken.</summary>
    /// <param name="part">From (0, 0) at the lower left to (1, 1).</param>
    /// <param name="keepsProportions">A file is cut to the wanted proportions, not stretched.</param>
    public Picture? Draw(Rect part, int width, int height, bool keepsProportions = false)
    {
        if (Read() is not { } file) return null;
        if (IsDrawing) return VectorArt.TryRead(file, out VectorArt? art) ? art.DrawPart(part, width, height) : null;
        if (!PictureFile.TryRead(file, out Picture? photo)) return null;
        return photo.Stretch(keepsProportions ? Rect.Unit.Fit(new((float)width / photo.Width, (float)height / photo.Height)) : part, width, height);
    }

    /// <summary>A file neither cut nor stretched: what it leaves free is transparent.</summary>
    public Picture? DrawWhole(int width, int height)
    {
        if (Read() is not { } file || !PictureFile.TryRead(file, out Picture? photo)) return null;
        using var collage = new Collage(width, height);
        return collage.Add(photo, Rect.Unit.Fit(new((float)photo.Width / width, (float)photo.Height / height))).ToPicture();
    }

    private bool IsDrawing => path.EndsWith(".svg", StringComparison.Ordinal);

    private byte[]? Read()
    {
        try
        {
            return read(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
