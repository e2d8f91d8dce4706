namespace Game.LevelMap;

/// <summary>The props of one element: always the same for the same event and the same place.</summary>
public sealed class KDRSagaMapPropsGroup : Node
{
    public KDRSagaMapSegmentType segmentType { get; init; } = KDRSagaMapSegmentType.NONE;

    public IReadOnlyList<KDRSagaMapPropsZoneType> zoneTypes { get; init; } = [KDRSagaMapPropsZoneType.ZoneA, KDRSagaMapPropsZoneType.ZoneB];

    public List<KDRSagaMapPropsZone> zoneObjects { get; } = [];

    public void OnSegmentIndexChanged(KDRSagaMapPropsDefinitions? definitions, int seed, int segmentIndex, int firstLevelIndex)
    {
        zoneObjects.Clear();
        foreach (KDRSagaMapPropsZoneType zoneType in zoneTypes)
            if (definitions?.GetZoneObjectForZoneType(segmentType, zoneType, seed, segmentIndex, firstLevelIndex) is { } zone) zoneObjects.Add(zone);
        Stage.Mark();
    }
}

/// <summary>Draws the props of all elements together: what stands lower is in front, whichever element it belongs to.</summary>
internal sealed class PropsLayer(KDREventsHubSagaMapProceduralVerticalScroller scroller) : Element
{
    private readonly SceneryPainter scenery = new();

    protected override void Draw(Painter painter)
    {
        if (scroller.Scenery is not { } landscape) return;
        scenery.Begin(painter, scroller.View);
        for (int i = 0; i < scroller.SpawnedElements.Count; i++)
        {
            KDREventsHubSagaMapScrollerElement element = scroller.SpawnedElements[i];
            foreach (KDRSagaMapPropsZone zone in element.propsGroup.zoneObjects) scenery.Add(zone.Plot, element.AnchoredPosition.Y);
        }
        scenery.Finish(landscape, height: 0);
    }
}
