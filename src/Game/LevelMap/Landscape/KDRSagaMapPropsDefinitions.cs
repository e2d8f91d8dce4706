using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The side of an element that its path leaves free.</summary>
public enum KDRSagaMapSegmentType { NONE = -1, Left = 0, Right = 1 }

/// <summary>The places for props in an element, from left to right.</summary>
public enum KDRSagaMapPropsZoneType { ZoneA, ZoneB, ZoneC, ZoneD, ZoneE, ZoneF, ZoneG, ZoneH }

/// <summary>Which props may stand beside which levels.</summary>
/// <param name="levelRangePropsSets">In ascending order; at least one.</param>
public sealed record KDRSagaMapPropsDefinitions(Scenery scenery, KDRSagaMapPropsSetLevelRange[] levelRangePropsSets)
{
    public static readonly IReadOnlyList<KDRSagaMapPropsZoneType> SceneryZones = Enum.GetValues<KDRSagaMapPropsZoneType>()[..Scenery.Columns];

    private const int Variants = 3;

    /// <summary>After so many levels the ranges begin again; never at 0.</summary>
    public int loopLevelIndex { get; init; } = 30;

    /// <summary>A row of plots for each element, a zone for each column.</summary>
    public static KDRSagaMapPropsDefinitions Of(Scenery scenery)
    {
        return new(scenery, [.. Enumerable.Range(0, Scenery.Rows + 1).Select(Range)])
        {
            loopLevelIndex = Scenery.Rows * ElementTemplate.AMOUNT_OF_ITEMS_IN_SAGA_MAP_ELEMENT,
        };

        KDRSagaMapPropsSetLevelRange Range(int element)
        {
            var row = new KDRSagaMapPropsSet([.. SceneryZones.Select(zone => Zone(element % Scenery.Rows, zone))]);
            return new(row, row, KDREventsHubSagaMapProceduralVerticalScroller.GetStartingNodeIndexBasedOnElementIndex(element));
        }

        KDRSagaMapPropsZoneTypeDefinition Zone(int row, KDRSagaMapPropsZoneType zone) => new(zone,
            [.. Enumerable.Range(0, Variants).Select(variant => new KDRWeightedSagaMapPropsZone(new(() => scenery.PlotAt(row, (int)zone, variant))))]);
    }

    /// <summary>The first range also serves the levels below its start.</summary>
    public KDRSagaMapPropsSetLevelRange GetPropsSetForLevelIndex(int levelIndex)
    {
        if (loopLevelIndex != 0) levelIndex %= loopLevelIndex;
        int range = 0;
        while (range + 1 < levelRangePropsSets.Length && levelRangePropsSets[range + 1].startLevelIndex <= levelIndex) range++;
        return levelRangePropsSets[range];
    }

    public KDRSagaMapPropsZone? GetZoneObjectForZoneType(
        KDRSagaMapSegmentType segmentType, KDRSagaMapPropsZoneType zoneType, int seed, int sectionIndex, int firstLevelIndex) =>
        GetPropsSetForLevelIndex(firstLevelIndex).GetPropsSetForSegmentType(segmentType)?.GetZoneObjectForZoneType(zoneType, seed, sectionIndex);
}

public sealed record KDRSagaMapPropsSetLevelRange(KDRSagaMapPropsSet? leftPropsSet, KDRSagaMapPropsSet? rightPropsSet, int startLevelIndex)
{
    public KDRSagaMapPropsSet? GetPropsSetForSegmentType(KDRSagaMapSegmentType segmentType) => segmentType switch
    {
        KDRSagaMapSegmentType.Left => leftPropsSet,
        KDRSagaMapSegmentType.Right => rightPropsSet,
        _ => null,
    };
}

public sealed record KDRSagaMapPropsSet(KDRSagaMapPropsZoneTypeDefinition[] zoneDefinitions)
{
    /// <summary>An odd section and the one after it draw with the same seed.</summary>
    public KDRSagaMapPropsZone? GetZoneObjectForZoneType(KDRSagaMapPropsZoneType zoneType, int seed, int sectionIndex) =>
        Array.Find(zoneDefinitions, definition => definition.zoneType == zoneType)?.zones
            .GetRandomItem(new SceneryDice(seed + sectionIndex / 2 + sectionIndex % 2))?.zone;
}

public sealed record KDRSagaMapPropsZoneTypeDefinition(KDRSagaMapPropsZoneType zoneType, KDRSagaMapPropsZoneWeightedList zones);

public sealed class KDRSagaMapPropsZoneWeightedList : KDRWeightedList<KDRWeightedSagaMapPropsZone>;

public sealed record KDRWeightedSagaMapPropsZone(KDRSagaMapPropsZone zone, int weight = 1) : KDRIWeightedItem;

/// <summary>What fills one zone. It never changes, so any number of elements share it, and nothing has to be pooled.</summary>
public sealed class KDRSagaMapPropsZone(Func<Plot> lay)
{
    public Plot Plot => field ??= lay();
}
