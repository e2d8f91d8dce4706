namespace Game.CardGame;

public partial class KDRCard
{
    public const float FLIP_DURATION = 0.23f;

    private const float NarrowestScale = 0.1f;

    // both halves of a turn run at once, the second one waits through its delay
    private KDRScaleTweener? firstHalf;
    private KDRScaleTweener? secondHalf;

    public bool IsAnimatingFlip() => secondHalf is not null;

    /// <summary>Turns the card to a side, at once or in an animation whose second half is returned. What the card counts
    /// as changes at once in both cases.</summary>
    /// <param name="forceFlip">Turns also when the card counts as showing that side already.</param>
    /// <param name="midYScale">The card's height while it is narrowest, as a share of its usual one.</param>
    public KDRScaleTweener? FlipToSide(
        Side side, bool animate, float animDelay = 0, float flipDuration = FLIP_DURATION, float midYScale = 1,
        TweenEasing tweenFirst = TweenEasing.Linear, TweenEasing tweenSecond = TweenEasing.Linear, bool forceFlip = false)
    {
        bool isTurning = IsAnimatingFlip();
        if (!forceFlip && side == sideShown && (animate || !isTurning)) return secondHalf;
        sideShown = side;
        if (isTurning) EndFlip();
        if (!animate)
        {
            ResetRotation();
            TellOfFlip();
            return null;
        }

        float half = flipDuration / 2;
        Vector3 normal = GetNormalScale(), narrow = normal * new Vector3(NarrowestScale, midYScale, 1);
        firstHalf = new(LocalScale, narrow, this, tweenInWorldSpace: false, half, animDelay, tweenFirst, ResetRotation);
        secondHalf = new(narrow, normal, this, tweenInWorldSpace: false, half, animDelay + half, tweenSecond, FinishFlip);
        firstHalf.Start();
        secondHalf.Start();
        return secondHalf;
    }

    /// <summary>Stops whatever moves or turns the card; it stays where it is and shows its side.</summary>
    public void CancelAllAnimations(bool tweenValueToEnd = false, bool callOnComplete = false)
    {
        KDRTweenManager.instance?.RemoveTweenersForTarget(this, tweenValueToEnd, callOnComplete);
        firstHalf = secondHalf = null;
        flight = slide = null;
        PutDown();
        ResetScaleToNormal();
        ResetRotation();
        StopHorizColorWipeAnimation(applyEndColor: tweenValueToEnd);
    }

    /// <summary>The card shows its new side now.</summary>
    protected virtual void TellOfFlip() => KDRGameManagerBase.instance?.gameLogicBase.onCardFlipped?.Invoke(this);

    private void FinishFlip()
    {
        secondHalf = null;
        TellOfFlip();
    }

    private void EndFlip()
    {
        firstHalf?.Remove(tweenValueToEnd: true, callOnComplete: false);
        secondHalf?.Remove(tweenValueToEnd: true, callOnComplete: false);
        firstHalf = secondHalf = null;
    }
}
