using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Engine.Layout;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>Four bytes a pixel (red, green, blue, alpha; alpha not multiplied in), bottom row first: what a
/// <see cref="Texture"/> takes.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels)
{
    public Texture ToTexture() => new(Width, Height, Pixels);

    /// <summary>A part of the picture in another size.</summary>
    /// <param name="part">From (0, 0) at the lower left to (1, 1).</param>
    public unsafe Picture Stretch(Rect part, int width, int height)
    {
        fixed (byte* start = Pixels)
        {
            using var source = new SKPixmap(new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)start);
            using SKImage image = SKImage.FromPixels(source);
            using var target = new SKBitmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(target);
            var area = SKRect.Create(part.Left * Width, part.Bottom * Height, part.Width * Width, part.Height * Height);
            canvas.DrawImage(image, area, new(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            byte[] rows = Art.Pixels.Read(target);
            Art.Pixels.FlipRows(rows, width * 4); // both pictures begin with the bottom row
            return new(width, height, rows);
        }
    }
}

/// <summary>Reads and writes PNG and JPEG files. Callable from any thread.</summary>
public static partial class PictureFile
{
    // a small file can claim any size: 16384 x 4096 pixels take 256 MB
    private const long MostPixels = 1 << 26;

    // a display of 3840 x 2160 has fewer
    private const long MostDownloadedPixels = 1 << 23;

    // more than this would be no texture on some graphics cards
    private const int LongestDownloadedSide = 1 << 13;

    // five times faster than the usual choice, for files that are a tenth larger
    private static readonly SKPngEncoderOptions QuickPng = new(SKPngEncoderFilterFlags.Sub, 3);

    /// <summary>Photos are turned as the camera was held. False for anything that isn't a whole picture.</summary>
    public static bool TryRead(ReadOnlySpan<byte> file, [NotNullWhen(true)] out Picture? picture)
    {
        picture = null;
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec is null || codec.EncodedFormat is not (SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg)) return false;
        (int width, int height) = (codec.Info.Width, codec.Info.Height);
        if ((long)width * height > MostPixels) return false;

        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) != SKCodecResult.Success) return false;
        picture = Turn(bitmap, codec.EncodedOrigin);
        return true;
    }

    /// <summary>Whether a picture from the web would take more memory than any place for it needs. Only the file's head is read.</summary>
    public static bool IsTooLargeForDownload(ReadOnlySpan<byte> file)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        return codec is not null
            && ((long)codec.Info.Width * codec.Info.Height > MostDownloadedPixels || Math.Max(codec.Info.Width, codec.Info.Height) > LongestDownloadedSide);
    }

    public static byte[] ToPng(int width, int height, ReadOnlySpan<byte> pixels) =>
        Encode(width, height, pixels, SKEncodedImageFormat.Png, 100);

    /// <summary>Quality goes from 0 to 100; transparency is lost.</summary>
    public static byte[] ToJpeg(int width, int height, ReadOnlySpan<byte> pixels, int quality = 90) =>
        Encode(width, height, pixels, SKEncodedImageFormat.Jpeg, quality);

    private static unsafe byte[] Encode(int width, int height, ReadOnlySpan<byte> pixels, SKEncodedImageFormat format, int quality)
    {
        if (pixels.Length != width * height * 4) throw new ArgumentException($"{pixels.Length} bytes for {width} x {height} pixels");
        byte[] rows = pixels.ToArray();
        Engine.Drawing.Art.Pixels.FlipRows(rows, width * 4);
        fixed (byte* start = rows)
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            using var pixmap = new SKPixmap(info, (nint)start);
            using SKData? file = format == SKEncodedImageFormat.Png ? pixmap.Encode(QuickPng) : pixmap.Encode(format, quality);
            return file?.ToArray() ?? throw new InvalidOperationException($"{width} x {height} pixels can't be encoded");
        }
    }

    private static Picture Turn(SKBitmap bitmap, SKEncodedOrigin origin)
    {
        if (origin == SKEncodedOrigin.TopLeft)
        {
            byte[] rows = bitmap.Bytes;
            Engine.Drawing.Art.Pixels.FlipRows(rows, bitmap.RowBytes);
            return new(bitmap.Width, bitmap.Height, rows);
        }
        bool sideways = origin >= SKEncodedOrigin.LeftTop;
        (int width, int height) = sideways ? (bitmap.Height, bitmap.Width) : (bitmap.Width, bitmap.Height);
        ReadOnlySpan<uint> source = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        byte[] pixels = new byte[width * height * 4];
        Span<uint> target = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int y = 0; y < height; y++)
        {
            Span<uint> row = target.Slice((height - 1 - y) * width, width);
            for (int x = 0; x < width; x++)
            {
                (int fromX, int fromY) = origin switch
                {
                    SKEncodedOrigin.TopRight => (width - 1 - x, y),
                    SKEncodedOrigin.BottomRight => (width - 1 - x, height - 1 - y),
                    SKEncodedOrigin.BottomLeft => (x, height - 1 - y),
                    SKEncodedOrigin.LeftTop => (y, x),
                    SKEncodedOrigin.RightTop => (y, width - 1 - x),
                    SKEncodedOrigin.RightBottom => (height - 1 - y, width - 1 - x),
                    SKEncodedOrigin.LeftBottom => (height - 1 - y, x),
                    _ => (x, y),
                };
                row[x] = source[fromY * bitmap.Width + fromX];
            }
        }
        return new(width, height, pixels);
    }
}
