/*
 * Puts the number that FloatTweener computes into one of four layout sizes of an element; the size
 * is chosen at construction and looked up again at each write.
 */
namespace Game.EngineServices;

/// <summary>Moves a size that an element asks of its layout, so that its neighbours make room.</summary>
public sealed class KDRLayoutElementTweener(
    float from, float to, Element target, KDRLayoutElementTweener.LayoutElementProperty propertyToTween, float duration,
    float delay = 0, TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : FloatTweener<Element>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public enum LayoutElementProperty { MinWidth, MinHeight, PreferredWidth, PreferredHeight }

    /// <summary>
    /// It has no setter, so a tweener keeps the size it was built for. Write reads this property;
    /// the constructor parameter of the same name only initialises it.
    /// </summary>
    public LayoutElementProperty propertyToTween { get; } = propertyToTween;

    public static KDRLayoutElementTweener GetPooledTween(float from, float to, Element target,
        LayoutElementProperty propertyToTween, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRLayoutElementTweener(
            from, to, target, propertyToTween, duration, delay, easing, onComplete, style, curve));

    protected override void Write(Element target, float value)
    {
        // A value outside the four names matches no case and writes nothing. With PreferredHeight,
        // from 40 to 80, a factor of 0.25 sets target.PreferredHeight to 50 and leaves the other
        // three sizes alone.
        switch (propertyToTween)
        {
            case LayoutElementProperty.MinWidth: target.MinWidth = value; break;
            case LayoutElementProperty.MinHeight: target.MinHeight = value; break;
            case LayoutElementProperty.PreferredWidth: target.PreferredWidth = value; break;
            case LayoutElementProperty.PreferredHeight: target.PreferredHeight = value; break;
        }
    }
}
