/*
 * Starts all flights of a new deal at once and spreads them by growing delays. The end is passed
 * along a chain: the last card to reach a column starts FlipTopCards, and the turn in the last
 * column calls HandleDealFinished. When no cards turn afterwards, the stock's top card ends the
 * deal instead, or a timer if the stock is empty.
 */
namespace Game.Spider;

// The cards fly to their columns row by row, all face down; then the top cards turn over, one after the other.
public partial class SpiderGameLogic
{
    private const float SPIDER_FAIL_SAFE_DEAL_TIMER_DURATION = 3.5f;
    private const float DealtCardSeconds = 0.2f;
    private const float DealtCardDelay = 0.02f;
    private const float FLIP_DELAY = 0.025f;

    // players who want fewer sounds hear only some of the cards
    private const int CardsPerSound = 18;

    /// <summary>
    /// For comparison, 54 cards in the columns have landed after 53 * 0.02 + 0.2 = 1.26 s.
    /// </summary>
    protected override float GetDealAnimationFailSafeDuration() => SPIDER_FAIL_SAFE_DEAL_TIMER_DURATION;

    protected override void AnimateCardsIntoDealPosition()
    {
        base.AnimateCardsIntoDealPosition();
        sounds?.dealSound.Play();
        UI.ShowDailyChallengeToast();

        // Without an event level the comparison is null != false, which is true; only a level that
        // says false prevents the later turn.
        bool flipLater = !Settings.isReducedAnimationsEnabled && eventLevel?.TurnsCardsAfterDeal != false;
        int total = tableaus.Sum(column => column.cards.Count), rows = tableaus.Max(column => column.cards.Count), dealt = 0;
        for (int row = 0; row < rows; row++)
        {
            foreach (SpiderTableauCardStack column in tableaus)
            {
                // Columns may differ in length. One without a card in this row is skipped and
                // dealt stays as it is, so no pause arises.
                if (column[row] is not { } card) continue;
                if (flipLater) card.FlipToSideRotationOnly(KDRCard.Side.Back);
                KDRTweenerBase flight = AnimateCardIntoPosition(card, showFront: false, DealtCardSeconds, dealt * DealtCardDelay);
                // Of 54 cards, those at 0, 18 and 36 sound, each when it leaves.
                if (dealt % CardsPerSound == 0 && Settings.isReducedAudioEnabled) flight.onTweenBegan += () => sounds?.flingCardSound.Play();
                dealt++;
                // Already counted up, so this is the last card. It leaves last and all fly equally
                // long, so the others have landed.
                if (dealt == total && flipLater) flight.onTweenCompleted += FlipTopCards;
            }
        }
        // The stock's first card leaves together with the last one for the columns.
        AnimateStockIntoDealPosition(Math.Max(0, total - 1) * DealtCardDelay, endsDeal: !flipLater);
        eventLevel?.OnDealAnimatedIn(DealtCardSeconds, DealtCardDelay, total * DealtCardDelay);
    }

    /// <summary>The stock follows the last card, as fast as whole rows.</summary>
    private void AnimateStockIntoDealPosition(float delay, bool endsDeal)
    {
        // With six cards in the first column, a stock card leaves every 0.0033 s. The minimum of 1
        // avoids an infinite step when that column is empty.
        float delayStep = DealtCardDelay / Math.Max(1, tableaus[0].cards.Count);
        foreach (KDRCard card in stock.cards)
        {
            KDRTweenerBase flight = AnimateCardIntoPosition(card, showFront: false, DealtCardSeconds, delay);
            if (endsDeal && card == stock.GetTopCard()) flight.onTweenCompleted += HandleDealFinished;
            delay += delayStep;
        }
        stock.SetMaxCardsVisible();
        // No flight can report the end here. The delay is still that of the last column card, so
        // the timer ends as that card lands.
        if (endsDeal && stock.IsEmpty()) new KDRGenericTweener(delay + DealtCardSeconds, HandleDealFinished).Start();
    }

    private void FlipTopCards()
    {
        float delay = 0;
        foreach (SpiderTableauCardStack column in tableaus)
        {
            KDRTweenerBase? turn = column.GetTopCard()?.FlipToSide(KDRCard.Side.Front, animate: true, delay, forceFlip: true);
            if (turn is null) continue;
            // This column has the longest delay, so its turn begins last.
            if (column == tableaus[^1]) turn.onTweenCompleted += HandleDealFinished;
            delay += FLIP_DELAY;
        }
    }
}
