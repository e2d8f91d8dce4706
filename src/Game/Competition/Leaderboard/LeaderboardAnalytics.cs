/*
 * Names the analytics events of the leaderboards in one place, so that the screens need no keys.
 * Button presses go to two services, while the events for showing and closing go to one; two of
 * these also carry a parameter.
 */
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Competition;

internal static class LeaderboardAnalytics
{
    public static void HeaderButtonPressed() => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, TOOLBAR_WINNING);

    public static void ResultsButtonPressed() => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, CONGRATS_WINNING);

    public static void DealBoardsShown() => KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, LEADERBOARD, ("parameter_leaderboard", "winning"));

    public static void PersonalBoardsShown() => KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, PERSONAL_LEADERBOARD);

    public static void Closed(int daysStepped) => KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, LEADERBOARD_CLOSED, ("leaderboard_days", daysStepped));
}
