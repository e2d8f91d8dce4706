using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Game.Foundation;

/// <summary>The few numbers and texts that are needed before the save is loaded, in a small file beside it. Callable from
/// any thread of the game.</summary>
public sealed class EnginePreferences
{
    private const string FileName = "preferences.json";

    private readonly ProgressFiles files = ProgressFiles.Current;
    private readonly ConcurrentDictionary<string, object> values = new(); // whole numbers and texts
    private readonly Lock writing = new();
    private volatile bool changed;

    /// <summary>Made by the running game; see <see cref="Current"/>.</summary>
    public EnginePreferences()
    {
        Read();
        Stage.Current.Quitting += FlushOrWarn;
    }

    public static EnginePreferences Current => Stage.Current.Shared<EnginePreferences>();

    /// <summary>The next start will find preferences, if perhaps not the latest.</summary>
    public bool IsOnDisk { get; private set; }

    public int GetInt(string key, int defaultValue = 0) =>
        values.GetValueOrDefault(key) is int number ? number : defaultValue;

    public string GetString(string key, string defaultValue = "") =>
        values.GetValueOrDefault(key) as string ?? defaultValue;

    public bool HasKey(string key) => values.ContainsKey(key);

    public void SetInt(string key, int value) => Set(key, value);

    public void SetString(string key, string value) => Set(key, value);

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
                files.Write(FileName, Write());
                IsOnDisk = true;
            }
            catch
            {
                changed = true;
                throw;
            }
        }
    }

    public void FlushOrWarn()
    {
        try
        {
            Flush();
        }
        catch (IOException error)
        {
            KDRLogger.LogWarning($"The preferences can't be kept: {error.Message}");
        }
    }

    private void Set(string key, object value)
    {
        values[key] = value;
        changed = true;
    }

    // by hand, since a serializer would take longer to get ready than the whole boot screen
    private void Read()
    {
        try
        {
            if (files.Read(FileName) is not { } bytes) return;
            using JsonDocument file = JsonDocument.Parse(bytes);
            if (file.RootElement.ValueKind != JsonValueKind.Object) throw new JsonException("The preferences are no object");
            foreach (JsonProperty entry in file.RootElement.EnumerateObject())
            {
                if (entry.Value.ValueKind == JsonValueKind.String) values[entry.Name] = entry.Value.GetString()!;
                else if (entry.Value.ValueKind == JsonValueKind.Number && entry.Value.TryGetInt32(out int number)) values[entry.Name] = number;
            }
            IsOnDisk = true;
        }
        catch (Exception error) // whatever the file holds, the game must start
        {
            values.Clear();
            KDRLogger.LogException("PreferencesUnreadable", "The preferences start empty", error);
        }
    }

    private byte[] Write()
    {
        var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream))
        {
            writer.WriteStartObject();
            foreach ((string key, object value) in values)
            {
                if (value is int number) writer.WriteNumber(key, number);
                else writer.WriteString(key, Encoding.UTF8.GetBytes((string)value)); // mends half a surrogate pair
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }
}
