using System.Globalization;

namespace Game.Services;

/// <summary>An invitation to get another app, for a span of time.</summary>
public sealed class KDRCrossPromoGetXData(GetXPromoJsonObject entry) : PromotedApp<GetXPromoJsonObject>(entry)
{
    public string id => entry.getXId;

    /// <summary>Null when it can't be read.</summary>
    public DateTime? dateStart { get; } = ReadDate(entry.startDate);

    public DateTime? dateEnd { get; } = ReadDate(entry.endDate);

    public override bool isValid =>
        base.isValid && AreGiven(id, entry.descriptionText, entry.analyticsAppName) && dateStart is not null && dateEnd is not null;

    /// <summary>The same moment in another spelling is no difference.</summary>
    public bool HasSignificantDifference(KDRCrossPromoGetXData? other) =>
        other is null || (dateStart, dateEnd) != (other.dateStart, other.dateEnd)
        || entry != other.entry with { startDate = entry.startDate, endDate = entry.endDate };

    public override string ToString() =>
        $"GetXData - id: {id}, imageUrl: {entry.imageUrl}, title: {entry.titleText}, description: {entry.descriptionText}, dateRange: {dateStart} - {dateEnd}";

    private static DateTime? ReadDate(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) ? date : null;
}
