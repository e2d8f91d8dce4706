namespace Game.Spider;

/// <summary>Chooses what the hints say, so that who follows them gets ahead and never comes back to an earlier table.</summary>
public static class SpiderGuide
{
    private const int MostMovesTried = 5000; // takes a millisecond or two

    /// <summary>Fills in the useful moves, best first, and says how many there are. Deals from the stock don't count.</summary>
    /// <param name="latest">What was played since the last row, turned card or completed run, the newest move first.</param>
    /// <param name="canDeal">The stock is a way on, too, so that nobody has to look far ahead.</param>
    public static int FindUsefulMoves(in SpiderBoard board, IEnumerable<SpiderMove> latest, bool canDeal, Span<SpiderMove> moves)
    {
        int count = SpiderHintSearch.FindUsefulMoves(in board, moves);
        if (count > 0 && !TablesBefore(board, latest).Any(IsEnd)) return count;

        // once nothing was useful any more, a move has to lead to something new
        IEnumerable<ulong> earlier = TablesBefore(board, latest).Select(table => table.Fingerprint);
        return SpiderLookAhead.TryFindWay(in board, earlier, canDeal ? 1 : MostMovesTried, out moves[0]) ? 1 : 0;
    }

    private static IEnumerable<SpiderBoard> TablesBefore(SpiderBoard board, IEnumerable<SpiderMove> latest)
    {
        int runsCompleted = board.RunsCompleted;
        foreach (SpiderMove move in latest)
        {
            board.Play(new(move.To, move.From, move.Cards));
            if (board.RunsCompleted > runsCompleted) yield break; // a quick player broke that run up before it left
            yield return board;
        }
    }

    private static bool IsEnd(SpiderBoard board) =>
        SpiderHintSearch.FindUsefulMoves(in board, stackalloc SpiderMove[SpiderHintSearch.MostMoves]) == 0;
}
