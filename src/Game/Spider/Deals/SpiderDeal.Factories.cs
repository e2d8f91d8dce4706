namespace Game.Spider;

public sealed partial class SpiderDeal
{
    private static SpiderUserSettings Settings => SpiderGameManager.AsGM!.gameSettings;

    private static SpiderGameLogic GameLogic => SpiderGameManager.AsGM!.gameLogic;

    /// <summary>For the suits and the game mode that the player has chosen.</summary>
    public static SpiderDeal CreateRandomDeal(int seed) =>
        CreateRandomDealWithNumSuits(seed, Settings.numSuitsOptionDesired, GameLogic.GetDealLayoutType());

    public static SpiderDeal CreateRandomDealWithNumSuits(int seed, int numSuits, int layoutId)
    {
        var deal = new SpiderDeal(Type.Random, default, layoutId, numSuits, Settings.unrestrictedDealOption);
        deal.BuildOrderFromSeed(seed);
        return deal;
    }

    /// <summary>The same number always gives the same cards for the same suits and dealing rule.</summary>
    public static SpiderDeal CreateNumberedDeal(int gameId)
    {
        var deal = new SpiderDeal(
            Type.Numbered, default, SpiderRules.SPIDER_LAYOUT_ID, Settings.numSuitsOptionDesired, Settings.unrestrictedDealOption);
        deal.BuildOrderFromSeed(SpiderNumberedDealsManager.instance!.GetSeedForGameId(gameId, deal.numSuits, deal.isUnrestricted));
        deal.gameId = gameId;
        return deal;
    }

    /// <summary>Always Spider, with the suits that the order names.</summary>
    public static SpiderDeal CreateTutorialDeal(string encodedDeal)
    {
        var deal = new SpiderDeal(Type.Tutorial, default, SpiderRules.SPIDER_LAYOUT_ID, numSuits: 1, Settings.unrestrictedDealOption);
        deal.LoadEncodedDealOrder(encodedDeal);
        deal.numSuits = Math.Max(1, deal.cardOrderList.Select(card => card.suit).Distinct().Count());
        return deal;
    }

    /// <summary>A level of an event: always Spider, and a row may always be dealt.</summary>
    public static SpiderDeal CreateEventDeal(Type type, int seed, int numSuits)
    {
        var deal = new SpiderDeal(type, default, SpiderRules.SPIDER_LAYOUT_ID, numSuits, isUnrestricted: true);
        deal.BuildOrderFromSeed(seed);
        return deal;
    }

    private void BuildOrderFromSeed(int seed)
    {
        randomSeed = gameId = seed;
        cardOrderList.Clear();
        cardOrderList.AddRange(CreateOrder(seed, numSuits, isSpiderette));
    }
}
