namespace Game.Winning;

// Tweens that are started here end with the phase of the animation that they belong to.
public abstract partial class KDRWinningAnimationCascade
{
    private readonly List<KDRTweenerBase> tweeners = [];

    /// <summary>A full turn more or less, where that makes the way to the end shorter.</summary>
    public static float AdjustStartAngleForShortestPath(float start, float end) =>
        Math.Abs(end - start) > 180 ? start + float.CopySign(360, end - start) : start;

    protected KDRPositionTweener AnimateToPosition(Vector3 from, Vector3 to, Node node, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, PlayStyle style = PlayStyle.Once) =>
        Start(new KDRPositionTweener(from, to, node, tweenInWorldSpace: false, duration, delay, easing, style: style));

    protected KDRRotationTweener AnimateToRotation(Vector3 from, Vector3 to, Node node, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, PlayStyle style = PlayStyle.Once, bool useShortestPath = false)
    {
        for (int axis = 0; useShortestPath && axis < 3; axis++) from[axis] = AdjustStartAngleForShortestPath(from[axis], to[axis]);
        return Start(new KDRRotationTweener(from, to, node, tweenInWorldSpace: false, duration, delay, easing, style: style));
    }

    protected KDRScaleTweener AnimateToScale(Vector3 from, Vector3 to, Node node, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, PlayStyle style = PlayStyle.Once) =>
        Start(new KDRScaleTweener(from, to, node, tweenInWorldSpace: false, duration, delay, easing, style: style));

    protected KDRVertexColorTweener AnimateToVertexColor(Color from, Color to, Mesh mesh, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, PlayStyle style = PlayStyle.Once) =>
        Start(new KDRVertexColorTweener(from, to, mesh, duration, delay, easing, style: style));

    /// <summary>From where the card is, the shortest way round, and to its normal size. On a flat table it takes its depth when it
    /// arrives: until then it lies above or below the others of its pile as before.</summary>
    protected void AnimateCard(KDRCard card, Vector3 position, Vector3 angles, float duration, float delay)
    {
        float depth = animationIs3D ? position.Z : card.LocalPosition.Z;
        if (card.LocalPosition != position)
            AnimateToPosition(card.LocalPosition, position with { Z = depth }, card, duration, delay).onTweenCompleted += () => card.LocalPosition = position;
        if (card.LocalEuler != angles) AnimateToRotation(card.LocalEuler, angles, card, duration, delay, useShortestPath: true);
        if (card.LocalScale != card.GetNormalScale()) AnimateToScale(card.LocalScale, card.GetNormalScale(), card, duration, delay);
    }

    protected KDRPositionTweener MoveBy(Node node, Vector2 way, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear) =>
        AnimateToPosition(node.LocalPosition, node.LocalPosition + new Vector3(way, 0), node, duration, delay, easing);

    /// <summary>1 for even numbers, -1 for odd ones: rows leave to the right and to the left in turn.</summary>
    protected static int Alternate(int number) => number % 2 == 0 ? 1 : -1;

    /// <summary>Under a time limit, the period next to the usual one of which a whole number fills the time.</summary>
    protected float FitPeriod(float usual, float available) =>
        IsLimited && available > 0 ? available / Math.Max(1, MathF.Round(available / usual)) : usual;

    protected void RemoveTweeners(bool tweenValueToEnd = false)
    {
        foreach (KDRTweenerBase tweener in tweeners) tweener.Remove(tweenValueToEnd, callOnComplete: false);
        tweeners.Clear();
    }

    private T Start<T>(T tweener) where T : KDRTweenerBase
    {
        tweeners.Add(tweener);
        tweener.Start();
        return tweener;
    }
}
