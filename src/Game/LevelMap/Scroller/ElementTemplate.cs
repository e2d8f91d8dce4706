namespace Game.LevelMap;

/// <summary>The plan of a piece of the map. Places are counted from its middle.</summary>
/// <param name="FirstLevel">A level that the lowest node may show: it says how the path swings.</param>
public sealed record ElementTemplate(string Name, int FirstLevel, int amountOfItemsInElement, KDRSagaMapSegmentType Side)
{
    public const int AMOUNT_OF_ITEMS_IN_SAGA_MAP_ELEMENT = 3;

    public static readonly ElementTemplate Starting = new("Start", 1, 1, KDRSagaMapSegmentType.Right) { heightFromCenterToBot = 40 };

    /// <summary>They follow the starting one in turns.</summary>
    public static readonly IReadOnlyList<ElementTemplate> Cycle =
    [
        new("Left", 2, AMOUNT_OF_ITEMS_IN_SAGA_MAP_ELEMENT, KDRSagaMapSegmentType.Left)
        {
            decorationLocations = [new(new(-140, -220), 6), new(new(320, 240), -6)],
        },
        new("Right", 5, AMOUNT_OF_ITEMS_IN_SAGA_MAP_ELEMENT, KDRSagaMapSegmentType.Right)
        {
            decorationLocations = [new(new(140, -220), -6), new(new(-320, 240), 6)],
        },
    ];

    public float distanceToNextElement { get; init; } = AMOUNT_OF_ITEMS_IN_SAGA_MAP_ELEMENT * MapMetrics.LevelStep;
    public float heightFromCenterToTop { get; init; } = 1.5f * MapMetrics.LevelStep;
    public float heightFromCenterToBot { get; init; } = 1.5f * MapMetrics.LevelStep;
    public IReadOnlyList<DecorationSpot> decorationLocations { get; init; } = [];

    /// <summary>The highest node lies one step above the middle. Nodes beyond the element's own are those of its neighbours.</summary>
    public Vector2 NodePlace(int node) =>
        new(MapMetrics.Across(FirstLevel + node), (node + 2 - amountOfItemsInElement) * MapMetrics.LevelStep);

    /// <summary>From a node to the next, as a part of one smooth curve through all of them.</summary>
    public KDRSplinePath Course(int node)
    {
        const int Points = 5;
        const float Swing = 0.75f;
        KDRBezierCurve curve = KDRSplinePath.HermiteSplineToCubicBezierCurve(
            At(node), Swing * (At(node + 1) - At(node - 1)), Swing * (At(node + 2) - At(node)), At(node + 1));
        return new() { points = [.. Enumerable.Range(0, Points).Select(i => curve[i / (Points - 1f)])] };

        Vector3 At(int other) => new(NodePlace(other), 0);
    }
}
