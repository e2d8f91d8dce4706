using Game.Spider;

namespace Content.Deals;

/// <summary>The first deal of a new player, in one suit. Whoever follows the hints wins it, whichever of them he takes; who
/// always takes the first one never meets an empty column when a row is due. Of such deals it needs the fewest moves.</summary>
internal static class TutorialDeal
{
    private const int SeedsToTry = 50_000;
    private const int LeastMovesBeforeFirstRow = 8;
    private const int GamesToWin = 500;
    private const string Ranks = "A23456789TJQK", Suits = "SDCH";

    public static void Write()
    {
        var player = new HintPlayer(isRestricted: true);
        (int seed, int moves) = Enumerable.Range(0, SeedsToTry)
            .Select(seed => (seed, moves: CountHintsToWin(DealOf(seed))))
            .Where(deal => deal.moves > 0)
            .OrderBy(deal => deal.moves)
            .First(deal => player.AverageOrder(DealOf(deal.seed), GamesToWin, new Random(deal.seed)) == 1);
        IEnumerable<string> cards = SpiderDeal.CreateOrder(seed, 1, isSpiderette: false)
            .Select(card => $"{Ranks[(int)card.rank - 1]}{Suits[(int)card.suit - 1]}");
        File.WriteAllText("content/deals/tutorial.txt", string.Join(" ", cards) + "\n");
        Console.WriteLine($"The tutorial deals the cards of seed {seed}, won in {moves} moves");
    }

    private static SpiderBoard DealOf(int seed) =>
        SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(seed, 1, isSpiderette: false));

    /// <summary>Moves of a player who always takes the first hint; 0 when he doesn't win.</summary>
    private static int CountHintsToWin(SpiderBoard board)
    {
        Span<SpiderMove> hints = stackalloc SpiderMove[SpiderHintSearch.MostMoves];
        for (int moves = 0; moves < 200; moves++)
        {
            if (board.IsWon) return moves;
            SpiderMove move = SpiderHintSearch.FindUsefulMoves(in board, hints) > 0 ? hints[0] : SpiderMove.Deal;
            if (move.IsDeal && (board.StockCount == 0 || board.HasEmptyColumn() || moves < LeastMovesBeforeFirstRow)) return 0;
            board.Play(move);
        }
        return 0;
    }
}
