using System.Globalization;

namespace Game.Customize;

/// <summary>A message that points to new tables, between two dates.</summary>
public sealed record KDRDynamicContentPromo(string promotionId, DateTime minDate, DateTime maxDate, string popupTitle, string popupBody,
    string popupImageUrl, bool badgeSettings, int[] targetBackgroundIds)
{
    /// <summary>Null without an id or with a date that can't be read.</summary>
    public static KDRDynamicContentPromo? CreateFromJson(KDRDynamicContentJsonPromo json, KDRWebImageCache cache)
    {
        if (string.IsNullOrEmpty(json.promoId) || ReadDate(json.popupMinDate) is not { } first || ReadDate(json.popupMaxDate) is not { } last) return null;
        cache.Queue(json.popupImage);
        return new(json.promoId, first, last, json.popupTitle ?? "", json.popupBody ?? "", json.popupImage ?? "", json.badgeSettings, json.targetBackgrounds ?? []);
    }

    /// <summary>What begins with the year means the same everywhere; anything else is read as the player would write it.</summary>
    private static DateTime? ReadDate(string? text)
    {
        CultureInfo culture = text is [_, _, _, _, '-', ..] ? CultureInfo.InvariantCulture : KDRLocalization.currentCulture;
        return DateTime.TryParse(text, culture, out DateTime date) ? date : null;
    }
}
