namespace Game.Competition;

internal static class LeaguesAnalytics
{
    /// <summary>A screen was shown or a button pressed: one of the <see cref="ZRKAnalyticsKeys"/>.</summary>
    public static void Log(string name) => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, name);

    public static void Advanced() => KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, ZRKAnalyticsKeys.LEAGUES_ADVANCE);

    public static void TierReached(int index, ZRKLeaguesTierDefinition tier) => KDRAnalyticsManager.instance?.conversionAnalytics
        .LogEventWithNameOverride(KDRConversionEventType.LeaguesTierReached, index, tier.tierTitle.GetEnglish().Replace(' ', '_'));
}
