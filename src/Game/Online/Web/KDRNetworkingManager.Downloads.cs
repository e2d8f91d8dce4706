namespace Game.Online;

// Downloads carry no header, so they may be sent on to wherever the file lies.
public sealed partial class KDRNetworkingManager
{
    public const long MostDownloadBytes = 32 << 20;

    /// <summary>The callback gets null after any failure.</summary>
    /// <param name="readWrite">The texture keeps its pixels for the code to read.</param>
    public static KDRRESTRequest DownloadImageUrlToTexture(string url, bool readWrite, Action<Texture?> callback) =>
        DownloadTexture(url, readWrite, (texture, _) => callback(texture));

    /// <summary>The same, and the callback learns what went wrong.</summary>
    public static KDRRESTRequest DownloadTexture(string url, bool readWrite, Action<Texture?, string> callback) => KDRRESTRequest.Start(
        cancel => Download(HttpMethod.Get, url, MostDownloadBytes, cancel).ContinueWith(reply => Decode(reply.Result), TaskScheduler.Default),
        INIFINITE_TIME_OUT,
        decoded =>
        {
            Texture? texture = decoded?.Picture?.ToTexture();
            if (!readWrite) texture?.DropPixels();
            callback(texture, decoded?.Error ?? TimedOut);
        });

    /// <summary>What the server says; 0 when it says nothing, -1 after a failure.</summary>
    public static KDRRESTRequest GetFileSize(string url, int timeoutSecs, Action<bool, long> callback) => KDRRESTRequest.Start(
        cancel => Download(HttpMethod.Head, url, MostDownloadBytes, cancel), timeoutSecs,
        reply => callback(reply is { Error: null }, reply is { Error: null } ? reply.Length : -1));

    /// <summary>The file is written whole or not at all.</summary>
    /// <param name="filepath">Among the player's files.</param>
    public static KDRRESTRequest DownloadImageUrlToFile(
        string url, string filepath, int timeoutSecs, Action<bool> callback, long mostBytes = MostDownloadBytes)
    {
        IFiles files = Stage.Current.Platform.Files;
        KDRRESTRequest? request = null;
        return request = KDRRESTRequest.Start(
            cancel => Download(HttpMethod.Get, url, mostBytes, cancel, share => request?.Progress = share)
                .ContinueWith(reply => Keep(reply.Result, files, filepath), cancel, default, TaskScheduler.Default),
            timeoutSecs, reply => callback(reply is { Error: null }));
    }

    private static async Task<WebReply> Download(HttpMethod method, string url, long mostBytes, CancellationToken cancel, Action<float>? progress = null)
    {
        if (ReadAddress(url, mayBeLocal: false) is not { } address) return WebReply.Failed("It is no web address");
        var call = new WebCall(method, address) { MostBytes = mostBytes, MayBeSentOnToOtherHosts = true, Progress = progress };
        WebReply reply = await Stage.Current.Platform.Web.Send(call, cancel).ConfigureAwait(false);
        return PictureFile.IsTooLargeForDownload(reply.Content) ? WebReply.Failed("The picture has too many pixels") : reply;
    }

    private static Decoded Decode(WebReply reply)
    {
        if (reply.Error is not null) return new(null, reply.Error);
        return PictureFile.TryRead(reply.Content, out Picture? picture) ? new(picture, "") : new(null, "It is no picture");
    }

    private static WebReply Keep(WebReply reply, IFiles files, string path)
    {
        Decoded decoded = Decode(reply); // a network's page for signing in must not pass for a picture
        if (decoded.Picture is null) return WebReply.Failed(decoded.Error);
        try
        {
            files.Write(path, reply.Content);
            return reply;
        }
        catch (IOException error)
        {
            return WebReply.Failed(error.Message);
        }
    }

    private sealed record Decoded(Picture? Picture, string Error);
}
