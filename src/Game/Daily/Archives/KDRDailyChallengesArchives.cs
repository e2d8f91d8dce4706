/*
 * Keeps a record for each day, grouped in month archives that are made when first needed. Reading
 * a status creates nothing, while the marking methods and SetDataForDay go through RecordOf, which
 * creates the month and the day. The totals are kept beside the records, so a win has to be
 * entered through SetDataForDay to be counted.
 */
namespace Game.Daily;

/// <summary>Every day on which the player has met a challenge.</summary>
public sealed partial class KDRDailyChallengesArchives
{
    /// <summary>
    /// The list keeps its keys sorted, so the last one is the newest month.
    /// </summary>
    private readonly SortedList<DateTime, KDRDailyChallengesMonthArchive> archivedMonths = []; // by their first days

    public int totalChallengesCompleted { get; private set; }

    public int totalChallengesCompletedOnTime { get; private set; }

    public int totalChallengesCompletedLate => totalChallengesCompleted - totalChallengesCompletedOnTime;

    /// <summary>
    /// Kept apart from the list, since loading needs it as a starting point before any month is
    /// there. It only moves back, until the data is cleared.
    /// </summary>
    public DateTime? oldestMonthOnRecord { get; private set; }

    public DateTime? newestMonthOnRecord => archivedMonths.Count > 0 ? archivedMonths.Keys[^1] : null;

    /// <summary>
    /// A mere look at a challenge is enough, because it creates the month.
    /// </summary>
    public bool hasPlayedAnyChallenges => oldestMonthOnRecord is not null;

    public bool hasCompletedAnyChallenges => totalChallengesCompleted > 0;

    public KDRDailyChallengesMonthArchive? GetArchiveForMonth(DateTime date, bool create = false)
    {
        DateTime first = KDRUtil.GetFirstDayOfMonth(date);
        // Without create, a missing month comes back as null.
        if (archivedMonths.TryGetValue(first, out KDRDailyChallengesMonthArchive? month) || !create) return month;
        NoteMonth(first);
        return archivedMonths[first] = new(GetMaxNumCrownsForMonth(first));
    }

    public KDRDailyChallengesDayArchive? GetArchiveForDay(DateTime date, bool create = false) => GetArchiveForMonth(date, create)?.GetArchiveForDay(date.Day, create);

    public KDRDailyChallengeStatus GetStatusForDay(DateTime date) => GetArchiveForDay(date)?.status ?? KDRDailyChallengeStatus.NeverAttempted;

    public bool HasChallengeBeenCompleted(DateTime date) => GetStatusForDay(date).IsCompleted;

    public void MarkChallengeViewed(DateTime date) => RecordOf(date).Improve(KDRDailyChallengeStatus.Viewed);

    /// <summary>With the deal on the table.</summary>
    public void MarkChallengeAttempted(DateTime date)
    {
        // Improve never lowers a status, so a solved day that is begun again keeps its crown and
        // only the count below goes up.
        RecordOf(date).Improve(KDRDailyChallengeStatus.Attempted);
        RecordOf(date).attemptedGameTypes[DealType(fromCurrentDeal: true)]++;
    }

    /// <param name="fromCurrentDeal">With the rules of the deal on the table, or else with those of the settings.</param>
    public int GetNumTimesDealAttempted(DateTime date, bool fromCurrentDeal) => RecordOf(date).attemptedGameTypes[DealType(fromCurrentDeal)];

    /// <summary>For a win. What the day has had before stays where it was better.</summary>
    public void SetDataForDay(DateTime day, KDRDailyChallengeStatus status, int score, int time, int moves)
    {
        KDRDailyChallengesDayArchive record = RecordOf(day);
        // This must be asked before Improve gives the day its crown, or no win would be counted. A
        // further win on a solved day leaves the totals alone.
        if (!record.hasBeenCompleted)
        {
            totalChallengesCompleted++;
            if (status.IsJeweled) totalChallengesCompletedOnTime++;
        }
        record.Improve(status, score, time, moves);
    }

    public void ClearAllData()
    {
        archivedMonths.Clear();
        totalChallengesCompleted = totalChallengesCompletedOnTime = 0;
        oldestMonthOnRecord = null;
    }

    /// <summary>
    /// Even a question asked through this leaves an empty record behind.
    /// </summary>
    private KDRDailyChallengesDayArchive RecordOf(DateTime date) => GetArchiveForDay(date, create: true)!; // it is made if need be

    private void NoteMonth(DateTime first)
    {
        if (oldestMonthOnRecord is null || first < oldestMonthOnRecord) oldestMonthOnRecord = first;
    }

    /// <summary>
    /// Without a manager it is 0, which fits the single counter that a day record then has.
    /// </summary>
    private static int DealType(bool fromCurrentDeal) => KDRDailyChallengesManager.instance?.GetDailyChallengeDealTypeIndex(fromCurrentDeal) ?? 0;
}
