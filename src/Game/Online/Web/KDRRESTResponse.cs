using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Game.Online;

public enum KDRResponseStatus { None, Completed, Error, TimedOut, Aborted }

/// <summary>The answer to a request; every failure, a status of 400 and more too, is an <see cref="KDRResponseStatus.Error"/>.</summary>
public sealed partial class KDRRESTResponse
{
    private const int MostLoggedCharacters = 200;

    public KDRRESTResponse(WebReply reply, string url) =>
        (content, errorMessage, statusCode, targetUrl) = (Encoding.UTF8.GetString(reply.Content).TrimStart('\uFEFF'), reply.Error, reply.Status, url);

    /// <summary>No request was made.</summary>
    public KDRRESTResponse(string error) => (errorMessage, statusCode) = (error, HttpStatusCode.Unauthorized);

    public string content { get; } = "";

    /// <summary>Null after a success.</summary>
    public string? errorMessage { get; }

    public KDRResponseStatus responseStatus => errorMessage is null ? KDRResponseStatus.Completed : KDRResponseStatus.Error;

    /// <summary>0 when no server has answered.</summary>
    public HttpStatusCode statusCode { get; }

    /// <summary>Has the request's signature in it: log <see cref="Summary"/> instead.</summary>
    public string targetUrl { get; } = "";

    /// <summary>No answer came in the time that the caller allowed.</summary>
    public bool hasTimedOut { get; init; }

    public KDRRESTParameter[]? requestedParameters { get; init; }

    /// <summary>A short line for the log, without secrets: a server may answer with megabytes of anything.</summary>
    public string Summary =>
        HideSecrets($"{responseStatus} {statusCode} {targetUrl} {errorMessage} {content[..Math.Min(content.Length, MostLoggedCharacters)]}").ReplaceLineEndings(" ");

    /// <summary>Signatures, keys and tokens are blanked.</summary>
    public override string ToString()
    {
        string error = string.IsNullOrEmpty(errorMessage) ? "" : $"[Error]:{errorMessage}\n";
        return HideSecrets($"[Response]:{responseStatus}\n[Status]:{statusCode}\n[URL]:{targetUrl}\n{error}[Content]:{content}");
    }

    private static string HideSecrets(string text) => Secrets().Replace(text, "$1***");

    [GeneratedRegex("""((?:signature|sig|hash|key|token|secret)(?:=|"\s*:\s*"))[^&"\s]*""", RegexOptions.IgnoreCase)]
    private static partial Regex Secrets();
}
