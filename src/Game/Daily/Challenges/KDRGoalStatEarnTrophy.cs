using System.Globalization;
using Game.Goals;
using static Game.Daily.KDRDailyChallengesArchives;

namespace Game.Daily;

/// <summary>Win the crown that completes a trophy. Only offered when one is missing.</summary>
public class KDRGoalStatEarnTrophy : KDRGoalStatBase
{
    public KDRDailyChallengeTrophyType trophyToEarn { get; set; }

    private static KDRDailyChallengesArchives? Archives => KDRDailyChallengesManager.instance?.archives;

    public override bool RequirementsForAllowingGoalMet()
    {
        DateTime now = KDRDateTime.Now;
        return Archives?.GetNextAvailableDailyChallengeDates(KDRUtil.GetFirstDayOfMonth(now), KDRUtil.GetLastDayOfMonth(now), count: 1) is [var day]
            && CheckIfDateIsPlayable(day) && MissingCrowns(now) == 1;
    }

    // the crown of this win has been recorded already
    public override bool EvaluateGameWin(KDRGameLogic game) =>
        game.currDealBase is { type: KDRDealBase.Type.Daily } deal && Archives is not null ? MissingCrowns(deal.date) == 0 : base.EvaluateGameWin(game);

    public override void GetDescriptionFormatParams(List<string> parameters) =>
        parameters.Add(KDRTrophyMonthView.GetNameForTrophyType(KDRTrophyMonthView.ConvertTrophyTypeToViewType(trophyToEarn)));

    public override void GetDescriptionFormatParamsForAnalytics(List<string> parameters) => parameters.Add($"{trophyToEarn}");

    /// <summary>On the month's last days the next open day may belong to the next month, and bring nothing for this one.</summary>
    protected override KDRDealDescription? GetRequiredDeal()
    {
        DateTime now = KDRDateTime.Now;
        List<DateTime>? days = Archives?.GetNextAvailableDailyChallengeDates(now, now, count: int.MaxValue)
            .FindAll(day => (day.Year, day.Month) == (now.Year, now.Month));
        return new(KDRDealBase.Type.Daily, days is [var next, ..] ? next.ToString("d", CultureInfo.InvariantCulture) : "");
    }

    private int? MissingCrowns(DateTime month) => GetNumCrownsNeededForTrophy(trophyToEarn, month) - Archives?.GetNumEarnedCrownsForMonth(month);
}
