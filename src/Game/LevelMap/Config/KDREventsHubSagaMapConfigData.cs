using Game.EventArt;
using NodeType = Game.LevelMap.KDREventsHubSagaMapNodeButtonBase.NodeType;

namespace Game.LevelMap;

public sealed record MapPathConfigData(Color pathBaseColor, Color pathFillColor)
{
    /// <summary>A road has an edge.</summary>
    public Color pathEdgeColor { get; init; } = Color.Clear;

    /// <summary>A path that is darker than its ground by day would vanish in dark mode.</summary>
    public Color pathBaseColorInTheDark { get; init; } = pathBaseColor;
}

/// <summary>All that makes one event's map different from another's. Every piece of the map reads it.</summary>
public class KDREventsHubSagaMapConfigData(
    KDREventsHubSagaMapWorldSpaceController sagaMapController, KDREventsHubSagaMapDefinitions sagaMapDefinitions,
    MapPathConfigData mapPathConfigData, KDRSagaMapBlockerDefinition blockerDefinition, int totalNumLevels)
{
    public KDREventsHubSagaMapWorldSpaceController sagaMapController { get; } = sagaMapController;
    public KDREventsHubSagaMapDefinitions sagaMapDefinitions { get; } = sagaMapDefinitions;
    public MapPathConfigData mapPathConfigData { get; } = mapPathConfigData;
    public virtual KDRSagaMapBlockerDefinition blockerDefinition { get; } = blockerDefinition;
    public int totalNumLevels { get; } = totalNumLevels;

    public EventPicture? markerSprite { get; set; }

    public KDRSagaMapBlockerTheme? blockerTheme { get; set; }

    /// <summary>By level number. A level without an entry is a normal one.</summary>
    public Dictionary<int, NodeType> specialNodeLocations { get; } = [];

    /// <summary>By level number.</summary>
    public Dictionary<int, KDREventsHubSagaMapBadgeNodeConfigData> badgeNodeLevelConfigData { get; } = [];

    /// <summary>How analytics call the map when the settings are opened from it.</summary>
    public virtual string? GetSettingsEntryPoint() => null;

    /// <summary>Call it when the looks of the special levels have been entered.</summary>
    public virtual void UpdateSpecialNodeLocations()
    {
        foreach (int level in badgeNodeLevelConfigData.Keys) specialNodeLocations[level] = NodeType.Badge;
    }

    public virtual KDREventsHubSagaMapBadgeNodeConfigData? GetBadgeNodeConfigIfAny(int level) => badgeNodeLevelConfigData.GetValueOrDefault(level);

    public virtual KDRSagaMapBlockerTheme? GetBlockerThemeIfAny() => blockerTheme;

    public virtual KDRSagaMapPropsDefinitions? GetPropsDefinitionsIfAny() => null;

    public virtual int GetPropsPlacementSeed() => 999;

    /// <param name="levels">Of the first badge, the second, and so on.</param>
    protected void AddBadges(EventTheme theme, IReadOnlyList<int> levels)
    {
        for (int i = 0; i < levels.Count; i++) badgeNodeLevelConfigData[levels[i]] = new(theme, badge: i + 1);
    }
}
