namespace Game.Spider;

/// <summary>Tries all moves, one after the other, for a table on which no single one is worth showing.</summary>
public static class SpiderLookAhead
{
    /// <summary>The first move of a shortest way to turn a hidden card or to complete a run.</summary>
    /// <param name="earlier">The fingerprints of tables that the way may not touch.</param>
    /// <param name="mostMoves">After so many the search ends, though not before all moves of the first table were tried.</param>
    public static bool TryFindWay(in SpiderBoard start, IEnumerable<ulong> earlier, int mostMoves, out SpiderMove first)
    {
        Span<SpiderMove> moves = stackalloc SpiderMove[SpiderLegalMoves.Most];
        var seen = new HashSet<ulong>(earlier) { start.Fingerprint };
        var reached = new Queue<(SpiderBoard Board, SpiderMove First)>([(start, default)]);
        int tried = 0;
        while (tried < mostMoves && reached.TryDequeue(out var table))
        {
            int count = SpiderLegalMoves.Find(in table.Board, moves);
            foreach (SpiderMove move in moves[..count])
            {
                SpiderBoard next = table.Board;
                next.Play(move);
                first = tried == 0 ? move : table.First;
                if (table.Board.TurnsCard(move) || next.RunsCompleted > start.RunsCompleted) return true;
                if (seen.Add(next.Fingerprint)) reached.Enqueue((next, first));
            }
            tried += count;
        }
        first = default;
        return false;
    }
}
