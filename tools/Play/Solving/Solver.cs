using Game.Spider;

namespace Play;

/// <summary>Looks for a way to win by beam search: of all positions that a number of moves reaches, only the best are
/// followed. Between two rows from the stock it searches on its own, then goes on from the best positions that a row gives,
/// however many moves led there.</summary>
/// <param name="width">How many positions are followed. More find more ways to win, and take longer.</param>
/// <param name="isRestricted">No row may be dealt while a column is empty.</param>
/// <param name="haste">What a move costs in <see cref="BoardValue"/>. More gives shorter ways to win, but to fewer deals.</param>
public sealed class Solver(int width, bool isRestricted, int haste)
{
    private const int MostMovesBetweenRows = 60;

    private readonly List<Step> steps = []; // of all ways that were followed
    private readonly HashSet<ulong> seen = [];
    private readonly Candidates moves = new(), rows = new();
    private readonly List<Node> beforeRow = [];
    private readonly SpiderMove[] found = new SpiderMove[SpiderLegalMoves.Most];
    private List<Node> beam = [], next = [];

    /// <summary>Null when no way was found, which doesn't prove that there is none.</summary>
    public List<SpiderMove>? Solve(SpiderBoard deal)
    {
        steps.Clear();
        beam.Clear();
        beam.Add(new(deal, LastStep: -1, Moves: 0));
        while (beam.Count > 0)
        {
            seen.Clear();
            rows.Clear();
            beforeRow.Clear();
            for (int depth = 0; beam.Count > 0 && depth < MostMovesBetweenRows; depth++)
            {
                foreach (Node node in beam) AddRow(node);
                if (TryMove() is { } won) return won;
            }
            Follow(rows.KeepBest(width), beforeRow);
        }
        return null;
    }

    private void AddRow(in Node node)
    {
        if (node.Board.StockCount == 0 || isRestricted && node.Board.HasEmptyColumn()) return;
        SpiderBoard board = node.Board;
        board.Play(SpiderMove.Deal);
        rows.Add(BoardValue.Of(board) - haste * node.Moves, beforeRow.Count, SpiderMove.Deal);
        beforeRow.Add(node);
    }

    /// <summary>One move further from everywhere. Returns the whole way when that wins.</summary>
    private List<SpiderMove>? TryMove()
    {
        moves.Clear();
        for (int i = 0; i < beam.Count; i++)
        {
            SpiderBoard before = beam[i].Board;
            int valueBefore = BoardValue.Of(before) - haste * beam[i].Moves;
            int count = SpiderLegalMoves.Find(in before, found);
            foreach (SpiderMove move in found.AsSpan(0, count))
            {
                SpiderBoard board = before;
                board.Play(move);
                if (board.IsWon) return WayTo(beam[i].LastStep, move);
                if (seen.Add(board.Fingerprint)) moves.Add(valueBefore + BoardValue.Change(before, board, move), i, move);
            }
        }
        Follow(moves.KeepBest(width), beam);
        return null;
    }

    private void Follow(List<Candidates.Candidate> candidates, List<Node> nodes)
    {
        next.Clear();
        foreach ((_, int index, SpiderMove move) in candidates)
        {
            Node node = nodes[index];
            SpiderBoard board = node.Board;
            board.Play(move);
            steps.Add(new(node.LastStep, move));
            next.Add(new(board, steps.Count - 1, node.Moves + 1));
        }
        (beam, next) = (next, beam);
    }

    private List<SpiderMove> WayTo(int step, SpiderMove last)
    {
        List<SpiderMove> way = [last];
        for (; step >= 0; step = steps[step].Before) way.Add(steps[step].Move);
        way.Reverse();
        return way;
    }

    private readonly record struct Node(SpiderBoard Board, int LastStep, int Moves);

    private readonly record struct Step(int Before, SpiderMove Move);
}
