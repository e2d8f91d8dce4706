using System.Security.Cryptography;
using System.Text;

namespace Game.Online;

/// <summary>A folder of pictures from the web, each downloaded once. Its owner saves it under a prefix of its own.</summary>
/// <param name="cacheDirectoryFilepath">Among the player's files.</param>
public sealed class KDRWebImageCache(string cacheDirectoryFilepath) : KDRISaveable
{
    private const string PREFS_CACHE_COMPLETED_DOWNLOADS = "WEB_IMAGE_COMPLETED_DOWNLOADS";
    private const char COMPLETED_DOWNLOAD_SEPARATOR = '\u0002';

    private readonly IFiles files = Stage.Current.Platform.Files;
    private readonly HashSet<string> completedDownloads = [], imagesCachedThisSession = []; // names of files
    private readonly Dictionary<string, Transfer> transfers = []; // by address
    private Action? onAllDownloadsCompleted;

    // one that was cancelled stays until somebody asks for its picture again
    private bool IsDownloading => transfers.Values.Any(transfer => transfer.Request.IsPending);

    public string GetFilepathForUrl(string url) => $"{cacheDirectoryFilepath}/{NameOf(url)}";

    public bool IsImageCached(string url) => !transfers.ContainsKey(url) && completedDownloads.Contains(NameOf(url)) && files.Exists(GetFilepathForUrl(url));

    /// <summary>Null when the picture is there already; the callback has been called then.</summary>
    public KDRRESTRequest? CacheImage(string url, int timeoutSecs, Action<string, bool>? callback) =>
        Fetch(url, callback, () => Download(url, KDRNetworkingManager.MostDownloadBytes, timeoutSecs));

    /// <summary>Asks for the size first, and breaks off when the server sends more than the limit all the same.</summary>
    public void CacheImageWithSizeLimit(string url, long sizeLimit, int timeoutSecs, Action<string, bool>? callback) =>
        Fetch(url, callback, () => KDRNetworkingManager.GetFileSize(url, timeoutSecs, (isKnown, size) =>
        {
            if (isKnown && size > 0 && size <= sizeLimit) transfers[url].Request = Download(url, sizeLimit, timeoutSecs);
            else End(url, isWhole: false);
        }));

    public void WaitForAllDownloadsToComplete(Action? callback)
    {
        if (!IsDownloading) callback?.Invoke();
        else onAllDownloadsCompleted += callback;
    }

    /// <summary>All that nobody has asked for in this run.</summary>
    public void DeleteUnusedImages()
    {
        foreach (string path in GetAllLocalImageFilepaths())
        {
            string name = Path.GetFileName(path); // with a further extension while a download is being written
            if (!imagesCachedThisSession.Any(wanted => name.StartsWith(wanted, StringComparison.Ordinal))) Delete(path);
        }
    }

    /// <summary>For a file that has turned out to be broken: it is downloaded anew when it is next asked for.</summary>
    public void Forget(string url) => Delete(GetFilepathForUrl(url));

    public void DeleteAll()
    {
        GetAllLocalImageFilepaths().ForEach(Delete);
        completedDownloads.Clear();
    }

    public List<string> GetAllLocalImageFilepaths()
    {
        try
        {
            return [.. files.List(cacheDirectoryFilepath).Where(path => path.LastIndexOf('/') == cacheDirectoryFilepath.Length)];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    public void SaveMyData(KDRIStorageWriter writer) =>
        writer.SetString(PREFS_CACHE_COMPLETED_DOWNLOADS, string.Concat(completedDownloads.Select(name => name + COMPLETED_DOWNLOAD_SEPARATOR)));

    public void LoadMyData(KDRIStorageReader reader)
    {
        completedDownloads.Clear();
        string names = reader.GetString(PREFS_CACHE_COMPLETED_DOWNLOADS, "") ?? "";
        completedDownloads.UnionWith(names.Split(COMPLETED_DOWNLOAD_SEPARATOR, StringSplitOptions.RemoveEmptyEntries));
    }

    // an address comes from outside, so no part of it becomes a path
    private static string NameOf(string url) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url))) + ".image";

    private KDRRESTRequest? Fetch(string url, Action<string, bool>? callback, Func<KDRRESTRequest> start)
    {
        imagesCachedThisSession.Add(NameOf(url));
        if (IsImageCached(url))
        {
            callback?.Invoke(url, true);
            return null;
        }
        if (!transfers.TryGetValue(url, out Transfer? transfer)) transfers[url] = transfer = new(TriggerAllDownloadsCompletedIfNeeded) { Request = start() };
        else if (!transfer.Request.IsPending) transfer.Request = start(); // it was cancelled
        transfer.Callbacks += callback;
        return transfer.Request;
    }

    private KDRRESTRequest Download(string url, long sizeLimit, int timeoutSecs)
    {
        Delete(GetFilepathForUrl(url));
        return KDRNetworkingManager.DownloadImageUrlToFile(url, GetFilepathForUrl(url), timeoutSecs, isWhole => End(url, isWhole), sizeLimit);
    }

    private void End(string url, bool isWhole)
    {
        transfers.Remove(url, out Transfer? transfer);
        if (isWhole) completedDownloads.Add(NameOf(url));
        TriggerAllDownloadsCompletedIfNeeded();
        transfer?.Callbacks?.Invoke(url, isWhole);
    }

    private void TriggerAllDownloadsCompletedIfNeeded()
    {
        if (IsDownloading) return;
        Action? waiting = onAllDownloadsCompleted;
        onAllDownloadsCompleted = null;
        waiting?.Invoke();
    }

    private void Delete(string path)
    {
        try
        {
            files.Delete(path);
            completedDownloads.Remove(Path.GetFileName(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // the next sweep tries again
        }
    }

    private sealed class Transfer(Action onCancelled)
    {
        public required KDRRESTRequest Request
        {
            get;
            set
            {
                field = value;
                value.OnCancelled = onCancelled;
            }
        }

        public Action<string, bool>? Callbacks;
    }
}
