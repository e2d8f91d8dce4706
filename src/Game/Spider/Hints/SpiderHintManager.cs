/*
 * Plays the useful moves one after another, each as one step. PerformSingleHint shows the move at
 * its index, and every branch ends in a text whose fade-out starts the next step or cancels the
 * hints. The tweens act on hint cards laid over the table, not on the cards in the stacks. Glow
 * and text of a step have to fade alike, because the end of the text moves the sequence on.
 */
namespace Game.Spider;

/// <summary>Knows which moves are worth showing on the table, and shows them.</summary>
public sealed partial class SpiderHintManager(SpiderGameLogic gameLogic) : KDRHintManager
{
    private const int MAX_HINTS = 5;
    private const float HINT_FADE_IN_TIME = 0.25f;
    private const float HINT_MOVE_TIME = 0.5f;
    private const float HINT_FADE_OUT_TIME = 0.25f;
    private const float HINT_EMPTY_TABLEAU_FADE_OUT_TIME = 1.5f;
    /// <summary>
    /// Equals fade-in plus move, 0.25 + 0.5, so that cards and text start to fade as the run
    /// arrives. Change the three together.
    /// </summary>
    private const float HintRestSeconds = 0.75f;

    protected override KDRGameLogic gameLogicBase => gameLogic;

    protected override void PerformSingleHint(KDRMoveData[] moves, int index)
    {
        // Of 7 moves, indices 0 to 4 are shown as 1 to 5 of 7, and index 5 brings this closing
        // text. The total in the text isn't capped.
        if (index >= MAX_HINTS)
        {
            ShowHintText(KDRLocalization.Get(LocKey.Game.HINT_ADDITIONAL_MOVES_NOT_SHOWN), ADDITIONAL_MOVES_DURATION, then: CancelHints);
            return;
        }
        // Must be tested before moves[index] is read.
        if (moves.Length == 0)
        {
            ShowStockHint(moves);
            return;
        }
        SpiderTableauCardStack from = gameLogic.tableaus[moves[index].fromStackIdx], to = gameLogic.tableaus[moves[index].toStackIdx];
        // Here the move's own cards aren't shown, since any card will do; all empty columns flash
        // instead.
        if (IsForAnyCard(to))
        {
            ShowEmptyStackTweener();
            ShowHintTextTweener(KDRLocalization.Get(LocKey.Game.HINT_MOVE_TO_EMPTY_STACK), HINT_EMPTY_TABLEAU_FADE_OUT_TIME, moves, index);
            return;
        }
        ShowHintTweeners(from, to, moves[index].numCards);
        string text = $"{KDRLocalization.Get(LocKey.KDR.MOVE)} {index + 1} {KDRLocalization.Get(LocKey.KDR.OF)} {moves.Length}";
        ShowHintTextTweener(text, HINT_FADE_OUT_TIME, moves, index);
    }

    /// <summary>A column may be filled with any card while there are more to deal. After that, only the right one leads on.</summary>
    private bool IsForAnyCard(SpiderTableauCardStack target) => target.IsEmpty() && gameLogic.HasCardsToDeal;

    private void ShowStockHint(KDRMoveData[] moves)
    {
        if (gameLogic.IsPlayedWithoutStock || gameLogic.stock.GetTopCard() is not { } top)
        {
            ShowHintTextTweener(KDRLocalization.Get(LocKey.KDR.NO_USEFUL_MOVES_DETECTED), HINT_FADE_OUT_TIME, moves, 0);
            return;
        }
        ShowWayToDeal(top);
        ShowHintTextTweener(WayToDeal, HINT_EMPTY_TABLEAU_FADE_OUT_TIME, moves, 0);
    }

    /// <summary>With restricted dealing the stock refuses while a column is empty.</summary>
    private void ShowWayToDeal(KDRCard topOfStock)
    {
        // WayToDeal chooses its words by the same test, so text and glow agree.
        if (gameLogic.CanPerformMiniDeal()) Flash(FetchHintCard(topOfStock));
        else ShowEmptyStackTweener();
    }

    /// <summary>Any of them will do.</summary>
    private void ShowEmptyStackTweener()
    {
        foreach (SpiderTableauCardStack column in gameLogic.tableaus)
            if (column.IsEmpty()) Flash(FetchGlowOn(column));
    }

    private void ShowHintTweeners(SpiderTableauCardStack from, SpiderTableauCardStack to, int numCards)
    {
        Vector3 place = to.LocalPosition;
        // The run's first card lands one offset below the top card, or on the column's own place
        // if it is empty. With the top card at y 100 and an offset of 30, three cards land at 70,
        // 40 and 10. An empty target gets here only when there is nothing left to deal, and its
        // glow then fades as fast as the cards.
        if (to.GetTopCard() is { } top)
        {
            place = to.GetPositionForCard(top) - new Vector3(0, to.cardFaceUpYOffset, 0);
            FrameForWholeStep([top]);
        }
        else Flash(FetchGlowOn(to), HINT_FADE_OUT_TIME);
        // Each card of the run gets two hint cards: this frame, which stays at the start, and the
        // copy below, which travels.
        FrameForWholeStep(from.cards[^numCards..]);
        KDRHintCard? below = null;
        for (int i = 0; i < numCards; i++)
        {
            KDRHintCard card = FetchHintCard(from.cards[from.cards.Count - numCards + i], order: i);
            if (below is not null) below.NextOfRun = card;
            below = card;
            FadeCardIn(card, HINT_FADE_IN_TIME);
            MoveCardToDestination(card, new(place.X, place.Y - i * to.cardFaceUpYOffset), HINT_MOVE_TIME, HINT_FADE_IN_TIME);
            FadeCardOut(card, HINT_FADE_OUT_TIME, HintRestSeconds);
        }
    }

    /// <summary>So the player sees from where and to where the cards go, also when they are under way.</summary>
    private void FrameForWholeStep(List<KDRCard> run)
    {
        KDRHintCard? below = null;
        for (int i = 0; i < run.Count; i++)
        {
            KDRHintCard card = FetchHintCard(run[i], order: i, isLow: true);
            below?.NextOfRun = card;
            below = card;
            card.SetShadowVisibility(i > 0); // the copies hide the shadows between the cards
            FadeCardIn(card, HINT_FADE_IN_TIME);
            FadeCardOut(card, HINT_FADE_OUT_TIME, HintRestSeconds);
        }
    }

    /// <summary>
    /// The default matches the long fade of the texts shown with it: both are gone after 0.75 + 1.5
    /// = 2.25 seconds, before the next step begins.
    /// </summary>
    private void Flash(KDRHintCard card, float fadeOutTime = HINT_EMPTY_TABLEAU_FADE_OUT_TIME)
    {
        FadeCardIn(card, HINT_FADE_IN_TIME);
        FadeCardOut(card, fadeOutTime, HintRestSeconds);
    }

    /// <summary>Only a glow, where no card lies.</summary>
    private KDRHintCard FetchGlowOn(SpiderTableauCardStack column)
    {
        // Which card is fetched doesn't matter, as its face and shadow are hidden. It takes the
        // column's X and Y but keeps its own Z.
        KDRHintCard card = FetchHintCard(gameLogic.playfield.deck.myCards[0]);
        card.SetVisibility(false, alsoSetShadowVisibility: true);
        card.LocalPosition = column.LocalPosition with { Z = card.LocalPosition.Z };
        return card;
    }
}
