/*
 * Adds the holiday's values to the analytics: the keys of the totals, whether the tutorial is
 * active, and what the present level asks for.
 */
namespace Game.Events;

public partial class KDRHolidayEventsManager
{
    private const string TutorialDealKey = "parameter_is_objective_event_tutorial_deal";

    protected override (string Events, string Badges, string Deals) TotalsKeys =>
        ("stat_totalobjectiveeventscompleted", "stat_badges", "stat_totalobjectivedealscompleted");

    public override void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        base.PopulatePlayerData(columns);
        // TryAdd leaves a value that is already in the columns, while GetRVAnalyticsData
        // overwrites it.
        if (GetEventForCurrentDeal() is not null) columns.TryAdd(TutorialDealKey, IsTutorialActive());
    }

    public override Dictionary<string, object?> GetRVAnalyticsData()
    {
        Dictionary<string, object?> data = base.GetRVAnalyticsData();
        if (activeEvent is not null) data[TutorialDealKey] = IsTutorialActive();
        return data;
    }

    /// <summary>
    /// Without a goal the last two parts are empty strings, not null.
    /// </summary>
    protected override (string EventType, string ObjectiveType, string Details) DescribeLevelForAnalytics() =>
        (GetEventTypeString(), levels.Goal?.name ?? "", levels.Goal?.GetGoalDisplayDescription(forAnalytics: true) ?? "");
}
