using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>What a service would have been sent: a line of JSON for each record, in the player's folder.</summary>
public sealed class EventFile(string service)
{
    public const string Folder = "analytics";

    private static readonly JsonSerializerOptions Options = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    private readonly Platform platform = Stage.Current.Platform;
    private readonly string path = $"{Folder}/{service}.jsonl";
    private bool isFailing;

    /// <summary>False when the disk doesn't take them.</summary>
    public bool Write(params ReadOnlySpan<object> records)
    {
        var lines = new MemoryStream();
        foreach (object record in records)
        {
            JsonSerializer.Serialize(lines, record, Options);
            lines.WriteByte((byte)'\n');
        }
        try
        {
            platform.Files.Append(path, lines.ToArray());
            isFailing = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!isFailing) platform.Log.Write(LogLevel.Warning, $"{path} can't be written: {error.Message}");
            isFailing = true;
        }
        return !isFailing;
    }

    public void Delete() => platform.Files.Delete(path);
}
