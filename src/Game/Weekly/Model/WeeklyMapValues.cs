using Game.Events;
using Game.LevelMap;

namespace Game.Weekly;

/// <summary>Stricter than a holiday's: the stretch without blockers is always checked, and a blocker may not fall on a badge or a
/// card even inside it.</summary>
internal sealed record WeeklyMapValues(
    int numberOfNodes, IReadOnlyList<int> badgeLevels, IReadOnlyList<int> decorationLevels, KDRSagaMapBlockerDefinition blockerDefinition)
    : HolidayMapValues(numberOfNodes, badgeLevels, decorationLevels, blockerDefinition)
{
    protected override KDRSagaMapBlockerDefinition ReadBlocker(int levels, List<int> badges, List<int> decorations)
    {
        List<BlockerExcludeRange> excluded = [];
        if (blockerDefinition.excludedBlockerLevels.Count > 0) excluded.Add(ReadExcludedRange(levels));
        else KDRLogger.LogError("The weekly map has no stretch without blockers, so none is read from the remote values");
        int distance = ReadDistance(levels);
        RequireFreeLevels(Rule(distance, []), levels, badges, decorations);
        return Rule(distance, excluded);
    }
}
