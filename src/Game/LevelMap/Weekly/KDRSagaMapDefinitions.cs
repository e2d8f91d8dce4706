namespace Game.LevelMap;

/// <summary>The pieces and the blocker rule of the weekly event's map. That map is a holiday's map under names of its own.</summary>
public class KDRSagaMapDefinitions : KDREventsHubSagaMapDefinitions
{
    public KDRSagaMapDefinitions()
    {
        levelNode = () => new KDRSagaMapLevelNode();
        nodeButton = () => new KDRSagaMapLevelNodeButton();
        nodeButtonBadge = () => new KDRSagaMapLevelNodeButtonBadged();
        nodeButtonDecoration = () => new KDRSagaMapLevelNodeButtonDecoration();
        pathSegment = () => new KDRSagaMapPathSegment();
        nodeMarkerTemplate = () => new KDRSagaMapLevelMarker();
        sagaMapBlockerTemplate = () => new KDRSagaMapBlocker();
    }

    public int blockerLevelsDistance { get; init; }
    public BlockerExclusionMode blockerExclusionMode { get; init; }
    public List<BlockerExcludeRange> excludedBlockerLevels { get; init; } = [];

    /// <summary>The running week's own values, while there is one. A distance of 0 and an empty list leave those above.</summary>
    public Func<(int Distance, List<BlockerExcludeRange>? Ranges)?>? runningEventValues { get; set; }

    public virtual int GetBlockerLevelsDistance() => runningEventValues?.Invoke()?.Distance is { } distance and not 0 ? distance : blockerLevelsDistance;

    public virtual BlockerExclusionMode GetBlockerExclusionMode() => blockerExclusionMode;

    public virtual List<BlockerExcludeRange> GetBlockerExcludeLevels() =>
        runningEventValues?.Invoke()?.Ranges is { Count: > 0 } ranges ? ranges : excludedBlockerLevels;
}
