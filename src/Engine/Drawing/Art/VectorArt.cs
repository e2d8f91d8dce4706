using System.Diagnostics.CodeAnalysis;
using System.Xml;
using Engine.Layout;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>A drawing that is sharp at every size. Callable from any thread.</summary>
public sealed class VectorArt
{
    private const int LargeArea = 1 << 19; // pixels; from here on all processors help

    private readonly byte[] file;

    private VectorArt(byte[] file, SKSize size) => (this.file, Width, Height) = (file, size.Width, size.Height);

    /// <summary>In the drawing's own units.</summary>
    public float Width { get; }

    public float Height { get; }

    /// <summary>Reads the part of SVG that our drawings use: see <see cref="SvgReader"/>. False for anything else.</summary>
    public static bool TryRead(byte[] file, [NotNullWhen(true)] out VectorArt? art)
    {
        art = null;
        try
        {
            using var bitmap = new SKBitmap(1, 1);
            using var canvas = new SKCanvas(bitmap);
            art = new(file, Draw(file, canvas));
            return true;
        }
        catch (Exception error) when (error is XmlException or FormatException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>The drawing stretched over so many pixels.</summary>
    /// <param name="border">Transparent pixels added on each side, for what is drawn turned or scaled.</param>
    public Picture Draw(int width, int height, int border = 0)
    {
        (int fullWidth, int fullHeight) = (width + 2 * border, height + 2 * border);
        byte[] pixels = new byte[fullWidth * fullHeight * 4];
        int bands = fullWidth * fullHeight < LargeArea ? 1 : Environment.ProcessorCount;
        if (bands == 1) DrawBand(0);
        else Parallel.For(0, bands, DrawBand);
        return new(fullWidth, fullHeight, pixels);

        void DrawBand(int band)
        {
            int top = fullHeight * band / bands, bottom = fullHeight * (band + 1) / bands;
            using var bitmap = new SKBitmap(new(fullWidth, bottom - top, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(border, border - top);
            canvas.Scale(width / Width, height / Height);
            Draw(file, canvas);
            Pixels.Read(bitmap, pixels.AsSpan((fullHeight - bottom) * fullWidth * 4, (bottom - top) * fullWidth * 4));
        }
    }

    /// <summary>A part of a drawing that has no transparent places, stretched over so many pixels.</summary>
    /// <param name="part">From (0, 0) at the lower left to (1, 1).</param>
    public Picture DrawPart(Rect part, int width, int height)
    {
        using var bitmap = new SKBitmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(width / (part.Width * Width), height / (part.Height * Height));
        canvas.Translate(-part.Left * Width, (part.Top - 1) * Height);
        Draw(file, canvas);
        return new(width, height, Pixels.Read(bitmap));
    }

    // the file is read again for every size: that takes less time than to get a recording of it going
    private static SKSize Draw(byte[] file, SKCanvas canvas)
    {
        using var reader = XmlReader.Create(new MemoryStream(file));
        return new SvgReader(reader, canvas).Draw();
    }
}
