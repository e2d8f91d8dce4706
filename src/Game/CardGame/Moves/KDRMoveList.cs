using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.CardGame;

/// <summary>The text form in which saved games keep their moves, oldest first.</summary>
public static partial class KDRMoveList
{
    public static string Write(KDRMoveData[] moves) => JsonSerializer.Serialize(new MovesList(moves), MovesJson.Default.MovesList);

    /// <summary>An empty text is an empty list; so is a damaged one, which costs the player the undo but not the game.</summary>
    public static KDRMoveData[] Read(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        try
        {
            KDRMoveData[] moves = JsonSerializer.Deserialize(text, MovesJson.Default.MovesList)?.moveData ?? [];
            return Array.Exists(moves, move => move is null) ? throw new JsonException("A move is missing.") : moves;
        }
        catch (JsonException error)
        {
            KDRLogger.LogError($"Saved moves can't be read ({text.Length} characters): {error.Message}");
            return [];
        }
    }

    internal sealed record MovesList(KDRMoveData[] moveData);

    [JsonSerializable(typeof(MovesList))]
    internal sealed partial class MovesJson : JsonSerializerContext;
}
