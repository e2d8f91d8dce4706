/*
 * Spreads the cards evenly along a Bezier curve read from SVG text, and moves them along it in
 * DoPerformanceUpdate. Beginning and end last no time, so everything happens in the performance.
 * DoPerformanceAnimation sets up all fades at its start, and the completion of the last one ends
 * the sequence through CancelSequence.
 */
namespace Game.Winning;

/// <summary>All cards march along a drawn curve, and fade one after another.</summary>
public sealed class KDRWinningAnimationSVGPath : KDRWinningAnimationCascade
{
    private const float PERFORMANCE_TIME = 11, FADE_OUT_DELAY = 5.25f, FADE_OUT_TIME = 0.75f, FADE_OUT_STAGGER = 0.05f;

    private readonly string svgText;
    private readonly KDRBezierPath bezierCurvePath;
    private readonly float stepSpeedFactor;
    private readonly bool cardsAlignWithPath;

    /// <param name="svgText">Holds the curve, and one image that says how large the cards are.</param>
    /// <param name="stepSpeed">Laps in the whole performance.</param>
    public KDRWinningAnimationSVGPath(string svgText, float stepSpeed, bool cardsAlignWithPath)
    {
        (this.svgText, stepSpeedFactor, this.cardsAlignWithPath) = (svgText, stepSpeed, cardsAlignWithPath);
        // Without a curve an empty path stands in, so that bezierCurvePath is never null.
        bezierCurvePath = KDRBezierPathSVGParser.CreateBezierPathFromTextAsset(svgText) ?? new();
        (beginDuration, performanceDuration, endDuration) = (0, PERFORMANCE_TIME, 0);
    }

    protected override bool StartsFromPiles => false;

    protected override void AddDestinations()
    {
        Vector3 cardScale = KDRWinningAnimationSVGParser.ParseCardSize(svgText, cardRect);
        for (int i = 0; i < cards.Count; i++)
            AddDestination(cards[i], $"Card{i}", bezierCurvePath.GetPointOnPath((float)i / cards.Count)).scale = cardScale;
    }

    /// <summary>Cards that turn with the path reach further than upright ones.</summary>
    protected override Vector2 MeasureSweep(Vector2 size)
    {
        // A turned card can reach as far as its diagonal: one of 3 by 4 needs 5 each way, which
        // adds 2 and 1. The first destination can speak for all, as they share one scale.
        Vector2 card = cardRect.Size * cardDestinations[0].scale.AsVector2();
        return cardsAlignWithPath ? size + new Vector2(card.Length()) - card : size;
    }

    protected override void PositionCardsForBeginning()
    {
        Vector2 upperLeft = BeyondCorner() * new Vector2(-1, 1);
        foreach (KDRCard card in cards) card.LocalPosition = new(upperLeft, card.LocalPosition.Z);
    }

    protected override void DoPerformanceAnimation()
    {
        // A time limit of 5.5 seconds halves the delays and the fades.
        float pace = IsLimited ? timeLimit / PERFORMANCE_TIME : 1;
        // This leaves 5 seconds for the delays, so the stagger shrinks only above 100 cards: 104
        // cards get about 0.048 each.
        float stagger = Math.Min(FADE_OUT_STAGGER, (PERFORMANCE_TIME - FADE_OUT_DELAY - FADE_OUT_TIME) / cards.Count); // all are gone in time
        for (int i = 0; i < cards.Count; i++)
        {
            KDRVertexColorTweener fade = AnimateToVertexColor(Color.White, Color.White.Fade(0), cards[i].Mesh!,
                pace * FADE_OUT_TIME, pace * (FADE_OUT_DELAY + i * stagger), TweenEasing.IOSEaseInOut);
            // The last card has the longest delay, so the others have faded when it completes.
            if (i == cards.Count - 1) fade.onTweenCompleted += () => CancelSequence(performCallback: true, immediate: true);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        float laps = stepSpeedFactor * elapsedPerformanceTime / PERFORMANCE_TIME;
        for (int i = 0; i < cardDestinations.Count; i++)
        {
            KDRWinningAnimationCardDestination place = cardDestinations[i];
            // The remainder wraps a card round to the start: 0.75 laps plus card 26 of 52 gives
            // 1.25, so 0.25.
            bezierCurvePath.GetPointAndTanAlongPath((laps + (float)i / cardDestinations.Count) % 1, out Vector3 point, out Vector3 way);
            // Only x and y follow the curve; the destination's own depth keeps the cards' overlap
            // as it was.
            place.destination.LocalPosition = point with { Z = place.position.Z };
            // Points the card's top along the way: heading right is angle 0, so the card turns to
            // -90.
            if (cardsAlignWithPath) place.card.LocalEuler = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90);
        }
    }
}
