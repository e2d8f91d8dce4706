using System.Net;
using Server;

namespace BadInput;

/// <summary>Stands between the game and a stand-in server. The game knows it by an address that never changes, and no request
/// goes anywhere else.</summary>
internal sealed class Servers : IDisposable
{
    private const string Host = "127.0.0.1:9", Address = $"http://{Host}";

    private readonly StandInServer server = new();
    private readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
    private int answered;

    public Servers()
    {
        Settings = server.Settings.Concat(server.Find<PromotionService>().Settings)
            .ToDictionary(setting => setting.Key, setting => setting.Value.Replace(server.Address, Address));
    }

    /// <summary>What the game needs to use all services.</summary>
    public Dictionary<string, string> Settings { get; }

    /// <summary>Gets the path and the true reply, and answers the one to send.</summary>
    public Func<string, (HttpStatusCode Status, byte[] Content), (HttpStatusCode, byte[])> Tamper { get; set; } = (_, reply) => reply;

    /// <summary>Of the present game's requests, those whose reply it has read.</summary>
    public int Answered => answered;

    public void Connect(HeadlessGame game)
    {
        answered = 0;
        server.FixedTime = game.Clock.Now;
        game.Stage.Platform.Web.Handler = new Line(this);
    }

    public void Dispose()
    {
        client.Dispose();
        server.Dispose();
    }

    private async Task<(HttpStatusCode, byte[])> Ask(HttpRequestMessage request)
    {
        if (request.RequestUri is not { Authority: Host } address) return (HttpStatusCode.NotFound, []);
        using var passedOn = new HttpRequestMessage(request.Method, server.Address + address.PathAndQuery) { Content = request.Content };
        foreach ((string name, IEnumerable<string> values) in request.Headers) passedOn.Headers.TryAddWithoutValidation(name, values);
        using HttpResponseMessage reply = await client.SendAsync(passedOn);
        byte[] content = Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(await reply.Content.ReadAsByteArrayAsync()).Replace(server.Address, Address));
        return Tamper(address.AbsolutePath, (reply.StatusCode, content));
    }

    private sealed class Line(Servers servers) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            (HttpStatusCode status, byte[] content) = await servers.Ask(request);
            return new Reply(servers) { StatusCode = status, Content = new ByteArrayContent(content) };
        }
    }

    private sealed class Reply(Servers servers) : HttpResponseMessage
    {
        protected override void Dispose(bool disposing)
        {
            base.Dispose(disposing);
            Interlocked.Increment(ref servers.answered);
        }
    }
}
