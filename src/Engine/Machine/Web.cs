using System.Net;
using System.Text;

namespace Engine.Machine;

public sealed record WebCall(HttpMethod Method, Uri Address)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    public (string Type, string Text)? Body { get; init; }

    /// <summary>A longer reply is broken off, and counts as a failure.</summary>
    public long MostBytes { get; init; } = 8 << 20;

    /// <summary>Gets the share of the reply that has arrived, on another thread, if the server tells its length.</summary>
    public Action<float>? Progress { get; init; }

    /// <summary>Only for a request that carries nothing secret.</summary>
    public bool MayBeSentOnToOtherHosts { get; init; }
}

/// <param name="Status">0 when no server has answered.</param>
/// <param name="Error">Null after a success.</param>
/// <param name="Length">What the server says of the content, which may be a lie.</param>
public sealed record WebReply(HttpStatusCode Status, byte[] Content, string? Error = null, long Length = 0)
{
    public static WebReply Failed(string error) => new(0, [], error);
}

/// <summary>The program's one way onto the network. Nothing of it is loaded before the first request.</summary>
public sealed class Web : IDisposable
{
    private const int MostRedirections = 5;

    private readonly List<Task> underWay = [];
    private HttpClient? client;

    /// <summary>A test can put its own here, before the first request.</summary>
    public HttpMessageHandler? Handler { get; set; }

    public int RequestsMade { get; private set; }

    /// <summary>Works on other threads, and tells every failure in its reply. The caller decides how long to wait.</summary>
    public Task<WebReply> Send(WebCall request, CancellationToken cancel)
    {
        RequestsMade++;
        HttpClient http = client ??= new(Handler ?? new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };
        Task<WebReply> reply = Task.Run(async () =>
        {
            try
            {
                return await Exchange(http, request, cancel);
            }
            catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException
                or InvalidOperationException or FormatException or NotSupportedException)
            {
                return WebReply.Failed(error.GetBaseException().Message);
            }
        }, CancellationToken.None);
        underWay.RemoveAll(static earlier => earlier.IsCompleted);
        underWay.Add(reply);
        return reply;
    }

    /// <summary>For a clock that runs faster than any server. No request is waited for twice.</summary>
    public void WaitForReplies(TimeSpan longest)
    {
        if (underWay.Count > 0) Task.WaitAny([Task.WhenAll(underWay)], longest);
        underWay.Clear();
    }

    public void Dispose() => client?.Dispose();

    private static async Task<WebReply> Exchange(HttpClient http, WebCall request, CancellationToken cancel)
    {
        for (int redirections = 0; ; redirections++)
        {
            using HttpRequestMessage message = ToMessage(request);
            using HttpResponseMessage reply = await http.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel);
            if (redirections < MostRedirections && FindRedirection(request, reply) is { } next)
            {
                request = request with { Address = next };
                continue;
            }
            long length = reply.Content.Headers.ContentLength ?? 0;
            byte[] content = request.Method == HttpMethod.Head ? [] : await Read(reply.Content, request, length, cancel);
            string? error = reply.IsSuccessStatusCode ? null : $"HTTP {(int)reply.StatusCode} {reply.ReasonPhrase}";
            return new(reply.StatusCode, content, error, length);
        }
    }

    private static async Task<byte[]> Read(HttpContent content, WebCall request, long length, CancellationToken cancel)
    {
        await using Stream source = await content.ReadAsStreamAsync(cancel);
        var all = new MemoryStream();
        byte[] piece = new byte[1 << 14];
        while (Math.Max(length, all.Length) <= request.MostBytes)
        {
            int count = await source.ReadAsync(piece, cancel);
            if (count == 0) return all.ToArray();
            all.Write(piece, 0, count);
            if (length > 0) request.Progress?.Invoke((float)all.Length / length);
        }
        throw new IOException($"The reply is longer than {request.MostBytes} bytes");
    }

    private static HttpRequestMessage ToMessage(WebCall request)
    {
        var message = new HttpRequestMessage(request.Method, request.Address);
        if (request.Body is var (type, text)) message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(text)) { Headers = { { "Content-Type", type } } };
        foreach ((string name, string value) in request.Headers)
        {
            if (value.Any(char.IsControl)) throw new FormatException($"The header {name} has a control character");
            message.Headers.TryAddWithoutValidation(name, value);
        }
        return message;
    }

    // by hand, because the client would hand every header, a token too, to whichever host it is sent on to
    private static Uri? FindRedirection(WebCall request, HttpResponseMessage reply)
    {
        if ((int)reply.StatusCode is < 300 or > 399 || request.Body is not null || reply.Headers.Location is not { } location) return null;
        Uri from = request.Address, to = new(from, location);
        bool isAsSafe = to.Scheme == from.Scheme || to.Scheme == Uri.UriSchemeHttps;
        return isAsSafe && (request.MayBeSentOnToOtherHosts || to.Authority == from.Authority) ? to : null;
    }
}
