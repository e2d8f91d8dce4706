/*
 * Gives a holiday run its own map: length, badge and decoration levels, and blocker. Both
 * constructors fill it through HandleEventStarted, so a stored run begins with the defaults and
 * LoadMyData then lays the saved values over them. Saving writes the lists as divided text next to
 * the base class's data. The archive types at the end tie the shared archive code to this instance
 * and its reward status.
 */
using Game.LevelMap;

namespace Game.Events;

/// <summary>One holiday week. Its map is fixed when it starts, whatever the makers change afterwards.</summary>
public sealed class KDRHolidayEventInstance : LevelEventInstance<KDRHolidayEventDefinition, KDRHolidayEventRewards, KDRHolidayEventRewardsStatus>
{
    /// <summary>
    /// Part of the save format, so saving and loading must use the same pair. Split at another
    /// character, a stored "5,10" would be one piece that is no number, and would load as 0.
    /// </summary>
    private const char LevelDivider = ',', RangeDivider = ';';

    public KDRHolidayEventInstance(KDRHolidayEventDefinition definition, HolidayMapValues defaults) : base(definition) => HandleEventStarted(defaults);

    public KDRHolidayEventInstance(Func<int, KDRHolidayEventDefinition?> getDefinitionById, HolidayMapValues defaults)
        : base(getDefinitionById, defaults.numberOfNodes) => HandleEventStarted(defaults);

    public IReadOnlyList<int> badgeLevels { get; private set; } = [];

    public IReadOnlyList<int> decorationLevels { get; private set; } = [];

    public KDRSagaMapBlockerDefinition blockerDefinition { get; private set; } = new();

    /// <summary>What is no number is 0.</summary>
    public static List<int> FormatListOfLevelsFromString(string text, char divider) =>
        [.. text.Split(divider).Select(piece => int.TryParse(piece, out int level) ? level : 0)];

    /// <summary>
    /// The lists are copied, but the blocker definition is the same object as in the values.
    /// </summary>
    public void HandleEventStarted(HolidayMapValues values) => (numberOfNodes, badgeLevels, decorationLevels, blockerDefinition) =
        (values.numberOfNodes, [.. values.badgeLevels], [.. values.decorationLevels], values.blockerDefinition);

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString("BadgeLevels", string.Join(LevelDivider, badgeLevels));
        writer.SetString("DecorationLevels", string.Join(LevelDivider, decorationLevels));
        writer.SetInt("BlockerDistance", blockerDefinition.blockerLevelsDistance);
        writer.SetInt("BlockerExclusionMode", (int)blockerDefinition.blockerExclusionMode);
        writer.SetString("BlockerExclusionLevels", blockerDefinition.CreateFormattedBlockerExclusionRangesString(LevelDivider, RangeDivider));
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // A missing or empty text gives null, and the list set by the constructor stays.
        badgeLevels = ReadLevels(reader, "BadgeLevels") ?? badgeLevels;
        decorationLevels = ReadLevels(reader, "DecorationLevels") ?? decorationLevels;
        // A new object instead of changes to the old one, which is shared with the values given to
        // HandleEventStarted and would change there too.
        blockerDefinition = new()
        {
            blockerLevelsDistance = reader.GetIntBetween("BlockerDistance", -1, CheckedReads.MostLevels, -1),
            blockerExclusionMode = (BlockerExclusionMode)reader.GetInt("BlockerExclusionMode", 0),
            excludedBlockerLevels = KDRSagaMapBlockerDefinition.FormatBlockerExclusionRangesFromString(
                reader.GetString("BlockerExclusionLevels", "") ?? "", LevelDivider, RangeDivider),
        };
        // One range that ends beyond MostLevels is enough to refuse the whole list, not just that
        // range.
        if (blockerDefinition.excludedBlockerLevels.Exists(range => range.endLevel > CheckedReads.MostLevels))
            blockerDefinition.excludedBlockerLevels = CheckedReads.Refuse<List<BlockerExcludeRange>>("BlockerExclusionLevels", []);
    }

    private static List<int>? ReadLevels(KDRIStorageReader reader, string key) =>
        reader.GetString(key, "") is { Length: > 0 } text ? FormatListOfLevelsFromString(text, LevelDivider) : null;
}

public sealed class KDRHolidayEventArchive : LevelEventArchive<KDRHolidayEventInstance>
{
    /// <summary>
    /// Null when the stored status is of another type; CreateEventRewardStatus makes the type this
    /// cast expects.
    /// </summary>
    public KDRHolidayEventRewardsStatus? rewardsStatusTyped => rewardsStatus as KDRHolidayEventRewardsStatus;

    protected override KDRIEventRewardsStatus CreateEventRewardStatus() => new KDRHolidayEventRewardsStatus();
}

public sealed class KDRHolidayEventArchiveCollection(string prefix) : KDREventArchiveCollection<KDRHolidayEventArchive, KDRHolidayEventInstance>(prefix)
{
    /// <summary>
    /// Comes back empty; the manager's CreateEventArchive fills it from the instance through
    /// SetDataTyped.
    /// </summary>
    public override KDRHolidayEventArchive CreatEventArchive() => new();
}
