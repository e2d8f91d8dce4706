/*
 * Works out the range of days on offer and finds the ones in it that are still without a crown.
 * The range runs from the first day of the oldest viewable month to NUM_FUTURE_DAYS after the
 * current date. The searches step through days with Walk, which has no end of its own, and ask
 * HasChallengeBeenCompleted about each.
 */
using static Game.Daily.KDRDailyChallengesManager;

namespace Game.Daily;

// Which days can still be played.
public sealed partial class KDRDailyChallengesArchives
{
    /// <summary>
    /// The current month counts as one of the viewable ones: if there were 3, any day in May would
    /// give 1 March.
    /// </summary>
    public static DateTime GetOldestPlayableDate(DateTime from) => KDRUtil.GetFirstDayOfMonth(from).AddMonths(1 - numViewableMonths);

    /// <summary>The oldest playable date itself is left out.</summary>
    public static bool CheckIfDateIsPlayable(DateTime date) =>
        KDRServerTimeManager.instance?.currentTime is { } now && date > GetOldestPlayableDate(now) && date < now.AddDays(NUM_FUTURE_DAYS);

    /// <summary>Days without a crown: from one day forward to the end of the coming week, then backward.</summary>
    public List<DateTime> GetNextAvailableDailyChallengeDates(DateTime from, DateTime currentDate, int count, IEnumerable<DateTime>? datesToSkip = null)
    {
        DateTime futureLimit = currentDate.Date.AddDays(NUM_FUTURE_DAYS), pastLimit = GetOldestPlayableDate(currentDate);
        // A start before the range is replaced by today, not by the range's first day.
        DateTime start = from.Date < pastLimit ? currentDate.Date : from.Date;
        // The start is in both walks, and a start beyond the future limit leaves the first one
        // empty.
        IEnumerable<DateTime> days = Walk(start, 1).TakeWhile(day => day <= futureLimit)
            .Concat(Walk(start < futureLimit ? start : futureLimit, -1).TakeWhile(day => day >= pastLimit));
        // Except also drops repeats, so the start is not offered twice. Days are compared at
        // midnight, so a date to skip must have no time of day.
        return [.. days.Except(datesToSkip ?? []).Where(day => !HasChallengeBeenCompleted(day)).Take(count)];
    }

    /// <summary>The start itself when every day is solved.</summary>
    public DateTime GetNextAvailableDailyChallengeDate(DateTime from, DateTime currentDate) =>
        GetNextAvailableDailyChallengeDates(from, currentDate, count: 1).FirstOrDefault(from);

    /// <summary>
    /// The oldest date is not playable itself, so if it is the first open day going back,
    /// everything is done.
    /// </summary>
    public bool AreAllPlayableDatesCompleted() => GetMostRecentIncompleteDate(KDRDateTime.Today) <= GetOldestPlayableDate(KDRDateTime.Today);

    /// <summary>
    /// The current day is looked at first. The walk needs no lower limit, because a day without a
    /// record counts as open.
    /// </summary>
    public DateTime GetMostRecentIncompleteDate(DateTime current) => Walk(current, -1).First(day => !HasChallengeBeenCompleted(day));

    /// <summary>The month's last day without a crown.</summary>
    public DateTime? GetNextAvailableDailyChallengeDateInMonth(DateTime month)
    {
        DateTime last = KDRUtil.GetLastDayOfMonth(month), open = GetMostRecentIncompleteDate(last);
        return open >= GetOldestPlayableDate(last) ? open : null;
    }

    /// <summary>
    /// Months with records stay viewable after their days can no longer be played.
    /// </summary>
    public DateTime GetOldestViewableMonth(DateTime current) =>
        oldestMonthOnRecord is { } oldest && oldest < GetOldestPlayableDate(current) ? oldest : GetOldestPlayableDate(current);

    public static DateTime GetNewestViewableMonth(DateTime current) =>
        current.AddDays(NUM_FUTURE_DAYS) is var ahead && ahead.Month != current.Month ? ahead : current;

    /// <summary>
    /// Endless in either direction, so a caller has to stop it with TakeWhile, First or the like.
    /// </summary>
    private static IEnumerable<DateTime> Walk(DateTime start, int step) => Enumerable.InfiniteSequence(0, step).Select(days => start.AddDays(days));
}
