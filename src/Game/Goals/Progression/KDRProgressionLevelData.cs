using static Game.Goals.KDRGameWonExpResult;

namespace Game.Goals;

/// <summary>What a win pays and what each level costs.</summary>
public class KDRProgressionLevelData
{
    public uint expEarnedOnGameWon { get; set; }

    public uint firstWinOfTheDayExpBonus { get; set; } = 100;

    public uint fifthWinOfTheDayExpBonus { get; set; } = 100;

    public uint tenthWinOfTheDayExpBonus { get; set; } = 100;

    public uint flatWinExpBonus { get; set; } = 50;

    /// <summary>Every so many levels are celebrated.</summary>
    public uint significantLevelUpInterval { get; set; } = 50;

    /// <summary>By level: what a player must gather on the level below. Levels start at 1, and the last entry holds for all
    /// that follow.</summary>
    public uint[] levelData { get; set; } = [1];

    public virtual uint GetExpEarnedOnGameWon() => expEarnedOnGameWon;

    public uint GetExperiencePointsNeededForLevel(uint level) => levelData[Math.Min(level, levelData.Length - 1)];

    public ulong GetTotalExperiencePointsNeededForLevel(uint level)
    {
        uint lastListed = Math.Min(level, (uint)levelData.Length - 1);
        ulong total = (ulong)(level - lastListed) * levelData[^1];
        for (int i = 0; i <= lastListed; i++) total += levelData[i];
        return total;
    }

    public uint GetNthWinOfTheDayBonusXp(BonusType type) => type switch
    {
        BonusType.FirstWinOfTheDay => firstWinOfTheDayExpBonus,
        BonusType.FifthWinOfTheDay => fifthWinOfTheDayExpBonus,
        BonusType.TenthWinOfTheDay => tenthWinOfTheDayExpBonus,
        _ => 0,
    };
}

/// <param name="dailyExperiencePointBonuses">By the number of days in a row; the last entry holds for all that follow.</param>
public sealed record KDRDailyLoginBonusData(uint[] dailyExperiencePointBonuses)
{
    public uint GetBonusExperienceForDaysLoggedIn(int days) =>
        dailyExperiencePointBonuses[Math.Clamp(days, 0, dailyExperiencePointBonuses.Length - 1)];
}
