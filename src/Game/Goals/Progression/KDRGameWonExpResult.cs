namespace Game.Goals;

/// <summary>The experience of one won game.</summary>
public sealed class KDRGameWonExpResult(uint baseExp)
{
    public enum BonusType { None = -1, FlatWinBonus, XpEvent, FirstWinOfTheDay, FifthWinOfTheDay, TenthWinOfTheDay }

    /// <param name="exp">Wraps around for an event that lowers the total.</param>
    public readonly record struct Bonus(BonusType type, uint exp);

    public uint baseExpAdded { get; } = baseExp;

    public List<Bonus> bonusesApplied { get; } = [];

    public static bool IsNthDayBonus(BonusType type) =>
        type is BonusType.FirstWinOfTheDay or BonusType.FifthWinOfTheDay or BonusType.TenthWinOfTheDay;

    public void AddBonus(BonusType type, uint exp) => bonusesApplied.Add(new(type, exp));

    public uint GetTotalExpApplied() => bonusesApplied.Aggregate(baseExpAdded, (total, bonus) => unchecked(total + bonus.exp));

    public bool HasBonusType(BonusType type) => bonusesApplied.Exists(bonus => bonus.type == type);

    public BonusType GetPriorityBonusType() => bonusesApplied.Select(bonus => bonus.type).DefaultIfEmpty(BonusType.None).Max();

    /// <summary>It was the day's first, fifth or tenth win.</summary>
    public bool HasExtraBonus() => IsNthDayBonus(GetPriorityBonusType());
}

/// <summary>One change of the player's experience; the amounts before and after it count within their level.</summary>
public sealed record KDRProgressionDelta(uint expAdded, uint startingLevel, uint startingExp, uint endingLevel, uint endingExp);
