/*
 * Builds the AppsFlyer events for one advert report: a click when the report has one, then a view
 * with its revenue in any case. Both carry the same advert type and placement. FindPrice picks the
 * amount from the "parameter_" entries, and with no usable price the view still goes out, with the
 * source "None".
 */
using System.Globalization;

namespace Game.Ads;

/// <summary>Tells the install attribution what an advert has earned.</summary>
public static class AdRevenue
{
    /// <summary>
    /// The price in a report is for a thousand views, so a price of 2.5 makes one view worth
    /// 0.0025.
    /// </summary>
    private const double ViewsPerPrice = 1000;

    public static void LogAttributionRevenueData(string eventName, IReadOnlyDictionary<string, string> report)
    {
        var parameters = new Dictionary<string, string>
        {
            ["af_adrev_ad_type"] = report.GetValueOrDefault("parameter_tier") == "Internal" ? "CP" : TypeCode(eventName),
            ["placement_id"] = report.GetValueOrDefault("parameter_placementid", "Unknown"),
        };
        if (report.GetValueOrDefault("parameter_clicked") is "y" or "Y") KDRAnalyticsManager.LogEvent(AnalyticsServices.AppsFlyer, "af_ad_click", parameters);

        (double price, string priceText, string source) = FindPrice(report);
        // The view gets its own copy of the shared parameters, so the dictionary already handed
        // over with the click doesn't gain the revenue entries. A price of 2.5 is formatted as
        // "0.00250000" and trimmed to "0.0025", with a point in any culture.
        KDRAnalyticsManager.LogEvent(AnalyticsServices.AppsFlyer, "af_ad_view", new Dictionary<string, string>(parameters)
        {
            ["af_currency"] = "USD",
            ["af_revenue"] = (price / ViewsPerPrice).ToString("F8", CultureInfo.InvariantCulture).TrimEnd('0'),
            ["revenue_source"] = source,
            ["revenue_advira2"] = priceText,
        });
    }

    private static string TypeCode(string eventName) => eventName switch
    {
        "Rewarded" => "RWD",
        "Banner" => "BAN",
        "NativeAd" => "NAT",
        _ => "INT",
    };

    /// <summary>Of a price and a floor, the later one counts.</summary>
    private static (double Price, string Text, string Source) FindPrice(IReadOnlyDictionary<string, string> report)
    {
        (double, string, string) found = (0, "0", "None");
        foreach ((string key, string text) in report)
        {
            // Later means later in the order of the report. A text that isn't a number, or isn't
            // above zero, leaves the earlier find in place. "$1.20" counts as 1.2, but the text is
            // passed on with its dollar sign.
            string? source = key switch { "parameter_price" => "price", "parameter_pricefloor" => "floor", _ => null };
            if (source is not null && double.TryParse(text.Replace("$", ""), NumberStyles.Any, CultureInfo.InvariantCulture, out double price) && price > 0)
                found = (price, text, source);
        }
        return found;
    }
}
