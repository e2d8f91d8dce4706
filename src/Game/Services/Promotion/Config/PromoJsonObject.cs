/*
 * Holds the promotions as they stand in the configuration, with a common base for spots and dated
 * prompts. They are records, so two of the same type are equal when all their properties are. A
 * text missing from the JSON keeps its initial "", so readers test for emptiness rather than null.
 */
namespace Game.Services;

/// <summary>What every promoted app has in the configuration.</summary>
public abstract record PromoJsonObject
{
    public string titleText { get; set; } = "";
    public string imageUrl { get; set; } = "";
    public string analyticsAppName { get; set; } = "";
    public string androidStoreUrl { get; set; } = "";
    public string iOsStoreId { get; set; } = "";
    public string iOsAppUrl { get; set; } = "";
    public string kochavaAttribution { get; set; } = "";
    public string zqxImpressionTracker { get; set; } = "";
    public string zqxClickTracker { get; set; } = "";
}

/// <summary>A promotion of a tray or of the results.</summary>
public sealed record SpotPromoJsonObject : PromoJsonObject
{
    /// <summary>
    /// The orderings of a tray name promotions by this number; when the JSON lacks it, it is 0.
    /// </summary>
    public int id { get; set; }
    public string androidBundleId { get; set; } = "";
    public string androidAppUrl { get; set; } = "";
    /// <summary>
    /// Sends the promotion behind the others when its app is installed; absent means false, and
    /// being installed then doesn't move it.
    /// </summary>
    public bool clientSortWhenInstalled { get; set; }
}

/// <summary>A dated prompt. It holds all whose change withdraws the prompt, and nothing else.</summary>
public sealed record GetXPromoJsonObject : PromoJsonObject
{
    public string getXId { get; set; } = "";
    public string descriptionText { get; set; } = "";
    /// <summary>
    /// Kept as text, so an unreadable date doesn't make the parsing of the whole configuration
    /// fail.
    /// </summary>
    public string startDate { get; set; } = "";
    public string endDate { get; set; } = "";
    public string getButtonLabel { get; set; } = "";
    public string cancelButtonLabel { get; set; } = "";
    public string bundleId { get; set; } = "";
    public string zqxDismissTracker { get; set; } = "";
    public string specialTags { get; set; } = "";
    public string skVersion { get; set; } = "";
    public string skAdNetworkIdentifier { get; set; } = "";
    public string skiTunesItemIdentifier { get; set; } = "";
    public string skAdNetworkSourceAppIdentifier { get; set; } = "";
}
