using Game.Services;
using static Game.CardGame.KDRBackgroundDefinition;

namespace Game.Customize;

public static partial class KDRImagePickerHandler
{
    /// <summary>The photo covers the display, undistorted and as small as it can be.</summary>
    public static KDRImagePickerCropTransformation GetBestFitCropTransformation(Vector2 displaySize, Vector2 imageSize)
    {
        Vector2 ratio = imageSize / displaySize;
        return new(ratio / Math.Min(ratio.X, ratio.Y));
    }

    /// <summary>Callable from any thread. What the photo leaves open is black.</summary>
    public static Picture CreateCustomImage(Picture source, KDRImagePickerCropTransformation transformation, int width, int height)
    {
        using var collage = new Collage(width, height, Color.Black);
        return collage.Add(source, transformation.ToMatrix()).ToPicture();
    }

    public static Picture CreatePreviewThumbnail(Picture image) => CreateCustomImage(image,
        GetBestFitCropTransformation(new(PREVIEW_THUMBNAIL_WIDTH, PREVIEW_THUMBNAIL_HEIGHT), new(image.Width, image.Height)),
        PREVIEW_THUMBNAIL_WIDTH, PREVIEW_THUMBNAIL_HEIGHT);

    public static void DeleteCustomImages() => PersonalFiles.Delete([.. PhotoFiles.Names]);

    /// <summary>Our copy of the picked photo, which is all that lies in its folder.</summary>
    public static void DeletePreviewFile() => PersonalFiles.Delete(KDRImagePicker.Folder);
}
