using System.Text.RegularExpressions;
using Game.Goals;

namespace Game.Weekly;

/// <summary>A card back, a background or card faces that an event hands out.</summary>
public sealed partial record KDRCommunityEventResourceDefinition(
    KDRResourceDefinition resource, KDRVisualCustomizationRewardType rewardType, string optionalResourcesPathName)
{
    public void UnlockResource() =>
        KDRGameManagerBase.instance!.visualCustomizationUnlockableRewards.AttemptToUnlockDynamicReward(rewardType, $"{resource.UniqueId}");

    public Rect GetUVForAspectRatio(float aspectRatio) =>
        aspectRatio > 0 && resource is KDRBackgroundDefinition table ? table.GetUVRectForThumbnailsAspectRatio(aspectRatio) : Rect.Unit;

    /// <summary>The makers' path comes from outside: it counts only when it names a shipped drawing. Null without any picture.</summary>
    public string? GetPicturePath()
    {
        if (DrawingName().IsMatch(optionalResourcesPathName)) return optionalResourcesPathName;
        if (optionalResourcesPathName != "") KDRLogger.LogError($"Community Event | The picture of reward {resource.UniqueId} lies outside the content");
        return resource.GetCustomizationUIAssetNames(KDRUIManager.currentLayout.orientation) is [var first, ..] ? first : null;
    }

    public void ShowOn(LatePicture picture)
    {
        if (GetPicturePath() is not { } path) return;
        Artwork? artwork = path == optionalResourcesPathName
            ? Artwork.OfDrawing(Stage.Current.Platform.Files, path) : resource.LoadAsset(path).TakeArtwork();
        Rect part = GetUVForAspectRatio(picture.Width / picture.Height);
        picture.Show((width, height) => artwork?.Draw(part, width, height), missing: () => KDRLogger.LogError(
            $"KDRCommunityEventRewardItemView - Unable to load the image {path} from AssetBundlePath {resource.GetRelativeAssetBundlePath()}"));
    }

    [GeneratedRegex(@"\A[\w-]+(/[\w-]+)*\z")]
    private static partial Regex DrawingName();
}
