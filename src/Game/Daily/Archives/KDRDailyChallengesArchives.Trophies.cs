/*
 * Counts crowns from the month archives and derives trophies from the counts whenever they are
 * asked for, so no trophy is stored. Bronze and silver have fixed limits, while gold needs every
 * day of the month, from 28 to 31. GetCurrentTrophyForMonth tests gold first, as a full month
 * meets the lower limits too.
 */
using static Game.Daily.KDRDailyChallengeTrophyType;

namespace Game.Daily;

// A crown for each solved day, a trophy for each month with enough of them. Any date stands for its month.
public sealed partial class KDRDailyChallengesArchives
{
    public const int NUM_CROWNS_FOR_BRONZE_TROPHY = 10, NUM_CROWNS_FOR_SILVER_TROPHY = 20;

    /// <summary>
    /// Creating and loading a month archive also rely on this as the month's length.
    /// </summary>
    public static int GetMaxNumCrownsForMonth(DateTime month) => DateTime.DaysInMonth(month.Year, month.Month);

    /// <summary>-1 for none.</summary>
    public static int GetNumCrownsNeededForTrophy(KDRDailyChallengeTrophyType trophy, DateTime month) => trophy switch
    {
        Bronze => NUM_CROWNS_FOR_BRONZE_TROPHY,
        Silver => NUM_CROWNS_FOR_SILVER_TROPHY,
        Gold => GetMaxNumCrownsForMonth(month),
        _ => -1,
    };

    /// <summary>
    /// A month without an archive gives 0 and is not created by the question.
    /// </summary>
    public int GetNumEarnedCrownsForMonth(DateTime month, bool jeweledOnly = false) => GetArchiveForMonth(month)?.GetNumCrownsEarned(jeweledOnly) ?? 0;

    /// <param name="progressModifier">As if the month had so many more crowns.</param>
    public KDRDailyChallengeTrophyType GetCurrentTrophyForMonth(DateTime month, int progressModifier = 0) =>
        (GetNumEarnedCrownsForMonth(month) + progressModifier) switch
        {
            var crowns when crowns >= GetMaxNumCrownsForMonth(month) => Gold,
            >= NUM_CROWNS_FOR_SILVER_TROPHY => Silver,
            >= NUM_CROWNS_FOR_BRONZE_TROPHY => Bronze,
            _ => None,
        };

    /// <summary>
    /// Relies on the enum running from None up to Gold: 12 crowns are Bronze, so Silver is next.
    /// After Gold there is nothing left, hence None.
    /// </summary>
    public KDRDailyChallengeTrophyType GetNextTrophyForMonth(DateTime month) => GetCurrentTrophyForMonth(month) is not Gold and var trophy ? trophy + 1 : None;

    /// <summary>
    /// A month counts once, whatever its trophy, and the running month counts as soon as it reaches
    /// bronze.
    /// </summary>
    public int GetTotalNumberOfTrophiesEarned() => archivedMonths.Keys.Count(month => GetCurrentTrophyForMonth(month) != None);

    /// <summary>Null for none.</summary>
    public DateTime? GetLatestMonthWithTrophy(DateTime now) =>
        archivedMonths.Keys.Where(month => month <= now && GetCurrentTrophyForMonth(month) != None).Max(month => (DateTime?)month);

    public int GetTotalNumberOfCrownsEarned() => archivedMonths.Values.Sum(month => month.GetNumCrownsEarned(jeweledOnly: false));

    /// <summary>
    /// A part of the total above: 12 crowns with 5 won on time add 12 there and 5 here.
    /// </summary>
    public int GetNumberOfJeweledCrowns() => archivedMonths.Values.Sum(month => month.GetNumCrownsEarned(jeweledOnly: true));
}
