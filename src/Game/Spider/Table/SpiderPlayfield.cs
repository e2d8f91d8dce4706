/*
 * Owns the stacks of the table and brings the deck's cards onto them. CreateStacksBasedOnLayout
 * has to run first: until then there are no columns or foundations, and stock and unusedCards are
 * null. AddDealCardsToStacks then shares out a deal without placing the cards, and
 * PositionAllCards puts each card where its stack wants it. The numbers of stacks and cards come
 * from the rules of the current layout, the measures from the positioner for the current
 * orientation.
 */
namespace Game.Spider;

/// <summary>The table of Spider and Spiderette.</summary>
public sealed partial class SpiderPlayfield : KDRLayoutPlayfield
{
    private readonly SpiderGameLogic gameLogic;
    private readonly SpiderPlayfieldPositionerBase portraitPositioner, landscapePositioner;

    public SpiderPlayfield(SpiderGameLogic gameLogic)
    {
        this.gameLogic = gameLogic;
        suitParticles = Add(new KDRSuitParticleSystem());
        CardAtlas.optInInvisibleCardDetection = true;
        bool isTablet = KDRUtil.IsDeviceTablet();
        // Tablets take the parameters' default values, phones a set of their own. Both positioners
        // are built once and kept, so turning the device only changes which one is asked.
        portraitPositioner = new SpiderPlayfieldPortraitPositioner(this, isTablet ? new() : SpiderPlayfieldParametersPortrait.Phone);
        landscapePositioner = new SpiderPlayfieldLandscapePositioner(this, isTablet ? new() : SpiderPlayfieldParametersLandscape.Phone);
    }

    public SpiderRules Rules => SpiderRules.ForLayout(currLayoutId);

    public SpiderDeal? CurrentDeal => gameLogic.currDeal;

    public bool IsStockOutOfSight => gameLogic.IsPlayedWithoutStock;

    public SpiderTableauCardStack[] tableaus { get; private set; } = [];

    public SpiderFoundationCardStack[] foundations { get; private set; } = [];

    public SpiderStockCardStack stock { get; private set; } = null!;

    public SpiderUnusedCardStack unusedCards { get; private set; } = null!;

    public override KDRPlayfieldPositioner positioner => spiderPositioner;

    /// <summary>
    /// Decided anew at each call, so a positioner kept by a caller may be the wrong one after the
    /// device is turned.
    /// </summary>
    public SpiderPlayfieldPositionerBase spiderPositioner => KDRUIManager.isPortrait ? portraitPositioner : landscapePositioner;

    public override KDRPlayfieldPositioner GetPositionerForOrientation(KDRLayout.LayoutOrientations orientation) =>
        orientation == KDRLayout.LayoutOrientations.Portrait ? portraitPositioner : landscapePositioner;

    public override float GetCardWidthHeightRatio() => CardMesh.Width / CardMesh.Height;

    public override Rect GetWinningRect() => GetCameraRect();

    public override IReadOnlyList<KDRCardStack> GetWinningAnimationFoundationCardStacks() => foundations;

    public override KDRCardStack GetUnusedCards() => unusedCards;

    /// <summary>The height of a card.</summary>
    public float GetCardScale() => positioner.cardScale;

    public override void PrepareCardsForDeal()
    {
        base.PrepareCardsForDeal();
        foreach (KDRCard card in unusedCards.cards) card.SetVisibility(false, alsoSetShadowVisibility: true);
    }

    /// <summary>
    /// Settles the whole table at once, without animation. The order matters: completed runs leave
    /// first, then the columns are grouped, and only then are positions read, since they depend on
    /// which cards a stack holds.
    /// </summary>
    public override void PositionAllCards()
    {
        // An animation still running would carry its card away from the position set below.
        foreach (KDRCard card in deck.myCards) card.CancelAllAnimations();
        gameLogic.UpdateCurrentFoundationIndex();
        TurnOpenCardsUp();
        if (gameLogic.IsGameInProgress())
        {
            foreach (SpiderTableauCardStack column in tableaus)
                if (SpiderGameLogic.SpiderRunIsPossible(column)) gameLogic.HandlePossibleSpiderRunComplete(column);
            // Handling a completed run may have set its cards flying, so they are stopped a second
            // time.
            foreach (KDRCard card in deck.myCards) card.CancelAllAnimations();
        }
        // only now: a run that has just left for its foundation will not land any more
        foreach (SpiderFoundationCardStack foundation in foundations) foundation.isAnimating = false;

        SetCardVisibility(true);
        gameLogic.hintManager.SetupTableauGroups(); // long columns are closed up around the runs at their tops
        foreach (KDRCardStack stack in allStacks)
        {
            for (int i = 0; i < stack.cards.Count; i++) stack.cards[i].LocalPosition = stack.GetPositionForCardIndex(i);
            stack.SetMaxCardsVisible();
        }
        // Comes last, when the runs handled above are on their foundations and all cards lie in
        // place.
        if (gameLogic.IsGameInProgress()) gameLogic.CheckIfSpiderRunWonGame();
    }

    /// <summary>
    /// The index in the order decides where a card goes. With 54 cards in columns and 50 in the
    /// stock, 0 to 53 go to the columns, 54 to 103 to the stock and later ones to the unused cards.
    /// </summary>
    public override void AddDealCardsToStacks(KDRDealBase deal)
    {
        // A column pressed together in the last game must not start the new one that way.
        foreach (SpiderTableauCardStack column in tableaus) column.SetManualScrunch(false);
        deck.ResetInitializingCardMapping();
        int playedCards = Rules.CardsInColumns + Rules.StockCards;
        for (int i = 0; i < deal.cardOrderList.Count; i++)
        {
            KDRDealBase.CardRankSuit wanted = deal.cardOrderList[i];
            // The card is looked up by the suit it is played with, not by the one written in the
            // deal.
            KDRCard.Suit suit = GetRemappedSuit((SpiderDeal)deal, i);
            if (deck.GetCardFromInitializingCardMapping(wanted.rank, suit) is not { } card)
            {
                KDRLogger.LogError($"Critical Error - failed to load unique card at index[{i}] with rank[{wanted.rank}] suit[{suit}]");
                // The dealing ends here; cards handed out before stay in their stacks.
                return;
            }
            (int column, bool isFaceUp) = i < Rules.CardsInColumns ? Rules.PlaceOf(i) : (-1, false);
            // A column of -1 marks a card beyond those of the columns.
            KDRCardStack stack = column >= 0 ? tableaus[column] : i < playedCards ? stock : unusedCards;
            card.FlipToSide(isFaceUp ? KDRCard.Side.Front : KDRCard.Side.Back, animate: false);
            card.SetVisibility(stack != unusedCards, alsoSetShadowVisibility: true);
            stack.AddAlways(card, handleCardVisibility: false);
        }
        // The top card is the last in the list. Stock cards added as A, B, C become C, B, A, with
        // A on top.
        stock.cards.Reverse(); // the first card of the order is dealt first
    }

    /// <summary>Spiderette with two or three suits is played without diamonds: hearts stand for them.</summary>
    public static KDRCard.Suit GetRemappedSuit(SpiderDeal deal, int cardIndex)
    {
        KDRCard.Suit suit = deal.cardOrderList[cardIndex].suit;
        // With one or four suits, and in Spider, diamonds stay diamonds.
        return deal is { isSpiderette: true, numSuits: 2 or 3 } && suit == KDRCard.Suit.Diamonds ? KDRCard.Suit.Hearts : suit;
    }

    protected override void CreateStacksBasedOnLayout(KDRLayoutsReader.Layout? layout)
    {
        gameLogic.TryConfigureForChangedGameMode(currLayoutId);
        // The count comes from Rules, and so from currLayoutId, not from the layout passed in.
        tableaus = [.. Enumerable.Range(0, Rules.Columns).Select(i => Add(new SpiderTableauCardStack { Name = "TableauStack" + i, playfield = this }))];
        foundations = [.. Enumerable.Range(0, Rules.Foundations).Select(i => Add(new SpiderFoundationCardStack { Name = "Foundation" + i }))];
        stock = Add(new SpiderStockCardStack { Name = "StockStack", playfield = this });
        unusedCards = Add(new SpiderUnusedCardStack { Name = "UnusedCards" });
        // Columns must come first: their stackIndex is also used as an index into tableaus, for
        // example when a column is pressed together. With ten columns, the foundations begin at
        // 10.
        allStacks = [.. tableaus, .. foundations, stock, unusedCards];
        for (int i = 0; i < allStacks.Length; i++) allStacks[i].stackIndex = i;
    }

    /// <summary>A top card that lay face down could never be moved.</summary>
    private void TurnOpenCardsUp()
    {
        foreach (SpiderTableauCardStack column in tableaus) column.GetTopCard()?.FlipToSide(KDRCard.Side.Front, animate: false);
        foreach (KDRCard card in foundations.SelectMany(foundation => foundation.cards)) card.FlipToSide(KDRCard.Side.Front, animate: false);
    }
}
