using Game.Spider;

namespace Play;

/// <summary>Plays like somebody of middling skill in the evening: he thinks a few moves ahead, knows no hidden card, takes nothing
/// back, and errs in 12 of 100 moves. He wins 81 of 100 random deals with one suit.</summary>
/// <param name="worth">What he goes for beside a tidy table, in the units of <see cref="BoardValue"/>.</param>
public sealed class EveningPlayer(Random random, Func<TableCount, int>? worth = null, bool usesStock = true)
{
    private const double Mistakes = 0.12;
    private const int HintsTakenByMistake = 3;
    private const int MovesAhead = 4, LinesKept = 8;
    private const int CostOfMove = 6, WorthOfReveal = 50;

    private readonly SpiderMove[] found = new SpiderMove[SpiderLegalMoves.Most];
    private readonly Candidates candidates = new();
    private readonly HashSet<ulong> left = [], thoughtOf = [];
    private readonly List<Thought> thoughts = [];
    private readonly Stack<SpiderMove> plan = [];
    private SpiderBoard board;

    /// <summary>The table after each of his moves, until he has won or knows no further.</summary>
    public IEnumerable<SpiderBoard> Play(SpiderBoard deal)
    {
        board = deal;
        left.Clear();
        plan.Clear();
        while (!board.IsWon && ChooseMove() is { } move)
        {
            left.Add(board.Fingerprint);
            board.Play(move);
            yield return board;
        }
    }

    private SpiderMove? ChooseMove()
    {
        if (random.NextDouble() < Mistakes && SpiderHintSearch.FindUsefulMoves(board, found) is > 0 and var hints)
        {
            plan.Clear();
            return found[random.Next(Math.Min(hints, HintsTakenByMistake))];
        }
        if (plan.Count == 0) Think();
        return plan.TryPop(out SpiderMove planned) ? planned : usesStock && board.StockCount > 0 ? SpiderMove.Deal : null;
    }

    /// <summary>Plans the way to the best table in sight, if it is better than this one.</summary>
    private void Think()
    {
        int best = ValueOf(board), bestThought = 0;
        thoughtOf.Clear();
        thoughts.Clear();
        thoughts.Add(new(board, Before: -1, default, IsEnd: false));
        for (int moves = 1, first = 0; moves <= MovesAhead && first < thoughts.Count; moves++)
        {
            int next = thoughts.Count;
            FindMoves(first, CostOfMove * moves);
            foreach ((int value, int before, SpiderMove move) in candidates.KeepBest(LinesKept))
            {
                if (value > best) (best, bestThought) = (value, thoughts.Count);
                thoughts.Add(Follow(before, move));
            }
            first = next;
        }
        for (int i = bestThought; i > 0; i = thoughts[i].Before) plan.Push(thoughts[i].Move);
    }

    private void FindMoves(int first, int cost)
    {
        candidates.Clear();
        for (int i = first; i < thoughts.Count; i++)
        {
            if (thoughts[i].IsEnd) continue;
            SpiderBoard from = thoughts[i].Board;
            int count = SpiderLegalMoves.Find(from, found);
            foreach (SpiderMove move in found.AsSpan(0, count))
            {
                SpiderBoard to = from;
                to.Play(move);
                ulong fingerprint = to.Fingerprint;
                if (!left.Contains(fingerprint) && thoughtOf.Add(fingerprint)) candidates.Add(ValueOf(to) - cost, i, move);
            }
        }
    }

    /// <summary>A line ends where a card turns over: what comes then, he can't know.</summary>
    private Thought Follow(int before, SpiderMove move)
    {
        SpiderBoard next = thoughts[before].Board;
        int hidden = CountHidden(next);
        next.Play(move);
        return new(next, before, move, IsEnd: CountHidden(next) < hidden);
    }

    /// <summary>A card that has just turned over counts as turned, whatever it is.</summary>
    private int ValueOf(in SpiderBoard table) =>
        BoardValue.Of(table) - WorthOfReveal * CountHidden(table) + (worth?.Invoke(TableCount.Of(table)) ?? 0);

    private static int CountHidden(in SpiderBoard table)
    {
        int hidden = 0;
        for (int column = 0; column < table.Columns; column++)
            foreach (BoardCard card in table.Column(column))
            {
                if (!card.IsFaceDown) break;
                hidden++;
            }
        return hidden;
    }

    private readonly record struct Thought(SpiderBoard Board, int Before, SpiderMove Move, bool IsEnd);
}
