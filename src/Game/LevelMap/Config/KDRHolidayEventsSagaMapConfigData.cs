/*
 * Turns a holiday's theme and its lists of badge and decoration levels into the data its map
 * reads. The constructor first fills the looks by level number, then UpdateSpecialNodeLocations
 * derives the node type of each such level from those dictionaries. Levels in neither list get no
 * entry.
 */
using Game.EventArt;
using NodeType = Game.LevelMap.KDREventsHubSagaMapNodeButtonBase.NodeType;

namespace Game.LevelMap;

/// <summary>A path over drifting hills, with badges and decoration cards.</summary>
public class KDRHolidayEventsSagaMapConfigData : KDREventsHubSagaMapConfigData
{
    public KDRHolidayEventsSagaMapConfigData(
        KDREventsHubSagaMapWorldSpaceController controller, KDREventsHubSagaMapDefinitions definitions, KDREventMapTheme theme,
        KDRSagaMapBlockerDefinition blocker, int totalNumLevels, IReadOnlyList<int> badgeLevels, IReadOnlyList<int> decorationLevels)
        : base(controller, definitions, PathOf(theme), blocker, totalNumLevels)
    {
        markerSprite = theme.palette.Marker();
        backgroundSprite = theme.mapBackgroundSprite;
        blockerTheme = new SpiderSagaMapBlockerTheme(theme.palette.GateColor());
        baseNodeConfigData = new(theme);
        AddBadges(theme.palette, badgeLevels);
        // Cards count from 0, whereas AddBadges numbers badges from 1. If a level is listed twice,
        // the later card replaces the earlier.
        for (int i = 0; i < decorationLevels.Count; i++) decorationNodeLevelConfigData[decorationLevels[i]] = new(theme, index: i);
        // Has to follow both fillings, since it reads the keys of the two dictionaries. The call
        // is virtual: an override in a subclass would run before that subclass's constructor body.
        UpdateSpecialNodeLocations();
    }

    public HolidayEventBaseNodeConfigData baseNodeConfigData { get; set; }

    /// <summary>By level number.</summary>
    public Dictionary<int, SagaMapDecorationNodeConfigData> decorationNodeLevelConfigData { get; } = [];

    public Scenery? backgroundSprite { get; set; }

    public override string GetSettingsEntryPoint() => KDRAnalyticsKeys.GameLocation.HOLIDAY_EVENT_SAGA_MAP;

    public override void UpdateSpecialNodeLocations()
    {
        // Badges go first so that decorations win. If level 20 is in both lists, it is entered as
        // a badge, logged as an error and then turned into a decoration; its badge look stays in
        // the dictionary.
        base.UpdateSpecialNodeLocations();
        foreach (int level in decorationNodeLevelConfigData.Keys)
        {
            if (badgeNodeLevelConfigData.ContainsKey(level))
                KDRLogger.LogErrorFormat("There are overlapping badge and decoration nodes in this holiday event instance at level {0}!", level);
            specialNodeLocations[level] = NodeType.Decoration;
        }
    }

    /// <summary>In the dark the path is a little brighter than its ground, but never as bright as its filled part.</summary>
    private static MapPathConfigData PathOf(KDREventMapTheme theme) =>
        new(theme.mapPathColor, theme.mapPathFilledColor) { pathBaseColorInTheDark = theme.palette["ridge1"] * Color.Lerp(Color.White, EventImage.Night, 0.5f) };
}
