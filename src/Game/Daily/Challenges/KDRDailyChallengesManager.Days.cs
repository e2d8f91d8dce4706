namespace Game.Daily;

// Which days are open: this month and the one before, and the coming week.
public abstract partial class KDRDailyChallengesManager
{
    public const int NUM_VIEWABLE_MONTHS = 2, NUM_FUTURE_DAYS = 7;

    /// <summary>The current one included; more during a campaign.</summary>
    public static int numViewableMonths => instance?.dailyChallengeCampaign.availableMonths ?? NUM_VIEWABLE_MONTHS;

    /// <summary>The deal on the table, if it is a challenge.</summary>
    private static KDRDealBase? CurrentChallenge => Logic.currDealBase is { type: KDRDealBase.Type.Daily } deal ? deal : null;

    public static bool IsDateInFutureWindow(DateTime date, DateTime currentTime) => (date.Date - currentTime.Date).Days is > 0 and <= NUM_FUTURE_DAYS;

    public static bool CanViewMonth(DateTime date, DateTime currentTime) => KDRUtil.GetFirstDayOfMonth(date) is var first && first > currentTime
        ? IsDateInFutureWindow(first, currentTime)
        : KDRUtil.GetMonthDifference(date, currentTime) < numViewableMonths;

    public static bool IsChallengeAvailable(DateTime date, DateTime currentTime) =>
        CanViewMonth(date, currentTime) && (date.Date <= currentTime.Date || IsDateInFutureWindow(date, currentTime));

    public static bool CanPlayChallenge(DateTime date, DateTime currentTime) => IsChallengeAvailable(date, currentTime);

    public static bool CanViewLeaderboardForChallenge(DateTime date, DateTime currentTime) => IsChallengeAvailable(date, currentTime);

    /// <param name="date">None is any day.</param>
    public static bool IsChallengeInProgress(DateTime? date = null) =>
        Logic.IsGameInProgress() && CurrentChallenge is { } deal && (date is null || date.Value.Date == deal.date);

    public static string FormatDailyChallengeDateRegionAware(DateTime date) => KDRUtil.GetCultureAppropriateDateTimeString(date);

    /// <summary>The place for a game that shows a video before a day of the coming week.</summary>
    public virtual bool ShouldShowRVForDate(DateTime date) => false;

    /// <summary>And for one that offers such a day after a won challenge.</summary>
    public virtual bool ShouldShowFutureDCEndGamePopup(KDRDealBase deal) => false;

    /// <summary>Playing that day would only begin the game on the table again.</summary>
    public virtual bool DateIsValidReplay(DateTime date) => IsChallengeInProgress(date);

    public bool HasUnplayedDailyChallengesAvailable() => !archives.HasChallengeBeenCompleted(archives.GetNextAvailableDailyChallengeDate(Now, Now));
}
