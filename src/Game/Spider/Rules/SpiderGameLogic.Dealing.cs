/*
 * Chooses the next deal and prepares the table for it. The public methods turn a seed, a number, a
 * description or a tutorial into a SpiderDeal and hand it to DealGame. The overrides supply the
 * Spider part of a new deal: checking the cards, resetting score and foundations, and laying out
 * the playfield. The setting for Spiderette is shared by them and outlives a deal, so methods that
 * touch it have to mind when they read and write it.
 */
using System.Globalization;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>
    /// Also the number of tutorial deals given so far, since they go out in order from 0.
    /// </summary>
    private int nextTutorialDealIndex;

    public bool IsTutorialDeal() => currDeal?.type == KDRDealBase.Type.Tutorial;

    /// <summary>The player has never begun another game.</summary>
    public bool IsFirstDeal() => stats.numGamesEverStarted < 2;

    public override void DealNextGame()
    {
        // After a Spiderette the next game is Spiderette too, whatever the setting said; a Spider
        // table leaves the setting alone.
        if (currDeal is { isSpiderette: true }) Settings.selectedGameModeIsSpiderette = true;
        DealNewRandomGame();
    }

    /// <summary>New players get the tutorial deals first.</summary>
    public override void DealNewRandomGame()
    {
        if (ShouldGiveTutorialDeal()) DealTutorialGame();
        else DealNewRandomGameWithSeed(GetRandomSeedFromAdParams());
    }

    public void DealNewRandomGameWithSeed(int seed) => DealGame(SpiderDeal.CreateRandomDeal(seed), isReplay: false);

    public void DealNewRandomGameWithNumSuits(int numSuits)
    {
        // The layout follows the chosen mode, while the number of suits comes from the caller and
        // not from the settings.
        int layoutId = SpiderRules.GetLayoutId(Settings.selectedGameModeIsSpiderette);
        DealGame(SpiderDeal.CreateRandomDealWithNumSuits(GetRandomSeedFromAdParams(), numSuits, layoutId), isReplay: false);
    }

    /// <summary>Always Spider; the chosen game mode stays for the games after it.</summary>
    public void DealNumberedGame(int gameId)
    {
        // Read before the deal and restored after it, because a Spider layout can clear the
        // setting through TryConfigureForChangedGameMode.
        bool wasSpiderette = Settings.selectedGameModeIsSpiderette;
        DealGame(SpiderDeal.CreateNumberedDeal(gameId), isReplay: false);
        Settings.selectedGameModeIsSpiderette = wasSpiderette;
    }

    public override void DealGameForDealDescription(KDRDealDescription description)
    {
        (KDRDealBase.Type type, string info) = description;
        // The type test holds for all four texts, as they form one pattern. "3Suits" gives '3' -
        // '0' = 3; any other text, and a numbered deal whose number can't be read, goes to the
        // base class.
        if (type == KDRDealBase.Type.Random && info is "1Suits" or "2Suits" or "3Suits" or "4Suits") DealNewRandomGameWithNumSuits(info[0] - '0');
        else if (type == KDRDealBase.Type.Numbered && int.TryParse(info, CultureInfo.InvariantCulture, out int gameId)) DealNumberedGame(gameId);
        else base.DealGameForDealDescription(description);
    }

    /// <summary>A game of Spider on the table ends the choice of Spiderette, except for the day's challenge.</summary>
    internal void TryConfigureForChangedGameMode(int layoutId)
    {
        // Can switch Spiderette off but not on. Without a current deal the second test fails, so a
        // Spider layout still switches it off.
        if (layoutId == SpiderRules.SPIDERETTE_LAYOUT_ID || currDeal?.type == KDRDealBase.Type.Daily) return;
        Settings.selectedGameModeIsSpiderette = false;
    }

    /// <summary>All cards of the deck must be in the order, once each.</summary>
    protected override bool CanNewGameBeDealt(KDRDealBase deal)
    {
        // Refuses a number of suits that the rules don't know; PreparePlayfieldForNewDeal counts
        // on that when it asks for the suits again.
        if (SpiderRules.GetSuits(((SpiderDeal)deal).numSuits) is not { } suits) return false;
        var deck = suits.SelectMany(suit => KDRCard.allRanks.Select(rank => new KDRDealBase.CardRankSuit(rank, suit)));
        // Sorting both sides makes the order of the deal irrelevant, and comparing them whole
        // finds missing, extra and doubled cards alike. A suit that is listed twice asks for two
        // of each of its cards.
        return Sorted(deck).SequenceEqual(Sorted(deal.cardOrderList));

        static IEnumerable<KDRDealBase.CardRankSuit> Sorted(IEnumerable<KDRDealBase.CardRankSuit> cards) =>
            cards.OrderBy(card => card.suit).ThenBy(card => card.rank);
    }

    protected override void PrepareGameLogicForNewDeal(KDRDealBase deal, bool isReplay)
    {
        base.PrepareGameLogicForNewDeal(deal, isReplay);
        currentEmptyFoundationIdx = 0;
        // Scoring depends on the number of suits, so each deal gets a new score object.
        score = new(((SpiderDeal)deal).numSuits);
    }

    protected override void PrepareUIForNewDeal()
    {
        // A replay leaves the toolbar as it is.
        if (!IsGameBeingReplayed()) SpiderUIManager.gameInstance.SetToolbarShowing(true);
    }

    protected override void PreparePlayfieldForNewDeal(KDRDealBase deal)
    {
        // Keep the order: hints and a held card group refer to the old table and go first, the
        // deck gets its suits and the playfield its layout before cards are laid, and the tableau
        // groups are set up once the cards lie in their stacks.
        hintManager.ClearHints();
        KDRTouchInputManager.instance?.CancelTouchingCardGroup();
        playfield.ClearAllStacks();
        playfield.deck.RepurposeCardsInTheDeckToNewSuits(SpiderRules.GetSuits(((SpiderDeal)deal).numSuits)!);
        playfield.ChangeLayout(deal.layoutId);
        playfield.UpdatePlayfield();
        playfield.RebuildDeckVisuals();
        playfield.PrepareCardsForDeal();
        playfield.AddDealCardsToStacks(deal);
        hintManager.SetupTableauGroups();
    }

    private bool ShouldGiveTutorialDeal() => nextTutorialDealIndex < SpiderGameManager.AsGM!.tutorialDeals.Length;

    private void DealTutorialGame()
    {
        // The index moves on before the game is dealt, so each tutorial is given once. With two of
        // them it goes 0, 1, 2, and at 2 ShouldGiveTutorialDeal turns to random games.
        string order = SpiderGameManager.AsGM!.tutorialDeals[nextTutorialDealIndex++].GetEncodedStringForDeal();
        DealGame(SpiderDeal.CreateTutorialDeal(order), isReplay: false);
    }
}
