/*
 * Builds a card house from fifteen triangles of three cards, 45 in all, and turns it at an even
 * speed while it leans. AddDestinations sorts the cards and gives out the places, lowest storey
 * first. BeginAnimation then lifts and winds up the placed cards before the inherited dealing
 * starts.
 */
namespace Game.Winning;

/// <summary>A house of five storeys, seen a little from above.</summary>
public sealed class KDRWinningAnimationHouseOfCards : KDRWinningAnimationModel3D
{
    private const int BIG_TRIANGLE_SIZE = 5, CardsInTriangle = 3;
    private const float OVERRIDE_SPIN_SPEED = 45;
    private static readonly Vector3 forwardTilt = new(-22.5f, 0, 0);

    public KDRWinningAnimationHouseOfCards() : base(modelText: null)
    {
        (beginType, performanceType) = (BeginType.DEAL, PerformanceType.SPIN);
        float both = beginDuration + performanceDuration;
        (beginDuration, performanceDuration) = (both / 3, both * 2 / 3);
    }

    /// <summary>It leans towards the viewer.</summary>
    protected override float ShareOfTable => 0.8f;

    protected override void AddDestinations()
    {
        SortCardsBySuit();
        cards.Reverse();
        float h = cardRect.Height, storey = MathF.Sqrt(3) / 2 * h;
        for (int row = 0; row < BIG_TRIANGLE_SIZE; row++)
        {
            // Counts the triangles in the storeys above: the lowest row has 5 with 10 above it, so
            // it takes cards 30 to 44, and the top one takes 0 to 2. With fewer than 45 cards the
            // indexing would fail.
            int triangles = BIG_TRIANGLE_SIZE - row, trianglesAbove = triangles * (triangles - 1) / 2;
            for (int column = 0; column < triangles; column++)
            {
                int first = CardsInTriangle * (trianglesAbove + column);
                // Zero height lies a third of the way up the house, so the floors run from -5/3 to
                // 7/3 storeys.
                Vector3 floor = new(h * (column - (triangles - 1) / 2f), storey * (row - BIG_TRIANGLE_SIZE / 3f), 0);
                Add(first + 2, "Bottom", floor, new(90, 0, -90));
                Add(first, "Left", floor + new Vector3(-h / 4, storey / 2, 0), new(30, 90, 0));
                Add(first + 1, "Right", floor + new Vector3(h / 4, storey / 2, 0), new(30, -90, 0));

                void Add(int card, string part, Vector3 place, Vector3 angles) =>
                    AddDestination(cards[card], $"Row{row}Col{column}{part}", place).rotation = Angles.FromEuler(angles);
            }
        }
    }

    protected override void BeginAnimation()
    {
        foreach ((int i, KDRWinningAnimationCardDestination place) in cardDestinations.Index())
        {
            HoldAbove(place);
            place.card.LocalEuler = WoundUp(i);
        }
        base.BeginAnimation();
        // Has to follow the base call, which sets its own angle and, when dealing, a spin speed of
        // 10.
        nodeHierarchy.LocalEuler = forwardTilt;
        ResetSpinSpeeds(OVERRIDE_SPIN_SPEED);
    }

    /// <summary>It turns evenly from beginning to end.</summary>
    protected override void DoPerformanceAnimation() { }

    protected override void ApplySpinSpeed(float seconds) => Spin(containerObject, seconds);
}
