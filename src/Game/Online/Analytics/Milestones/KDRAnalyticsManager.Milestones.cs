/*
 * Reports a new player's progress to the app analytics and the attribution service. There are two
 * groups: return days, each told once, and early events, which need both a recent install and a
 * flag from the makers' parameters. Fire checks these conditions and FireOnce adds a saved mark
 * for events that may go out only once. SaveMilestones and LoadMilestones carry the marks, and
 * those of conversionAnalytics, from run to run.
 */
namespace Game.Online;

// How far a new player has come: the days on which they return, and what they do in their first two.
public partial class KDRAnalyticsManager
{
    private const int EHMI_NUM_HOURS_TO_TRACK = 48, EHMI_NUM_CROWNS_TRACKED = 2;
    private const string GamesDealtMedKey = "KochavaEHMI_GamesDealtMed", GamesDealtHighKey = "KochavaEHMI_GamesDealtHigh", OptInKey = "KochavaEHMI_DC_OptIn";

    /// <summary>
    /// Shares its index with RETENTION_EVENT_NAMES and retentionEventFired, so a new day needs a
    /// name at the same place.
    /// </summary>
    private static readonly int[] RETENTION_EVENT_DAYS = [1, 3, 5, 7, 10, 14, 30];
    private static readonly string[] RETENTION_EVENT_NAMES = ["FirstDay", "ThirdDay", "FifthDay", "SeventhDay", "TenthDay", "FourteenthDay", "ThirtyDay"];

    private readonly bool[] retentionEventFired = new bool[RETENTION_EVENT_DAYS.Length];
    private readonly bool[] EHMIEventFlags = new bool[Enum.GetValues<EarlyEvent>().Length];
    private bool gamesDealtMedEventSent, gamesDealtHighEventSent, dailyChallengeOptInEventSent;

    // in the order of the characters that switch them
    private enum EarlyEvent { GamesDealtMed, GamesDealtHigh, GameWon, DailyChallengeOptIn, JeweledCrown }

    public KDRConversionValueAnalytics conversionAnalytics => field ??= CreateConversionAnalytics();

    /// <summary>
    /// Without a game manager the install date is the year 1, so the time since then is far beyond
    /// the limits that are checked against it.
    /// </summary>
    internal static TimeSpan TimeSinceInstall => KDRDateTime.Now - (KDRGameManagerBase.instance?.freshInstallDateTime ?? default);

    protected virtual string EMHIEventsDefaultAdParamsValue => "00000";

    /// <summary>A day on which the game isn't started is never told.</summary>
    public void FireDailyAnalyticsEvents(KDRTimeSpan sinceInstall)
    {
        // Only an exact day matches: day 3 gives row 1, while day 2 gives -1 and nothing is sent.
        int row = Array.IndexOf(RETENTION_EVENT_DAYS, sinceInstall.spanBetweenDates.Days);
        if (row < 0 || retentionEventFired[row]) return;
        retentionEventFired[row] = true;
        SendMilestone(GetRetentionEventNameForIndex(row), null);
    }

    public void FireGamesPlayedEvent(int gamesStarted)
    {
        // The high bucket is tested first, and reaching it rules out the other. With the default
        // thresholds 4 games send nothing, 5 to 10 the medium event, and 11 or more the high one,
        // even if the medium one was never sent.
        if (gamesStarted >= GetNumGamesDealtHighBucketThreshold()) FireOnce(EarlyEvent.GamesDealtHigh, "games_dealt_high_bucket", ref gamesDealtHighEventSent);
        else if (gamesStarted >= GetNumGamesDealtMedBucketThreshold()) FireOnce(EarlyEvent.GamesDealtMed, "games_dealt_med_bucket", ref gamesDealtMedEventSent);
    }

    /// <summary>
    /// Has no mark of its own, so each win within the time limit is sent.
    /// </summary>
    public void FireGamesWonEvent() => Fire(EarlyEvent.GameWon, "games_won_bin");

    public void FireDailyChallengeOptInEvent() => FireOnce(EarlyEvent.DailyChallengeOptIn, "daily_challenge_bin", ref dailyChallengeOptInEventSent);

    public void FireDailyChallengeCrownCompletedEvent(int crownsThisMonth)
    {
        if (crownsThisMonth is >= 1 and <= EHMI_NUM_CROWNS_TRACKED) Fire(EarlyEvent.JeweledCrown, "daily_challenge_num", crownsThisMonth);
    }

    protected virtual KDRConversionValueAnalytics CreateConversionAnalytics() => new();

    protected virtual int GetNumGamesDealtMedBucketThreshold() => 5;

    protected virtual int GetNumGamesDealtHighBucketThreshold() => 11;

    protected virtual string GetRetentionEventNameForIndex(int index) => RETENTION_EVENT_NAMES.ElementAtOrDefault(index) ?? "";

    /// <summary>
    /// The mark is set only when Fire has passed the event on. If the flags haven't arrived yet,
    /// the next call tries again.
    /// </summary>
    private void FireOnce(EarlyEvent kind, string name, ref bool wasSent) => wasSent = wasSent || Fire(kind, name);

    private bool Fire(EarlyEvent kind, string name, int value = 1)
    {
        if (!ShouldSendEventsForEHMI(kind)) return false;
        // The single parameter bears the event's own name: a second crown sends
        // "daily_challenge_num" with "2".
        SendMilestone(name, new Dictionary<string, string> { [name] = $"{value}" });
        return true;
    }

    private bool ShouldSendEventsForEHMI(EarlyEvent kind) => TimeSinceInstall.TotalHours <= EHMI_NUM_HOURS_TO_TRACK && EHMIEventFlags[(int)kind];

    private void SendMilestone(string name, EventParameters? parameters)
    {
        // Calls the two services directly and not through LogEvent, so a milestone makes no
        // warehouse row and leaves no breadcrumb.
        LogFirebaseAnalyticsEvent(name, parameters);
        LogAppsFlyerEvent(name, parameters);
    }

    private void ReadEarlyEngagementFlags()
    {
        string flags = KDRAdManager.GetAdParamString("KochavaEHMI", EMHIEventsDefaultAdParamsValue);
        // The position in the text is the enum's value: "01010" switches on GamesDealtHigh and
        // DailyChallengeOptIn. A character other than a digit counts as off, characters beyond the
        // last flag are ignored, and flags beyond a short text keep their state.
        for (int i = 0; i < Math.Min(flags.Length, EHMIEventFlags.Length); i++) EHMIEventFlags[i] = (int)char.GetNumericValue(flags[i]) == 1;
    }

    /// <summary>
    /// The event name is part of the storage key, so renaming an event loses its saved mark and it
    /// can be sent again.
    /// </summary>
    private string RetentionKey(int row) => $"KOCHAVA_RETENTION_{GetRetentionEventNameForIndex(row)}";

    private void SaveMilestones(KDRIStorageWriter writer)
    {
        for (int row = 0; row < retentionEventFired.Length; row++) writer.SetBool(RetentionKey(row), retentionEventFired[row]);
        writer.SetBool(GamesDealtMedKey, gamesDealtMedEventSent);
        writer.SetBool(GamesDealtHighKey, gamesDealtHighEventSent);
        writer.SetBool(OptInKey, dailyChallengeOptInEventSent);
        conversionAnalytics.SaveMyData(writer);
    }

    private void LoadMilestones(KDRIStorageReader reader)
    {
        for (int row = 0; row < retentionEventFired.Length; row++) retentionEventFired[row] = reader.GetBool(RetentionKey(row), false);
        // The present value is the default, so a missing entry leaves this mark alone, while a
        // missing retention mark above becomes false.
        gamesDealtMedEventSent = reader.GetBool(GamesDealtMedKey, gamesDealtMedEventSent);
        gamesDealtHighEventSent = reader.GetBool(GamesDealtHighKey, gamesDealtHighEventSent);
        dailyChallengeOptInEventSent = reader.GetBool(OptInKey, dailyChallengeOptInEventSent);
        conversionAnalytics.LoadMyData(reader);
    }
}
