/*
 * Keeps two versions of a level's three stat values: the current ones, which the goal is given,
 * and the designers' ones, which tell one level from another. They are the same until FitValues or
 * LoadMyData records the designers' version separately; from then on fitting changes only the
 * current one. Saving writes both, so a restored level can still be fitted again and compared with
 * the lists.
 */
using System.Text.Json;

namespace Game.Events;

/// <summary>A level out of the designers' lists, with the values that its goal takes.</summary>
public abstract class ListedObjective : EventDealObjective
{
    /// <summary>
    /// Stands for a number that was never set or saved. A level read by FromJson gets 0 instead,
    /// which counts as a real value.
    /// </summary>
    public const int NoValue = -1;

    /// <summary>What the designers wrote, once the values have been fitted to the player.</summary>
    private Values? listedValues;

    public readonly record struct Values(int Value, int SecondaryValue, string Text);

    public string name
    {
        // Without a label the text is built at each read, so it follows later changes of deal,
        // goal and values.
        get => field ?? ToString();
        set;
    }

    public int statValue { get; set; } = NoValue;

    public int statSecondaryValue { get; set; } = NoValue;

    public string? statStringValue { get; set; } = "";

    /// <summary>Null for a text that is no objective. A number that it leaves out is 0.</summary>
    public static T? FromJson<T>(string text) where T : ListedObjective, new()
    {
        try
        {
            // Malformed text throws JsonException, a root that is no object or a member of the
            // wrong kind InvalidOperationException, and a number that is no Int32 FormatException.
            // All three end as null below.
            var json = JsonElement.Parse(text);
            var objective = new T
            {
                dealNumber = Number(nameof(dealNumber)),
                goalId = Number(nameof(goalId)),
                statValue = Number(nameof(statValue)),
                statSecondaryValue = Number(nameof(statSecondaryValue)),
                statStringValue = Member(nameof(statStringValue))?.GetString() ?? "",
            };
            if (Member(nameof(name))?.GetString() is { } label) objective.name = label;
            return objective;

            JsonElement? Member(string key) => json.TryGetProperty(key, out JsonElement value) ? value : null;

            int Number(string key) => Member(key)?.GetInt32() ?? 0;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            return null;
        }
    }

    /// <summary>Without the goal.</summary>
    public ListedObjective Copy()
    {
        // The clone keeps the runtime type and the recorded designers' values, so it equals its
        // source. The goal must go, because both objects would otherwise share one, and a flow
        // skips a level that already has a goal.
        var copy = (ListedObjective)MemberwiseClone();
        copy.backingGoal = null;
        return copy;
    }

    /// <summary>However often it is called, it starts from the designers' values.</summary>
    public void FitValues(Func<Values, Values> fit)
    {
        // Must be read before the current values are overwritten. If 300 is fitted to 540, a
        // second call gets 300 again, not 540.
        Values designed = Listed;
        listedValues = designed;
        (statValue, statSecondaryValue, statStringValue) = fit(designed);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt("StatValue", statValue);
        writer.SetInt("StatSecondaryValue", statSecondaryValue);
        writer.SetString("StatSolution", statStringValue ?? "");
        // For a level that was never fitted these repeat the current values.
        writer.SetInt("ListedStatValue", Listed.Value);
        writer.SetInt("ListedStatSecondaryValue", Listed.SecondaryValue);
        writer.SetString("ListedStatSolution", Listed.Text);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        statValue = reader.GetInt("StatValue", NoValue);
        statSecondaryValue = reader.GetInt("StatSecondaryValue", NoValue);
        statStringValue = reader.GetString("StatSolution", "");
        // Where the designers' keys are missing, the current values just read take their place, so
        // this must come last.
        listedValues = new(reader.GetInt("ListedStatValue", statValue), reader.GetInt("ListedStatSecondaryValue", statSecondaryValue),
            reader.GetString("ListedStatSolution", statStringValue) ?? "");
    }

    /// <summary>The name doesn't count, nor what was fitted to the player.</summary>
    public override bool Equals(object? obj) => obj is ListedObjective other && other.Identity == Identity;

    /// <summary>
    /// Fitting leaves the hash alone, but a new deal number or goal id changes it, so neither may
    /// be set while the level is a key in a hashed collection.
    /// </summary>
    public override int GetHashCode() => Identity.GetHashCode();

    public override string ToString() => $"Goal ID: {goalId}, Deal #{dealNumber}"
        + (statValue == NoValue ? "" : $", X: {statValue}") + (statSecondaryValue == NoValue ? "" : $", Y: {statSecondaryValue}");

    private Values Listed => listedValues ?? new(statValue, statSecondaryValue, statStringValue ?? "");

    /// <summary>
    /// The runtime type is part of it, so levels of different classes are never equal, even with
    /// the same numbers.
    /// </summary>
    private (Type, int, int, Values) Identity => (GetType(), goalId, dealNumber, Listed);
}
