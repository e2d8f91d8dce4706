/*
 * Turns what happens around daily challenges into analytics events and columns. Some methods send
 * an event themselves, while the Add methods only fill a dictionary that the caller sends. The
 * figures are read from the manager's archive at the moment of the call, so a win has to be
 * recorded before it is reported if it is to be counted. Without a manager, the figures that
 * depend on it are left out.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;

namespace Game.Daily;

/// <summary>What the makers learn about daily challenges.</summary>
internal static class DailyAnalytics
{
    public const string LastDealtKey = "last_daily_challenge_date";

    private static KDRDailyChallengesManager? Manager => KDRDailyChallengesManager.instance;

    public static void Log(string name) => LogEvent(FlurryAndTD, name);

    public static void BadgeFollowed() => LogEvent(TreasureData, DAILY_CHALLENGE_BADGE);

    public static void IntroductionShown() => LogEvent(Flurry, FTUE_DAILY);

    public static void RemindersTurnedOn(string activationType) => LogEvent(FlurryAndTD, TURNED_ON_DAILY_NOTIFICATIONS, ("Activation Type", activationType));

    /// <summary>
    /// Whatever is neither gold nor silver goes out as bronze, so call this only when a trophy has
    /// been earned.
    /// </summary>
    public static void TrophyEarned(KDRDailyChallengeTrophyType trophy) => Log(trophy switch
    {
        KDRDailyChallengeTrophyType.Gold => EARNED_GOLD_TROPHY,
        KDRDailyChallengeTrophyType.Silver => EARNED_SILVER_TROPHY,
        _ => EARNED_BRONZE_TROPHY,
    });

    public static void Dealt(KDRDealBase deal, bool isReplay)
    {
        if (deal.type != KDRDealBase.Type.Daily) return;
        // Without a manager the notifications are reported as off.
        LogEvent(Flurry, DAILY_DEAL_DEALT, ("Notifications", Manager?.notificationsEnabled == true ? "On" : "Off"), ("isReplay", isReplay ? "Yes" : "No"));
    }

    public static void AddCrowns(Dictionary<string, string> parameters)
    {
        if (Manager is { } manager) parameters["totalDailyChallengeJeweledCrowns"] = $"{manager.archives.GetNumberOfJeweledCrowns()}";
    }

    public static void Won(KDRDealBase deal, KDRGameWonResult result)
    {
        // Replays are left out. The value sent is the total of completed challenges, which
        // includes this win once it has been recorded.
        if (deal.type == KDRDealBase.Type.Daily && !result.wasReplay && Manager is { } manager)
            KDRAnalyticsManager.instance?.conversionAnalytics.LogEvent(KDRConversionEventType.DailyChallengeCompleted, manager.archives.totalChallengesCompleted);
    }

    public static void CrownEarned(KDRDailyChallengeResults results)
    {
        // A late crown sends no event, and the number sent counts only the month's jeweled crowns.
        if (results.crownEarned == KDRDailyChallengeStatus.CompletedOnTime && Manager is { } manager)
            KDRAnalyticsManager.instance?.FireDailyChallengeCrownCompletedEvent(manager.archives.GetNumEarnedCrownsForMonth(KDRDateTime.Now, jeweledOnly: true));
    }

    public static void CalendarPlayPressed(DateTime selectedDate)
    {
        Dictionary<string, string> parameters = [];
        // A default time has zero ticks and means that no challenge was dealt yet; the parameter
        // is then omitted.
        if (Manager?.lastDailyChallengeDealtAtTime is { Ticks: > 0 } last) parameters[LastDealtKey] = $"{last.SecondsSinceEpoch()}";
        parameters["parameter_DC_calendar_date"] = selectedDate.ToShortDateString();
        // Counts whole days from the server's midnight. On the fifth at 14:00, the fourth gives -1
        // and is Previous, the fifth gives 0 and the sixth gives 1. The selected date should
        // itself be at midnight, as part of a day is cut off towards zero.
        parameters["parameter_DC_type"] = (selectedDate - KDRServerTimeManager.Now.Date).Days switch { < 0 => "Previous", 0 => "Current", _ => "Future" };
        LogEvent(FlurryAndTD, DC_CALENDAR_PLAY, parameters);
    }

    public static void AddDealColumns(Dictionary<string, object?> columns, KDRDealBase deal)
    {
        // Compares a day's midnight with the moment of dealing. Today's challenge dealt at 14:00
        // lies before that moment and gives false, tomorrow's gives true. The time must have been
        // stamped for this deal already, and TryAdd keeps a value that is there.
        if (deal.type == KDRDealBase.Type.Daily && Manager is { } manager) columns.TryAdd("parameter_is_future_dc", deal.date >= manager.lastDailyChallengeDealtAtTime);
    }

    public static void AddTotalColumns(Dictionary<string, object?> columns)
    {
        if (Manager?.archives is not { } archives) return;
        columns["stat_totaldailychallengeswon"] = archives.totalChallengesCompleted;
        columns["stat_totaldailychallengetrophies"] = archives.GetTotalNumberOfTrophiesEarned();
        // A jeweled crown is one that was earned on time.
        columns["stat_totaldailychallengejeweledcrowns"] = archives.totalChallengesCompletedOnTime;
    }
}
