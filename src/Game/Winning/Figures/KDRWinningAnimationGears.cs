namespace Game.Winning;

/// <summary>Gears of thirteen cards that turn each other.</summary>
public sealed class KDRWinningAnimationGears : KDRWinningAnimationCascade
{
    private const float GEAR_ROTATION_SPEED = 143.23946f; // degrees in a second
    private const float GEAR_LEAVE_TIME = 0.91f;
    private const int CardsInGear = 13, GearsAcross = 2;

    // the way out of each gear in turn, in sizes of the table
    private static readonly Vector2[] WaysOut = [new(0, -1), new(1, 0), new(-1, 0), new(0, 1)];

    private Node[] gears = [];

    /// <summary>The rows run along the window's longer side.</summary>
    private int Columns => isPortrait ? GearsAcross : cards.Count / CardsInGear / GearsAcross;

    private float GearRadius => playfieldRect.SmallerDimension() / 4;

    /// <summary>The corners of the cards reach further than their outer edges.</summary>
    protected override Vector2 MeasureSweep(Vector2 size) => size + new Vector2(2 * (float.Hypot(GearRadius, cardRect.Width / 2) - GearRadius));

    protected override void AddDestinations()
    {
        for (int gear = 0; gear < cards.Count / CardsInGear; gear++)
        {
            for (int turn = 1; turn <= CardsInGear; turn++)
            {
                int card = turn % CardsInGear; // the one at the top comes last, and closes the ring
                AddDestination(cards[gear * CardsInGear + card], $"Card{card}")
                    .PlaceOnCircle(CentreOf(gear), GearRadius - cardRect.Height / 2, 360f * card / CardsInGear);
            }
        }
    }

    protected override void BeginAnimation()
    {
        gears = [.. cardDestinations.Chunk(CardsInGear).Select((places, gear) => Join($"Gear{gear}", CentreOf(gear), places))];
        base.BeginAnimation();
    }

    /// <summary>Neighbours turn opposite ways.</summary>
    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (int i = 0; i < gears.Length; i++)
            gears[i].LocalEuler = new(0, 0, Alternate(i / Columns + i % Columns) * GEAR_ROTATION_SPEED * elapsedPerformanceTime);
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index) =>
        MoveBy(place.card, WaysOut[index / CardsInGear % WaysOut.Length] * screenRect.Size, GEAR_LEAVE_TIME, 0, TweenEasing.IOSEaseInOut);

    private Vector2 CentreOf(int gear) =>
        GearRadius * new Vector2(1 + 2 * (gear % Columns), 1 + 2 * (gear / Columns)) - playfieldRect.Size / 2;
}
