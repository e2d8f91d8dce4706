/*
 * Issues tokens for signed requests and remembers when each one ends. Other services call
 * HasToken, which finds this service through the server and compares that end with the server's
 * clock. Tokens and nonces are kept in memory for as long as the instance lives.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Gives a token to whoever signs rightly, once for each nonce.</summary>
public sealed class IdentityService : Service
{
    private const string App = "spider", Version = "1.0.0";

    private readonly string secret = NewSecret(), sharedKey = NewSecret().ToLowerInvariant();
    private readonly ConcurrentDictionary<string, DateTimeOffset> tokens = [];
    /// <summary>
    /// Serves as a set; the values mean nothing.
    /// </summary>
    private readonly ConcurrentDictionary<string, bool> nonces = [];

    /// <summary>
    /// A change applies to tokens given out later, as the end is stored with each token.
    /// </summary>
    public TimeSpan Lifetime { get; set; } = TimeSpan.FromHours(1);

    /// <summary>For the services that ask for a token.</summary>
    public static bool HasToken(HttpRequest request, StandInServer server) =>
        server.Find<IdentityService>().tokens.TryGetValue(request.Headers["ApplicationToken"].ToString(), out DateTimeOffset end) && server.Now < end;

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("IdentityBaseUrl");
        server.Settings["IdentityTokenPath"] = "token";
        server.Settings["IdentityAppID"] = App;
        server.Settings["IdentitySemanticVersion"] = Version;
        server.Settings["IdentitySharedKey"] = sharedKey;
        server.Settings["IdentitySecretKey"] = secret;

        routes.MapGet("/token", (string applicationId, string semanticVersion, string sharedKey, string nonce, string signature) =>
        {
            bool isKnown = (applicationId, semanticVersion, sharedKey) == (App, Version, this.sharedKey);
            // The order matters: a nonce is used up only once everything else is right, so a badly
            // signed request doesn't spend it. TryAdd lets just one of two simultaneous requests
            // with the same nonce through.
            if (!isKnown || signature != Sign(nonce) || !nonces.TryAdd(nonce, true)) return Results.Unauthorized();
            string token = NewSecret();
            // The assignment stores the end and sends the same value.
            return Results.Json(new { token, expiresAt = tokens[token] = server.Now + Lifetime });
        });
        routes.MapGet("/token/check", (HttpRequest request) => HasToken(request, server) ? Results.Text("good") : Results.Unauthorized());
    }

    /// <summary>
    /// The key is the secret in lower case, though the settings give it in upper case. Key and text
    /// are both taken as UTF-16 bytes, so a client that uses UTF-8 gets another signature.
    /// </summary>
    private string Sign(string nonce) => Convert.ToBase64String(HMACSHA256.HashData(
        Encoding.Unicode.GetBytes(secret.ToLowerInvariant()), Encoding.Unicode.GetBytes($"{App},{Version},{sharedKey},{nonce}")));
}
