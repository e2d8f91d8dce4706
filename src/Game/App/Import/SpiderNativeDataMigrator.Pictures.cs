/*
 * Brings the player's own background and card back over, but only if the imported save has them
 * selected. It therefore has to run after the settings were loaded into that save. Files already
 * at the target are first copied to the folder of replaced saves. A background is checked as a
 * picture and gets a new thumbnail; a card back is copied as it is.
 */
using Game.Customize;
using static Game.CardGame.KDRCustomBackgroundDefinition;

namespace Game.App;

// The player's own photos, where he had them on the table.
public static partial class SpiderNativeDataMigrator
{
    private const int ThumbnailQuality = 100;

    private static string OlderLandscape => SpiderNativeDataLoader.PathOf("custom_landscape.png");

    private static string OlderPortrait => SpiderNativeDataLoader.PathOf("custom_portrait.png");

    /// <summary>From the time of one picture for both orientations.</summary>
    private static string OlderBackground => SpiderNativeDataLoader.PathOf("custom.jpeg");

    private static string OlderCardBack => SpiderNativeDataLoader.PathOf("customCB.png");

    public static void ProcessCustomBackgroundsAndCardBacks(KDRIStorageReader data)
    {
        // A failure is reported and the import goes on. Since both pictures share this block, a
        // failing background also leaves out the card back.
        try
        {
            if (data.GetInt(SpiderAndroidDataLoader.BackgroundKey, 0) == CUSTOM_BACKGROUND_ID) CopyBackgrounds();
            if (data.GetInt(SpiderAndroidDataLoader.CardBackKey, 0) == KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID) CopyCardBack();
        }
        catch (Exception error)
        {
            OnMigrationError("An exception occurred while migrating custom backgrounds and card backs", error);
        }
    }

    private static void CopyCardBack()
    {
        if (!Files.Exists(OlderCardBack)) return;
        KeepReplaced(KDRCustomCardBackDefinition.GetCustomCardBackFilePath());
        Files.Copy(OlderCardBack, KDRCustomCardBackDefinition.GetCustomCardBackFilePath());
    }

    private static void CopyBackgrounds()
    {
        // The single picture is used only when the pair is incomplete. With a landscape file and
        // custom.jpeg but no portrait, custom.jpeg serves both orientations; without custom.jpeg,
        // whichever of the pair exists is used alone.
        bool hasOneForBoth = !(Files.Exists(OlderLandscape) && Files.Exists(OlderPortrait)) && Files.Exists(OlderBackground);
        CopyBackground(hasOneForBoth ? OlderBackground : OlderLandscape, GetLandscapeName(), GetLandscapeThumbnailName());
        CopyBackground(hasOneForBoth ? OlderBackground : OlderPortrait, GetPortraitName(), GetPortraitThumbnailName());
    }

    private static void CopyBackground(string source, string target, string thumbnailName)
    {
        if (Files.Read(source) is not { } file) return;
        // Checked before anything is written, so an unreadable photo leaves the present background
        // in place.
        if (!PictureFile.TryRead(file, out Picture? photo)) throw new InvalidDataException($"{source} is no picture");
        // Has to come before the writes below, which put the new picture and thumbnail under these
        // names.
        KeepReplaced(target, thumbnailName);
        Files.Write(target, file);
        Picture thumbnail = KDRImagePickerHandler.CreatePreviewThumbnail(photo);
        Files.Write(thumbnailName, PictureFile.ToJpeg(thumbnail.Width, thumbnail.Height, thumbnail.Pixels, ThumbnailQuality));
    }
}
