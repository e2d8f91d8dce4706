/*
 * Reads the stored manifest at the start, and fetches and stores a newer one when the ad
 * parameters call for it. LoadLocalManifest looks for a file whose MD5 equals lastManifestMd5, and
 * Use turns it into dynamicBackgrounds and promos. HandleAdParamsReady compares the parameters
 * with those of the last good fetch; if they differ it downloads, and TryKeep checks and writes
 * the reply without passing it to Use. The saved fields have to be loaded before
 * LoadLocalManifest, which finds no file while the MD5 is empty.
 */
using System.Net;
using System.Text;

namespace Game.Customize;

// A manifest that arrives is kept as a file, and counts from the next start on.
public sealed partial class KDRDynamicContentManager
{
    public const string localManifestFilepath = Folder + "/dlc_manifest.json";

    // for a program that is killed before its save names the new one
    private const string EarlierManifest = localManifestFilepath + ".old";

    private const string SwitchedOff = "DYANMIC_CONTENT_DISABLED", NoAdvertisingId = "0000-0000-0000-0000";

    // the three parameters with which the last good manifest was fetched
    private string endpointUrl = "", endpointSecret = "", manifestAdParamId = "";
    /// <summary>
    /// Decides which of the two files is valid. It changes only after a complete write, or to empty
    /// when the system is switched off.
    /// </summary>
    private string lastManifestMd5 = "";
    private DateTime lastManifestRefreshTime;
    private KDRDynamicContentJsonManifest? localManifest;

    private static KDRGameLogic? Logic => KDRGameManagerBase.instance?.gameLogicBase;

    private IFiles Files => Stage.Platform.Files;

    private void LoadLocalManifest()
    {
        try
        {
            // HandleAdParamsReady only notes the switch-off word, so it takes effect here, at the
            // next load. DisableSystem empties the MD5, which makes the search below find nothing.
            if (endpointUrl == SwitchedOff) DisableSystem();
            // If the program dies after TryKeep has written a new file but before the save, the
            // saved MD5 still belongs to the older one. The first path then fails the test and the
            // ".old" file is taken.
            if (Array.Find([localManifestFilepath, EarlierManifest], IsLastGoodManifest) is not { } path) return;
            if (KDRDynamicContentJsonManifest.Parse(Files.Read(path)) is { } manifest) Use(localManifest = manifest);
        }
        catch (Exception error) // what a server has sent must not stop the start
        {
            KDRLogger.LogErrorFormat("KDRDynamicContentManager - Unable to load local config. Reason: {0}", error.Message);
        }
    }

    private bool IsLastGoodManifest(string path) => lastManifestMd5.Length > 0 && KDRUtil.CalcMD5FromFile(path) == lastManifestMd5;

    private void Use(KDRDynamicContentJsonManifest manifest)
    {
        dynamicBackgrounds = [.. manifest.Backgrounds
            .Select(json => KDRDynamicContentBackgroundDefinition.CreateFromJson(json, dlcImageCache)).OfType<KDRDynamicContentBackgroundDefinition>()];
        // The loop runs over dynamicBackgrounds, so taking ids out of downloadedBgIds on the way
        // doesn't disturb it.
        foreach (KDRDynamicContentBackgroundDefinition background in dynamicBackgrounds.Where(one => downloadedBgIds.Contains(one.UniqueId)))
        {
            // The picture never arrived or is gone, so the table no longer counts as downloaded
            // and the player has to start it again.
            if (background.needsMainAssetDownload) downloadedBgIds.Remove(background.UniqueId);
            else background.DownloadMainAsset(); // keeps it from being deleted
        }
        promos = [.. manifest.Promotions.Select(json => KDRDynamicContentPromo.CreateFromJson(json, dlcImageCache)).OfType<KDRDynamicContentPromo>()];
        // Has to follow both lists and the loop: these tell the cache which pictures are still
        // wanted.
        dlcImageCache.DeleteUnusedImages();
        // Only active tables are offered for choice. Inactive ones stay in dynamicBackgrounds,
        // where GetBackgroundForId can still find them.
        dlcImageCache.WaitForAllDownloadsToComplete(() => Logic?.playCustomizationOptions.AddDynamicBackgrounds(dynamicBackgrounds.Where(one => one.IsActive)));
    }

    private void HandleAdParamsReady()
    {
        string url = KDRAdManager.GetAdParamString("DlcEndpointUrl", ""), secret = KDRAdManager.GetAdParamString("DlcEndpointUrlSecret", "");
        string refreshId = KDRAdManager.GetAdParamString("DlcRefreshId", "");
        // A new refresh id alone is enough for another fetch, even with the address and secret
        // unchanged.
        if ((url, secret, refreshId) == (endpointUrl, endpointSecret, manifestAdParamId)) return;
        // Nothing is fetched in either case. An empty address leaves the stored manifest in use,
        // while the switch-off word has it deleted at the next load.
        if (url is "" or SwitchedOff)
        {
            (endpointUrl, endpointSecret) = (url, secret);
            return;
        }
        DownloadManifestForNextSession(url, secret, reply =>
        {
            if (TryKeep(reply)) (endpointUrl, endpointSecret, manifestAdParamId) = (url, secret, refreshId); // else the next start asks again
        });
    }

    private static void DownloadManifestForNextSession(string url, string secret, KDRNetworkingManager.RESTResponseHandler onReply)
    {
        KDRAnalyticsManager? analytics = KDRAnalyticsManager.instance;
        // Without an analytics manager, or with tracking limited, NoAdvertisingId is sent instead
        // of the real id.
        var query = new Dictionary<string, object?>
        {
            ["v"] = 1,
            ["h"] = 0,
            ["i"] = KDRNetworkingManager.UrlEncode(analytics is { advertisingTrackingLimited: false } ? analytics.advertisingID : NoAdvertisingId),
            ["m"] = KDRNetworkingManager.UrlEncode(KDRUtil.GetAndroidDeviceModel()),
            ["td"] = KDRNetworkingManager.UrlEncode(KDRUtil.GetTreasureId()),
        };
        // Has to come last: the signature is worked out from the entries present at this point, so
        // one added later wouldn't be covered.
        query["signature"] = KDRUtil.CalcServerSignatureFromDictionary(query, includeEncodedValues: false, secret);
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, url.Replace("[clientVersion]", KDRUtil.versionFull), "", onReply, query);
    }

    private bool TryKeep(KDRRESTResponse reply)
    {
        byte[] text = Encoding.UTF8.GetBytes(reply.content);
        if (reply is not { responseStatus: KDRResponseStatus.Completed, statusCode: HttpStatusCode.OK }
            || KDRDynamicContentJsonManifest.Parse(text) is not { } manifest)
            return false;
        try
        {
            // Moves the file only if it is the last good one. One left by a run that ended before
            // its save fails the test and is simply overwritten, so it can't replace the good copy
            // under ".old".
            if (IsLastGoodManifest(localManifestFilepath)) Files.Move(localManifestFilepath, EarlierManifest, overwrite: true);
            Files.Write(localManifestFilepath, text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The MD5 is still that of the earlier manifest, so the next start finds it under
            // whichever of the two names it has.
            return false;
        }
        (lastManifestMd5, lastManifestRefreshTime) = (KDRUtil.CalcMD5FromFile(localManifestFilepath), KDRDateTime.Now);
        manifest.CacheRequiredImages(dlcImageCache, Logic?.currentBackground.UniqueId ?? 0);
        return true;
    }

    private void DisableSystem()
    {
        dlcImageCache.DeleteAll();
        newBgIds.Clear();
        seenPromos.Clear();
        (endpointUrl, endpointSecret, lastManifestMd5) = (SwitchedOff, "", "");
        Files.Delete(localManifestFilepath);
        Files.Delete(EarlierManifest);
    }
}
