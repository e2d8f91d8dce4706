using System.Collections.Concurrent;
using System.Text.Json;

namespace Game.Foundation;

/// <summary>The few numbers and texts that are needed before the save is loaded, in a small file beside it. Callable from
/// any thread of the game.</summary>
public sealed class EnginePreferences
{
    private const string FileName = "preferences.json";

    private readonly IFiles files = Stage.Current.Platform.Files;
    private readonly ConcurrentDictionary<string, JsonElement> values;
    private readonly Lock writing = new();
    private volatile bool changed;

    /// <summary>Made by the running game; see <see cref="Current"/>.</summary>
    public EnginePreferences()
    {
        values = new(Read());
        Stage.Current.Quitting += Flush;
    }

    public static EnginePreferences Current => Stage.Current.Shared<EnginePreferences>();

    public int GetInt(string key, int defaultValue = 0) =>
        Find(key, JsonValueKind.Number) is { } value && value.TryGetInt32(out int number) ? number : defaultValue;

    public string GetString(string key, string defaultValue = "") =>
        Find(key, JsonValueKind.String)?.GetString() ?? defaultValue;

    public bool HasKey(string key) => values.ContainsKey(key);

    public void SetInt(string key, int value) => Set(key, JsonSerializer.SerializeToElement(value));

    public void SetString(string key, string value) => Set(key, JsonSerializer.SerializeToElement(value));

    public void DeleteKey(string key)
    {
        if (values.TryRemove(key, out _)) changed = true;
    }

    public void DeleteAll()
    {
        values.Clear();
        changed = true;
    }

    /// <summary>Writes to the disk what has changed; throws an <see cref="IOException"/> when it can't. The end of the
    /// program does it too.</summary>
    public void Flush()
    {
        lock (writing)
        {
            if (!changed) return;
            changed = false; // what is set from now on waits for the next time
            try
            {
                files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(values));
            }
            catch
            {
                changed = true;
                throw;
            }
        }
    }

    private JsonElement? Find(string key, JsonValueKind kind) =>
        values.TryGetValue(key, out JsonElement value) && value.ValueKind == kind ? value : null;

    private void Set(string key, JsonElement value)
    {
        values[key] = value;
        changed = true;
    }

    private Dictionary<string, JsonElement> Read()
    {
        try
        {
            if (files.Read(FileName) is { } bytes)
                return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(bytes) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            KDRLogger.LogException("PreferencesUnreadable", "The preferences start empty", error);
        }
        return [];
    }
}
