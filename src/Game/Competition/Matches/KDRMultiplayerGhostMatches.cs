using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Competition;

/// <summary>The recorded games that one request has brought; they are played in their order.</summary>
public sealed partial class KDRMultiplayerGhostMatches
{
    private int matchIndex;

    public List<KDRMultiplayerGhostMatch> matches { get; set => field = value ?? []; } = [];

    [JsonIgnore]
    public int numTotalMatches => matches.Count;

    [JsonIgnore]
    public int numMatchesRemaining => matches.Count - matchIndex;

    /// <summary>Throws a <see cref="JsonException"/> for a text that is no such list.</summary>
    public static KDRMultiplayerGhostMatches? FromJson(string text) => JsonSerializer.Deserialize(text, MatchesJson.Default.KDRMultiplayerGhostMatches);

    public string ToJson() => JsonSerializer.Serialize(this, MatchesJson.Default.KDRMultiplayerGhostMatches);

    /// <summary>Null when all have been played.</summary>
    public KDRMultiplayerGhostMatch? PeekMatch() => matches.GetIndexOrDefault(matchIndex);

    public KDRMultiplayerGhostMatch? DequeueMatch() => numMatchesRemaining > 0 ? matches[matchIndex++] : null;

    [JsonSerializable(typeof(KDRMultiplayerGhostMatches))]
    internal sealed partial class MatchesJson : JsonSerializerContext;
}
