/*
 * Holds the factories for the pieces of a map, and the font size for level numbers. The base class
 * fills in a holiday's pieces as defaults, and the travel version replaces four of them in its
 * constructor. Each default factory makes a new piece whenever it is called.
 */
namespace Game.LevelMap;

/// <summary>Which pieces a kind of map is made of. Unless told otherwise they are those of a holiday.</summary>
public class KDREventsHubSagaMapDefinitions
{
    public float defaultNodeFontSize { get; init; } = 12;
    public float reducedNodeFontSize { get; init; } = 9;
    public int reducedNodeFontSizeLevelStart { get; init; } = 1000;

    public Func<KDREventsHubSagaMapLevelNode> levelNode { get; init; } = () => new();
    public Func<KDREventsHubSagaMapNodeButtonBase> nodeButton { get; init; } = () => new KDRHolidayEventsSagaMapLevelNodeButton();
    public Func<KDREventsHubSagaMapNodeButtonBase> nodeButtonBadge { get; init; } = () => new KDREventsHubSagaMapLevelNodeButtonBadge();
    public Func<KDREventsHubSagaMapNodeButtonBase> nodeButtonDecoration { get; init; } = () => new KDREventsHubSagaMapLevelNodeButtonDecoration();
    public Func<KDREventsHubSagaMapPathSegment> pathSegment { get; init; } = () => new(width: 64, filledWidth: 40);
    public Func<KDREventsHubSagaMapLevelMarker> nodeMarkerTemplate { get; init; } = () => new KDRHolidayEventsSagaMapLevelMarker();
    public Func<KDREventsHubSagaMapBlocker> sagaMapBlockerTemplate { get; init; } = () => new SpiderSagaMapBlocker();

    /// <summary>
    /// The start level itself already gets the small size: by default 999 is written at 12 and 1000
    /// at 9.
    /// </summary>
    public float GetNodeFontSize(int level) => level < reducedNodeFontSizeLevelStart ? defaultNodeFontSize : reducedNodeFontSize;
}

public sealed class KDRTravelEventsSagaMapDefinitions : KDREventsHubSagaMapDefinitions
{
    /// <summary>
    /// Runs after the base initializers, so these win over the holiday defaults, while an object
    /// initializer can still replace them. Level node, badge button and decoration button stay as
    /// they are.
    /// </summary>
    public KDRTravelEventsSagaMapDefinitions()
    {
        nodeButton = () => new KDRTravelEventsSagaMapBaseLevelNode();
        pathSegment = () => new(width: 92, filledWidth: 28);
        nodeMarkerTemplate = () => new KDRTravelEventsSagaMapLevelMarker();
        sagaMapBlockerTemplate = () => new KDRTravelEventsSagaMapBlocker();
    }
}
