/*
 * Fetches, keeps and hands out the token for the identity service. GetTokenAsync answers from
 * memory while the token is valid; otherwise it queues the callback, and the first in the queue
 * starts Refresh. The response replaces the token and empties the queue, with an empty text for
 * all who waited if it failed. KDRNetworkAppTokenAppIdentityIDs supplies the texts that are signed
 * and sent.
 */
using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using static Game.Online.KDRRESTParameter;

namespace Game.Online;

/// <summary>The short-lived token that the makers' services ask for. It is never saved, and one request serves all who wait.</summary>
public sealed class KDRNetworkAppToken
{
    /// <summary>
    /// Taken off the expiry, so a token that ends at 12:00 counts as invalid from 11:59 and isn't
    /// sent in its last minute.
    /// </summary>
    private static readonly TimeSpan SafetyMargin = TimeSpan.FromMinutes(1);

    private readonly KDRNetworkAppTokenAppIdentityIDs identityIDs = new();
    private readonly KDRPlatformStrings appIdentityBaseUrl = new("IdentityBaseUrl"), appIdentityAppTokenRequest = new("IdentityTokenPath");
    private readonly List<Action<string>> pendingRefreshCallbacks = [];
    private string currentToken = "";
    private DateTime tokenExpiration;
    private bool hasReportedMissingService;

    /// <summary>
    /// HMAC-SHA256 over the parts joined by commas, both key and content as UTF-16 bytes, given as
    /// Base64. Another order of the parts or another encoding gives another signature.
    /// </summary>
    public static string GenerateIdentitySignature(string hashKey, params string[] content) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.Unicode.GetBytes(hashKey), Encoding.Unicode.GetBytes(string.Join(',', content))));

    public bool IsTokenValid(DateTime curTime) => currentToken.Length > 0 && curTime < tokenExpiration;

    public void ClearToken() => currentToken = "";

    /// <summary>The callback gets an empty text when no good token can be had.</summary>
    public void GetTokenAsync(DateTime curTime, Action<string>? callback)
    {
        if (callback is null) return;
        if (IsTokenValid(curTime))
        {
            callback(currentToken);
            return;
        }
        // Added before Refresh, which may answer before it returns when no service is configured.
        // A count above 1 means that a request is already under way.
        pendingRefreshCallbacks.Add(callback);
        if (pendingRefreshCallbacks.Count == 1) Refresh();
    }

    private void Refresh()
    {
        ReportMissingService();
        (string app, string version, string sharedKey) = (identityIDs.appID, identityIDs.semanticVersion, identityIDs.appSharedKey);
        string nonce = Guid.NewGuid().ToString("D");
        // The signed texts must equal those in the query below, nonce included. The Base64 signs
        // are escaped when the address is built.
        string signature = GenerateIdentitySignature(identityIDs.secretKey, app, version, sharedKey, nonce);
        KDRNetworkingManager.ExecuteAsyncRESTRequest(
            KDRRESTMethod.GET, appIdentityBaseUrl.platformValue, appIdentityAppTokenRequest.platformValue, HandleTokenRefreshResponse,
            [Query("applicationId", app), Query("semanticVersion", version), Query("sharedKey", sharedKey), Query("nonce", nonce), Query("signature", signature)]);
    }

    private void ReportMissingService()
    {
        if (hasReportedMissingService || appIdentityBaseUrl.IsSet) return;
        hasReportedMissingService = true;
        KDRLogger.LogError("Promotions and requests about the player's data need the identity service: set \"IdentityBaseUrl\"");
    }

    private void HandleTokenRefreshResponse(KDRRESTResponse response)
    {
        ClearToken();
        if (response.statusCode == HttpStatusCode.OK) InitializeFromJson(response.content);
        // Copied, because a callback may clear or renew the token while others still wait for this
        // one.
        string token = currentToken;
        Action<string>[] waiting = [.. pendingRefreshCallbacks];
        pendingRefreshCallbacks.Clear(); // first: a caller may ask again from inside its callback
        foreach (Action<string> callback in waiting) callback(token);
    }

    private void InitializeFromJson(string text)
    {
        // The lower limit also keeps the subtraction in range: a minute before the first date of
        // the calendar would throw. On any early return the token stays empty, as the caller has
        // just cleared it.
        if (KDRUtil.DeserializeJSonStringToDictionary(text) is not { } reply
            || !DateTime.TryParse(reply.TryGetString("expiresAt"), CultureInfo.InvariantCulture, out DateTime expiry)
            || expiry < DateTime.UnixEpoch) return;
        (currentToken, tokenExpiration) = (reply.TryGetString("token") ?? "", expiry - SafetyMargin);
    }
}

/// <summary>By what the identity service knows the game.</summary>
public sealed class KDRNetworkAppTokenAppIdentityIDs
{
    /// <summary>
    /// Lower case, like the other identity texts except the version, so the case used in the
    /// settings doesn't change the signature.
    /// </summary>
    public string gameID => Read("IdentityGameID").ToLowerInvariant();

    public string appID => Read("IdentityAppID").ToLowerInvariant();

    public string appSharedKey => Read("IdentitySharedKey").ToLowerInvariant();

    public string secretKey => Read("IdentitySecretKey").ToLowerInvariant();

    public string semanticVersion => Read("IdentitySemanticVersion");

    private static string Read(string setting) => new KDRPlatformStrings(setting).platformValue;
}
