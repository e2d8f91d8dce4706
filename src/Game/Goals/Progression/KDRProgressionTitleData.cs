namespace Game.Goals;

/// <summary>The form of the player's titles. The numbers are stored.</summary>
public enum KDRGender { Unknown, Female, Male }

/// <param name="titleID">Saved as the player's choice. New players have 0.</param>
public sealed record KDRTitleData(int titleID, uint levelEarned, LocString femaleTitleID, LocString maleTitleID);

/// <summary>The titles, in the order of their levels. After the last one they come again, in a higher tier.</summary>
public sealed class KDRProgressionTitleData
{
    private readonly List<KDRTitleData> titles;
    private readonly Dictionary<uint, KDRTitleData> levelToTitlesDictionary = [];
    private readonly Dictionary<int, KDRTitleData> idToTitlesDictionary = [];

    /// <param name="titles">At least one.</param>
    public KDRProgressionTitleData(List<KDRTitleData> titles)
    {
        this.titles = titles;
        foreach (KDRTitleData title in titles) levelToTitlesDictionary[title.levelEarned] = idToTitlesDictionary[title.titleID] = title;
    }

    private uint TopLevel => titles[^1].levelEarned;

    public IReadOnlyList<KDRTitleData> GetAllTitles() => titles;

    public KDRTitleData GetTitleForIDOrDefault(int id) => idToTitlesDictionary.GetValueOrDefault(id, titles[0]);

    /// <summary>The one that is earned at exactly this level.</summary>
    public KDRTitleData? GetTitleForLevel(uint level, bool includeLooping) =>
        levelToTitlesDictionary.GetValueOrDefault(includeLooping && level > TopLevel ? (level - 1) % TopLevel + 1 : level);

    public List<KDRTitleData> GetTitlesAvailableForLevel(uint level) =>
        titles.FindAll(title => title.levelEarned <= level && levelToTitlesDictionary[title.levelEarned] == title);

    /// <summary>The one that a player of this level has earned last.</summary>
    public KDRTitleData? GetNewestTitleForLevel(uint playerLevel)
    {
        bool hasLooped = playerLevel > TopLevel;
        for (uint level = hasLooped ? playerLevel % TopLevel : playerLevel; level > 0; level--)
            if (levelToTitlesDictionary.TryGetValue(level, out KDRTitleData? title)) return title;
        return hasLooped ? titles[^1] : null;
    }

    /// <summary>The tier: how often a player of this level has earned the title, at least 1.</summary>
    public uint GetLevelForTitle(int titleId, uint playerLevel)
    {
        if (playerLevel <= TopLevel) return 1;
        return playerLevel / TopLevel + (playerLevel % TopLevel >= GetTitleForIDOrDefault(titleId).levelEarned ? 1u : 0);
    }
}
