/*
 * Turns the server's JSON bytes into records and hands on only what is usable. Parse yields a
 * manifest with at least one list, or null. Promotions and Backgrounds then leave out null
 * entries, so callers needn't test for them. CacheRequiredImages goes through both and passes the
 * picture addresses to the cache by way of the Queue extension, which drops the missing ones.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Customize;

/// <summary>What the content server offers. Any part of it may be missing.</summary>
public sealed partial record KDRDynamicContentJsonManifest(KDRDynamicContentJsonPromo?[]? promotions, KDRDynamicContentJsonBg?[]? backgrounds)
{
    /// <summary>
    /// An absent list counts as empty, and OfType drops null entries: [a, null, b] yields a and b.
    /// </summary>
    public IEnumerable<KDRDynamicContentJsonPromo> Promotions => (promotions ?? []).OfType<KDRDynamicContentJsonPromo>();

    public IEnumerable<KDRDynamicContentJsonBg> Backgrounds => (backgrounds ?? []).OfType<KDRDynamicContentJsonBg>();

    /// <summary>Null unless it has one of the two lists: an error page must not pass for an empty offer.</summary>
    public static KDRDynamicContentJsonManifest? Parse(ReadOnlySpan<byte> text)
    {
        try
        {
            KDRDynamicContentJsonManifest? manifest = JsonSerializer.Deserialize(text, ManifestJson.Default.KDRDynamicContentJsonManifest);
            // Valid JSON such as {} throws nothing but leaves both lists null, so it is turned
            // away here. A list that is present but empty passes as a true offer of nothing.
            return manifest is { promotions: null, backgrounds: null } ? null : manifest;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The small pictures, and the large one of the table that is in use.</summary>
    public void CacheRequiredImages(KDRWebImageCache cache, int currentBackgroundId)
    {
        // Large pictures are left out for the other tables, whose thumbnails are enough until the
        // player downloads them.
        IEnumerable<string?> addresses =
        [
            .. Promotions.Select(promo => promo.popupImage),
            .. Backgrounds.Select(background => background.thumbnailImage),
            .. Backgrounds.Where(background => background.uniqueId == currentBackgroundId).Select(background => background.mainAsset?.asset1x),
        ];
        foreach (string? address in addresses) cache.Queue(address);
    }

    [JsonSerializable(typeof(KDRDynamicContentJsonManifest))]
    private sealed partial class ManifestJson : JsonSerializerContext;
}

public sealed record KDRDynamicContentJsonPromo(string? promoId, string? popupMinDate, string? popupMaxDate, string? popupTitle, string? popupBody,
    string? popupImage, bool badgeSettings, int[]? targetBackgrounds);

public sealed record KDRDynamicContentJsonBg(string? name, int uniqueId, string? thumbnailImage, bool isActive, int displayOrder,
    KDRDynamicContentJsonBg.Asset? mainAsset, string? scaleMode, string? rotationMode, string? portraitCropMode,
    KDRDynamicContentJsonBgCropData? cropPortrait, string? landscapeCropMode, KDRDynamicContentJsonBgCropData? cropLandscape)
{
    public sealed record Asset(string? asset1x);
}

public sealed record KDRDynamicContentJsonBgCropData(float xOffset, float yOffset, float xScale, float yScale);

internal static class ImageQueue
{
    public static void Queue(this KDRWebImageCache cache, string? address)
    {
        // Lets callers pass optional fields unchecked; null and "" never reach the cache.
        if (!string.IsNullOrEmpty(address)) cache.CacheImage(address, KDRNetworkingManager.INIFINITE_TIME_OUT, null);
    }
}
