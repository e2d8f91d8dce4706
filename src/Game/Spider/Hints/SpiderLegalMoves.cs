namespace Game.Spider;

/// <summary>All moves between columns that can lead anywhere new. The hint search leaves out parts of runs, which hard deals
/// need.</summary>
public static class SpiderLegalMoves
{
    /// <summary>More than any position has.</summary>
    public const int Most = 256;

    public static int Find(in SpiderBoard board, Span<SpiderMove> moves)
    {
        int count = 0;
        for (int from = 0; from < board.Columns; from++)
        {
            ReadOnlySpan<BoardCard> pile = board.Column(from);
            int run = SpiderHintSearch.RunLength(pile);
            if (run == 0) continue;
            bool isEmptyColumnTried = false; // one is like another
            for (int to = 0; to < board.Columns; to++)
            {
                ReadOnlySpan<BoardCard> target = board.Column(to);
                if (!target.IsEmpty)
                {
                    int cards = target[^1].Rank - pile[^1].Rank; // as many as fit
                    if (cards >= 1 && cards <= run && to != from) moves[count++] = new(from, to, cards);
                }
                else if (!isEmptyColumnTried)
                {
                    isEmptyColumnTried = true;
                    for (int cards = Math.Min(run, pile.Length - 1); cards > 0; cards--) moves[count++] = new(from, to, cards);
                }
            }
        }
        return count;
    }
}
