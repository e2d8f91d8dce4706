using System.Collections.Concurrent;

namespace Server;

/// <summary>Serves what a test or another service has put here, under /files.</summary>
public sealed class FileService : Service
{
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        routes.MapMethods("/files/{**name}", ["GET", "HEAD"], (string name) => Files.TryGetValue(name, out byte[]? file) ? Results.Bytes(file) : Results.NotFound());
        routes.MapGet("/moved", (string to) => Results.Redirect(to));
    }
}
