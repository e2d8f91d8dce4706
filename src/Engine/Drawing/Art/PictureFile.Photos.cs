using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Engine.Drawing.Art;

public static partial class PictureFile
{
    // more than any camera takes
    private const long MostPhotoPixels = 1 << 28, MostPhotoBytes = 1 << 29;

    /// <summary>Reads a picture from anywhere on the computer, in any format that the file dialog offers, and makes it smaller if a
    /// side is longer than asked for. False for a file that can't be read, isn't a whole picture or is too large.</summary>
    public static unsafe bool TryReadPhoto(string path, int longestSide, [NotNullWhen(true)] out Picture? picture)
    {
        picture = null;
        try
        {
            // before it is opened: that would wait for whoever writes into a pipe, which has no length, nor has a device
            if (((FileInfo?)File.ResolveLinkTarget(path, returnFinalTarget: true) ?? new FileInfo(path)).Length is 0 or > MostPhotoBytes) return false;
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            // the whole file at once: in a stream the codec seeks wherever a damaged file sends it, and an error there ends the program
            using SKData data = SKData.Create((int)file.Length);
            file.ReadExactly(new Span<byte>((void*)data.Data, (int)file.Length));
            using SKCodec? codec = SKCodec.Create(data);
            if (codec is not null && IsPhoto(codec)) picture = ReadSmaller(codec, longestSide);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            return false;
        }
        return picture is not null;
    }

    // other formats, such as icons, can end the program when they are damaged
    private static bool IsPhoto(SKCodec codec) =>
        codec.EncodedFormat is SKEncodedImageFormat.Jpeg or SKEncodedImageFormat.Png or SKEncodedImageFormat.Webp or SKEncodedImageFormat.Bmp or SKEncodedImageFormat.Gif
        && (long)codec.Info.Width * codec.Info.Height <= MostPhotoPixels;

    private static Picture? ReadSmaller(SKCodec codec, int longestSide)
    {
        float scale = Math.Min(1, (float)longestSide / Math.Max(codec.Info.Width, codec.Info.Height));
        SKSizeI size = codec.GetScaledDimensions(MathF.Ceiling(scale * 8) / 8); // a JPEG can be read in eighths of its size
        if ((long)size.Width * size.Height > MostPixels) return null;

        using var colors = SKColorSpace.CreateSrgb();
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul, colors);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        Picture whole = Turn(bitmap, codec.EncodedOrigin);
        float rest = (float)longestSide / Math.Max(whole.Width, whole.Height);
        return rest >= 1 ? whole : whole.Stretch(Layout.Rect.Unit, Shortened(whole.Width), Shortened(whole.Height));

        int Shortened(int side) => Math.Max(1, (int)MathF.Round(side * rest));
    }
}
