using System.Collections;
using System.Text;
using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>What a service would have been sent: a line of JSON for each record, in the player's folder. A full file is put aside
/// for a new one, so there are two at most.</summary>
public sealed class EventFile(string service)
{
    public const string Folder = "analytics";
    public const int LargestSize = 2_000_000;

    private const string SetAside = ".old";

    private readonly Platform platform = Stage.Current.Platform;
    private readonly string path = $"{Folder}/{service}.jsonl";
    private long? size;
    private bool isFailing;

    /// <summary>The values as they are now. Dictionaries become objects, other collections lists.</summary>
    public static JsonObject Record(params (string Name, object? Value)[] fields) =>
        new(fields.Select(field => KeyValuePair.Create(field.Name, ToJson(field.Value))));

    public bool Write(params (string Name, object? Value)[] fields) => WriteAll([Record(fields)]);

    /// <summary>False when the disk doesn't take them.</summary>
    public bool WriteAll(IEnumerable<JsonObject> records)
    {
        byte[] lines = Encoding.UTF8.GetBytes(string.Concat(records.Select(record => record.ToJsonString() + '\n')));
        try
        {
            size ??= platform.Files.Read(path)?.Length ?? 0;
            if (size > LargestSize)
            {
                platform.Files.Move(path, path + SetAside, overwrite: true);
                size = 0;
            }
            platform.Files.Append(path, lines);
            size += lines.Length;
            isFailing = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!isFailing) platform.Log.Write(LogLevel.Warning, $"{path} can't be written: {error.Message}");
            isFailing = true;
        }
        return !isFailing;
    }

    public void Delete()
    {
        platform.Files.Delete(path);
        platform.Files.Delete(path + SetAside);
        size = 0;
    }

    private static JsonNode? ToJson(object? value) => value switch
    {
        null => null,
        string text => text,
        bool flag => flag,
        int number => number,
        uint number => number,
        long number => number,
        ulong number => number,
        float number when float.IsFinite(number) => number,
        double number when double.IsFinite(number) => number,
        DateTime time => time,
        IDictionary values => Record([.. values.Keys.Cast<object>().Select(key => ($"{key}", values[key]))]),
        IEnumerable items => new JsonArray([.. items.Cast<object?>().Select(ToJson)]),
        _ => FormattableString.Invariant($"{value}"),
    };
}
