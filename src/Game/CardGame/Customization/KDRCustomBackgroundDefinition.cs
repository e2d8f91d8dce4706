/*
 * Offers the player's photo as a background, from one file for upright and one for wide windows.
 * The window's present orientation decides which file is named, and loading notes which of the two
 * was taken. After the window turns, the noted file and the wanted one differ, which tells the
 * caller to load again. Menus use separate small pictures, whose names come from the same pattern.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.CardGame;

/// <summary>The player's own photo, cut once for upright and once for wide windows. It can be chosen while both files
/// exist.</summary>
public sealed class KDRCustomBackgroundDefinition : KDRBackgroundDefinition
{
    public const int CUSTOM_BACKGROUND_ID = int.MinValue;

    private const string CUSTOM_BACKGROUND_BASE_FILE_NAME = "CustomBackground_{0}.jpg";
    private const string CUSTOM_BACKGROUND_PREVIEW_BASE_FILE_NAME = "{0}_thumb";
    private const string LANDSCAPE_NAME = "ls", PORTRAIT_NAME = "por";

    /// <summary>
    /// Null until one of the two photos is loaded, so a reload is asked for at first.
    /// </summary>
    private string? lastLoadedFile;

    [SetsRequiredMembers]
    public KDRCustomBackgroundDefinition()
    {
        UniqueId = DisplayOrder = CUSTOM_BACKGROUND_ID;
        name = "CustomBackground";
        scaleMode = BgScaleMode.ScaleToFit;
        backgroundTint = new(0.75f, 0.75f, 0.75f); // white texts have to be readable on every photo
    }

    public override bool KeepsProportions => true;

    public override bool IsActive => Exists(GetPortraitName()) && Exists(GetLandscapeName());

    public override string GetRelativeAssetBundlePath(Vector2 pixels = default) => KDRUIManager.isPortrait ? GetPortraitName() : GetLandscapeName();

    public override IReadOnlyList<string> GetResourceFileNames() => [GetRelativeAssetBundlePath()];

    /// <summary>
    /// Names are complete file names here, so neither folder nor size plays a part.
    /// </summary>
    public override string GetPath(string name, Vector2 pixels) => name;

    public override KDRAsset<Artwork>? LoadAsset(string? path)
    {
        // Thumbnails can be loaded through here too; noting them would make the table's photo seem
        // outdated.
        if (path == GetPortraitName() || path == GetLandscapeName()) lastLoadedFile = path;
        return path is null ? null : KDRFileAssetLoader.LoadArtwork(path);
    }

    public override bool ShouldReloadBackground() => lastLoadedFile != GetPath();

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        [orientation == KDRLayout.LayoutOrientations.Portrait ? GetPortraitThumbnailName() : GetLandscapeThumbnailName()];

    /// <summary>
    /// The inherited way would follow ScaleToFit and squeeze the whole picture into the thumbnail.
    /// With Crop, a width of half the height shows the middle half, from 0.25 to 0.75 across.
    /// </summary>
    public override Rect GetUVRectForThumbnails(float width, float height) =>
        GetUVRectForBackgroundAspectRatio(BgScaleMode.Crop, width / height);

    public static string GetPortraitName() => string.Format(CUSTOM_BACKGROUND_BASE_FILE_NAME, PORTRAIT_NAME);

    public static string GetLandscapeName() => string.Format(CUSTOM_BACKGROUND_BASE_FILE_NAME, LANDSCAPE_NAME);

    public static string GetPortraitThumbnailName() => ThumbnailName(PORTRAIT_NAME);

    public static string GetLandscapeThumbnailName() => ThumbnailName(LANDSCAPE_NAME);

    private static bool Exists(string file) => Stage.Current.Platform.Files.Exists(file);

    /// <summary>
    /// The inner pattern is filled first: "por" becomes "por_thumb", and then
    /// "CustomBackground_por_thumb.jpg".
    /// </summary>
    private static string ThumbnailName(string orientation) =>
        string.Format(CUSTOM_BACKGROUND_BASE_FILE_NAME, string.Format(CUSTOM_BACKGROUND_PREVIEW_BASE_FILE_NAME, orientation));
}
