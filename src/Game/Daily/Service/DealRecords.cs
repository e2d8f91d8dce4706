using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Daily;

/// <summary>All that a deal service remembers.</summary>
public sealed partial class DealRecords
{
    /// <summary>The place of the ordinary deal that was served last, counted from 1, for each file of the book.</summary>
    public Dictionary<string, int> LastServed { get; set; } = [];

    /// <summary>The files whose places are those of the shuffled order. Earlier versions serve a file line by line, and drop this list.</summary>
    public HashSet<string> Shuffled { get; set; } = [];

    /// <summary>Nicknames by the players' ids.</summary>
    public Dictionary<string, string> Aliases { get; set; } = [];

    /// <summary>Oldest first.</summary>
    public List<Win> Wins { get; set; } = [];

    public sealed record Win(int GameId, int DealTypeIndex, string Player, int Score, int Time, int Moves, bool IsFirstPlay);

    /// <summary>Throws a <see cref="JsonException"/> for anything else.</summary>
    public static DealRecords FromJson(byte[] json) =>
        JsonSerializer.Deserialize(json, RecordsJson.Default.DealRecords) is { } records && !records.Wins.Contains(null!) // lists aren't checked for nulls
            ? records
            : throw new JsonException("Records are missing");

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, RecordsJson.Default.DealRecords);

    [JsonSourceGenerationOptions(RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
    [JsonSerializable(typeof(DealRecords))]
    private sealed partial class RecordsJson : JsonSerializerContext;
}
