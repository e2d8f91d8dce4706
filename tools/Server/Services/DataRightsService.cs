/*
 * Imitates a service for privacy requests. Each POST passes through Refusal, which yields either
 * an error or null, and null lets the actual answer follow. Exports live only in a dictionary from
 * claim code to the moment of asking; their status is worked out from the server's clock whenever
 * somebody asks.
 */
using System.Collections.Concurrent;

namespace Server;

/// <summary>Takes consents, exports and deletions. An export is ready an hour after it was asked for.</summary>
public sealed class DataRightsService : Service
{
    private readonly ConcurrentDictionary<string, DateTimeOffset> exports = [];

    public sealed record Identifier(string Value, string Type);

    /// <summary>
    /// The identifiers may be null because a request body can leave them out; Refusal turns that
    /// into 400.
    /// </summary>
    public sealed record Player(Identifier[]? Identifiers);

    /// <summary>
    /// Can be replaced to get codes that are known beforehand or have special characters.
    /// </summary>
    public Func<string> NewClaimCode { get; set; } = () => NewSecret()[..8];

    /// <summary>Takes the consent report, and fails at the deletion that follows it.</summary>
    public bool RefusesDeletions { get; set; }

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("DataRightsBaseUrl", "/rights");
        server.SetToAddress("DataRightsExportPage", "/rights/page?code={0}");
        server.Settings["DataRightsVersionPath"] = "version";
        server.Settings["DataRightsConsentPath"] = "consent";
        server.Settings["DataRightsRevokePath"] = "revoke";
        server.Settings["DataRightsExportPath"] = "export";
        server.Settings["DataRightsExportStatusPath"] = "export/{0}";

        routes.MapGet("/rights/version", () => "1");
        // The page needs no token, only the code.
        routes.MapGet("/rights/page", (string code) => StatusOf(code) ?? "Unknown");
        routes.MapPost("/rights/consent", (HttpRequest request, Player player) => Refusal(request, player) ?? Results.Ok());
        // A bad token or body is reported before RefusesDeletions has any effect.
        routes.MapPost("/rights/revoke", (HttpRequest request, Player player) =>
            Refusal(request, player) ?? (RefusesDeletions ? Results.InternalServerError() : Results.Ok()));
        routes.MapPost("/rights/export", (HttpRequest request, Player player) => Refusal(request, player) ?? BeginExport());
        routes.MapGet("/rights/export/{code}", (HttpRequest request, string code) =>
            IdentityService.HasToken(request, server) ? Describe(code.Replace("%2F", "/")) : Results.Unauthorized()); // routing leaves slashes escaped

        // The token is checked before the content, so a request that lacks both gets 401, not 400.
        // The query's "r" must match one of the two names exactly, including case.
        IResult? Refusal(HttpRequest request, Player player) =>
            !IdentityService.HasToken(request, server) ? Results.Unauthorized()
            : player.Identifiers is not { Length: > 0 } || $"{request.Query["r"]}" is not ("GDPR" or "CCPA") ? Results.BadRequest()
            : null;

        IResult BeginExport()
        {
            string code = NewClaimCode();
            // A code that is handed out twice starts its hour anew.
            exports[code] = server.Now;
            return Describe(code);
        }

        IResult Describe(string code) => StatusOf(code) is { } status ? Results.Json(new { claimCode = code, requestStatus = status }) : Results.NotFound();

        // Asked for at 10:00, an export is "Opened" until just before 11:00 and "Completed" from
        // 11:00 on. No timer runs, so a clock that stands still keeps the status as it is. Null
        // means an unknown code.
        string? StatusOf(string code) => !exports.TryGetValue(code, out DateTimeOffset asked) ? null : server.Now < asked.AddHours(1) ? "Opened" : "Completed";
    }
}
