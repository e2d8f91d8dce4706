/*
 * Triggers attribution links against a local server and checks the one request that arrives.
 */
using Server;

namespace Game.Tests.Online;

public class AttributionLinkTests
{
    [Fact]
    public void A_click_is_counted_also_without_an_advertising_id()
    {
        using var server = new StandInServer();
        using var game = new OnlineGame();
        // The empty link must send nothing, since a single request is expected below, with the
        // second link's query unchanged.
        KDRUtil.TriggerAttributionLink("");
        KDRUtil.TriggerAttributionLink($"{server.Address.TrimEnd('/')}/click?device_id=device_id&game=2");
        game.WaitUntil(() => !server.Requests.IsEmpty);

        SeenRequest seen = Assert.Single(server.Requests);
        Assert.Equal(("GET", "click", "device_id=device_id&game=2"), (seen.Method, seen.Path.TrimStart('/'), seen.Query.TrimStart('?')));
    }
}
