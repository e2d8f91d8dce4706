using Engine.Drawing.Art;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>A picture of four bytes a pixel (red, green, blue, alpha; alpha not multiplied in), bottom row first.
/// The graphics device uploads it when it is drawn and has changed.</summary>
public class Texture : ILiving
{
    private byte[]? pixels;
    private bool dropped;
    private (int X, int Y, int Width, int Height) written;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        CheckSize(width, height);
        Width = width;
        Height = height;
        this.pixels = pixels ?? new byte[width * height * 4];
        if (this.pixels.Length != width * height * 4) throw new ArgumentException($"{this.pixels.Length} bytes for {width} x {height} pixels");
    }

    private protected Texture(int width, int height, bool _)
    {
        CheckSize(width, height);
        (Width, Height) = (width, height);
    }

    public string Name { get; set; } = "";

    public int Width { get; private set; }

    public int Height { get; private set; }

    public bool Repeats { get; init; }

    /// <summary>Pixels keep hard edges when enlarged.</summary>
    public bool Pixelated { get; init; }

    /// <summary>The device also keeps halves, quarters and so on, for pictures that are shown much smaller.</summary>
    public bool HasSmallerCopies { get; init; }

    /// <summary>A large texture that is empty at first: only what was written goes to the device, and may be shown.</summary>
    public bool FilledInParts { get; init; }

    public bool Destroyed { get; private set; }

    /// <summary>Null once the readable copy was dropped, and for render targets.</summary>
    public byte[]? Pixels => dropped ? null : pixels;

    private byte[] ReadablePixels => Pixels ?? throw new InvalidOperationException($"Texture '{Name}' has no readable copy");

    /// <summary>Grows with every change; the device compares it with what it uploaded.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>The part that changed since the device took it last; the device calls <see cref="TakeChanges"/>.</summary>
    public (int X, int Y, int Width, int Height) Changed { get; private set; }

    /// <summary>What the device keeps for the texture.</summary>
    internal object? Device { get; set; }
    internal uint DeviceHandle { get; set; }
    internal int DeviceVersion { get; set; }
    internal (int Width, int Height) DeviceSize { get; set; }
    internal byte[]? PixelsToUpload => pixels;

    /// <summary>What the device has to take to be up to date.</summary>
    internal (int X, int Y, int Width, int Height) PartToUpload =>
        DeviceVersion == 0 && FilledInParts ? written : DeviceVersion == 0 || Changed.Width == 0 ? (0, 0, Width, Height) : Changed;

    /// <summary>Copies rows of pixels, bottom row first, to the given place.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> source)
    {
        byte[] all = ReadablePixels;
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || source.Length < width * height * 4)
            throw new ArgumentOutOfRangeException(nameof(x), $"{width} x {height} pixels at ({x}, {y}) of {Width} x {Height}");
        for (int row = 0; row < height; row++)
            source.Slice(row * width * 4, width * 4).CopyTo(all.AsSpan(((y + row) * Width + x) * 4));
        Touch(x, y, width, height);
    }

    /// <summary>Takes another size and its pixels.</summary>
    public void Replace(int width, int height, byte[] newPixels)
    {
        CheckSize(width, height);
        (Width, Height, pixels, dropped) = (width, height, newPixels, false);
        Touch(0, 0, width, height);
    }

    /// <summary>Takes size and pixels of a PNG or JPEG file; false leaves the texture as it was.</summary>
    public bool Load(ReadOnlySpan<byte> file)
    {
        if (!PictureFile.TryRead(file, out Picture? picture)) return false;
        Replace(picture.Width, picture.Height, picture.Pixels);
        return true;
    }

    public byte[] EncodePng() => PictureFile.ToPng(Width, Height, ReadablePixels);

    public byte[] EncodeExr() => ExrFile.Write(Width, Height, ReadablePixels);

    public byte[] EncodeJpeg(int quality = 100) => PictureFile.ToJpeg(Width, Height, ReadablePixels, quality);

    /// <summary>Frees the copy in memory once the device has its own.</summary>
    public void DropPixels()
    {
        dropped = true;
        if (DeviceVersion == Version) pixels = null;
    }

    public void Destroy()
    {
        if (Destroyed) return;
        Destroyed = true;
        if (Stage.Exists) Stage.Current.Painter.Forget(this);
        pixels = null;
    }

    internal void TakeChanges()
    {
        DeviceVersion = Version;
        Changed = default;
        if (dropped) pixels = null;
    }

    internal void Touch(int x, int y, int width, int height)
    {
        Changed = Join(Changed, (x, y, width, height));
        written = Join(written, (x, y, width, height));
        Version++;
        if (Stage.Exists) Stage.Current.Mark();
    }

    private static void CheckSize(int width, int height)
    {
        int largest = Stage.Exists ? Stage.Current.Platform.Graphics.LargestTexture : int.MaxValue;
        if (width < 1 || height < 1 || width > largest || height > largest)
            throw new ArgumentOutOfRangeException(nameof(width), $"A texture of {width} x {height}; the largest side is {largest}");
    }

    private static (int, int, int, int) Join((int X, int Y, int Width, int Height) a, (int X, int Y, int Width, int Height) b)
    {
        if (a.Width == 0) return b;
        int x = Math.Min(a.X, b.X), y = Math.Min(a.Y, b.Y);
        return (x, y, Math.Max(a.X + a.Width, b.X + b.Width) - x, Math.Max(a.Y + a.Height, b.Y + b.Height) - y);
    }
}
