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
    public KDRScaleTweener? FlipToSide(
        Side side, bool animate, float animDelay = 0, float flipDuration = FLIP_DURATION, bool forceFlip = false)
    {
        bool isTurning = IsAnimatingFlip();
        if (!forceFlip && side == sideShown && (animate || !isTurning)) return secondHalf;
        sideShown = side;
        if (isTurning) EndFlip();
        if (!animate)
        {
            ResetRotation();
            return null;
        }

        float half = flipDuration / 2;
        Vector3 normal = GetNormalScale(), narrow = normal * new Vector3(NarrowestScale, 1, 1);
        firstHalf = new(LocalScale, narrow, this, tweenInWorldSpace: false, half, animDelay, onComplete: ResetRotation);
        secondHalf = new(narrow, normal, this, tweenInWorldSpace: false, half, animDelay + half, onComplete: () => secondHalf = null);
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
    }

    private void EndFlip()
    {
        firstHalf?.Remove(tweenValueToEnd: true, callOnComplete: false);
        secondHalf?.Remove(tweenValueToEnd: true, callOnComplete: false);
        firstHalf = secondHalf = null;
    }
}
