namespace Game.Spider;

// The model moves at once; these flights carry the pictures after it.
public partial class SpiderGameLogic
{
    private const float CARD_MOVE_TRAVEL_TIME = 0.25f;
    private const float STOCK_MOVE_TRAVEL_TIME = 0.2f;
    private const float STOCK_TWEEN_DELAY = 0.05f;
    private const float MINI_DEAL_FLIP_DURATION = 0.15f;

    // flying cards are in front of all stacks, in the order in which they lay on each other
    private const float FlightDepth = 15, FlightDepthStep = 0.1f;

    /// <summary>Until a row of so many cards from the stock lies face up.</summary>
    internal static float GetSecondsOfRow(int cards) => cards * STOCK_TWEEN_DELAY + STOCK_MOVE_TRAVEL_TIME + MINI_DEAL_FLIP_DURATION;

    /// <summary>Carries a card to the stack that holds it already.</summary>
    /// <param name="originIndex">Its place in the stack that it left.</param>
    /// <param name="style">Of a flight to a foundation.</param>
    private void AnimateCardMoveBetweenStacks(
        KDRCard card, int originIndex, KDRCardStack from, KDRCardStack to, eFoundationTweenStyle style, Action? completed)
    {
        bool isHeld = card.isLifted;
        card.CancelAllAnimations();
        if (isHeld) card.Lift(); // comes down on its way
        (int startOrder, int endOrder) = GetFlightOrder(originIndex, from, to.GetCardIndex(card), to);
        Vector3 start = card.LocalPosition with { Z = FlightDepth - FlightDepthStep * startOrder };
        Vector3 end = to.GetPositionForCard(card) with { Z = FlightDepth - FlightDepthStep * endOrder };
        card.LocalPosition = start; // those that wait for their turn keep their order, too
        KDRTweenerBase flight =
            to is SpiderFoundationCardStack ? CreateFoundationTween(card, style, start, end, endOrder * FOUNDATION_TWEEN_DELAY)
            : from == stock ? CreateTweenFromStock(card, start, end)
            : new KDRPositionTweener(start, end, card, tweenInWorldSpace: false, CARD_MOVE_TRAVEL_TIME, easing: TweenEasing.QuadOut);
        card.Fly(flight);
        flight.onTweenCompleted += () => // only now: the card settles first
        {
            if (to is SpiderTableauCardStack column) hintManager.ColorTableauCards(column);
            if (from == stock || to == stock) playfield.PositionStockCards(animated: true);
            completed?.Invoke();
        };
    }

    /// <summary>Higher ones are in front. A run turns around on its way: in its column the King lies below all others, at its
    /// foundation above them. So the Ace leaves first, and nobody is pulled out from under another.</summary>
    private static (int Start, int End) GetFlightOrder(int originIndex, KDRCardStack from, int targetIndex, KDRCardStack to)
    {
        const int king = SpiderRules.NUM_CARDS_IN_RUN - 1;
        return to is SpiderFoundationCardStack ? (king - targetIndex, targetIndex)
            : from is SpiderFoundationCardStack ? (originIndex, king - originIndex)
            : (originIndex, originIndex);
    }

    /// <summary>The cards of a row leave one after the other, and turn over when they have arrived. Players who want fewer
    /// animations see their faces at once.</summary>
    private KDRPositionTweener CreateTweenFromStock(KDRCard card, Vector3 start, Vector3 end)
    {
        float delay = Array.IndexOf(tableaus, card.myStack) * STOCK_TWEEN_DELAY;
        var flight = new KDRPositionTweener(start, end, card, tweenInWorldSpace: false, STOCK_MOVE_TRAVEL_TIME, delay, TweenEasing.IOSEaseInOut);
        bool isLastOfRow = card.myStack == tableaus[^1] || stock.IsEmpty();
        if (!isLastOfRow) // those that wait lie on one place: one shadow is enough for them
        {
            card.SetShadowVisibility(false);
            flight.onTweenBegan += () => card.SetShadowVisibility(true);
        }
        if (Settings.isReducedAnimationsEnabled) card.FlipToSide(KDRCard.Side.Front, animate: false);
        else
        {
            card.SetSideShownDataOnly(KDRCard.Side.Front);
            flight.onTweenCompleted += () => card.FlipToSide(KDRCard.Side.Front, animate: true, 0, MINI_DEAL_FLIP_DURATION, forceFlip: true);
        }
        return flight;
    }
}
