/*
 * Describes a table whose thumbnail and main picture come through an image cache. CreateFromJson
 * checks a server record and queues the thumbnail; the table stays inactive until that is cached.
 * DownloadMainAsset then fetches the main picture, and repeated calls of DoUpdate turn its
 * progress into onDownloadProgress events until the bar is full. A downloader that isn't null
 * marks a running download; finishing and failing both clear it.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.Customize;

/// <summary>A table from the content server. Its two pictures are named by their addresses.</summary>
public sealed class KDRDynamicContentBackgroundDefinition(KDRWebImageCache imageCache) : KDRBackgroundDefinition, KDRIDownloadableDefinition
{
    /// <summary>
    /// DL_PROGRESS_GRANULARITY is the step that progress must exceed before the next event, and
    /// also what the bar holds back until the picture is whole.
    /// </summary>
    private const float DL_PROGRESS_GRANULARITY = 0.1f, DL_MIN_DURATION = 2, Complete = 0.99f;
    private const int DL_TIMEOUT_MAX_DUR_SECS = 300;

    private KDRRESTRequest? downloader;
    private bool mainAssetCached;
    private double timeDownloadStarted;
    private float lastUpdateDownloadProgress;

    /// <summary>Only once its thumbnail is here; asking starts its download.</summary>
    public override bool IsActive
    {
        get
        {
            imageCache.Queue(miniAsset);
            return imageCache.IsImageCached(miniAsset) && base.IsActive;
        }
    }

    public bool needsMainAssetDownload => !imageCache.IsImageCached(resourceName);

    public bool isDownloading => downloader is not null;

    public bool shouldShowTapToView { get; private set; }

    public KDREvent<float> onDownloadProgress { get; } = new();

    private static double Now => Stage.Current.Time.RealSeconds;

    /// <summary>Null for a record that lacks a part, or names a mode that doesn't exist.</summary>
    public static KDRDynamicContentBackgroundDefinition? CreateFromJson(KDRDynamicContentJsonBg json, KDRWebImageCache cache)
    {
        // A null anywhere on the way to a required part fails the pattern. The thumbnail isn't
        // among the required parts.
        if (json is not { mainAsset.asset1x: { Length: > 0 } address, cropPortrait: { } upright, cropLandscape: { } wide }
            || !IsName(json.scaleMode, out BgScaleMode scale) || !IsName(json.rotationMode, out BgRotationMode rotation)
            || !IsName(json.portraitCropMode, out BgPortraitCropMode across) || !IsName(json.landscapeCropMode, out BgLandscapeCropMode up))
            return null;
        cache.Queue(json.thumbnailImage);
        return new(cache)
        {
            UniqueId = json.uniqueId, name = json.name ?? "", DisplayOrder = json.displayOrder, IsActive = json.isActive,
            resourceName = address, miniAsset = json.thumbnailImage ?? "",
            scaleMode = scale, rotationMode = rotation, horizontalJustification = across, verticalJustification = up,
            xCropPercentOffsetPortrait = upright.xOffset, yCropPercentOffsetPortrait = upright.yOffset,
            xScalePortrait = Usable(upright.xScale), yScalePortrait = Usable(upright.yScale),
            xCropPercentOffsetLandscape = wide.xOffset, yCropPercentOffsetLandscape = wide.yOffset,
            xScaleLandscape = Usable(wide.xScale), yScaleLandscape = Usable(wide.yScale),
        };

        static float Usable(float scale) => scale > 0 ? scale : 1; // it is divided by
    }

    public override string GetPath(string name, Vector2 pixels) => imageCache.GetFilepathForUrl(name);

    public override KDRAsset<Artwork>? LoadAsset(string? path) => path is null ? null : KDRFileAssetLoader.LoadArtwork(path);

    public override KDRAsset<Artwork>? LoadDefaultAsset(Vector2 pixels = default)
    {
        // Counts as viewing even when the picture isn't here yet and the answer is null.
        MarkAsViewed();
        return needsMainAssetDownload ? null : base.LoadDefaultAsset(pixels);
    }

    public void DownloadMainAsset()
    {
        (mainAssetCached, lastUpdateDownloadProgress, timeDownloadStarted) = (false, 0, Now);
        downloader = imageCache.CacheImage(resourceName, DL_TIMEOUT_MAX_DUR_SECS, (_, isWhole) =>
        {
            mainAssetCached = isWhole;
            if (!isWhole) HandleFailure();
        });
    }

    /// <summary>The bar takes its time, also when the picture is there at once.</summary>
    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (downloader is null) return;
        // The slower of download and clock counts. A picture that is there at once shows 0.5 after
        // one second and 1 after two; one that isn't whole stops at 0.9, however long it takes.
        float shown = Math.Min(mainAssetCached ? 1 : Math.Min(downloader.Progress, 1 - DL_PROGRESS_GRANULARITY), (float)(Now - timeDownloadStarted) / DL_MIN_DURATION);
        if (shown > Complete)
        {
            (downloader, shouldShowTapToView) = (null, true);
            // The state is set first, so a listener that reacts to 1 finds isDownloading false and
            // shouldShowTapToView true. The listeners are then dropped, so a later download needs
            // them added again.
            onDownloadProgress.Trigger(1);
            onDownloadProgress.ClearAll();
        }
        else if (shown > lastUpdateDownloadProgress + DL_PROGRESS_GRANULARITY) onDownloadProgress.Trigger(lastUpdateDownloadProgress = shown);
    }

    public void MarkAsViewed() => shouldShowTapToView = false;

    /// <summary>
    /// TryParse also takes numbers: "1" would pass as the member with that value. Comparing with
    /// the member's own name rejects it.
    /// </summary>
    private static bool IsName<T>(string? text, out T value) where T : struct, Enum => Enum.TryParse(text, out value) && Enum.GetName(value) == text;

    /// <summary>
    /// Clearing downloader stops DoUpdate, so its final 1 doesn't come; OK in the message sends it
    /// instead. The message appears just while the picker is showing.
    /// </summary>
    private void HandleFailure()
    {
        downloader = null;
        if (KDRUIManager.instance is not { } ui || !ui.IsShowingUI<KDRCustomizePickerController>()) return;
        Ask(LocKey.KDR.CUSTOMIZATION_DOWNLOAD_FAILED_TITLE, LocKey.KDR.CUSTOMIZATION_DOWNLOAD_FAILED_BODY, MessageBoxPictures.Warning)
            .First(LocKey.KDR.OK, ButtonColor.Blue, () => onDownloadProgress.Trigger(1))
            .Show();
    }
}
