using System.Text.Json.Serialization;

namespace Game.Competition;

public enum KDRMultiplayerPlayerState { PlayerLosing, PlayerTied, PlayerWinning }

/// <summary>A recorded game, to be played against. The names are those of the server.</summary>
public sealed class KDRMultiplayerGhostMatch
{
    public int matchId { get; set; }

    /// <summary>Multiplies the time between the opponent's moves.</summary>
    public float timeScale { get; set; } = 1;

    public string gameOptions { get; set; } = "";

    public string opponentDisplayName { get; set; } = "";

    /// <summary>The encoded order of the deal.</summary>
    public string deckString { get; set; } = "";

    /// <summary>In seconds.</summary>
    public float playTime { get; set; }

    /// <summary>The kind of game in which it was recorded.</summary>
    public string source { get; set; } = "";

    public string platform { get; set; } = "";

    /// <summary>Oldest first.</summary>
    public List<KDRMiniMoveData>? opponentMiniMoves { get; set; }

    /// <summary>The same moves, as they were at the first reading.</summary>
    [JsonIgnore]
    public List<KDRMoveData>? opponentMoves => field ??= KDRMoveData.FromMiniMoveData(opponentMiniMoves);

    /// <summary>How it has ended for the player.</summary>
    [JsonIgnore]
    public KDRMultiplayerPlayerState matchResult { get; set; }
}
