namespace Game.Spider;

// The model moves at once; these flights carry the pictures after it.
public sealed partial class SpiderGameLogic
{
    private const float CARD_MOVE_TRAVEL_TIME = 0.25f;
    private const float STOCK_MOVE_TRAVEL_TIME = 0.2f;
    private const float STOCK_TWEEN_DELAY = 0.05f;
    private const float MINI_DEAL_FLIP_DURATION = 0.15f;

    // flying cards are in front of all stacks, in the order in which they lay on each other
    private const float FlightDepth = 15, FlightDepthStep = 0.1f;

    private float stockTweenOffset; // cards of a row leave the stock one after the other

    /// <summary>Carries a card to the stack that holds it already.</summary>
    /// <param name="originIndex">Its place in the stack that it left.</param>
    /// <param name="style">Of a flight to a foundation.</param>
    private void AnimateCardMoveBetweenStacks(
        KDRCard card, int originIndex, KDRCardStack from, KDRCardStack to, eFoundationTweenStyle style, Action? completed)
    {
        card.CancelAllAnimations();
        int order = from is SpiderFoundationCardStack ? to.GetCardIndex(card) : originIndex; // a run that comes back has its King below
        float depth = FlightDepth - FlightDepthStep * order;
        Vector3 start = card.LocalPosition with { Z = depth }, end = to.GetPositionForCard(card) with { Z = depth };
        KDRTweenerBase flight =
            to is SpiderFoundationCardStack ? CreateFoundationTween(card, style, start, end)
            : from == stock ? CreateTweenFromStock(card, start, end)
            : new KDRPositionTweener(start, end, card, tweenInWorldSpace: false, CARD_MOVE_TRAVEL_TIME, easing: TweenEasing.QuadOut);
        flight.onTweenCompleted += () =>
        {
            card.Slide(to.GetPositionForCard(card)); // the stack may have changed meanwhile
            if (to is SpiderTableauCardStack column) hintManager.ColorTableauCards(column);
            if (from == stock || to == stock) playfield.PositionStockCards(animated: true);
            completed?.Invoke();
        };
        card.Fly(flight);
    }

    /// <summary>The card turns over when it has arrived. Players who want fewer animations see its face at once.</summary>
    private KDRPositionTweener CreateTweenFromStock(KDRCard card, Vector3 start, Vector3 end)
    {
        var flight = new KDRPositionTweener(start, end, card, tweenInWorldSpace: false, STOCK_MOVE_TRAVEL_TIME, stockTweenOffset, TweenEasing.IOSEaseInOut);
        stockTweenOffset += STOCK_TWEEN_DELAY;
        if (Settings.isReducedAnimationsEnabled) card.FlipToSide(KDRCard.Side.Front, animate: false);
        else
        {
            card.SetSideShownDataOnly(KDRCard.Side.Front);
            flight.onTweenCompleted += () => card.FlipToSide(KDRCard.Side.Front, animate: true, 0, MINI_DEAL_FLIP_DURATION, forceFlip: true);
        }
        return flight;
    }
}
