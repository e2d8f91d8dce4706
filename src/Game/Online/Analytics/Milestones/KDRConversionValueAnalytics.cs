/*
 * Turns counters into one-time events for the app analytics and the attribution service. Each kind
 * has the values worth telling and those already told; LogEvent sends when a value is in the first
 * set and new to the second. The told values are saved and loaded by the milestone code of
 * KDRAnalyticsManager, so a value isn't repeated in a later run.
 */
using static Game.Online.KDRConversionEventType;

namespace Game.Online;

public enum KDRConversionEventType
{
    InterstitialImpression, PaidInterstitialAndRVImpression, BonusCompleted, GoalCompleted, DailyChallengeCompleted, GamesDealt, LevelUp,
    LeaguesTierReached,
}

/// <summary>In a player's first two weeks, tells once of each milestone that a counter reaches.</summary>
public class KDRConversionValueAnalytics : KDRISaveable
{
    private const int DaysTracked = 14;

    private readonly Dictionary<KDRConversionEventType, ConversionEvent> events;

    public KDRConversionValueAnalytics()
    {
        HashSet<int> impressions = UpTo(20); // one set for both kinds
        events = new()
        {
            [InterstitialImpression] = new("InterstitialImpression", "imp_", impressions),
            [PaidInterstitialAndRVImpression] = new("PaidInterstitialAndRVImpression", "paid_imp_", impressions),
            [BonusCompleted] = new("BonusCompleted", "bonus_completed_", UpTo(5)),
            [GoalCompleted] = new("GoalCompleted", "goal_completed_", UpTo(10)),
            [DailyChallengeCompleted] = new("DailyChallengeCompleted", "dailychallenge_completed_", UpTo(8)),
            [GamesDealt] = new("gamesDealt", "games_dealt_", [.. UpTo(10), 12, 14, 16, 18, 20, 25, 30, 35, 40, 45, 50, 75, 100]),
            [LevelUp] = new("LevelUp", "Level_", []),
            [LeaguesTierReached] = new("LeaguesTierReached", "LeaguesTier_", []),
        };
    }

    public void LogEvent(KDRConversionEventType type, int value) => LogEventWithNameOverride(type, value, null);

    public void LogEventWithNameOverride(KDRConversionEventType type, int value, string? name)
    {
        // A kind that has no entry is ignored, as is anything later than 14 full days after the
        // install.
        if (KDRAnalyticsManager.TimeSinceInstall.TotalDays > DaysTracked || !events.TryGetValue(type, out ConversionEvent? counter)) return;
        // The value must match exactly: 12 games send "games_dealt_12", 13 send nothing, and a
        // counter that jumps from 10 to 13 misses 12. Add returns false for a value already told,
        // which stops the repeat.
        if (counter.values.Contains(value) && counter.loggedValues.Add(value))
            KDRAnalyticsManager.LogEvent(AnalyticsServices.FirebaseAndAppsFlyer, string.IsNullOrEmpty(name) ? counter.namePrefix + value : name);
    }

    /// <summary>
    /// LevelUp and LeaguesTierReached start without values and send nothing until some are added
    /// here. The two impression kinds share one set, so a value added to either counts for both,
    /// though each remembers what it has told.
    /// </summary>
    public void AddValuesToEvent(KDRConversionEventType type, IEnumerable<int> values) => events.GetValueOrDefault(type)?.values.UnionWith(values);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        foreach (ConversionEvent counter in events.Values) writer.SetString(counter.Key, KDRUtil.SerializeIntArrayToString(counter.loggedValues));
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        // Replaces the set instead of merging, so load before logging, or the values told since
        // the start are forgotten.
        foreach (ConversionEvent counter in events.Values) counter.loggedValues = [.. KDRUtil.DeserializeStringToIntArray(reader.GetString(counter.Key, ""))];
    }

    private static HashSet<int> UpTo(int last) => [.. Enumerable.Range(1, last)];

    private sealed record ConversionEvent(string storagePrefix, string namePrefix, HashSet<int> values)
    {
        public HashSet<int> loggedValues { get; set; } = [];

        /// <summary>
        /// Changing storagePrefix changes the key and loses what was saved under it.
        /// </summary>
        public string Key => $"CVA_{storagePrefix}_LoggedValues";
    }
}
