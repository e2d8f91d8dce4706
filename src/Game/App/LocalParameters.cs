using System.Text.Json;

namespace Game.App;

/// <summary>Settings of the game's makers, by key. A file beside the player's data can change them for one computer.</summary>
public sealed class LocalParameters
{
    private const string FileName = "parameters.json";

    private readonly Dictionary<string, JsonElement> values = Read();

    public static LocalParameters Current => Stage.Current.Shared<LocalParameters>();

    public bool GetBool(string key, bool defaultValue) =>
        values.TryGetValue(key, out JsonElement value) && value.ValueKind is JsonValueKind.True or JsonValueKind.False ? value.GetBoolean() : defaultValue;

    public int GetInt(string key, int defaultValue) =>
        values.TryGetValue(key, out JsonElement value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number)
            ? number : defaultValue;

    private static Dictionary<string, JsonElement> Read()
    {
        try
        {
            if (Stage.Current.Platform.Files.Read(FileName) is { } bytes)
                return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(bytes) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException)
        {
            KDRLogger.LogException("ParametersUnreadable", "The defaults hold", error);
        }
        return [];
    }
}
