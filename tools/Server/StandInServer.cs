using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Server;

/// <param name="Query">As it was sent, with its "?".</param>
public sealed record SeenRequest(string Method, string Path, string Query, IReadOnlyDictionary<string, string> Headers, string Body);

/// <summary>Speaks the game's protocols on a free port of this computer, from its construction on. For tests and for trying;
/// it keeps nothing.</summary>
public sealed class StandInServer : IDisposable
{
    private const int LongestRequestLine = 512 * 1024; // reports carry all moves of a game in their address
    private const int LongestToldReply = 24; // bytes; no token is as short

    private readonly WebApplication app;
    private readonly Service[] services =
    [
        .. typeof(Service).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Service)) && !type.IsAbstract)
            .Select(type => (Service)Activator.CreateInstance(type)!),
    ];

    /// <param name="selfSigned">Speaks HTTPS with a certificate that nobody trusts.</param>
    public StandInServer(bool selfSigned = false)
    {
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, listen =>
        {
            if (selfSigned) listen.UseHttps(MakeCertificate());
        }));
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestLineSize = LongestRequestLine);
        builder.Services.AddRoutingCore().Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.Zero);
        app = builder.Build();
        app.Use(Record);
        app.Use((context, next) => Faults.Commit(this, context, next));
        app.Use((HttpContext context, RequestDelegate next) => Answered is null ? next(context) : TellAnswer(context, next));
        foreach (Service service in services) service.Map(app, this);
        Task.Run(() => app.StartAsync()).Wait();
        Address = app.Urls.Single();
        foreach (string name in AddressSettings) Settings[name] = Address + Settings.GetValueOrDefault(name);
    }

    public event Action<SeenRequest>? Requested;

    /// <summary>With a line that has the request, its status, and the reply or its length. Not when a fault has answered.</summary>
    public event Action<string>? Answered;

    /// <summary>Without a slash at the end.</summary>
    public string Address { get; }

    /// <summary>What the game needs to use all services of this server.</summary>
    public Dictionary<string, string> Settings { get; } = [];

    public Fault Fault { get; set; }

    public TimeSpan Delay { get; set; } = TimeSpan.FromSeconds(5);

    /// <summary>The server's clock stands still at this time; null is the real one.</summary>
    public DateTimeOffset? FixedTime { get; set; }

    public DateTimeOffset Now => FixedTime ?? DateTimeOffset.UtcNow;

    /// <summary>Oldest first.</summary>
    public ConcurrentQueue<SeenRequest> Requests { get; } = new();

    private List<string> AddressSettings { get; } = [];

    public T Find<T>() where T : Service => services.OfType<T>().Single();

    /// <summary>For a service: the setting gets the server's address, which isn't known yet, and the path.</summary>
    public void SetToAddress(string setting, string path = "")
    {
        AddressSettings.Add(setting);
        Settings[setting] = path;
    }

    public void WaitForShutdown() => app.WaitForShutdown();

    public void Dispose() => Task.Run(async () =>
    {
        await app.StopAsync();
        await app.DisposeAsync();
    }).Wait();

    private static X509Certificate2 MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using X509Certificate2 made = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        return X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), null); // some systems can't serve with a key in memory
    }

    private async Task Record(HttpContext context, RequestDelegate next)
    {
        HttpRequest request = context.Request;
        request.EnableBuffering();
        string body = await new StreamReader(request.Body).ReadToEndAsync();
        request.Body.Position = 0;
        var seen = new SeenRequest(request.Method, request.Path, request.QueryString.Value ?? "",
            request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase), body);
        Requests.Enqueue(seen);
        Requested?.Invoke(seen);
        await next(context);
    }

    private async Task TellAnswer(HttpContext context, RequestDelegate next)
    {
        HttpResponse response = context.Response;
        Stream client = response.Body;
        var reply = new MemoryStream();
        response.Body = reply;
        await next(context);
        response.Body = client;
        string content = reply.Length <= LongestToldReply ? Encoding.UTF8.GetString(reply.ToArray()) : $"({reply.Length} bytes)";
        Answered?.Invoke($"{context.Request.Method} {context.Request.Path} {response.StatusCode} {content}");
        if (reply.Length > 0) await client.WriteAsync(reply.ToArray());
    }
}
