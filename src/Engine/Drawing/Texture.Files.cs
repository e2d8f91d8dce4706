/*
 * Reads PNG or JPEG bytes into the texture and writes its pixels out again, with SkiaSharp doing
 * the decoding and encoding. Both directions pass through Flip, since the row order differs
 * between files and textures. Load ends in Replace, which raises the version so that the device
 * uploads the new picture.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

public partial class Texture
{
    /// <summary>Takes size and pixels of a PNG or JPEG picture; false leaves the texture as it was.</summary>
    public bool Load(ReadOnlySpan<byte> file)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec is null) return false;
        // Asking for this layout makes the decoder convert whatever the file holds to the four
        // bytes a pixel that Pixels has.
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var decoded = new byte[info.BytesSize];
        // Native code writes to the array by address, so the collector must not move it meanwhile.
        GCHandle pin = GCHandle.Alloc(decoded, GCHandleType.Pinned);
        SKCodecResult result = codec.GetPixels(info, pin.AddrOfPinnedObject());
        pin.Free();
        if (result != SKCodecResult.Success) return false;
        Replace(info.Width, info.Height, Flip(decoded, info.RowBytes));
        return true;
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, 100);

    /// <param name="quality">1 to 100.</param>
    public byte[] EncodeJpeg(int quality = 100) => Encode(SKEncodedImageFormat.Jpeg, quality);

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        byte[] all = Pixels ?? throw new InvalidOperationException($"Texture '{Name}' has no readable copy");
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using SKImage image = SKImage.FromPixelCopy(info, Flip(all, info.RowBytes));
        using SKData data = image.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>Files begin with the top row, textures with the bottom one.</summary>
    private static byte[] Flip(byte[] rows, int rowBytes)
    {
        var flipped = new byte[rows.Length];
        // With three rows of 8 bytes, offset 0 goes to 16, 8 stays and 16 goes to 0.
        for (int from = 0; from < rows.Length; from += rowBytes)
            rows.AsSpan(from, rowBytes).CopyTo(flipped.AsSpan(rows.Length - rowBytes - from));
        return flipped;
    }
}
