using System.Collections.Concurrent;
using Game.Competition;

namespace Server;

/// <summary>Hands out recorded matches, and takes the reports of those that were won.</summary>
public sealed class MatchService : Service
{
    private readonly Lazy<RecordedMatches> recordings = new(() => new(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content", RecordedMatches.BookFile))));

    /// <summary>Changes each match before it is sent.</summary>
    public Action<KDRMultiplayerGhostMatch>? Tamper { get; set; }

    /// <summary>Who has reported a game, with its moves as JSON.</summary>
    public ConcurrentQueue<(string Name, int PlayerId, string Moves)> Reports { get; } = new();

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("MatchesBaseUrl");
        server.Settings["MatchRequestPath"] = "matches";
        server.Settings["MatchReportPath"] = "matches/report";
        routes.MapPost("/matches", () =>
        {
            KDRMultiplayerGhostMatches reply = recordings.Value.Next();
            if (Tamper is not null) reply.matches.ForEach(Tamper);
            return reply.ToJson();
        });
        routes.MapGet("/matches/report", (string u, int pi, string m) => Reports.Enqueue((u, pi, m)));
    }
}
