using Game.Spider;

namespace Content.Deals;

/// <summary>Takes out of a way to win what it doesn't need: moves without which the others still win, and stops that cards
/// make on their way.</summary>
public sealed class Shortener(SpiderBoard deal, bool isRestricted)
{
    private readonly List<SpiderBoard> boards = []; // before each move

    public List<SpiderMove> Shorten(List<SpiderMove> moves)
    {
        while (true)
        {
            ReadBoards(moves);
            if (FindChanges(moves).FirstOrDefault(change => Wins(moves, change)) is not { } found) return moves;
            moves = [.. moves.Select((move, i) => found.Instead(i, move)).OfType<SpiderMove>()];
        }
    }

    private void ReadBoards(List<SpiderMove> moves)
    {
        boards.Clear();
        SpiderBoard board = deal;
        foreach (SpiderMove move in moves)
        {
            boards.Add(board);
            board.Play(move);
        }
    }

    /// <summary>Each makes the way shorter by one or two moves.</summary>
    private static IEnumerable<Change> FindChanges(List<SpiderMove> moves)
    {
        for (int i = moves.Count - 1; i >= 0; i--)
        {
            if (moves[i].IsDeal) continue;
            yield return new(i, null, i, null);
            for (int j = i + 1; j < moves.Count; j++)
            {
                if (moves[j].IsDeal) continue;
                yield return new(i, null, j, null);
                if (moves[i].To != moves[j].From || moves[i].From == moves[j].To) continue;
                var direct = new SpiderMove(moves[i].From, moves[j].To, moves[i].Cards);
                yield return new(i, direct, j, null);
                yield return new(i, null, j, direct);
            }
        }
    }

    private bool Wins(List<SpiderMove> moves, Change change)
    {
        SpiderBoard board = boards[change.First];
        for (int i = change.First; i < moves.Count; i++)
        {
            if (change.Instead(i, moves[i]) is not { } move) continue;
            if (move.IsDeal ? isRestricted && board.HasEmptyColumn() : !board.CanMove(move)) return false;
            board.Play(move);
        }
        return board.IsWon;
    }

    /// <summary>Two moves, each with what comes in its place; null leaves it out.</summary>
    private sealed record Change(int First, SpiderMove? InsteadOfFirst, int Second, SpiderMove? InsteadOfSecond)
    {
        public SpiderMove? Instead(int index, SpiderMove move) =>
            index == First ? InsteadOfFirst : index == Second ? InsteadOfSecond : move;
    }
}
