/*
 * Holds the standard layout of a holiday map and can derive another from remote values.
 * WithRemoteValues reads the length first, then badges, decorations and the blocker, because each
 * step is checked against the results of those before it. The checks throw an InvalidDataException
 * through Require or Clash; WithRemoteValues catches it, logs it and returns the unchanged record.
 * The reading methods therefore never need to undo anything: the new record is made only when all
 * have passed.
 */
using Game.LevelMap;

namespace Game.Events;

/// <summary>How long a holiday's map is, and where its badges, cards and blockers stand.</summary>
public record HolidayMapValues(
    int numberOfNodes, IReadOnlyList<int> badgeLevels, IReadOnlyList<int> decorationLevels, KDRSagaMapBlockerDefinition blockerDefinition)
{
    private const int NoBlocker = -1;
    private const string DistanceKey = "saga_map_blocker_level_distance";
    private const string ExcludeStartKey = "saga_map_blocker_exclude_start_level", ExcludeEndKey = "saga_map_blocker_exclude_end_level";

    /// <summary>The makers' remote values hold all or not at all: with one mistake among them, these stay.</summary>
    /// <param name="mostLevels">What the lists of objectives have for a week.</param>
    public HolidayMapValues WithRemoteValues(int mostLevels)
    {
        try
        {
            // Read first because it is the upper bound for everything below. At least one level is
            // required, and at most as many as there are objectives.
            int levels = ReadWithin("saga_map_number_of_nodes", numberOfNodes, 1, mostLevels);
            List<int> badges = ReadLevels("badge", badgeLevels, 1, levels, badges: []);
            // Neither the first nor the last level can hold a card: on a map of 12 levels, 2 to 11
            // are allowed.
            List<int> decorations = ReadLevels("decoration", decorationLevels, 2, levels - 1, badges);
            return new(levels, badges, decorations, ReadBlocker(levels, badges, decorations));
        }
        catch (InvalidDataException mistake)
        {
            KDRFirebaseCrashlyticsHandler.LogException(mistake);
            return this;
        }
    }

    private static List<int> ReadLevels(string what, IReadOnlyList<int> standard, int lowest, int highest, List<int> badges)
    {
        List<int> levels = [];
        // The standard list sets how many keys are read, numbered from 1, such as
        // "saga_map_badge_1_level". Standard levels are checked like remote ones: if the map
        // shrinks to 10 and a badge's value is still 12, the whole remote set is refused.
        foreach (int standardLevel in standard)
        {
            string key = $"saga_map_{what}_{levels.Count + 1}_level";
            int level = ReadWithin(key, standardLevel, lowest, highest);
            // For the first level the list is empty and LastOrDefault gives 0, so 1 passes. After
            // 5 and 10, another 10 fails.
            Require(level > levels.LastOrDefault(), key, level, "is invalid! Make sure these values are defined in unique ascending order.");
            Require(!badges.Contains(level), key, level, " was already assigned to one of the badges. Make sure all values only exist once");
            levels.Add(level);
        }
        return levels;
    }

    protected virtual KDRSagaMapBlockerDefinition ReadBlocker(int levels, List<int> badges, List<int> decorations)
    {
        int distance = ReadDistance(levels);
        if (distance == NoBlocker) return blockerDefinition;
        KDRSagaMapBlockerDefinition rule = Rule(distance, [ReadExcludedRange(levels)]);
        RequireFreeLevels(rule, levels, badges, decorations);
        return rule;
    }

    /// <summary>
    /// Only the distance and the ranges are replaced; the exclusion mode always comes from the
    /// standard blocker.
    /// </summary>
    protected KDRSagaMapBlockerDefinition Rule(int distance, List<BlockerExcludeRange> excluded) =>
        new() { blockerLevelsDistance = distance, blockerExclusionMode = blockerDefinition.blockerExclusionMode, excludedBlockerLevels = excluded };

    protected int ReadDistance(int levels)
    {
        int distance = Read(DistanceKey, blockerDefinition.blockerLevelsDistance);
        // The && binds first, so -1 passes on its own, and otherwise 1 to levels - 1: with 12
        // levels, 11 passes while 0 and 12 fail.
        Require(distance == NoBlocker || distance > 0 && distance < levels,
            DistanceKey, distance, "is outside the range expected: -1 for no blocker or a value greater than 1.");
        return distance;
    }

    protected BlockerExcludeRange ReadExcludedRange(int levels)
    {
        // Only the first standard range serves as the default.
        BlockerExcludeRange standard = blockerDefinition.excludedBlockerLevels.FirstOrDefault();
        int start = Read(ExcludeStartKey, standard.startLevel), end = Read(ExcludeEndKey, standard.endLevel);
        Require(start >= 1 && start <= levels, ExcludeStartKey, start, "is outside the range.");
        Require(end >= 1 && end <= levels, ExcludeEndKey, end, "is outside the range.");
        // The end may equal the start. It is checked last, when both are known to lie on the map.
        Require(end >= start, ExcludeEndKey, end, $"invalid! Value must be greater than Start Level value: {start}.");
        return new(start, end);
    }

    /// <summary>No blocker may stand on a badge or a card.</summary>
    protected static void RequireFreeLevels(KDRSagaMapBlockerDefinition rule, int levels, List<int> badges, List<int> decorations)
    {
        // The blocker levels follow from the rule and the map's length, so a clash shows only
        // after they have been worked out.
        List<int> blocked = rule.GetBlockerLevelsForFiniteSagaMap(levels);
        if (blocked.Exists(badges.Contains)) throw Clash("was already assigned to one of the badges.");
        if (blocked.Exists(decorations.Contains)) throw Clash(" was already assigned to one of the decorations.");

        Exception Clash(string text) =>
            Mistake($"Value for \"{DistanceKey} : {rule.blockerLevelsDistance}\" {text} Make sure all values only exist once.");
    }

    private static int ReadWithin(string key, int standard, int lowest, int highest)
    {
        int value = Read(key, standard);
        Require(value >= lowest && value <= highest, key, value, $"is outside the range expected: [{lowest}, {highest}].");
        return value;
    }

    private static int Read(string key, int standard) => KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueInt(key, standard);

    private static void Require(bool holds, string key, int value, string otherwise)
    {
        if (!holds) throw Mistake($"Remote Config parameter \"{key} : {value}\" {otherwise}");
    }

    /// <summary>
    /// WithRemoteValues catches just this exception type; a mistake thrown as another would escape
    /// the fallback to the standard values.
    /// </summary>
    private static InvalidDataException Mistake(string text) => new($"{nameof(KDRFirebaseRemoteConfig)}: {text}");
}
