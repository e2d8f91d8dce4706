using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace Game.CardGame;

/// <summary>One move between two stacks, which are named by their index. The names are stored in saved games.</summary>
public sealed class KDRMoveData
{
    public const int NormalType = -1;

    public KDRMoveData() { }

    public KDRMoveData(int fromStackIdx, int toStackIdx, int numCards, float timestamp, int type = NormalType, bool isUndo = false)
    {
        this.fromStackIdx = fromStackIdx;
        this.toStackIdx = toStackIdx;
        this.numCards = numCards;
        this.type = type;
        this.isUndo = isUndo;
        gameplayTimestamp = timestamp;
    }

    public KDRMoveData(KDRCardStack from, KDRCardStack to, int numCards, float timestamp, int type = NormalType, bool isUndo = false)
        : this(from.stackIndex, to.stackIndex, numCards, timestamp, type, isUndo) { }

    public int fromStackIdx { get; init; }

    public int toStackIdx { get; init; }

    /// <summary>Taken from the top of the source.</summary>
    public int numCards { get; init; }

    /// <summary>-1 for an ordinary move; the game gives other numbers their meaning.</summary>
    public int type { get; init; } = NormalType;

    public bool isUndo { get; init; }

    /// <summary>Seconds of play when the move was made.</summary>
    public float gameplayTimestamp { get; init; }

    /// <summary>On the table of the running game; null when it has no such stack.</summary>
    [JsonIgnore]
    public KDRCardStack? fromStack => Table?.GetCardStackAtIndex(fromStackIdx);

    [JsonIgnore]
    public KDRCardStack? toStack => Table?.GetCardStackAtIndex(toStackIdx);

    private static KDRPlayfield? Table => KDRGameManagerBase.instance?.gameLogicBase.playfieldBase;

    [return: NotNullIfNotNull(nameof(moves))]
    public static List<KDRMiniMoveData>? ToMiniMoveData(IEnumerable<KDRMoveData>? moves) => moves?.Select(KDRMiniMoveData.From).ToList();

    [return: NotNullIfNotNull(nameof(moves))]
    public static List<KDRMoveData>? FromMiniMoveData(IEnumerable<KDRMiniMoveData>? moves) => moves?.Select(move => move.ToMoveData()).ToList();

    public override string ToString() =>
        $"[KDRMoveData: fromStackIdx={fromStackIdx}, toStackIdx={toStackIdx}, numCards={numCards}, type={type} "
        + $"timestamp={gameplayTimestamp} isUndo={isUndo}]";
}
