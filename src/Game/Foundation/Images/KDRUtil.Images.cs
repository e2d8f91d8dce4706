namespace Game.Foundation;

// Pictures are written into the player's folder.
public static partial class KDRUtil
{
    public enum KDRImageFormats { JPG, PNG, EXR }

    /// <summary>The file gets the extension of its format. A failure is logged and told to the callback, never thrown.</summary>
    public static void SaveOutImage(string path, KDRImageFormats format, Texture texture, Action<bool>? onComplete = null)
    {
        bool isSaved = false;
        try
        {
            (string extension, byte[] file) = format switch
            {
                KDRImageFormats.EXR => (".exr", texture.EncodeExr()),
                KDRImageFormats.PNG => (".png", texture.EncodePng()),
                _ => (".jpg", texture.EncodeJpeg()),
            };
            Stage.Current.Platform.Files.Write(Path.ChangeExtension(path, extension), file);
            isSaved = true;
        }
        catch (Exception error)
        {
            KDRLogger.LogError(error);
        }
        onComplete?.Invoke(isSaved);
    }

    /// <summary>All that the window shows, as a PNG file.</summary>
    public static void TakeScreenshot(string fileName, int sizeMultiplier = 1) =>
        WritePicture(fileName, Stage.Current.Painter.TakePicture(sizeMultiplier));

    /// <summary>What one camera sees.</summary>
    public static void TakeScreenshot(Camera camera, string fileName)
    {
        var target = new RenderTarget((int)camera.PixelSize.X, (int)camera.PixelSize.Y, hasDepth: true);
        camera.DrawInto(target);
        Texture picture = target.Read();
        target.Destroy();
        WritePicture(fileName, picture);
    }

    /// <summary>The part of the element that its picture covers.</summary>
    public static Vector2 GetDisplayedSize(Image image) => image.Shown.Size;

    /// <summary>Opaque; red, green and blue lie between the two values.</summary>
    public static Color GetRandomColor(float min, float max)
    {
        return new(Draw(), Draw(), Draw());

        float Draw() => float.Lerp(min, max, Stage.Current.Random.NextSingle());
    }

    private static void WritePicture(string fileName, Texture picture) => Stage.Current.Platform.Files.Write(fileName, picture.EncodePng());
}
