/*
 * Turns the mediator's JSON report into an event name and a flat set of text parameters. Parse
 * walks the "eventdata" array, reads each entry through Text, and uses the value either as the
 * name or under a lower-case "parameter_" key, the form in which AdRevenue looks values up.
 */
using System.Text.Json;

namespace Game.Ads;

/// <summary>A report of the mediator, with its entries named as the warehouse's columns.</summary>
public sealed record AdDataEvent(string Name, Dictionary<string, string> Parameters)
{
    /// <summary>Reads {"eventdata":[{"key":"…","value":"…"}]}; null for anything else.</summary>
    public static AdDataEvent? Parse(string json)
    {
        string name = "";
        Dictionary<string, string> parameters = [];
        try
        {
            foreach (JsonElement entry in JsonElement.Parse(json).GetProperty("eventdata").EnumerateArray())
            {
                if (Text(entry, "key") is not { Length: > 0 } key || Text(entry, "value") is not { } value) continue;
                // The name stays out of the parameters. "Tier" becomes "parameter_tier"; keys that
                // differ only in case share one place, and the later value wins.
                if (key == KDRAnalyticsManager.EventNameColumn) name = value;
                else if (key != "zqx_global_id") parameters["parameter_" + key.ToLowerInvariant()] = value;
            }
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            // An entry that isn't an object throws in Text, so it costs the whole report, while
            // one that lacks a key or value is only skipped.
            return null;
        }
        return new(name, parameters);
    }

    private static string? Text(JsonElement entry, string name) =>
        entry.TryGetProperty(name, out JsonElement value) && value.ValueKind != JsonValueKind.Null ? value.ToString() : null;
}
