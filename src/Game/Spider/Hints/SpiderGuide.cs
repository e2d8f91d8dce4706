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

    /// <summary>Leaves out what would only take the latest moves back.</summary>
    private static int KeepWaysOn(in SpiderBoard board, IEnumerable<SpiderMove> latest, Span<SpiderMove> moves)
    {
        Past past = LookBack(in board, latest);
        Span<bool> isPutAside = stackalloc bool[board.Columns]; // a run that could go back shouldn't go to a worse place either
        foreach (SpiderMove move in moves) isPutAside[move.From] |= past.Tables.Contains(After(board, move).Fingerprint);

        int kept = 0;
        foreach (SpiderMove move in moves)
        {
            bool leadsOn = !isPutAside[move.From] && !(past.KeepsColumns && ChangesColumns(in board, move));
            if (leadsOn || JoinsMore(in board, move, in past)) moves[kept++] = move;
        }
        return kept;
    }

    private static Past LookBack(in SpiderBoard board, IEnumerable<SpiderMove> latest)
    {
        (SpiderBoard Table, SpiderMove Played)[] steps = [.. TablesBefore(board, latest)];
        return new([.. steps.Select(step => step.Table.Fingerprint)],
            MostJoined: steps.Select(step => step.Table.CountJoinedCards()).Append(board.CountJoinedCards()).Max(),
            KeepsColumns: Array.Exists(steps, step => IsOwnChoice(step.Table, step.Played)),
            HasFilledColumn: Array.Exists(steps, step => step.Table.Column(step.Played.To).IsEmpty));
    }

    /// <summary>A run that was taken apart may come together again. Where that fills or empties a column, or one was filled lately, it
    /// has to join more than ever before.</summary>
    private static bool JoinsMore(in SpiderBoard board, SpiderMove move, in Past past)
    {
        SpiderBoard after = After(board, move);
        int joinedBefore = past.HasFilledColumn || ChangesColumns(in board, move) ? past.MostJoined : board.CountJoinedCards();
        return after.RunsCompleted > board.RunsCompleted || after.CountJoinedCards() > joinedBefore;
    }

    private static bool ChangesColumns(in SpiderBoard board, SpiderMove move) =>
        board.Column(move.To).IsEmpty || board.Column(move.From).Length == move.Cards;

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

    /// <summary>What the latest moves have led through.</summary>
    /// <param name="Tables">Their fingerprints.</param>
    /// <param name="KeepsColumns">A column was to be filled with any card, and stays filled, whichever the player chose.</param>
    private readonly record struct Past(HashSet<ulong> Tables, int MostJoined, bool KeepsColumns, bool HasFilledColumn);
}
