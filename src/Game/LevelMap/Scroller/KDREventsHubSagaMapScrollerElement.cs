/*
 * Shows a short run of consecutive map levels and is reused for other runs as the map scrolls. The
 * constructor builds props, paths and nodes once, as many paths and nodes as the template has
 * places; afterwards only their contents change. UpdateCurrentIndex in the base class stores the
 * new start index and then calls Refresh, which hands each piece its level. Lookups subtract that
 * same start index, so they are right only after UpdateCurrentIndex has run.
 */
namespace Game.LevelMap;

/// <summary>A few levels, the path that leaves each of them, and the props beside them.</summary>
public class KDREventsHubSagaMapScrollerElement : KDRVerticalScrollerElement
{
    private readonly KDREventsHubSagaMapPathSegment[] pathSegments;
    private readonly KDREventsHubSagaMapLevelNode[] levelNodes;
    private KDREventsHubSagaMapConfigData sagaMapConfigData;

    public KDREventsHubSagaMapScrollerElement(ElementTemplate template, KDREventsHubSagaMapConfigData config) : base(template)
    {
        IEnumerable<int> places = Enumerable.Range(0, template.amountOfItemsInElement);
        propsGroup = Add(new KDRSagaMapPropsGroup { segmentType = template.Side, zoneTypes = KDRSagaMapPropsDefinitions.SceneryZones });
        pathSegments = [.. places.Select(_ => Add(config.sagaMapDefinitions.pathSegment()))];
        levelNodes = [.. places.Select(_ => Add(config.sagaMapDefinitions.levelNode()))];
        foreach (int i in places)
        {
            pathSegments[i].splinePath = template.Course(i);
            levelNodes[i].AnchoredPosition = template.NodePlace(i);
        }
        SetSagaMapConfigData(sagaMapConfigData = config);
    }

    public KDRSagaMapPropsGroup propsGroup { get; }

    /// <summary>Null for a level of another element, and beyond the last one.</summary>
    public KDREventsHubSagaMapLevelNode? GetNode(int levelIndex) =>
        levelNodes.GetIndexOrDefault(levelIndex - currentStartNodeIndex) is { Active: true } node ? node : null;

    /// <summary>The one that leaves the level.</summary>
    public KDREventsHubSagaMapPathSegment? GetPathSegment(int levelIndex) =>
        pathSegments.GetIndexOrDefault(levelIndex - currentStartNodeIndex) is { Active: true } segment ? segment : null;

    /// <summary>
    /// Paths and props read the config only in Refresh, so they keep their old look until that
    /// runs.
    /// </summary>
    public void SetSagaMapConfigData(KDREventsHubSagaMapConfigData config)
    {
        sagaMapConfigData = config;
        foreach (KDREventsHubSagaMapLevelNode node in levelNodes) node.SetSagaMapConfigData(config);
    }

    public void UpdateElementWithCurrentConfig()
    {
        // A node without an active button has not been given a level yet, so it has nothing to
        // update.
        foreach (KDREventsHubSagaMapLevelNode node in levelNodes)
            if (node.activeButton is not null) node.UpdateLeveNodeWithCurrentConfig();
        // An inactive element can skip this, because UpdateCurrentIndex refreshes it when it is
        // used again.
        if (Active) Refresh();
    }

    public override void Refresh()
    {
        KDREventsHubSagaMapConfigData config = sagaMapConfigData;
        KDREventsHubSagaMapWorldSpaceController map = config.sagaMapController;
        // With level 5 displayed, the path leaving level 4 counts as walked. During the transition
        // the limit drops to 4, so that path stays locked until the marker walks it.
        int walkedUpTo = map.currentDisplayedLevel - (map.isUnlockNextLevelTransitionInProgress ? 1 : 0);
        for (int i = 0; i < levelNodes.Length; i++)
        {
            // Level numbers start at 1 and indices at 0: with a start index of 10, the first node
            // shows level 11 and gets index 10.
            int level = currentStartNodeIndex + i + 1, last = map.isInfinite ? int.MaxValue : config.totalNumLevels;
            levelNodes[i].Active = level <= last;
            if (level <= last) levelNodes[i].SetLevelData(level - 1);
            // The last level has no path out: of 20 levels, node 20 is shown without a path, and
            // place 21 shows neither.
            pathSegments[i].Active = level < last;
            pathSegments[i].SetPathColors(config.mapPathConfigData);
            pathSegments[i].SetLockedState(level >= walkedUpTo);
        }
        propsGroup.OnSegmentIndexChanged(config.GetPropsDefinitionsIfAny(), config.GetPropsPlacementSeed(), currentIndex, currentStartNodeIndex);
    }

    public override void CancelPossibleButtonClicks()
    {
        foreach (KDREventsHubSagaMapLevelNode node in levelNodes) node.activeButton?.CancelButtonClick();
    }

    public override void HookIntoPointerEvents(MapPointerHooks hooks)
    {
        foreach (KDREventsHubSagaMapLevelNode node in levelNodes) node.HookIntoPointerEvents(hooks);
    }

    /// <summary>The spot nearest to the node.</summary>
    public DecorationSpot GetDecorationTransformForNode(KDREventsHubSagaMapLevelNode node)
    {
        // Squared distances give the same nearest spot as true ones. Without spots the error is
        // logged and the caller gets a default value.
        if (Template.decorationLocations.Count > 0)
            return Template.decorationLocations.MinBy(spot => Vector2.DistanceSquared(spot.Place, node.AnchoredPosition));
        KDRLogger.LogErrorFormat("Unable to find a proper position for node at index: {0}. Give its template decoration positions.", node.levelIndex);
        return default;
    }
}
