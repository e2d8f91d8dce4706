/*
 * Gives each user name a lasting number for as long as the instance lives, and answers only signed
 * requests with it.
 */
using System.Collections.Concurrent;

namespace Server;

/// <summary>Numbers user names from 1001 on, in the order in which it hears of them.</summary>
public sealed class PlayerIdService : Service
{
    private readonly string salt = NewSecret();
    private readonly ConcurrentDictionary<string, int> players = [];
    private int lastId = 1000;

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("PlayerIDBaseUrl");
        server.Settings["PlayerIDPath"] = "player";
        server.Settings["PlayerIDSalt"] = salt;
        // A known name keeps its number. Two simultaneous first requests for one name may both
        // count up, which leaves a gap but still gives both the same number.
        routes.MapGet("/player", (HttpRequest request, string u) =>
            Signatures.IsSigned(request.Query, salt, withNames: false) ? $"{players.GetOrAdd(u, _ => Interlocked.Increment(ref lastId))}" : "Error: signature");
    }
}
