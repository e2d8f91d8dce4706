using static Game.CardGame.KDRCustomBackgroundDefinition;

namespace Game.Customize;

/// <summary>Writes the player's card back and table, on any thread. A failure throws, and leaves the earlier picture.</summary>
internal static class PhotoFiles
{
    public const string CardFrame = "cards/photo_frame";

    private const int CUSTOM_CARD_BACK_WIDTH = 102, CUSTOM_CARD_BACK_HEIGHT = 152, JpegQuality = 100;
    private const float CornerOfCardWidth = 14f / 188;

    // the window may grow later, and pictures must not get blurred with it
    private const int CardBackEnlargement = 4, LeastShortSide = 1080, MostLongSide = 8192;

    /// <summary>All that may hold a photo of the player, also after a run that was cut short.</summary>
    public static IEnumerable<string> Names =>
        [.. TableNames, .. TableNames.Select(Temporary), KDRCustomCardBackDefinition.GetCustomCardBackFilePath(), KDRImagePicker.Folder];

    private static string[] TableNames => [GetLandscapeName(), GetLandscapeThumbnailName(), GetPortraitName(), GetPortraitThumbnailName()];

    public static void WriteCardBack(IFiles files, Picture photo, KDRImagePickerCropTransformation crop)
    {
        (int width, int height) = (CUSTOM_CARD_BACK_WIDTH * CardBackEnlargement, CUSTOM_CARD_BACK_HEIGHT * CardBackEnlargement);
        using var card = new Collage(width, height, Color.Black, width * CornerOfCardWidth);
        card.Add(photo, crop.ToMatrix());
        if (Artwork.OfDrawing(files, CardFrame).Draw(Rect.Unit, width, height) is { } rim) card.Add(rim);
        files.Write(KDRCustomCardBackDefinition.GetCustomCardBackFilePath(), PictureFile.ToPng(width, height, card.ToPicture().Pixels));
    }

    public static void WriteBackground(
        IFiles files, Picture photo, Vector2 window, KDRImagePickerCropTransformation portrait, KDRImagePickerCropTransformation landscape)
    {
        var wide = new Vector2(Math.Max(window.X, window.Y), Math.Min(window.X, window.Y));
        wide = Vector2.Round(wide * Math.Min(Math.Max(1, LeastShortSide / wide.Y), MostLongSide / wide.X));
        Picture lying = KDRImagePickerHandler.CreateCustomImage(photo, landscape, (int)wide.X, (int)wide.Y);
        Picture standing = KDRImagePickerHandler.CreateCustomImage(photo, portrait, (int)wide.Y, (int)wide.X);
        WriteAll(files,
        [
            (GetLandscapeName(), lying), (GetLandscapeThumbnailName(), KDRImagePickerHandler.CreatePreviewThumbnail(lying)),
            (GetPortraitName(), standing), (GetPortraitThumbnailName(), KDRImagePickerHandler.CreatePreviewThumbnail(standing)),
        ]);
    }

    /// <summary>No old file is replaced before all new ones are on the disk.</summary>
    private static void WriteAll(IFiles files, (string Name, Picture Picture)[] all)
    {
        try
        {
            foreach ((string name, Picture picture) in all)
                files.Write(Temporary(name), PictureFile.ToJpeg(picture.Width, picture.Height, picture.Pixels, JpegQuality));
            foreach ((string name, _) in all) files.Move(Temporary(name), name, overwrite: true);
        }
        finally
        {
            foreach ((string name, _) in all) files.Delete(Temporary(name));
        }
    }

    private static string Temporary(string name) => name.Contains("_thumb") ? name.Replace("_thumb", "_temp_thumb") : name.Replace(".jpg", "_temp.jpg");
}
