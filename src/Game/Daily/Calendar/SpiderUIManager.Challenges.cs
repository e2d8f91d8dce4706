/*
 * Leads to the calendar or straight to today's challenge. The calendar is for players with a daily
 * deal on the table or a played challenge in the archives.
 */
using Game.Daily;

namespace Game.Screens;

public partial class SpiderUIManager
{
    private static bool KnowsCalendar =>
        GameLogic.currDeal?.type == KDRDealBase.Type.Daily || KDRDailyChallengesManager.instance!.archives.hasPlayedAnyChallenges;

    /// <summary>A newcomer gets today's challenge at once.</summary>
    public override void ShowCalendarOrDealDailyChallenge()
    {
        if (KnowsCalendar)
        {
            ShowDailyChallengesUI();
            return;
        }
        AskToLeaveGame(() =>
        {
            GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
            DealCurrentDailyChallenge(daysOffset: 0);
        });
        // ShowDailyChallengesUI logs this for the other branch. Here it is logged whatever the
        // player answers.
        DailyAnalytics.Log(KDRAnalyticsKeys.SHOW_DAILY_DEALS);
    }
}
