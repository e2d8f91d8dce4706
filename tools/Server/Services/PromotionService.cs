/*
 * Serves a promotion configuration together with the pictures, store pages and counters that it
 * links to. Configuration is built by Invent on first use and then kept, so changes to it last.
 * The links come from Address, which needs the server that Map stores; Map must therefore run
 * before Configuration or Settings is read.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Promotes a few invented apps, and takes what their counters are told.</summary>
public sealed class PromotionService : Service
{
    /// <summary>
    /// The position decides the id: "Marble Run" is 1 and "River Race" is 7. Pictures are found by
    /// that id too, so a new name needs a picture resource to go with it.
    /// </summary>
    public static readonly string[] Apps = ["Marble Run", "Ruby Mine", "Peak Climb", "Tile Tales", "Honey Hive", "Night Sky", "River Race"];

    private StandInServer server = null!; // set by Map

    /// <summary>May be changed. The game gets it anew when its "validationId" is another one.</summary>
    public JsonObject Configuration => field ??= Invent();

    /// <summary>Apart from the server's other settings, since they change the toolbar.</summary>
    public Dictionary<string, string> Settings => new()
    {
        ["CpxEndpointUrl"] = $"{server.Address}/promotion/config?known=[configValidationId]&size=[trayImageSize]&zqGlobalId=[zqGlobalId]&promotionordering=1",
        ["CpxTrayResults"] = "true",
    };

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        this.server = server;
        // A caller that already knows the current validationId gets 204 and no body. Whoever edits
        // Configuration must change that id as well, or such a caller won't see the edit.
        routes.MapGet("/promotion/config", (HttpRequest request) =>
            !IdentityService.HasToken(request, server) ? Results.Unauthorized()
            : request.Query["known"] == (string?)Configuration["validationId"] ? Results.NoContent()
            : Results.Text(Configuration.ToJsonString(), "application/json"));
        // The pictures are embedded resources named by id, such as "app3".
        routes.MapGet("/promotion/picture/{id:int}", (int id) =>
            typeof(PromotionService).Assembly.GetManifestResourceStream($"app{id}") is { } file ? Results.Stream(file, "image/png") : Results.NotFound());
        // Takes any path below it, so new trackers need no route of their own.
        routes.MapGet("/promotion/count/{**what}", () => Results.NoContent());
        routes.MapGet("/promotion/store/{id:int}", (int id) => Results.Text($"The store's page of app {id}"));
    }

    private JsonObject Invent()
    {
        // Each list gets its own app objects, because a JsonNode can have only one parent. The
        // prompt is the first app with further fields added.
        JsonObject tray = List("tray"), results = List("results"), prompt = App("prompt", 1);
        (tray["badgeId"], tray["zqxTrayOpenTracker"], results["resetIndexId"]) = ("spring", Address("count/tray/open"), "spring");
        (prompt["getXId"], prompt["descriptionText"]) = ("marbles", "From the makers of <!GameName!>.");
        (prompt["startDate"], prompt["endDate"], prompt["zqxDismissTracker"]) = ("2020-01-01", "2099-12-31", Address("count/prompt/dismiss"));
        return new() { ["validationId"] = "first", ["getx"] = new JsonArray(prompt), ["tray"] = tray, ["resultscreen"] = results };
    }

    /// <summary>
    /// The place becomes part of the tracker addresses, so counts from the tray and from the result
    /// screen can be told apart.
    /// </summary>
    private JsonObject List(string place) => new()
    {
        ["zqxPromotionOrderTracker"] = Address($"count/{place}/order"),
        ["promotions"] = new JsonArray([.. Enumerable.Range(1, Apps.Length).Select(id => App(place, id))]),
    };

    /// <summary>
    /// Ids start at 1 and the array at 0, hence the id - 1. Only the prompt names its bundle
    /// "bundleId"; in the lists the key is "androidBundleId".
    /// </summary>
    private JsonObject App(string place, int id) => new()
    {
        ["id"] = id,
        ["titleText"] = Apps[id - 1],
        ["analyticsAppName"] = Apps[id - 1].Replace(" ", ""),
        [place == "prompt" ? "bundleId" : "androidBundleId"] = $"example.app{id}",
        ["iOsStoreId"] = $"{id}",
        ["clientSortWhenInstalled"] = true,
        ["imageUrl"] = Address($"picture/{id}"),
        ["androidStoreUrl"] = Address($"store/{id}"),
        ["kochavaAttribution"] = Address($"count/{place}/attribution/{id}"),
        ["zqxImpressionTracker"] = Address($"count/{place}/impression/{id}"),
        ["zqxClickTracker"] = Address($"count/{place}/click/{id}"),
    };

    private string Address(string path) => $"{server.Address}/promotion/{path}";
}
