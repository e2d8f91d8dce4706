/*
 * Reads a named set of parameters from a JSON file in the content into a dictionary. The
 * constructor starts Load on the owner node, which fills the dictionary, waits for the end of the
 * frame and then signals arrival. Reads before that, or of a key that is missing or doesn't fit,
 * give the caller's default.
 */
using System.Text.Json;

namespace Game.Ads;

/// <summary>The parameters of a set that is shipped with the content. It is ready at the end of the frame, also when the set
/// can't be read.</summary>
public sealed class KDRBuiltInAdParams : KDRAdParamsProvider
{
    private readonly Dictionary<string, JsonElement> parameters = [];

    public KDRBuiltInAdParams(string name, Node owner) => owner.Run(Load($"BuiltInAdparams/{name}"));

    public override string GetString(string key, string defaultValue = "") =>
        Find(key) is { ValueKind: JsonValueKind.String } text ? text.ToString() : defaultValue;

    /// <summary>
    /// Goes by the text of the value, so 12 and "12" give the same. 2.6 becomes 3. NaN fails both
    /// bounds and 3000000000 the upper one, so both lead to the default.
    /// </summary>
    public override int GetInt(string key, int defaultValue = 0) =>
        Math.Round(Find(key).ToString().ToDouble(double.NaN)) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : defaultValue;

    public override bool GetBool(string key, bool defaultValue = false) =>
        Find(key) is { ValueKind: JsonValueKind.True or JsonValueKind.False } flag ? flag.GetBoolean() : defaultValue;

    public override string[] GetArray(string key) => [];

    /// <summary>
    /// A missing key gives an element of kind Undefined, which passes none of the tests for a kind.
    /// </summary>
    private JsonElement Find(string key) => parameters.GetValueOrDefault(key);

    private IEnumerator<Wait?> Load(string path)
    {
        try
        {
            Read(path);
        }
        catch (Exception error) when (error is JsonException or IOException)
        {
            KDRLogger.LogException(error);
        }
        // Stands outside the try, because C# allows no yield return in a try with a catch. A
        // logged failure therefore still reaches the signal.
        yield return Wait.EndOfFrame;
        OnAdParamsReady();
    }

    private void Read(string path)
    {
        if (Stage.Current.Platform.Files.ReadContent(path + ".json") is not { } file)
        {
            KDRLogger.LogError($"Could not find adparams at path: \"{path}\"");
            return;
        }
        JsonElement root = JsonElement.Parse(file);
        if (root.ValueKind != JsonValueKind.Object || !root.TryGetProperty("Params", out JsonElement set) || set.ValueKind != JsonValueKind.Object)
        {
            KDRLogger.LogError($"Unable to parse ad params from URL: \"{path}\"");
            return;
        }
        // If a name occurs twice, the last value wins.
        foreach (JsonProperty entry in set.EnumerateObject()) parameters[entry.Name] = entry.Value;
    }
}
