namespace Game.Spider;

public sealed partial class SpiderGameLogic
{
    private const float CARD_MOVE_TRAVEL_TIME = 0.25f;
    private const float STOCK_MOVE_TRAVEL_TIME = 0.2f;
    private const float STOCK_TWEEN_DELAY = 0.05f;
    private const float FOUNDATION_TWEEN_TIME = 0.75f;

    private float stockTweenOffset; // cards of a row leave the stock one after the other

    /// <summary>Carries the picture of a card to the stack that holds it already.</summary>
    private void AnimateCardMoveBetweenStacks(KDRCard card, KDRCardStack from, KDRCardStack to, Action? completed)
    {
        card.CancelAllAnimations();
        float delay = 0, duration = to is SpiderFoundationCardStack ? FOUNDATION_TWEEN_TIME : CARD_MOVE_TRAVEL_TIME;
        if (from == stock)
        {
            duration = STOCK_MOVE_TRAVEL_TIME;
            delay = stockTweenOffset;
            stockTweenOffset += STOCK_TWEEN_DELAY;
            card.FlipToSide(KDRCard.Side.Front, animate: false);
        }
        var flight = new KDRPositionTweener(card.LocalPosition, to.GetPositionForCard(card), card, tweenInWorldSpace: false, duration, delay,
            TweenEasing.QuadOut);
        if (completed is not null) flight.onTweenCompleted += () => completed();
        flight.Start();
    }
}
