/*
 * Deals the cards into circles of thirteen, set out in two columns, and keeps them turning until
 * they leave. AddDestinations works out the centres and the radius that Turn needs, and
 * DoPerformanceUpdate calls Turn with the angle reached since the start, so no error adds up from
 * frame to frame. At the end MoveCardToEndPosition moves the cards of a gear by the same way,
 * which keeps its shape.
 */
namespace Game.Winning;

/// <summary>Gears of thirteen cards that turn each other.</summary>
public sealed class KDRWinningAnimationGears : KDRWinningAnimationCascade
{
    private const float GEAR_ROTATION_SPEED = 143.23946f; // degrees in a second
    private const float GEAR_LEAVE_TIME = 0.91f;
    private const int CardsInGear = 13, Columns = 2;

    // the way out of each gear in turn, in sizes of the table
    private static readonly Vector2[] WaysOut = [new(0, -1), new(1, 0), new(-1, 0), new(0, 1)];

    private Vector2[] centres = [];
    private float radius;

    protected override void AddDestinations()
    {
        float half = playfieldRect.SmallerDimension() / 4;
        radius = half - cardRect.Height / 2;
        // Whole gears only: 52 cards make four, and cards beyond the last full thirteen get no
        // destination.
        centres = new Vector2[cards.Count / CardsInGear];
        for (int i = 0; i < centres.Length; i++) centres[i] = half * new Vector2(1 + 2 * (i % Columns), 1 + 2 * (i / Columns));
        for (int i = 0; i < centres.Length * CardsInGear; i++)
        {
            cardDestinations.Add(new() { card = cards[i], position = new(0, 0, cards.Count - i) });
            // Turn looks up the destination just added, so it can't be called before Add.
            Turn(i, 0);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (int i = 0; i < cardDestinations.Count; i++) Turn(i, GEAR_ROTATION_SPEED * elapsedPerformanceTime);
    }

    protected override CardFlight MoveCardToEndPosition(KDRCard card, int index)
    {
        Vector2 way = WaysOut[index / CardsInGear % WaysOut.Length] * playfieldRect.Size;
        Vector3 goal = card.WorldPosition + new Vector3(way, 0);
        return new(card, deck, goal, delay: 0, GEAR_LEAVE_TIME, TweenEasing.IOSEaseInOut) { KeepsPose = true };
    }

    /// <summary>Neighbours turn opposite ways.</summary>
    private void Turn(int index, float degrees)
    {
        (int gear, int card) = Math.DivRem(index, CardsInGear);
        // A chessboard pattern: gears 0 and 3 turn by +degrees, gears 1 and 2 by -degrees.
        bool isReversed = gear / Columns % 2 != gear % Columns;
        float angle = 360f * card / CardsInGear + (isReversed ? -degrees : degrees);
        cardDestinations[index].PlaceOnCircle(centres[gear], radius, angle);
    }
}
