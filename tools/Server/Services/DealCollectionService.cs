/*
 * Checks the signature of each reported deal and queues it in Reports, in order of arrival.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Server;

/// <summary>Takes the moves of random deals, when they are signed.</summary>
public sealed class DealCollectionService : Service
{
    /// <summary>
    /// Made once per instance, and passed to the game through the settings so that both sign alike.
    /// </summary>
    private readonly string salt = NewSecret()[..10];

    public sealed record Report(int Seed, bool IsWon, int Suits, int Moves, string Deck);

    public ConcurrentQueue<Report> Reports { get; } = new();

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("DealCollectionBaseUrl");
        server.Settings["DealCollectionPath"] = "collect";
        server.Settings["DealCollectionSalt"] = salt;
        routes.MapGet("/collect", (HttpRequest request, int s, bool w, int su, string m, string d) =>
        {
            if (!Signatures.IsSigned(request.Query, salt, withNames: true)) return Results.Unauthorized();
            // Only the number of moves is kept: a JSON array of three gives 3. Text that isn't a
            // JSON array throws.
            Reports.Enqueue(new(s, w, su, JsonElement.Parse(m).GetArrayLength(), d));
            return Results.Ok();
        });
    }
}
