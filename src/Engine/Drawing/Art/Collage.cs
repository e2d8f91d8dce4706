using System.Numerics;
using Engine.Layout;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>Makes one picture of several, without the graphics device: any thread can do it. Places run from (0, 0) at the lower
/// left to (1, 1).</summary>
public sealed class Collage : IDisposable
{
    private readonly SKBitmap bitmap;
    private readonly SKCanvas canvas;

    /// <param name="corner">In pixels; what lies outside the round corners stays transparent.</param>
    public Collage(int width, int height, Color ground = default, float corner = 0)
    {
        bitmap = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new(bitmap);
        canvas.Clear();
        using var outline = new SKRoundRect(new(0, 0, width, height), corner);
        canvas.ClipRoundRect(outline, antialias: true);
        canvas.DrawColor(new SKColorF(ground.R, ground.G, ground.B, ground.A), SKBlendMode.SrcOver);
        canvas.Translate(0, height);
        canvas.Scale(width, -height);
    }

    public Collage Add(Picture picture) => Add(picture, Rect.Unit);

    /// <param name="multiplies">What is there already, instead of covering it.</param>
    public Collage Add(Picture picture, Rect place, bool multiplies = false) =>
        Add(picture, Matrix3x2.CreateScale(place.Size) * Matrix3x2.CreateTranslation(place.Min), multiplies);

    /// <param name="place">Takes the places of the picture to those of the collage.</param>
    public unsafe Collage Add(Picture picture, Matrix3x2 place, bool multiplies = false)
    {
        fixed (byte* start = picture.Pixels)
        {
            using var source = new SKPixmap(new(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)start);
            using SKImage image = SKImage.FromPixels(source);
            using var paint = new SKPaint { BlendMode = multiplies ? SKBlendMode.Modulate : SKBlendMode.SrcOver };
            canvas.Save();
            canvas.Concat(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
            canvas.DrawImage(image, new SKRect(0, 0, 1, 1), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            canvas.Restore();
        }
        return this;
    }

    public Picture ToPicture() => new(bitmap.Width, bitmap.Height, Pixels.Read(bitmap));

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
    }
}
