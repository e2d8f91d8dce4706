namespace Game.Spider;

// What Spider adds to the steps of a deal.
public partial class SpiderGameLogic
{
    /// <summary>The player changed the dealing rule in this game: it can't be compared with others of the same deal.</summary>
    public bool unrestrictedDealWasChangedThisDeal { get; set; }

    public bool hasBeenDealtSpideretteGame { get; private set; }

    public bool IsTutorialDeal() => currDeal?.type == KDRDealBase.Type.Tutorial;

    /// <summary>The player has never begun another game.</summary>
    public virtual bool IsFirstDeal() => stats.numGamesEverStarted < 2;

    public override void DealGame(KDRDealBase? deal, bool isReplay)
    {
        base.DealGame(deal, isReplay);
        if (deal is null || deal != currDeal) return; // refused
        if (needsToSeeTwoSuitFollowupPopup && IsFreeForQuestion) ShowTwoSuitFollowupPopup();
        LogGamePlayed(deal);
    }

    /// <summary>A game of Spider on the table ends the choice of Spiderette, except for the day's challenge.</summary>
    internal void TryConfigureForChangedGameMode(int layoutId)
    {
        if (layoutId == SpiderRules.SPIDERETTE_LAYOUT_ID || currDeal?.type == KDRDealBase.Type.Daily) return;
        Settings.selectedGameModeIsSpiderette = false;
    }

    protected override bool CanNewGameBeDealt(KDRDealBase deal) => deal is SpiderDeal spiderDeal && spiderDeal.HasWholeDeck();

    protected override void PrepareGameLogicForNewDeal(KDRDealBase deal, bool isReplay)
    {
        unrestrictedDealWasChangedThisDeal &= isReplay && deal == currDealBase; // one that is loaded anew is for the present rule
        base.PrepareGameLogicForNewDeal(deal, isReplay);
        var spiderDeal = (SpiderDeal)deal;
        gameWonPendingAnim = false;
        currentEmptyFoundationIdx = 0;
        score = new(spiderDeal.numSuits);
        hasBeenDealtSpideretteGame |= spiderDeal.isSpiderette;
        DetermineWinningPercentage(spiderDeal);
    }

    protected override void PrepareUIForNewDeal(KDRDealBase deal, bool isReplay)
    {
        UI.StopPlayButtonGlow();
        UI.SetHUDButtonInteraction(true); // Undo and Hint know by themselves when they are of use
        UI.ShowDealBasedUI();
    }

    protected override void PreparePlayfieldForNewDeal(KDRDealBase deal, bool isReplay)
    {
        base.PreparePlayfieldForNewDeal(deal, isReplay);
        KDRTouchInputManager.instance?.CancelTouchingCardGroup();
        playfield.FadeFromLastGame();
        playfield.ClearAllStacks();
        playfield.deck.RepurposeCardsInTheDeckToNewSuits(SpiderRules.GetSuits(((SpiderDeal)deal).numSuits)!);
        playfield.ChangeLayout(deal.layoutId);
        playfield.UpdatePlayfield();
        playfield.RebuildDeckVisuals();
        playfield.PrepareCardsForDeal();
        playfield.AddDealCardsToStacks(deal);
        eventLevel?.OnDealCardsAddedToStacks();
        eventLevel?.EvaluateDealObjective(notTriggeredByMove: false); // the header begins with what is done already
        hintManager.SetupTableauGroups();
    }

    protected override void HandleDealFinished()
    {
        if (gameState != State.Dealing) return;
        base.HandleDealFinished();
        ExplainTheRulesIfNew();
        EnqueueWinningDealsToast();
    }
}
