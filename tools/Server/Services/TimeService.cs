/*
 * Tells the server's clock as Unix seconds within a small XML document, so a fixed clock repeats
 * its answer.
 */
namespace Server;

public sealed class TimeService : Service
{
    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("TimeBaseUrl");
        server.Settings["TimePath"] = "time";
        routes.MapGet("/time", () => Results.Text($"<?xml version=\"1.0\"?><string>{server.Now.ToUnixTimeSeconds()}</string>", "text/xml"));
    }
}
