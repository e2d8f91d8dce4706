namespace Game.Winning;

/// <summary>Carries a card to a place relative to a node, which may move meanwhile.</summary>
/// <param name="delay">Seconds after which the card leaves.</param>
public sealed class CardFlight(
    KDRCard card, Node parent, Vector3 goal, float delay, float seconds, TweenEasing easing = TweenEasing.Linear)
{
    private Vector3 start, startScale, goalScale;
    private Quaternion startRotation, goalRotation;
    private bool hasLeft, hasArrived;

    /// <summary>The card stays turned and as large as it was; else it takes the node's turn and size.</summary>
    public bool KeepsPose { get; init; }

    /// <param name="time">Since the beginning of the delay.</param>
    public void Move(float time)
    {
        if (time < delay || hasArrived) return;
        if (!hasLeft) TakeOff();
        float share = Math.Min((time - delay) / seconds, 1), eased = KDRTweenerBase.EaseValue(easing, share);
        card.LocalPosition = Vector3.Lerp(start, goal, eased);
        card.LocalRotation = Quaternion.Slerp(startRotation, goalRotation, eased);
        card.LocalScale = Vector3.Lerp(startScale, goalScale, eased);
        hasArrived = share == 1;
    }

    private void TakeOff()
    {
        hasLeft = true;
        card.LeavePile();
        card.SetParent(parent, keepWorldPlace: true);
        (start, startRotation, startScale) = (card.LocalPosition with { Z = goal.Z }, card.LocalRotation, card.LocalScale);
        (goalRotation, goalScale) = KeepsPose ? (startRotation, startScale) : (Quaternion.Identity, card.GetNormalScale());
    }
}
