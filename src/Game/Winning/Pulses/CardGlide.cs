namespace Game.Winning;

/// <summary>Carries one value of one card to a goal. Unlike a tweener it can be sent on again and again, for nothing.</summary>
internal sealed class CardGlide(KDRCard card, Func<KDRCard, Vector3> read, Action<KDRCard, Vector3> write)
{
    private Vector3 from, to;
    private float passed, duration;
    private TweenEasing easing;
    private bool isOnItsWay;

    public static CardGlide OfPosition(KDRCard card) => new(card, card => card.LocalPosition, (card, value) => card.LocalPosition = value);

    public static CardGlide OfScale(KDRCard card) => new(card, card => card.LocalScale, (card, value) => card.LocalScale = value);

    /// <summary>The first of the three numbers counts.</summary>
    public static CardGlide OfOpacity(KDRCard card) =>
        new(card, card => new(card.Mesh!.Colors[0].A), (card, value) => card.SetVertexColor(Color.White.Fade(value.X)));

    public void Start(Vector3 goal, float seconds, TweenEasing easing, bool fastForwardPrevious)
    {
        End(fastForwardPrevious);
        (from, to, passed, duration, this.easing, isOnItsWay) = (read(card), goal, 0, seconds, easing, true);
    }

    public void Advance(float seconds)
    {
        if (!isOnItsWay) return;
        passed += seconds;
        if (passed >= duration) End(fastForward: true);
        else write(card, Vector3.Lerp(from, to, KDRTweenerBase.EaseValue(easing, passed / duration)));
    }

    public void End(bool fastForward)
    {
        if (isOnItsWay && fastForward) write(card, to);
        isOnItsWay = false;
    }
}
