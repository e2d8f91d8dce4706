using Game.Spider;

namespace Play;

/// <summary>Plays like somebody who follows the hints, mostly the first one, and sees no hidden card. How far such players
/// get on average tells how hard a deal is.</summary>
public sealed class HintPlayer(bool isRestricted)
{
    private const int MostMoves = 1000;
    private const int SkipsOneHintIn = 3;

    private readonly SpiderMove[] hints = new SpiderMove[SpiderHintSearch.MostMoves];
    private readonly HashSet<ulong> seen = [];
    private readonly List<SpiderMove> played = [];

    /// <summary>The mean share of cards that end up on their neighbour of the same suit: 1 when every game is won.</summary>
    public double AverageOrder(SpiderBoard deal, int games, Random random)
    {
        double sum = 0;
        for (int game = 0; game < games; game++) sum += OrderIn(Play(deal, random));
        return sum / games;
    }

    public double ShareOfWins(SpiderBoard start, int games, Random random) =>
        Enumerable.Range(0, games).Count(_ => Play(start, random).IsWon) / (double)games;

    /// <summary>One game, until it is won or he is stuck.</summary>
    public List<SpiderMove> MovesFor(SpiderBoard deal, Random random)
    {
        Play(deal, random);
        return [.. played];
    }

    private SpiderBoard Play(SpiderBoard board, Random random)
    {
        seen.Clear();
        played.Clear();
        for (int move = 0; move < MostMoves && !board.IsWon; move++)
        {
            if (TryFollowHint(ref board, random)) continue;
            if (board.StockCount == 0 || isRestricted && !TryFillColumns(ref board)) break;
            board.Play(SpiderMove.Deal);
            played.Add(SpiderMove.Deal);
        }
        return board;
    }

    /// <summary>Nobody goes back to a position that he has left.</summary>
    private bool TryFollowHint(ref SpiderBoard board, Random random)
    {
        int count = SpiderHintSearch.FindUsefulMoves(in board, hints);
        for (int i = 0; i < count; i++)
        {
            if (i + 1 < count && random.Next(SkipsOneHintIn) == 0) (hints[i], hints[i + 1]) = (hints[i + 1], hints[i]);
            SpiderBoard next = board;
            next.Play(hints[i]);
            if (!seen.Add(next.Fingerprint)) continue;
            board = next;
            played.Add(hints[i]);
            return true;
        }
        return false;
    }

    /// <summary>With single cards from the longest columns.</summary>
    private bool TryFillColumns(ref SpiderBoard board)
    {
        for (int empty = 0; empty < board.Columns; empty++)
        {
            if (!board.Column(empty).IsEmpty) continue;
            int from = -1;
            for (int column = 0; column < board.Columns; column++)
                if (board.Column(column).Length > 1 && (from < 0 || board.Column(column).Length > board.Column(from).Length)) from = column;
            if (from < 0) return false;
            played.Add(new(from, empty, 1));
            board.Play(played[^1]);
        }
        return true;
    }

    private static double OrderIn(in SpiderBoard board)
    {
        int joined = board.RunsCompleted * (SpiderRules.NUM_CARDS_IN_RUN - 1) + board.CountJoinedCards(), left = 0;
        for (int column = 0; column < board.Columns; column++) left += board.Column(column).Length;
        int runs = board.RunsCompleted + (left + board.StockCount) / SpiderRules.NUM_CARDS_IN_RUN;
        return joined / (double)(runs * (SpiderRules.NUM_CARDS_IN_RUN - 1));
    }
}
