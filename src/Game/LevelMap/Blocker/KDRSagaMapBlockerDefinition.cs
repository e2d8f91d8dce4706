namespace Game.LevelMap;

/// <summary>Where a blocker goes that would stand among excluded levels.</summary>
public enum BlockerExclusionMode { SkipPosition = 0, NextLevel = 1 }

/// <summary>Both ends belong to it.</summary>
public readonly record struct BlockerExcludeRange(int startLevel, int endLevel)
{
    public bool Contains(int level) => startLevel <= level && level <= endLevel;
}

/// <summary>At which levels of an event the player has to wait.</summary>
public sealed class KDRSagaMapBlockerDefinition
{
    /// <summary>0 or less for a map without blockers.</summary>
    public int blockerLevelsDistance { get; set; } = -1;

    public BlockerExclusionMode blockerExclusionMode { get; set; }

    public List<BlockerExcludeRange> excludedBlockerLevels { get; set; } = [];

    /// <summary>Where the map puts the next blocker of a player who has reached a level. Each range is looked at once.</summary>
    public int GetBlockerTargetLevel(int highestLevel)
    {
        int distance = blockerLevelsDistance, target = ((highestLevel - 1) / distance + 1) * distance + 1;
        foreach (BlockerExcludeRange range in excludedBlockerLevels)
        {
            if (!range.Contains(target)) continue;
            if (blockerExclusionMode == BlockerExclusionMode.SkipPosition) target = (range.endLevel / distance + 1) * distance + 1;
            else if (blockerExclusionMode == BlockerExclusionMode.NextLevel) target = range.endLevel + 1;
        }
        return target;
    }

    /// <summary>For checking remote values. With excluded ranges it is not the map's own rule: it counts on from each blocker.</summary>
    public List<int> GetBlockerLevelsForFiniteSagaMap(int totalLevels)
    {
        List<int> levels = [];
        if (blockerLevelsDistance <= 0) return levels;
        for (int level = blockerLevelsDistance + 1; level <= totalLevels; level += blockerLevelsDistance)
        {
            level = MovedOutOfExclusion(level);
            if (level >= totalLevels) break;
            levels.Add(level);
        }
        return levels;
    }

    /// <summary>Such as "20,25;40,42;".</summary>
    public string CreateFormattedBlockerExclusionRangesString(char levelDivider, char pairDivider) =>
        string.Concat(excludedBlockerLevels.Select(range => $"{range.startLevel}{levelDivider}{range.endLevel}{pairDivider}"));

    public static List<BlockerExcludeRange> FormatBlockerExclusionRangesFromString(string text, char levelDivider, char pairDivider) =>
    [
        .. text.Split(pairDivider).Select(pair => pair.Split(levelDivider)).Where(levels => levels.Length == 2)
            .Select(levels => new BlockerExcludeRange(levels[0].ToInt32(), levels[1].ToInt32())),
    ];

    private int MovedOutOfExclusion(int level)
    {
        int index = excludedBlockerLevels.FindIndex(range => range.Contains(level));
        if (index < 0) return level;
        return blockerExclusionMode switch
        {
            BlockerExclusionMode.NextLevel => excludedBlockerLevels[index].endLevel + 1,
            BlockerExclusionMode.SkipPosition => level + blockerLevelsDistance,
            _ => level,
        };
    }
}
