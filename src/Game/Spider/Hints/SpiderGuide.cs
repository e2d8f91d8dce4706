namespace Game.Spider;

/// <summary>Chooses what the hints say, so that who follows them gets ahead and never comes back to an earlier table.</summary>
public static class SpiderGuide
{
    private const int MostMovesTried = 5000; // takes a millisecond or two

    /// <summary>Fills in the useful moves, best first, and says how many there are. Deals from the stock don't count.</summary>
    /// <param name="latest">What was played since the last row, turned card or completed run, the newest move first.</param>
    public static int FindUsefulMoves(in SpiderBoard board, IEnumerable<SpiderMove> latest, bool canDeal, Span<SpiderMove> moves) =>
        canDeal ? FindBeforeNextRow(in board, latest, moves) : FindAfterLastRow(in board, latest, moves);

    /// <summary>The stock is a way on, too, so that nobody has to look far ahead.</summary>
    private static int FindBeforeNextRow(in SpiderBoard board, IEnumerable<SpiderMove> latest, Span<SpiderMove> moves)
    {
        int count = SpiderHintSearch.FindUsefulMoves(in board, moves);
        count = KeepWaysOn(in board, latest, moves[..count]);
        return count > 0 ? count : LookAhead(in board, latest, mostMoves: 1, moves);
    }

    /// <summary>Once nothing was useful any more, a move has to lead to something new.</summary>
    private static int FindAfterLastRow(in SpiderBoard board, IEnumerable<SpiderMove> latest, Span<SpiderMove> moves)
    {
        int count = SpiderHintSearch.FindUsefulMoves(in board, moves);
        bool goesOn = count > 0 && !TablesBefore(board, latest).Any(step => IsEnd(step.Table));
        return goesOn ? count : LookAhead(in board, latest, MostMovesTried, moves);
    }

    private static int LookAhead(in SpiderBoard board, IEnumerable<SpiderMove> latest, int mostMoves, Span<SpiderMove> moves)
    {
        IEnumerable<ulong> earlier = TablesBefore(board, latest).Select(step => step.Table.Fingerprint);
        return SpiderLookAhead.TryFindWay(in board, earlier, mostMoves, out moves[0]) ? 1 : 0;
    }

    /// <summary>Leaves out what would only take the latest moves back. A column that was to be filled with any card stays filled,
    /// whichever the player chose. What joins cards may be done all the same: a run that was taken apart comes together again.
    /// Where that fills or empties a column, or one was filled lately, it has to join more than ever before.</summary>
    private static int KeepWaysOn(in SpiderBoard board, IEnumerable<SpiderMove> latest, Span<SpiderMove> moves)
    {
        var earlier = new HashSet<ulong>();
        bool keepsColumns = false, hasFilledColumn = false;
        int mostJoined = board.CountJoinedCards();
        foreach ((SpiderBoard table, SpiderMove played) in TablesBefore(board, latest))
        {
            earlier.Add(table.Fingerprint);
            mostJoined = Math.Max(mostJoined, table.CountJoinedCards());
            keepsColumns |= IsOwnChoice(table, played);
            hasFilledColumn |= table.Column(played.To).IsEmpty;
        }

        Span<bool> isPutAside = stackalloc bool[board.Columns]; // a run that could go back shouldn't go to a worse place either
        foreach (SpiderMove move in moves) isPutAside[move.From] |= earlier.Contains(After(board, move).Fingerprint);

        int kept = 0;
        foreach (SpiderMove move in moves)
        {
            bool changesColumns = board.Column(move.To).IsEmpty || board.Column(move.From).Length == move.Cards;
            bool leadsOn = !isPutAside[move.From] && !(keepsColumns && changesColumns);
            int joinedBefore = changesColumns || hasFilledColumn ? mostJoined : board.CountJoinedCards();
            SpiderBoard after = After(board, move);
            if (leadsOn || after.RunsCompleted > board.RunsCompleted || after.CountJoinedCards() > joinedBefore) moves[kept++] = move;
        }
        return kept;
    }

    private static SpiderBoard After(SpiderBoard board, SpiderMove move)
    {
        board.Play(move);
        return board;
    }

    private static IEnumerable<(SpiderBoard Table, SpiderMove Played)> TablesBefore(SpiderBoard board, IEnumerable<SpiderMove> latest)
    {
        int runsCompleted = board.RunsCompleted;
        foreach (SpiderMove move in latest)
        {
            board.Play(new(move.To, move.From, move.Cards));
            if (board.RunsCompleted > runsCompleted) yield break; // a quick player broke that run up before it left
            yield return (board, move);
        }
    }

    private static bool IsEnd(SpiderBoard board) =>
        SpiderHintSearch.FindUsefulMoves(in board, stackalloc SpiderMove[SpiderHintSearch.MostMoves]) == 0;

    /// <summary>At best a column was to be filled with any card, and the player took another one than the program would.</summary>
    private static bool IsOwnChoice(SpiderBoard board, SpiderMove played)
    {
        Span<SpiderMove> moves = stackalloc SpiderMove[SpiderHintSearch.MostMoves];
        return SpiderHintSearch.FindUsefulMoves(in board, moves) == 0
            || board.Column(moves[0].To).IsEmpty && (played.From, played.Cards) != (moves[0].From, moves[0].Cards);
    }
}
