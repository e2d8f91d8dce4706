/*
 * Shakes a card sideways in front of its neighbours, then returns it to the depth its stack gives
 * it; the card must lie in a stack.
 */
namespace Game.CardGame;

public partial class KDRCard
{
    private const int NUMBER_OF_TIMES_TO_SHAKE = 2;
    private const float SHAKE_DURATION = 0.175f;
    private const float SHAKE_DISTANCE_PHONE = 0.075f; // in card heights
    private const float SHAKE_DISTANCE_TABLET = 0.065f;
    private const float SHAKE_CARD_Z = 5;

    /// <summary>Says that the card can't go anywhere.</summary>
    public void DoInvalidMoveShake()
    {
        // Running tweens jump to their ends first, so the shake starts from a settled place.
        KDRTweenManager.instance!.RemoveTweenersForTarget(this, tweenValueToEnd: true, callOnComplete: true);
        KDRCardStack stack = myStack!;
        // The lowest card has none below and takes its own depth.
        float depthBelow = stack.cards[Math.Max(0, stack.GetCardIndex(this) - 1)].LocalPosition.Z;
        SetDepth(Math.Min(depthBelow, SHAKE_CARD_Z) - 0.1f);

        float distance = (KDRUtil.IsDeviceTablet() ? SHAKE_DISTANCE_TABLET : SHAKE_DISTANCE_PHONE) * LocalScale.X;
        new KDRShakeTween(NUMBER_OF_TIMES_TO_SHAKE, new(distance, 0, 0), this, SHAKE_DURATION, onComplete: () =>
        {
            // A card that changed stacks meanwhile keeps its depth.
            if (myStack == stack) SetDepth(stack.GetPositionForCard(this).Z);
        }).Start();
    }

    private void SetDepth(float z) => LocalPosition = LocalPosition with { Z = z };
}
