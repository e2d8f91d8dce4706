/*
 * Builds requests from a base address, a path and parameters, and brings the outcome to a handler.
 * ExecuteAsyncRESTRequest puts the query into the address and starts a KDRRESTRequest around Send,
 * which takes headers and body from the same parameters and chooses between a local service and
 * the platform's web. ExecuteAsyncQuorvaneRESTRequest gets a token first and then goes the same
 * way. Refusals, failures and timeouts reach the handler as responses with an error.
 */
using static Game.Online.KDRRESTParameter;

namespace Game.Online;

/// <summary>Every exchange with a server. A service whose address is empty is absent: its callers get an error at once, and
/// nothing is sent or logged.</summary>
public sealed partial class KDRNetworkingManager : KDRSingletonManagerBehaviour<KDRNetworkingManager>
{
    public const int DEFAULT_TIME_OUT_SECONDS = 60, INIFINITE_TIME_OUT = -1;

    private const string TimedOut = "Request timeout", NotConfigured = "The service is not configured";

    public delegate void RESTResponseHandler(KDRRESTResponse response);

    /// <summary>
    /// When this is null, requests that need the token are answered with an error and not sent.
    /// </summary>
    public KDRNetworkAppToken? quorvaneNetworkAppToken { get; init; } = new();

    /// <summary>Requests are neither sent nor answered any more: the player has had his data deleted.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Null when no request was made; the handler has been called then.</summary>
    public static KDRRESTRequest? ExecuteAsyncRESTRequest(KDRRESTMethod method, string baseURL, string request, RESTResponseHandler? onResponse,
        KDRRESTParameter[]? parameters = null, int timeOutSeconds = DEFAULT_TIME_OUT_SECONDS)
    {
        // Refuse calls the handler before this method returns, so a caller must be ready for the
        // answer before it has the return value.
        if (baseURL.Length == 0) return Refuse(NotConfigured);
        string url = JoinUrl(baseURL, request, parameters ?? []);
        if (ReadAddress(url, mayBeLocal: true) is not { } address)
        {
            string reason = "There was an exception requesting " + request;
            KDRLogger.LogException("ExecuteRESTRequestFailed", reason, new UriFormatException("It is no web address"));
            return Refuse(reason);
        }
        // A null reply stands for a timeout; it is turned into a failed reply, and hasTimedOut
        // tells it from other failures.
        return KDRRESTRequest.Start(cancel => Send(method, address, parameters ?? [], cancel), timeOutSeconds,
            reply => onResponse?.Invoke(new(reply ?? WebReply.Failed(TimedOut), url) { requestedParameters = parameters, hasTimedOut = reply is null }));

        KDRRESTRequest? Refuse(string error)
        {
            onResponse?.Invoke(new(error) { requestedParameters = parameters });
            return null;
        }
    }

    /// <summary>Each entry becomes a parameter of the query.</summary>
    public static KDRRESTRequest? ExecuteAsyncRESTRequest(KDRRESTMethod method, string baseURL, string request, RESTResponseHandler? onResponse,
        IReadOnlyDictionary<string, object?> query, int timeOutSeconds = DEFAULT_TIME_OUT_SECONDS) =>
        ExecuteAsyncRESTRequest(method, baseURL, request, onResponse, [.. query.Select(pair => Query(pair.Key, pair.Value))], timeOutSeconds);

    /// <summary>With the application's token, which is fetched first if need be.</summary>
    public static void ExecuteAsyncQuorvaneRESTRequest(KDRRESTMethod method, string baseURL, string request, RESTResponseHandler? onResponse,
        KDRRESTParameter[]? parameters = null, int timeOutSeconds = DEFAULT_TIME_OUT_SECONDS)
    {
        // The address is checked before the token, so an absent service causes no token request.
        // The timeout given here covers the second request alone; fetching the token has its own.
        if (instance?.quorvaneNetworkAppToken is not { } tokens) onResponse?.Invoke(new("KDRNetworkingManager is not initialized"));
        else if (baseURL.Length == 0) onResponse?.Invoke(new(NotConfigured));
        else tokens.GetTokenAsync(KDRServerTimeManager.Now, token =>
        {
            // The token stands first, so a header of the same name among the caller's parameters
            // would replace it in Send.
            if (token.Length == 0) onResponse?.Invoke(new("Quorvane AppToken is invalid and cannot be refreshed"));
            else ExecuteAsyncRESTRequest(method, baseURL, request, onResponse, [Header("ApplicationToken", token), .. parameters ?? []], timeOutSeconds);
        });
    }

    /// <summary>Whether a request has a chance. What runs on this computer needs no network.</summary>
    public static bool IsReachable(string baseURL) =>
        ReadAddress(baseURL, mayBeLocal: true) is { } address && (LocalServices.Serves(address) || address.IsLoopback || KDRUtil.IsInternetAvailable());

    public static string UrlEncode(string? text) => Uri.EscapeDataString(text ?? "");

    /// <summary>
    /// Relative or empty texts and other schemes give null. The addresses of local services pass
    /// only where the caller allows them, which downloads don't.
    /// </summary>
    private static Uri? ReadAddress(string url, bool mayBeLocal) =>
        Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && (address.Scheme is "http" or "https" || mayBeLocal && LocalServices.Serves(address))
            ? address
            : null;

    private static string JoinUrl(string baseURL, string path, KDRRESTParameter[] parameters)
    {
        // Leaves one slash at the joint: "api/" and "/time" become "api/time". With an empty path
        // the base stays untouched, its last slash included.
        string url = path.Length == 0 ? baseURL : $"{(baseURL.EndsWith('/') ? baseURL[..^1] : baseURL)}/{(path[0] == '/' ? path[1..] : path)}";
        // Names and values are both escaped, so "a b" is sent as "a%20b" and an ampersand in a
        // value can't start a new parameter. Names that come twice are both kept.
        string query = string.Join('&', parameters.Where(one => one.type == KDRParameterType.QueryString)
            .Select(one => $"{UrlEncode(one.name)}={UrlEncode(one.Text)}"));
        return query.Length == 0 ? url : $"{url}?{query}";
    }

    private static Task<WebReply> Send(KDRRESTMethod method, Uri address, KDRRESTParameter[] parameters, CancellationToken cancel)
    {
        // These verbs end as a failed reply instead of an exception, so the handler hears of them
        // in the usual way.
        if (method is KDRRESTMethod.OPTIONS or KDRRESTMethod.PATCH or KDRRESTMethod.MERGE)
        {
            KDRLogger.LogError($"KDRNetworkingManager - Unable to convert verb: {method}");
            return Task.FromResult(WebReply.Failed("The request has no verb"));
        }
        // Names are compared without case, so a caller's "User-Agent" replaces this default
        // instead of standing beside it. Of several headers with one name the last wins.
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase) { ["user-agent"] = KDRUtil.GetUserAgentString() };
        foreach (KDRRESTParameter header in parameters.Where(one => one.type == KDRParameterType.HttpHeader)) headers[header.name] = header.Text;
        // Upload data counts for POST alone, and the last such parameter is taken. One with an
        // empty name sends no body.
        KDRRESTParameter? body = method == KDRRESTMethod.POST ? parameters.LastOrDefault(one => one.type == KDRParameterType.UploadData) : null;
        var request = new WebCall(HttpMethod.Parse(method.ToString()), address)
        {
            Headers = headers,
            Body = body is { name.Length: > 0 } ? (body.name, body.Text) : null,
        };
        return LocalServices.Serves(address) ? LocalServices.Current.Answer(request) : Stage.Current.Platform.Web.Send(request, cancel);
    }
}
