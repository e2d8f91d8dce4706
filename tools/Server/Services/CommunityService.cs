/*
 * Keeps running totals in memory and answers each signed report with the new sum. The salt goes to
 * the game through the settings, and the handler checks the signature before it reads the
 * statistic.
 */
using System.Collections.Concurrent;

namespace Server;

/// <summary>Adds up what the players of a community event report.</summary>
public sealed class CommunityService : Service
{
    private readonly string salt = NewSecret();

    /// <summary>By event and statistic.</summary>
    public ConcurrentDictionary<(int Event, int Stat), long> Totals { get; } = [];

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("CommunityBaseUrl");
        server.Settings["CommunityPath"] = "community";
        server.Settings["CommunitySalt"] = salt;
        routes.MapGet("/community", (HttpRequest request, int g, int e, string p, string sd, string ed) =>
        {
            if (!Signatures.IsSigned(request.Query, salt, withNames: false)) return Refuse("signature");
            // Only the first statistic of a report is read. The increase is parsed as unsigned, so
            // a negative one is refused.
            if (!int.TryParse(request.Query["s[0]"], out int stat) || !uint.TryParse(request.Query["sv[0]"], out uint increase)) return Refuse("statistic");
            // The first report stores its increase as it is; 5 and then 3 give 8.
            long value = Totals.AddOrUpdate((e, stat), increase, (_, total) => total + increase);
            var about = new { id = $"{e}", platform = p, start_date = sd, end_date = ed, stats = new[] { new { id = 1, stat_id = stat, value } } };
            return Results.Json(new { success = true, payload = new { event_obj = about, game_id = g, event_id = e, platform = p } });
        });
    }

    /// <summary>
    /// The status stays 200; a refusal shows only in the success field.
    /// </summary>
    private static IResult Refuse(string reason) => Results.Json(new { success = false, payload = reason });
}
