/*
 * Covers a cell with an overlay that tells the state of its download. LoadViewForData starts
 * following a definition, whose progress event then moves the bar; ResetView and Destroying stop
 * it. What the overlay shows is read from the definition's own flags, so following, starting and
 * finishing a download all end in UpdateUiForDownloadState.
 */
namespace Game.Customize;

public sealed partial class KDRCustomizeItem
{
    private const float Complete = 0.99f;

    private readonly Box parentDownloadingOverlay;
    private readonly Icon downloadIcon = new() { Art = "icons/download", Size = new(Metrics.Icon), Tone = Tones.OnFelt };
    private readonly Label lblDownloadStatus = new() { Style = Typography.ToolbarLabel, Tone = Tones.OnFelt, Align = Anchor.Centre, Wraps = true };
    private readonly KDRHorizontalFill sliderDownloadProgress = new() { FlexibleWidth = 1 };
    private KDRIDownloadableDefinition? dlcModel;

    public void UpdateUiForDownloadState(KDRIDownloadableDefinition? download)
    {
        // The first match wins: a download that is ready to be viewed says so whatever its other
        // flags are. Null matches none of the patterns and hides the overlay, like a download with
        // nothing to report.
        LocKey.KDR? status = download switch
        {
            { shouldShowTapToView: true } => LocKey.KDR.CUSTOMIZATION_TAP_TO_USE,
            { isDownloading: true } => LocKey.KDR.CUSTOMIZATION_DOWNLOADING,
            { needsMainAssetDownload: true } => LocKey.KDR.CUSTOMIZATION_TAP_TO_DOWNLOAD,
            _ => null,
        };
        parentDownloadingOverlay.Active = status is not null;
        downloadIcon.Active = status == LocKey.KDR.CUSTOMIZATION_TAP_TO_DOWNLOAD;
        sliderDownloadProgress.Active = status == LocKey.KDR.CUSTOMIZATION_DOWNLOADING;
        if (status is { } key) lblDownloadStatus.Text = KDRLocalization.Get(key);
    }

    private void FollowDownload(KDRIDownloadableDefinition download)
    {
        dlcModel = download;
        download.onDownloadProgress.Subscribe(HandleDownloadProgressUpdate);
        UpdateUiForDownloadState(download);
    }

    private void StopFollowingDownload()
    {
        // Without a followed download nothing happens, so a cell may be reset and later destroyed.
        dlcModel?.onDownloadProgress.Unsubscribe(HandleDownloadProgressUpdate);
        dlcModel = null;
    }

    private void StartDownload(KDRIDownloadableDefinition download)
    {
        // Clicks come here during a download too; they end here and don't choose the cell.
        if (download.isDownloading) return;
        sliderDownloadProgress.FillAmount = 0;
        KDRDynamicContentManager.instance?.StartDownload(download);
        UpdateUiForDownloadState(download);
    }

    private void HandleDownloadProgressUpdate(float progress)
    {
        // A report of 0.5 fills half the bar; one of 0.99 or more leaves the bar alone and reads
        // the flags anew.
        if (progress < Complete) sliderDownloadProgress.FillAmount = progress;
        else UpdateUiForDownloadState(dlcModel);
    }

    private Box CreateDownloadOverlay() => new()
    {
        Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = Tones.Chrome,
        Children =
        [
            new Column
            {
                Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.RowGap), Spacing = Metrics.TextGap,
                Children = [downloadIcon, lblDownloadStatus, sliderDownloadProgress],
            },
        ],
    };
}
