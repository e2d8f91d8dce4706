/*
 * Keeps a goal for winning an event level from being offered twice in one week of the event. A
 * check before each offer compares the current week with the stored one and looks whether the goal
 * lies in the medium slot; what it finds is saved, so a restart doesn't open the same week again.
 */
using Game.Goals;

namespace Game.Events;

/// <summary>Win a level of an event. Its goal is handed out at most once in each of the event's weeks.</summary>
public abstract class WinEventGameStat(KDRDealBase.Type dealType) : KDRGoalStatBase
{
    private const string EVENT_INDEX_WHEN_GIVEN_GOAL = "EventIndexWhenGivenGoal";
    private const int NoWeek = -1, MediumSlot = 1;

    private bool hasGivenGoal, existingGoalFromPreviousEvent;
    private int eventIdWhenGivenGoal = NoWeek;

    /// <summary>Null while the event is not available.</summary>
    protected abstract int? CurrentWeekIndex { get; }

    private string GivenKey => $"{dealType}Goal";

    public override bool RemembersOffers => true;

    /// <summary>
    /// Asking also changes the state: seeing the goal in its slot is what marks it as given, and
    /// without an event the stored week is dropped.
    /// </summary>
    public override bool RequirementsForAllowingGoalMet()
    {
        if (CurrentWeekIndex is not { } week)
        {
            (eventIdWhenGivenGoal, hasGivenGoal) = (NoWeek, false);
            return false;
        }
        bool isInSlot = KDRGoalsManager.instance?.GetActiveGoalAtIndex(MediumSlot)?.stats.FirstOrDefault()?.name == name;
        if (week != eventIdWhenGivenGoal)
        {
            // With 4 stored and the goal still in the slot, the first call in week 5 sets this, so
            // the leftover isn't at once taken for week 5's own.
            existingGoalFromPreviousEvent |= isInSlot && eventIdWhenGivenGoal != NoWeek;
            (eventIdWhenGivenGoal, hasGivenGoal) = (week, false);
        }
        else if (isInSlot && !existingGoalFromPreviousEvent) hasGivenGoal = true;
        else existingGoalFromPreviousEvent = false;
        return !hasGivenGoal;
    }

    public override bool EvaluateGameWin(KDRGameLogic game) => game.eventLevel?.dealType == dealType;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool(GivenKey, hasGivenGoal);
        writer.SetInt(EVENT_INDEX_WHEN_GIVEN_GOAL, eventIdWhenGivenGoal);
    }

    public override void LoadMyData(KDRIStorageReader reader) =>
        (hasGivenGoal, eventIdWhenGivenGoal) = (reader.GetBool(GivenKey, false), reader.GetInt(EVENT_INDEX_WHEN_GIVEN_GOAL, NoWeek));

    protected override KDRDealDescription? GetRequiredDeal() => new(dealType, "");
}
