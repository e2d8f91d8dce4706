/*
 * Covers the stock of challenges kept ready for play, and how challenge data is saved, loaded and
 * unpacked. Crowns make stocked days invalid, ClearInvalidCachedDeals removes them, and FillCache
 * then fetches the next open day, which arrives only after some waiting. The loading tests pass
 * data through a KDRDictionaryStorage, so they can spoil one entry or load twice.
 */
using Game.Daily;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class ChallengeStockTests
{
    [Fact]
    public void A_day_that_is_solved_leaves_the_stock_and_the_next_open_one_takes_its_place()
    {
        using var game = new ChallengeGame();
        Assert.True(game.Challenges.ClearInvalidCachedDeals() && game.Challenges.CacheContainsDate(Today));

        // Today and tomorrow are crowned, so the stocked deal goes and nothing usable remains; the
        // refill must skip to Today plus two.
        Assert.False(game.Crown(Today, 2).Challenges.ClearInvalidCachedDeals());
        Assert.False(game.Challenges.HasCachedWinningDeals());
        game.Challenges.FillCache();
        Assert.True(game.Wait(1).Challenges.CacheContainsDate(Today.AddDays(2)));

        game.Crown(Today.AddDays(2), 1).Challenges.FillCache();
        Assert.Equal([Today.AddDays(3)], game.Wait(1).Challenges.GetDailyChallengeDatesInCache(game.Challenges.GetCurrentDealTypeIndex()));
    }

    [Fact]
    public void A_spoiled_deal_in_the_saved_stock_is_dropped_and_the_others_stay()
    {
        using var game = new ChallengeGame();
        KDRPlayableWinningDealsManager deals = KDRPlayableWinningDealsManager.instance!;
        var storage = new KDRDictionaryStorage();
        deals.SaveMyData(storage);
        int count = storage.GetInt("SPI_WDM_CACHE_COUNT", 0);
        // Only the first deal of the saved stock is spoiled, so exactly one may be missing after
        // loading, summed over 16 deal types.
        storage.SetInt("SPI_WDM_DEAL_0Type", (int)KDRDealBase.Type.Invalid);

        deals.LoadMyData(storage); // as a first update does that is repeated
        Assert.Equal(count - 1, Enumerable.Range(0, 16).Sum(deals.GetCurrentCacheSize));
        Assert.Contains("Bad cached winning deal", Assert.Single(game.Program.Log.Errors));
    }

    [Fact]
    public void Loading_again_counts_no_attempt_twice()
    {
        using ChallengeGame game = new ChallengeGame().Deal(Today).Play(1);
        var storage = new KDRDictionaryStorage();
        game.Challenges.SaveMyData(storage);
        // Loading must replace the counts: if it added to them, the single attempt would grow with
        // each load.
        game.Challenges.LoadMyData(storage);
        game.Challenges.LoadMyData(storage);
        Assert.Equal(1, game.Archives.GetNumTimesDealAttempted(Today, fromCurrentDeal: true));
    }

    [Fact]
    public void A_shipped_deal_keeps_one_byte_of_each_character()
    {
        // The character U+0141 keeps only its low byte 0x41, which is "A", while U+00E9 fits in a
        // byte and stays as it is.
        var manifest = new KDROrvelDailyChallengesManifest([new(7, "K1\u00e9", "12\u0141")], dailyChallengeStartMonth: 3);
        KDROrvelSavedDeal deal = new KDROrvelWinningDealsManifest(manifest.dailyChallenges).winningDeals[0];
        Assert.Equal((3, "K1\u00e9", "12A"), (deal.d.Length, deal.deckString, deal.solutionString));
        Assert.Equal(new(2020, 3, 1), manifest.GetDailyChallengeStartDate());
    }
}
