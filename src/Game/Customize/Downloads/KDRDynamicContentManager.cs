/*
 * Holds the state of the downloadable tables, saves and loads it, and drives running downloads.
 * Created makes sure of the folder, and LoadMyData restores what the manifest is checked against.
 * The manifest is then read by GetBackgroundForId or DoFirstUpdate, whichever comes first.
 * StartDownload puts a table into downloadingItems, and DoUpdate advances it until it is done.
 */
namespace Game.Customize;

/// <summary>Tables and promotions from a server. Spider doesn't drive it, so it finds none. A game that does has to load it before
/// its game logic, whose table may be one of them.</summary>
public sealed partial class KDRDynamicContentManager : KDRSingletonManagerBehaviour<KDRDynamicContentManager>
{
    public const string Folder = "dlc";

    private const string ImageFolder = Folder + "/images";
    private const char PromoSeparator = '\u0002';

    private readonly KDRWebImageCache dlcImageCache = new(ImageFolder);
    private readonly List<KDRIDownloadableDefinition> downloadingItems = [];
    private List<KDRDynamicContentBackgroundDefinition> dynamicBackgrounds = [];
    private List<int> downloadedBgIds = [], newBgIds = [];
    private uint numberOfInitiatedDownloads;

    public override void DoFirstUpdate()
    {
        // GetBackgroundForId may have read the manifest already, while the saved game was loading.
        if (localManifest is null) LoadLocalManifest();
        // Comes after the load: parameters handled earlier could change the MD5 or the switch-off
        // state, and so affect this session instead of the next.
        KDRAdManager.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        // Runs backwards, so that RemoveAt doesn't shift items still to be visited. A download
        // that ends inside its DoUpdate is taken out on the next pass.
        for (int i = downloadingItems.Count - 1; i >= 0; i--)
        {
            if (downloadingItems[i].isDownloading) downloadingItems[i].DoUpdate(timeVals);
            else downloadingItems.RemoveAt(i);
        }
    }

    /// <summary>Null unless its large picture is here.</summary>
    public KDRDynamicContentBackgroundDefinition? GetBackgroundForId(int id)
    {
        try
        {
            // The list is also empty when the manifest offers nothing or none is valid; each call
            // then tries to load again.
            if (dynamicBackgrounds.Count == 0) LoadLocalManifest();
            // IsActive isn't asked, so a table the player already has can still be used after it
            // is withdrawn from the offer.
            return dynamicBackgrounds.Find(background => background.UniqueId == id && !background.needsMainAssetDownload);
        }
        catch (Exception error) // the saved game is being loaded, and must not be lost for its table
        {
            KDRLogger.LogErrorFormat("KDRDynamicContentManager - Unable to load immediate background for id: {0} Reason: {1}", id, error.Message);
            return null;
        }
    }

    public void StartDownload(KDRIDownloadableDefinition definition)
    {
        if (definition is not KDRDynamicContentBackgroundDefinition background) return;
        // Having no internet isn't enough to refuse: the download still starts if the resource
        // itself can be reached.
        if (!KDRUtil.IsInternetAvailable() && !KDRNetworkingManager.IsReachable(background.resourceName))
        {
            KDRUIManager.instance!.ShowNetworkNotAvailableMessageBox(null);
            return;
        }
        // The count is reported before it goes up, so the first download is number 0.
        CustomizeAnalytics.DownloadStarted(background.UniqueId, numberOfInitiatedDownloads++);
        background.DownloadMainAsset();
        downloadingItems.Add(background);
        // Noted when the download starts, not when it ends. If it never finishes, Use finds the
        // picture missing at a later start and removes the id.
        if (!downloadedBgIds.Contains(background.UniqueId)) downloadedBgIds.Add(background.UniqueId);
    }

    /// <summary>
    /// The keys have to match those in LoadMyData; a key renamed on one side only loses its value
    /// at the next start.
    /// </summary>
    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString("dlc_last_endpoint_url", endpointUrl);
        writer.SetString("dlc_last_endpoint_secret", endpointSecret);
        writer.SetString("dlc_last_config_md5", lastManifestMd5);
        writer.SetDateTime("dlc_last_manifest_refresh_time", lastManifestRefreshTime);
        writer.SetUInt("dlc_download_count", numberOfInitiatedDownloads);
        writer.SetString("dlc_manifest_id", manifestAdParamId);
        // A separator follows each id, so the last one leaves an empty piece when the text is
        // split. LoadMyData drops it, and an empty text gives an empty list.
        writer.SetString("dlc_displayed_promos", string.Concat(seenPromos.Select(id => id + PromoSeparator)));
        writer.SetString("dlc_downloaded_bgs", KDRUtil.SerializeIntArrayToString(downloadedBgIds));
        writer.SetString("dlc_new_bgs", KDRUtil.SerializeIntArrayToString(newBgIds));
        writer.SaveMyDataWithPrefix(dlcImageCache, "dlc_image_cache");
    }

    /// <summary>
    /// A missing key gives an empty or zero value. On a first start the MD5 is therefore empty and
    /// no manifest file is accepted until one has been fetched.
    /// </summary>
    public override void LoadMyData(KDRIStorageReader reader)
    {
        endpointUrl = Text("dlc_last_endpoint_url");
        endpointSecret = Text("dlc_last_endpoint_secret");
        lastManifestMd5 = Text("dlc_last_config_md5");
        lastManifestRefreshTime = reader.GetDateTime("dlc_last_manifest_refresh_time", default);
        numberOfInitiatedDownloads = reader.GetUInt("dlc_download_count", 0);
        manifestAdParamId = Text("dlc_manifest_id");
        seenPromos = [.. Text("dlc_displayed_promos").Split(PromoSeparator, StringSplitOptions.RemoveEmptyEntries)];
        downloadedBgIds = [.. KDRUtil.DeserializeStringToIntArray(Text("dlc_downloaded_bgs"))];
        newBgIds = [.. KDRUtil.DeserializeStringToIntArray(Text("dlc_new_bgs"))];
        reader.LoadMyDataWithPrefix(dlcImageCache, "dlc_image_cache");

        string Text(string key) => reader.GetString(key, "") ?? "";
    }

    /// <summary>Where its folders can't be made, nobody finds a manager.</summary>
    protected override void Created()
    {
        base.Created();
        try
        {
            const string Probe = ImageFolder + "/probe"; // a folder comes with its first file
            // An existing folder ends the check. Otherwise writing the empty probe both creates
            // the folder and shows that files can be written there.
            if (Files.Exists(ImageFolder)) return;
            Files.Write(Probe, []);
            Files.Delete(Probe);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            KDRLogger.LogErrorFormat("KDRDynamicContentManager - Unable to setup filesystem on device! Reason: {0}", error.Message);
            instance = null;
        }
    }
}
