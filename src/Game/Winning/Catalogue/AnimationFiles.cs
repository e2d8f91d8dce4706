using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Winning;

/// <summary>Reads what lies in the folder of the animations. A file that is missing or broken is logged.</summary>
internal static class AnimationFiles
{
    /// <summary>Empty when there is no such file.</summary>
    public static string ReadText(string name)
    {
        byte[]? file = Stage.Current.Platform.Files.ReadContent($"animations/{name}");
        if (file is null) KDRLogger.LogError($"'animations/{name}' is missing");
        return Encoding.UTF8.GetString(file ?? []);
    }

    public static T? ReadJson<T>(string name, JsonTypeInfo<T> form) where T : class
    {
        try
        {
            return ReadText(name) is { Length: > 0 } text ? JsonSerializer.Deserialize(text, form) : null;
        }
        catch (JsonException error)
        {
            KDRLogger.LogError($"'animations/{name}' can't be read: {error.Message}");
            return null;
        }
    }
}

[JsonSourceGenerationOptions(RespectRequiredConstructorParameters = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(RiggedModel))]
[JsonSerializable(typeof(ParticleSource[]))]
public sealed partial class AnimationJson : JsonSerializerContext;
