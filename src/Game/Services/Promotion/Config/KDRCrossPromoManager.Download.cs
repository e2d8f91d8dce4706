/*
 * Keeps the promotion configuration up to date and turns the cached file into what the manager
 * shows. DownloadCacheNextCpxConfig fills in the address, asks the server and passes a new body to
 * TryToKeep, which writes the file and notes its MD5. LoadLocalCpxConfig uses the file only while
 * that hash still fits, and fills either the prompts or the lists from it. Both depend on
 * cachedEndpointUrl: while it is empty nothing is downloaded, and a load throws the cached file,
 * the prompts and the images away.
 */
using System.Net;
using System.Text;
using System.Text.Json;

namespace Game.Services;

// The configuration: from the server into a file, and from the file into lists and prompts. New lists count at once, new
// prompts from the next start.
public partial class KDRCrossPromoManager
{
    public const string ConfigFile = Folder + "/xpromoconfig.json";

    private static readonly TimeSpan FreshFor = TimeSpan.FromHours(12), RetryAfter = TimeSpan.FromMinutes(10);

    private string zqCrossPromoConfigMD5 = "";
    private CrossPromoJsonConfigObject? loadedConfigData;
    private DateTime? lastAttemptedSync;

    private enum LoadConfigTypes { Burst = 1, TrayResults = 2 }

    /// <summary>Null until a download of this run has succeeded.</summary>
    public DateTime? lastSuccessfulSync { get; private set; }

    private IFiles Files => Stage.Platform.Files;

    public static string ReplaceEndpointQueryParameters(string address, string validationId)
    {
        var text = new StringBuilder(address);
        KDRUtil.ReplaceStringBuilderDataParameters(text);
        text.Replace("[configValidationId]", KDRNetworkingManager.UrlEncode(validationId));
        text.Replace("[latEnabled]", $"{KDRAnalyticsManager.instance is { advertisingTrackingLimited: true }}");
        // Without an id the whole parameter goes, together with its leading &, and not just the
        // placeholder.
        if (KDRAdManager.instance?.GetZQXID() is { Length: > 0 } id) text.Replace("[zqGlobalId]", id);
        else text.Replace("&zqGlobalId=[zqGlobalId]", "");
        KDRUIManager ui = KDRUIManager.instance!;
        text.Replace("[burstImageSize]", Size(ui.GetCrossPromoGetXImagePixelSize()));
        text.Replace("[trayImageSize]", Size(ui.GetCrossPromoTrayImagePixelSize()));
        text.Replace("[resultsImageSize]", Size(ui.GetCrossPromoResultsImagePixelSize()));
        return text.ToString();

        // For example, 255.6 by 128.2 pixels becomes 256x128.
        static string Size(Vector2 pixels) => $"{MathF.Round(pixels.X)}x{MathF.Round(pixels.Y)}";
    }

    /// <summary>
    /// After a success at 08:00 the next download is due once 20:00 has passed; after a first
    /// attempt that failed at 08:00, once 08:10 has passed. Before any attempt the difference is
    /// null and the comparison false, so the first download can't come from this check.
    /// </summary>
    private bool IsDownloadDue() =>
        lastSuccessfulSync is { } success ? KDRDateTime.Now - success > FreshFor : KDRDateTime.Now - lastAttemptedSync > RetryAfter;

    private void DownloadCacheNextCpxConfig()
    {
        if (!receivedAdParams || !receivedAdvertisingId || cachedEndpointUrl.Length == 0) return;
        // Noted before the request goes out, so that a failed one counts as an attempt too. The
        // return above leaves the time untouched.
        lastAttemptedSync = KDRDateTime.Now;
        string address = ReplaceEndpointQueryParameters(cachedEndpointUrl, loadedConfigData?.validationId ?? "");
        KDRNetworkingManager.ExecuteAsyncQuorvaneRESTRequest(KDRRESTMethod.GET, address, "", reply =>
        {
            // NoContent counts as a success without a body: the request carried the validationId
            // of the loaded configuration, and the cached file stays in use.
            bool isCurrent = reply.responseStatus == KDRResponseStatus.Completed && (reply.statusCode == HttpStatusCode.NoContent || TryToKeep(reply.content));
            if (isCurrent) lastSuccessfulSync = KDRDateTime.Now;
            if (ShouldUseZQXTray()) LoadLocalCpxConfig(LoadConfigTypes.TrayResults);
            crossPromoImageCache.DeleteUnusedImages();
        });
    }

    private bool TryToKeep(string body)
    {
        byte[] file = Encoding.UTF8.GetBytes(body);
        try
        {
            // Parsing comes before writing, so a body that is no configuration can't replace the
            // cached file. The JSON text null parses to null and is turned down as well.
            if (CrossPromoJsonConfigObject.Parse(file) is not { } next) return false;
            Files.Write(ConfigFile, file);
            zqCrossPromoConfigMD5 = KDRUtil.CalcMD5FromFile(ConfigFile);
            FilterActiveGetXWithNextConfig(next);
            return true;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            return false; // the cached file stays
        }
    }

    private void LoadLocalCpxConfig(LoadConfigTypes type)
    {
        try
        {
            if (cachedEndpointUrl.Length == 0) ForgetEverything();
            else if (ReadUnchangedConfig() is { } config)
            {
                loadedConfigData = config;
                if (type == LoadConfigTypes.Burst) InitializeCpxBurstFromConfig(config);
                else InitializeCpxTrayResultsFromConfig(config);
            }
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            KDRLogger.LogError($"KDRCrossPromoManager.ValidateZQCrossPromoConfig - Validation of dynamic config failed. Reason: {error.Message}");
        }
    }

    /// <summary>
    /// A hash that doesn't fit or an empty file gives null, and the caller then leaves lists and
    /// prompts as they are.
    /// </summary>
    private CrossPromoJsonConfigObject? ReadUnchangedConfig() =>
        KDRUtil.CalcMD5FromFile(ConfigFile) == zqCrossPromoConfigMD5 && Files.Read(ConfigFile) is { Length: > 0 } file
            ? CrossPromoJsonConfigObject.Parse(file)
            : null;

    private void ForgetEverything()
    {
        (activeGetX, cpxBurstConfigured) = ([], false);
        seenGetXOrdered.Clear();
        if (Files.Exists(ConfigFile)) Files.Delete(ConfigFile);
        crossPromoImageCache.DeleteAll();
    }
}
