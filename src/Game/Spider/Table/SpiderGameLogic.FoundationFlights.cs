/*
 * Builds the tweens that carry a completed run to its foundation, one card per call.
 * ChooseFoundationTweenStyle picks a style, and CreateFoundationTween turns it into a tweener from
 * start to target in world space. That tweener is handed back without being started here, but the
 * snake has already started its own first half by then. Only the snake and the curve use the
 * delay; in the other styles it has no effect.
 */
namespace Game.Spider;

// A completed run leaves in one of several ways.
public partial class SpiderGameLogic
{
    private const float FOUNDATION_TWEEN_TIME = 0.75f;
    private const float FOUNDATION_TWEEN_DELAY = 0.05f;
    private const float FOUNDATION_TWEEN_HEIGHT_OFFSET = 100;
    private const float FOUNDATION_EXPLOSION_RADIUS = 600;
    private const float REDUCED_ANIM_CARD_RUN_TWEEN_TIME = 0.25f;

    /// <summary>Until the slowest run has landed and the card below it shows its face.</summary>
    internal const float SecondsOfRun = FOUNDATION_TWEEN_DELAY * SpiderRules.NUM_CARDS_IN_RUN + FOUNDATION_TWEEN_TIME + CARD_RUN_FLIP_CARD_DELAY;

    private enum eFoundationTweenStyle
    {
        /// <summary>
        /// Below zero, so that the random draw, which begins at 0, can't pick it.
        /// </summary>
        ReducedAnim = -1,

        /// <summary>The cards burst apart and gather at the foundation.</summary>
        Explosion,

        /// <summary>One after the other along an S.</summary>
        Snake,

        /// <summary>One after the other along a simple curve.</summary>
        Curve,

        /// <summary>
        /// Has to stay last: Explosion is 0, Snake 1 and Curve 2, so this is 3 and the draw gives 0
        /// to 2. A style added before it is drawn at once, and flies as a snake until the switch
        /// has an arm for it.
        /// </summary>
        Count,
    }

    private eFoundationTweenStyle ChooseFoundationTweenStyle() => Settings.isReducedAnimationsEnabled
        ? eFoundationTweenStyle.ReducedAnim
        : (eFoundationTweenStyle)Stage.Random.Next((int)eFoundationTweenStyle.Count);

    /// <param name="delay">Of a card that follows others.</param>
    private KDRTweenerBase CreateFoundationTween(KDRCard card, eFoundationTweenStyle style, Vector3 start, Vector3 target, float delay) => style switch
    {
        eFoundationTweenStyle.ReducedAnim => CreateReducedAnimTweenToFoundation(card, start, target),
        eFoundationTweenStyle.Explosion => CreateExplosionTweenToFoundation(card, start, target),
        eFoundationTweenStyle.Curve => CreateSingleBezierTweenToFoundation(card, start, target, delay),
        _ => CreateSnakeTweenToFoundation(card, start, target, delay),
    };

    private static KDRPositionTweener CreateReducedAnimTweenToFoundation(KDRCard card, Vector3 start, Vector3 target) =>
        new(start, target, card, tweenInWorldSpace: true, REDUCED_ANIM_CARD_RUN_TWEEN_TIME, easing: TweenEasing.IOSEaseInOut);

    private KDRBezierCurvePositionTweener CreateExplosionTweenToFoundation(KDRCard card, Vector3 start, Vector3 target)
    {
        // X and Y are places around the world's origin, not distances from the card. Each card
        // draws its own pair, which is what drives the run apart.
        var aside = new Vector3(RandomDistance(), RandomDistance(), (start.Z + target.Z) / 2);
        return new(start, aside, target, card, tweenInWorldSpace: true, FOUNDATION_TWEEN_TIME, easing: TweenEasing.QuadInOut);

        // Stretches a draw from 0 up to 1 to both sides of zero: 0 gives -600, 0.5 gives 0 and
        // 0.75 gives 300.
        float RandomDistance() => (Stage.Random.NextSingle() * 2 - 1) * FOUNDATION_EXPLOSION_RADIUS;
    }

    private static KDRBezierCurvePositionTweener CreateSnakeTweenToFoundation(KDRCard card, Vector3 start, Vector3 target, float delay)
    {
        Vector3 middle = (start + target) / 2;
        // Keeps its sign, so the bends also lie between start and target when the card flies to
        // the left.
        float quarter = (target.X - start.X) / 4;
        var firstBend = new Vector3(start.X + quarter, target.Y + FOUNDATION_TWEEN_HEIGHT_OFFSET, (start.Z + middle.Z) / 2);
        var secondBend = new Vector3(target.X - quarter, middle.Y - FOUNDATION_TWEEN_HEIGHT_OFFSET, (middle.Z + target.Z) / 2);
        const float half = FOUNDATION_TWEEN_TIME / 2;
        // The caller gets only one tweener to start, so the first half must be started here. With
        // a delay of 0.1 it runs until 0.475, when the second half takes over at the middle and
        // runs until 0.85.
        new KDRBezierCurvePositionTweener(start, firstBend, middle, card, tweenInWorldSpace: true, half, delay).Start();
        return new(middle, secondBend, target, card, tweenInWorldSpace: true, half, delay + half);
    }

    private static KDRBezierCurvePositionTweener CreateSingleBezierTweenToFoundation(KDRCard card, Vector3 start, Vector3 target, float delay)
    {
        // Straight below the target, so that the card rises into its place.
        var bend = new Vector3(target.X, target.Y - FOUNDATION_TWEEN_HEIGHT_OFFSET, (start.Z + target.Z) / 2);
        return new(start, bend, target, card, tweenInWorldSpace: true, FOUNDATION_TWEEN_TIME, delay, TweenEasing.IOSEaseInOut);
    }
}
