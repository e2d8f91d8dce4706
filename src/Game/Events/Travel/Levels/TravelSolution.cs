using System.Text.Json;

namespace Game.Events;

/// <summary>The stored way to win a journey's level. A row from the stock is one move for each column; completed runs leave
/// by themselves.</summary>
public static class TravelSolution
{
    private static SpiderRules Rules => SpiderRules.Spider;

    public static string Write(IEnumerable<SpiderMove> moves) => KDRMiniMoveData.ConvertListToJson(
    [
        .. moves.SelectMany(move => move.IsDeal
            ? Enumerable.Range(0, Rules.Columns).Select(column => Short(Rules.StockIndex, column, 1))
            : [Short(move.From, move.To, move.Cards)]),
    ]);

    /// <summary>Without what was undone, and without the records of turned cards.</summary>
    /// <exception cref="JsonException">The text holds no such list.</exception>
    public static List<KDRMiniMoveData> Read(string text) => FilterMiniMoveData(
        JsonSerializer.Deserialize(text, KDRMiniMoveData.MiniMovesJson.Default.ListKDRMiniMoveData) ?? throw new JsonException("There are no moves."));

    public static List<KDRMiniMoveData> FilterMiniMoveData(IEnumerable<KDRMiniMoveData?> moves)
    {
        List<KDRMiniMoveData> kept = [];
        foreach (KDRMiniMoveData? move in moves)
        {
            if (move is null) throw new JsonException("A move is missing.");
            if (move.f == move.o) continue;
            if (move.u != 't') kept.Add(move);
            else if (kept.Count > 0) kept.RemoveAt(kept.Count - 1);
            else throw new JsonException("There is no move to undo.");
        }
        return kept;
    }

    /// <summary>How many of the moves are a share of them. It never ends with a card from the stock.</summary>
    public static int CountMovesToSkip(IReadOnlyList<KDRMiniMoveData> moves, float percentage)
    {
        int count = Math.Clamp((int)MathF.Round(percentage / 100 * moves.Count), 0, moves.Count);
        while (count > 0 && count < moves.Count && moves[count - 1].f == Rules.StockIndex) count++;
        return count;
    }

    /// <summary>The moves as a player makes them; null when the rules forbid one of them on that board.</summary>
    public static List<SpiderMove>? Check(SpiderBoard board, IReadOnlyList<KDRMiniMoveData> moves)
    {
        List<SpiderMove> made = [];
        for (int i = 0; i < moves.Count; i += made[^1].IsDeal ? Rules.Columns : 1)
        {
            (int from, int to, int cards) = (moves[i].f, moves[i].o, moves[i].c);
            if (board.StockCount > 0 && IsRow(moves, i)) made.Add(SpiderMove.Deal);
            else if (IsColumn(from) && IsColumn(to) && cards is > 0 and <= SpiderRules.NUM_CARDS_IN_RUN && board.CanMove(new(from, to, cards)))
                made.Add(new(from, to, cards));
            else return null;
            board.Play(made[^1]);
        }
        return made;
    }

    private static bool IsRow(IReadOnlyList<KDRMiniMoveData> moves, int first) => first + Rules.Columns <= moves.Count
        && Enumerable.Range(0, Rules.Columns).All(column => moves[first + column] is var move && (move.f, move.o, move.c) == (Rules.StockIndex, column, 1));

    private static bool IsColumn(int stackIndex) => stackIndex >= 0 && stackIndex < Rules.Columns;

    private static KDRMiniMoveData Short(int from, int to, int cards) => KDRMiniMoveData.From(new(from, to, cards, timestamp: 0));
}
