/*
 * Turns each wish for a game into a deal and passes it to DealGame. DealNextGame chooses by the
 * running event level first, then by the deal on the table and the settings. Winnable deals come
 * from winningDealCache, which is asked to refill after use; random ones are built from a seed,
 * once the tutorial deals are used up. The game mode setting is shared by all of this, so it must
 * be right before a random deal is created.
 */
using System.Globalization;

namespace Game.Spider;

// Which deal the player gets when he asks for a game.
public partial class SpiderGameLogic
{
    private int nextTutorialDealIndex;

    /// <summary>For developers: Spiderette, whatever the player has chosen.</summary>
    public bool forceSpideretteDeal { get; set; }

    public bool nextDealIsSpiderette => Settings.selectedGameModeIsSpiderette || forceSpideretteDeal;

    /// <summary>
    /// Without a cache the comparison with true gives false, as with an empty one.
    /// </summary>
    private bool HasWinningDeal => winningDealCache?.HasCachedWinningDeals() == true;

    public virtual bool SpideretteAvailable() => true;

    public int GetDealLayoutType() => SpiderRules.GetLayoutId(nextDealIsSpiderette);

    public override void DealNextGame()
    {
        // When DealEventGame returns false, the choice goes on below as if no level were running.
        if (eventLevel is { } level && DealEventGame(level.dealType)) return;
        if (currDeal is null || currDeal.IsEventLevel) DealNewRandomGame();
        else if (currDeal.type == KDRDealBase.Type.Daily) DealNextDailyChallenge(currDeal.date);
        else if (currDeal.isSpiderette) DealNewWinningSpideretteGame();
        else if (!Settings.selectDealTypeEveryTime) DealNewWinningOrRandomGame();
        else if (currDeal.type == KDRDealBase.Type.Winning) DealNewWinningGame();
        else DealNewRandomGame();
    }

    /// <summary>Winnable as often as the player has chosen, as far as such deals are in stock.</summary>
    public void DealNewWinningOrRandomGame()
    {
        // The random number is at least 0 and below 1, so an amount of 0 never picks a winnable
        // deal, 1 does whenever one is in stock, and 0.25 does about one time in four.
        if (HasWinningDeal && Stage.Random.NextSingle() < Settings.winningDealsAmount)
        {
            DealNewWinningGame();
            return;
        }
        DealNewRandomGame();
        if (!HasWinningDeal) winningDealCache?.FillCache();
    }

    public void DealNewWinningSpideretteGame()
    {
        // Must come first: CreateRandomDeal takes its layout from this setting through
        // GetDealLayoutType.
        Settings.selectedGameModeIsSpiderette = true;
        if (HasWinningDeal) DealNewWinningGame();
        else DealNewRandomGame();
    }

    public override void DealNewWinningGame()
    {
        // With no deal in stock the player only gets a message and DealGame isn't called. The
        // cache is asked to refill either way, so a later try can succeed.
        if (HasWinningDeal) DealGame(winningDealCache?.DequeueWinningDeal(), isReplay: false);
        else UI.ShowNetworkNotAvailableMessageBox(null);
        winningDealCache?.FillCache();
    }

    /// <summary>New players get the tutorial deals first.</summary>
    public override void DealNewRandomGame()
    {
        if (ShouldGiveTutorialDeal()) DealTutorialGame();
        else DealNewRandomGameWithSeed(GetRandomSeedFromAdParams());
    }

    public void DealNewRandomGameWithSeed(int seed) => DealGame(SpiderDeal.CreateRandomDeal(seed), isReplay: false);

    /// <summary>
    /// Skips the tutorial deals and the chosen number of suits, but keeps the chosen game mode.
    /// </summary>
    public void DealNewRandomGameWithNumSuits(int numSuits) =>
        DealGame(SpiderDeal.CreateRandomDealWithNumSuits(GetRandomSeedFromAdParams(), numSuits, GetDealLayoutType()), isReplay: false);

    /// <summary>Always Spider; the chosen game mode stays for the games after it.</summary>
    public void DealNumberedGame(int gameId)
    {
        // A Spider layout can switch this setting off, see TryConfigureForChangedGameMode, so it
        // is kept here and put back after the deal.
        bool wasSpiderette = Settings.selectedGameModeIsSpiderette;
        DealGame(SpiderDeal.CreateNumberedDeal(gameId), isReplay: false);
        Settings.selectedGameModeIsSpiderette = wasSpiderette;
    }

    public override void DealGameForDealDescription(KDRDealDescription description)
    {
        (KDRDealBase.Type type, string info) = description;
        // The first character is the number of suits: "3Suits" gives '3' - '0' = 3.
        if (type == KDRDealBase.Type.Random && info is "1Suits" or "2Suits" or "3Suits" or "4Suits") DealNewRandomGameWithNumSuits(info[0] - '0');
        else if (type == KDRDealBase.Type.Numbered && int.TryParse(info, CultureInfo.InvariantCulture, out int gameId)) DealNumberedGame(gameId);
        else base.DealGameForDealDescription(description);
    }

    /// <summary>The cards of a level that is over, or whose event is, are an ordinary game.</summary>
    public override void DealReplay(bool fromShowMeHowToWin = false)
    {
        // A level still being played is replayed as a level by the base.
        if (currDeal is not { IsEventLevel: true } level || eventLevel is not null && IsGameInProgress())
        {
            base.DealReplay(fromShowMeHowToWin);
            return;
        }
        currReplayFromSMHTW = fromShowMeHowToWin;
        // Seed, suits and layout fix the cards, so they are the same again; the dealing rule is
        // now the player's own.
        DealGame(SpiderDeal.CreateRandomDealWithNumSuits(level.randomSeed, level.numSuits, level.layoutId), isReplay: true);
    }

    public override void ReplaySolutionForDeal(KDRDealBase? deal)
    {
        if (deal is SpiderDeal spiderDeal) replayer.analyticsEventArgs["suits"] = $"{spiderDeal.numSuits}";
        base.ReplaySolutionForDeal(deal);
    }

    private bool ShouldGiveTutorialDeal() => nextTutorialDealIndex < SpiderGameManager.AsGM!.tutorialDeals.Length;

    private void DealTutorialGame()
    {
        // The index moves on before the deal is made, so the next request gets the following
        // tutorial deal.
        string order = SpiderGameManager.AsGM!.tutorialDeals[nextTutorialDealIndex++].GetEncodedStringForDeal();
        SetDontShowNextInterstitial();
        DealGame(SpiderDeal.CreateTutorialDeal(order), isReplay: false);
    }
}
