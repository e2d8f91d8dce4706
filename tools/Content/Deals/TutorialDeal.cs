using Game.Spider;

namespace Content.Deals;

/// <summary>The first deal of a new player, in one suit: who always takes the first hint, and deals a row when there is
/// none, wins it under every dealing rule. Of all such deals it is the one with the fewest moves.</summary>
internal static class TutorialDeal
{
    private const int SeedsToTry = 200_000;
    private const string Ranks = "A23456789TJQK", Suits = "SDCH";

    public static void Write()
    {
        (int Seed, List<SpiderMove> Moves)? best = null;
        for (int seed = 0; seed < SeedsToTry; seed++)
            if (FollowHints(DealOf(seed), best?.Moves.Count ?? int.MaxValue) is { } moves) best = (seed, moves);

        (int bestSeed, List<SpiderMove> solution) = best!.Value;
        IEnumerable<string> cards = SpiderDeal.CreateOrder(bestSeed, 1, isSpiderette: false)
            .Select(card => $"{Ranks[(int)card.rank - 1]}{Suits[(int)card.suit - 1]}");
        File.WriteAllText("content/deals/tutorial.txt", string.Join(" ", cards) + "\n");
        Console.WriteLine($"Tutorial: seed {bestSeed}, won in {solution.Count} moves: {string.Join(" ", solution)}");
    }

    private static SpiderBoard DealOf(int seed) =>
        SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(seed, 1, isSpiderette: false));

    /// <summary>Null when that doesn't win in fewer moves than the limit.</summary>
    private static List<SpiderMove>? FollowHints(SpiderBoard board, int limit)
    {
        Span<SpiderMove> hints = stackalloc SpiderMove[SpiderHintSearch.MostMoves];
        var moves = new List<SpiderMove>();
        while (!board.IsWon)
        {
            SpiderMove move = SpiderHintSearch.FindUsefulMoves(in board, hints) > 0 ? hints[0] : SpiderMove.Deal;
            if (move.IsDeal && (board.StockCount == 0 || board.HasEmptyColumn()) || moves.Count + 1 >= limit) return null;
            board.Play(move);
            moves.Add(move);
            if (moves.Count > 500) return null;
        }
        return moves;
    }
}
