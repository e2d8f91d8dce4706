/*
 * Holds what the weekly map needs to know about its levels: where badges and decorations stand,
 * which theme it wears and where blockers may come. The blocker rule is read through the
 * definitions, which prefer the running event's values to their own. The sealed subclass adds the
 * title, theme and decoration list that KDRSagaMapWorldSpaceController hands out.
 */
namespace Game.LevelMap;

/// <summary>A level that has both a badge and a card shows the badge. The blocker rule is asked anew each time.</summary>
public class KDRSagaMapConfigData(
    KDRSagaMapWorldSpaceController controller, KDRSagaMapDefinitions definitions, KDREventMapTheme theme,
    int totalNumLevels, IReadOnlyList<int> badgeLevels, IReadOnlyList<int> decorationLevels)
    : KDRHolidayEventsSagaMapConfigData(controller, definitions, theme, new(), totalNumLevels, badgeLevels, decorationLevels)
{
    public IReadOnlyList<int> badgeObtainLevels { get; } = badgeLevels;

    public override KDRSagaMapBlockerDefinition blockerDefinition => new()
    {
        blockerLevelsDistance = Definitions.GetBlockerLevelsDistance(),
        blockerExclusionMode = Definitions.GetBlockerExclusionMode(),
        excludedBlockerLevels = Definitions.GetBlockerExcludeLevels(),
    };

    /// <summary>
    /// The cast relies on the constructor, which accepts only KDRSagaMapDefinitions and passes them
    /// to the base class.
    /// </summary>
    private KDRSagaMapDefinitions Definitions => (KDRSagaMapDefinitions)sagaMapDefinitions;

    public override string GetSettingsEntryPoint() => KDRAnalyticsKeys.GameLocation.WEEKLY_EVENT_SAGAMAP;

    public override void UpdateSpecialNodeLocations()
    {
        // Runs before the base method, so that works without these entries: with badges on 5 and
        // 10 and decorations on 5 and 7, only 7 is left.
        foreach (int level in badgeObtainLevels) decorationNodeLevelConfigData.Remove(level);
        base.UpdateSpecialNodeLocations();
    }
}

/// <summary>
/// KDRSagaMapWorldSpaceController tests for this very type; with a plain KDRSagaMapConfigData it
/// gives no title or theme and skips its update.
/// </summary>
public sealed class KDRSagaMapWeeklyEventsConfigData(
    KDRSagaMapWorldSpaceController controller, KDRSagaMapDefinitions definitions, KDREventMapTheme theme,
    int totalNumLevels, IReadOnlyList<int> badgeObtainLevels, IReadOnlyList<int> decorationConfigs)
    : KDRSagaMapConfigData(controller, definitions, theme, totalNumLevels, badgeObtainLevels, decorationConfigs)
{
    public KDREventMapTheme mapTheme { get; } = theme;

    public LocString locationName { get; init; } = theme.palette.Name;

    public IReadOnlyList<int> decorationConfigs { get; } = decorationConfigs;
}
