/*
 * Takes a value of a card from its present state to a goal, through delegates that read, write and
 * blend it, so one generic class serves position, scale, rotation and colour. Start sets the goal,
 * repeated calls of Advance move the value there, and End stops it, at the goal or where it is.
 */
namespace Game.Winning;

/// <summary>Carries one value of one card to a goal. Unlike a tweener it can be sent on again and again, for nothing.</summary>
internal abstract class CardGlide
{
    public static CardGlide<Vector3> OfPosition(KDRCard card) => new(card, card => card.LocalPosition, (card, value) => card.LocalPosition = value, Vector3.Lerp);

    public static CardGlide<Vector3> OfScale(KDRCard card) => new(card, card => card.LocalScale, (card, value) => card.LocalScale = value, Vector3.Lerp);

    public static CardGlide<Quaternion> OfRotation(KDRCard card) => new(card, card => card.LocalRotation, (card, value) => card.SetRotation(value), Quaternion.Slerp);

    /// <summary>
    /// The first vertex stands for the whole card; the card must have a mesh.
    /// </summary>
    public static CardGlide<Color> OfColor(KDRCard card) => new(card, card => card.Mesh!.Colors[0], (card, value) => card.SetVertexColor(value), Color.Lerp);

    public abstract void Advance(float seconds);

    public abstract void End(bool fastForward);
}

internal sealed class CardGlide<T>(KDRCard card, Func<KDRCard, T> read, Action<KDRCard, T> write, Func<T, T, float, T> between) : CardGlide
    where T : struct
{
    private T from, to;
    private float passed, duration;
    private TweenEasing easing;
    private bool isOnItsWay;

    public void Start(T goal, float seconds, TweenEasing easing, bool fastForwardPrevious)
    {
        // Must precede the reading: with fast forward the new glide starts from the old goal,
        // otherwise from where the card is.
        End(fastForwardPrevious);
        (from, to, passed, duration, this.easing, isOnItsWay) = (read(card), goal, 0, seconds, easing, true);
    }

    public override void Advance(float seconds)
    {
        if (!isOnItsWay) return;
        passed += seconds;
        // Tested before dividing, so a duration of zero jumps to the goal, and a late frame lands
        // on it exactly.
        if (passed >= duration) End(fastForward: true);
        else write(card, between(from, to, KDRTweenerBase.EaseValue(easing, passed / duration)));
    }

    public override void End(bool fastForward)
    {
        // An idle glide writes nothing, so ending it twice can't pull the card back to an old
        // goal.
        if (isOnItsWay && fastForward) write(card, to);
        isOnItsWay = false;
    }
}
