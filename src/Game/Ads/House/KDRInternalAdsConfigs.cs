/*
 * Turns the configured house adverts into JSON text, one list for pictures and one for videos.
 * Each config writes its own object through ToEntry, and the list methods join those objects into
 * an array under a single property name. An empty string means "nothing" at both levels: a config
 * without adBaseData, or a list without configs.
 */
using System.Text.Json.Nodes;

namespace Game.Ads;

/// <summary>The makers' own adverts, and the lists in which a mediator takes them.</summary>
public sealed record KDRInternalAdsConfigs
{
    public string internalAdsImageDirectory { get; init; } = "KDR/InternalAds/Images";
    public string internalAdsVideoDirectory { get; init; } = "KDR/InternalAds/Videos";
    public KDRInternalImageAdsConfig[] ads { get; init; } = [];
    public KDRInternalVideoAdsConfig[] videoAds { get; init; } = [];

    public string ToImageAdsJSONString() => ToList("ads", [.. ads.Select(ad => ad.ToJSONString())]);

    public string ToVideoAdsJSONString() => ToList("videos", [.. videoAds.Select(ad => ad.ToJSONString())]);

    /// <summary>
    /// A null text is written as "", so the name still appears in the object. JsonObject escapes
    /// the values here, which is why ToList can paste the finished entries in as they are.
    /// </summary>
    internal static string ToEntry(params (string Name, string? Text)[] members) =>
        new JsonObject(members.Select(member => KeyValuePair.Create(member.Name, (JsonNode?)(member.Text ?? "")))).ToJsonString();

    /// <summary>
    /// Emptiness is judged before blank entries are dropped: no configs give "", but one config
    /// without adBaseData gives { "ads":[] }.
    /// </summary>
    private static string ToList(string name, string[] entries) =>
        entries.Length == 0 ? "" : $$"""{ "{{name}}":[{{string.Join(", ", entries.Where(entry => entry.Length > 0))}}] }""";
}

/// <summary>Four pictures: for a phone and a tablet, upright and ("l") wide.</summary>
public sealed record KDRInternalAd(
    string? creative, string lcreative = "", string creativeTablet = "", string lcreativeTablet = "", string? clickurl = null, string? altclickurl = null);

public sealed record KDRInternalRewardedVideoAd(string? creative, string? clickurl);

public sealed record KDRInternalImageAdsConfig(string appName, KDRInternalAd? adBaseData, string kochavaurl = "", string impressionUrl = "")
{
    /// <summary>
    /// The appName stays out of the JSON, and impressionUrl is written under the shorter name
    /// impurl.
    /// </summary>
    public string ToJSONString() => adBaseData is not { } ad ? "" : KDRInternalAdsConfigs.ToEntry(
        ("creative", ad.creative), ("lcreative", ad.lcreative), ("creativeTablet", ad.creativeTablet), ("lcreativeTablet", ad.lcreativeTablet),
        ("clickurl", ad.clickurl), ("altclickurl", ad.altclickurl), ("kochavaurl", kochavaurl), ("impurl", impressionUrl));
}

public sealed record KDRInternalVideoAdsConfig(string appName, KDRInternalRewardedVideoAd? adBaseData, string kochavaurl = "", string impressionUrl = "")
{
    public string ToJSONString() => adBaseData is not { } ad ? "" : KDRInternalAdsConfigs.ToEntry(
        ("creative", ad.creative), ("clickurl", ad.clickurl), ("kochavaurl", kochavaurl), ("impurl", impressionUrl));
}
