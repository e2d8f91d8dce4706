namespace Game.CardGame;

// Small motions that any card game has a use for.
public abstract partial class KDRGameLogic
{
    private const float PulseScale = 1.2f, PulseSeconds = 0.075f;

    protected virtual bool bringCardToFrontOnInvalidMoveShake => true;

    /// <summary>Tells the player that the card can't move.</summary>
    public virtual void ShakeCard(KDRCard card, bool playSound)
    {
        StartGameplayTimerIfNeeded();
        if (card.IsAnimatingFlip() && card.myStack?.type != KDRCardStack.StackType.WASTE) return;
        card.DoInvalidMoveShake(bringCardToFrontOnInvalidMoveShake);
        if (playSound) KDRCoreAudioHooks.instance?.errorSound.Play();
    }

    public virtual void PulseCard(KDRCard? card)
    {
        if (card is null) return;
        Vector3 scale = card.LocalScale;
        KDRScaleTweener.GetPooledTween(scale, scale * new Vector3(PulseScale, PulseScale, 1), card, tweenInWorldSpace: false,
            PulseSeconds, style: PlayStyle.PingPongOnce).Start();
    }

    public static void FlipAllCards(IEnumerable<KDRCard?> cards, KDRCard.Side side, bool animate)
    {
        foreach (KDRCard? card in cards) card?.FlipToSide(side, animate);
    }

    /// <summary>Sends a dealt card to the place that its stack has for it.</summary>
    /// <param name="showFront">It turns over when it has arrived.</param>
    public virtual KDRPositionTweener AnimateCardIntoPosition(KDRCard card, bool showFront, float duration, float startDelay)
    {
        Vector3 slot = card.GetLocalPositionAfterAnimationCompletes();
        card.LocalPosition = card.LocalPosition with { Z = slot.Z };
        var flight = new KDRPositionTweener(card.LocalPosition, slot, card, tweenInWorldSpace: false, duration, startDelay, TweenEasing.QuadOut);
        if (showFront) flight.onTweenCompleted += () => card.FlipToSide(KDRCard.Side.Front, animate: true);
        card.Fly(flight);
        return flight;
    }
}
