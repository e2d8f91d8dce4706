/*
 * The deals that ship in the content folder are tested here. The seeds of the numbered tables must
 * be in the list of winnable deals for their suits, and a player who follows hints must do worse
 * from one table to the next. The tutorial is started from the same content and played by its
 * hints until it is won.
 */
using Engine.Files;

namespace Game.Tests.Spider;

public class ShippedDealsTests
{
    private static readonly string Content = Path.Combine(AppContext.BaseDirectory, "content");

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Numbered_deals_can_be_won_and_get_harder_from_table_to_table(int suits)
    {
        // A line that can't be parsed gives null and fails the test here.
        HashSet<int> winnable =
        [
            .. File.ReadLines(Path.Combine(Content, SpiderWinnableDeal.GetFileName(SpiderRules.Spider, suits)))
                .Select(line => SpiderWinnableDeal.TryParse(line)!.seed),
        ];
        var player = new HintPlayer(isRestricted: true);
        // The first table has to stay below 2 - 0.02 = 1.98, each later one at least 0.02 below
        // the one before.
        double before = 2;
        foreach (string table in new[] { "easy", "normal", "hard" })
        {
            // The heading is skipped, and OfType drops rows that TryParse turns into null, so the
            // number of deals is checked next.
            SpiderDealCollectionInformation[] deals =
            [
                .. File.ReadAllText(Path.Combine(Content, $"deals/{table}.csv")).Split("\r\n").Skip(1)
                    .Select(SpiderDealCollectionInformation.TryParse).OfType<SpiderDealCollectionInformation>(),
            ];
            Assert.True(deals.Length >= 1000);
            Assert.All(deals, deal => Assert.Contains(deal.GetSeed(suits, unrestrictedDeal: true), winnable));
            Assert.All(deals, deal => Assert.Contains(deal.GetSeed(suits, unrestrictedDeal: false), winnable));

            // The first 50 deals are played ten times each. Every deal gets a new Random(1), so
            // the average is the same in each run.
            double order = deals.Take(50)
                .Average(deal => player.AverageOrder(DealOf(deal.GetSeed(suits, false), suits), games: 10, new Random(1)));
            Assert.True(order < before - 0.02, $"{table}: {order} after {before}");
            before = order;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_player_wins_the_tutorial_by_following_the_hints(bool isUnrestricted)
    {
        using var game = new PlayedGame(new MemoryFiles(new DiskFiles(Content, Content)));
        game.Settings.unrestrictedDealOption = isUnrestricted;
        game.Wait(4);
        Assert.True(game.Logic.IsTutorialDeal());
        // The limit of 200 steps lets hints that lead nowhere fail the test instead of running for
        // ever.
        for (int i = 0; i < 200 && game.Logic.gameWonResult is null; i++)
        {
            KDRMoveData? hint = game.Logic.hintManager.GetUsefulMovesList().FirstOrDefault();
            Assert.True(hint is not null || game.Logic.CanPerformMiniDeal());
            game.Play(hint is null ? SpiderMove.Deal : new SpiderMove(hint.fromStackIdx, hint.toStackIdx, hint.numCards));
        }
        Assert.NotNull(game.Logic.gameWonResult);
        Assert.NoErrors(game.Errors);
    }

    private static SpiderBoard DealOf(int seed, int suits) =>
        SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(seed, suits, isSpiderette: false));
}
