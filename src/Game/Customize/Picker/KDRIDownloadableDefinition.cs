namespace Game.Customize;

/// <summary>A choice whose large picture is fetched when the player asks for it.</summary>
public interface KDRIDownloadableDefinition
{
    bool needsMainAssetDownload { get; }

    bool isDownloading { get; }

    /// <summary>It has just arrived.</summary>
    bool shouldShowTapToView { get; }

    /// <summary>From 0 to 1.</summary>
    KDREvent<float> onDownloadProgress { get; }

    void DoUpdate(KDRTimeVals timeVals);

    void MarkAsViewed();
}
