/*
 * Finds the level for a place in the event. While the tutorial is active its own list comes first;
 * after that the main list is read from a point that depends on the week. The tutorial is bound to
 * the event in which the first event game was dealt. It ends when enough levels are won there,
 * when another event starts, or when weekly progress is migrated.
 */
using Game.EventArt;

namespace Game.Events;

// Which level comes when: a new player's first ones teach, and after them every player has the same in the same week.
public partial class KDRHolidayEventsManager
{
    private const int NoEvent = -1;

    private bool tutorialsAreActive = true;
    /// <summary>
    /// Written once, at the first event game dealt, and saved. NoEvent means that the tutorial
    /// hasn't begun.
    /// </summary>
    private int tutorialStartedDefinitionID = NoEvent;

    private bool HasTutorialBegunInThisEvent => tutorialStartedDefinitionID == activeEvent?.eventDefinitionId;

    public virtual bool IsTutorialActive() => tutorialsAreActive;

    public override void OnEventGameDealt()
    {
        base.OnEventGameDealt();
        if (tutorialStartedDefinitionID == NoEvent) tutorialStartedDefinitionID = activeEvent?.eventDefinitionId ?? NoEvent;
    }

    public override void OnDealComplete()
    {
        base.OnDealComplete();
        // With 3 tutorial levels, the third win ends the tutorial, but only in the event in which
        // it began.
        if (HasTutorialBegunInThisEvent && LevelsWon >= levels.GetActiveObjectives().tutorialDealObjectives.Count) tutorialsAreActive = false;
    }

    protected virtual ListedObjectiveFlow<KDRHolidayEventDealObjective> CreateObjectiveFlow() =>
        new(this, KDRDealBase.Type.HolidayEvent, holidayEventsData, FindListedObjective);

    /// <param name="index">Of the level, from 0.</param>
    protected KDRHolidayEventDealObjective? FindListedObjective(DealObjectiveSet<KDRHolidayEventDealObjective> set, int index)
    {
        bool teaches = IsTutorialActive() && index < set.tutorialDealObjectives.Count;
        // Past the tutorial the index isn't counted anew: with 3 tutorial levels and a week that
        // starts at 100, index 3 gives position 103, and 100 to 102 are passed over.
        int position = teaches ? index : GetStartOfWeek(set) + index;
        KDRHolidayEventDealObjective? found = (teaches ? set.tutorialDealObjectives : set.allDealObjectives).GetIndexOrDefault(position);
        if (found is null) KDRLogger.LogError($"GetDealObjective() produced an invalid {(teaches ? "tutorial " : "")}deal objective index: {position}");
        return found;
    }

    private int GetStartOfWeek(DealObjectiveSet<KDRHolidayEventDealObjective> set)
    {
        DateTime start = StartOfThisWeeksEvent; // New Year may come before its end
        int week = (start.Year - dateFeatureIntroduced.Year) * EventThemes.Weeks + GetWeekIndexForDate(start);
        // With 50 levels a week and 120 in the list, week 3 starts at 150 % 120 = 30. Abs keeps
        // weeks before the first year from giving a negative place, and Max avoids a division by
        // zero for an empty list.
        return Math.Abs(set.maxObjectivesPerWeek * week) % Math.Max(1, set.allDealObjectives.Count);
    }
}
