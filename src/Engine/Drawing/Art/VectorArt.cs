using System.Diagnostics.CodeAnalysis;
using System.Xml;
using Engine.Layout;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>A drawing that is sharp at every size. Callable from any thread.</summary>
public sealed class VectorArt
{
    private const int LargeArea = 1 << 17; // pixels; from here on all processors help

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
    public Picture Draw(int width, int height, int border = 0) => Draw(width + 2 * border, height + 2 * border, canvas =>
    {
        canvas.Translate(border, border);
        canvas.Scale(width / Width, height / Height);
    });

    /// <summary>A part of the drawing, stretched over so many pixels.</summary>
    /// <param name="part">From (0, 0) at the lower left to (1, 1).</param>
    public Picture DrawPart(Rect part, int width, int height) => Draw(width, height, canvas =>
    {
        canvas.Scale(width / (part.Width * Width), height / (part.Height * Height));
        canvas.Translate(-part.Left * Width, (part.Top - 1) * Height);
    });

    /// <param name="place">Moves and scales the drawing on its picture.</param>
    private Picture Draw(int width, int height, Action<SKCanvas> place)
    {
        byte[] pixels = new byte[width * height * 4];
        int bands = width * height < LargeArea ? 1 : Environment.ProcessorCount;
        if (bands == 1) DrawBand(0);
        else Parallel.For(0, bands, DrawBand);
        return new(width, height, pixels);

        void DrawBand(int band)
        {
            int top = height * band / bands, bottom = height * (band + 1) / bands;
            using var bitmap = new SKBitmap(new(width, bottom - top, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(0, -top);
            place(canvas);
            Draw(file, canvas);
            Pixels.Read(bitmap, pixels.AsSpan((height - bottom) * width * 4, (bottom - top) * width * 4));
        }
    }

    // the file is read again for every size: that takes less time than to get a recording of it going
    private static SKSize Draw(byte[] file, SKCanvas canvas)
    {
        using var reader = XmlReader.Create(new MemoryStream(file));
        return new SvgReader(reader, canvas).Draw();
    }
}
