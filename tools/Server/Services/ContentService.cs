/*
 * Answers signed requests with a manifest of one table and the promotion that points to it, and
 * serves the pictures that both name. Map hands the address and the secret to the game through the
 * settings.
 */
namespace Server;

/// <summary>Offers one table to download, with its promotion.</summary>
public sealed class ContentService : Service
{
    /// <summary>
    /// The promotion and the table both carry this id, which is what links them.
    /// </summary>
    public const int TableId = 9001;

    private readonly string secret = NewSecret();

    /// <summary>Is answered in place of the manifest, when set.</summary>
    public string? Reply { get; set; }

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("DlcEndpointUrl", "/content/[clientVersion]");
        server.Settings["DlcEndpointUrlSecret"] = secret;
        server.Settings["DlcRefreshId"] = "1";
        // The signature is checked first, so even a set Reply goes only to signed requests. The
        // picture addresses are built from the request's own scheme and host, so they lead back to
        // wherever the client reached the server.
        routes.MapGet("/content/{version}", (HttpRequest request) =>
            !Signatures.IsSigned(request.Query, secret, withNames: false) ? Results.Unauthorized()
            : Reply is { } text ? Results.Text(text)
            : Results.Json(Manifest($"{request.Scheme}://{request.Host}/content/pictures")));
        // Pictures are resources embedded in the assembly, looked up by their exact name and
        // served without a signature. An unknown name gives 404.
        routes.MapGet("/content/pictures/{name}", (string name) =>
            typeof(ContentService).Assembly.GetManifestResourceStream(name) is { } picture ? Results.Stream(picture, "image/jpeg") : Results.NotFound());
    }

    private static object Manifest(string pictures)
    {
        // Used for both portrait and landscape: no offset and a scale of 1.
        var whole = new { xOffset = 0, yOffset = 0, xScale = 1, yScale = 1 };
        return new
        {
            promotions = new[]
            {
                new
                {
                    promoId = "savanna", popupMinDate = "2020-01-01T00:00:00", popupMaxDate = "2099-12-31T00:00:00", popupTitle = "A new table",
                    popupBody = "Play under the evening sun of the savanna.", popupImage = $"{pictures}/savanna-small.jpg", badgeSettings = true,
                    targetBackgrounds = new[] { TableId },
                },
            },
            backgrounds = new[]
            {
                new
                {
                    name = "Savanna", uniqueId = TableId, thumbnailImage = $"{pictures}/savanna-small.jpg", isActive = true, displayOrder = 1,
                    mainAsset = new { asset1x = $"{pictures}/savanna.jpg" }, scaleMode = "Crop", rotationMode = "DontRotate",
                    portraitCropMode = "Center", cropPortrait = whole, landscapeCropMode = "Center", cropLandscape = whole,
                },
            },
        };
    }
}
