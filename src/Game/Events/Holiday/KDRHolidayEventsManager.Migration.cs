/*
 * Carries the weeks of the weekly event over into the holidays. BeforeFirstJudging starts it while
 * NeedsToMigrateDataFromWeeklyEvents is true. Past weeks go to the archive, the present one is
 * continued in the active event, and a weekly deal on the table is replaced. The flag that ends it
 * is saved with the manager's data.
 */
namespace Game.Events;

/// <summary>A week that the player has played in the weekly event.</summary>
/// <param name="DefinitionId">Counted from 0.</param>
public sealed record PlayedWeek(int DefinitionId, DateTime Start, DateTime End, int DealsCompleted, bool IsCompleted, int Badges, bool IsTravel);

// The holidays take over from the weekly event, once, with all that was won there.
public partial class KDRHolidayEventsManager
{
    private bool hasMigratedFromWeeklyEvents;

    /// <summary>Null in a game that has never had the weekly event. It is asked in the first update.</summary>
    public Func<IReadOnlyList<PlayedWeek>>? getWeeklyRecords { get; set; }

    public bool NeedsToMigrateDataFromWeeklyEvents() => getWeeklyRecords is not null && !hasMigratedFromWeeklyEvents;

    public virtual void MigrateDataFromWeeklyEvents()
    {
        IReadOnlyList<PlayedWeek> weeks = getWeeklyRecords?.Invoke() ?? [];
        // Only a week with both the definition and the start of the active event is kept out of
        // the archive. Without an active event all weeks are archived.
        foreach (PlayedWeek week in weeks)
            if (!HasRunningDefinition(week) || week.Start != activeEvent?.startTime) Archive(week);
        // Whoever has won a deal there needs no teaching. An empty list adds up to 0 and leaves
        // the tutorial on.
        if (weeks.Sum(week => week.DealsCompleted) > 0)
        {
            tutorialsAreActive = false;
            Hub?.RemoveEventSuppression();
        }
        if (weeks.FirstOrDefault(week => week.Start <= latestDateTimeEver && latestDateTimeEver <= week.End) is { } thisWeek) GoOnFrom(thisWeek);
        if (GameLogic.currDealBase?.type == KDRDealBase.Type.WeeklyEvent) ReplaceWeeklyDeal();
        // Set for an empty list too, so the weekly records are asked for just once.
        hasMigratedFromWeeklyEvents = true;
    }

    /// <summary>
    /// Weekly ids count from 0 and holiday ids from 1, so week 4 matches holiday 5. With no active
    /// event the comparison with null is false.
    /// </summary>
    private bool HasRunningDefinition(PlayedWeek week) => week.DefinitionId + 1 == activeEvent?.eventDefinitionId;

    private void Archive(PlayedWeek week)
    {
        if (CreateEvent(GetEventDefinitionByIdTyped(week.DefinitionId + 1), week.Start) is not { } past) return;
        past.endTime = week.End;
        // A completed week fills the whole map, whatever its count: 30 deals become 50 if the past
        // event has 50 nodes.
        past.SetEventProgress(week.IsCompleted ? past.numberOfNodes : week.DealsCompleted);
        (past.rewardsStatus.Rank, past.rewardsStatus.useLegacyTravelBadge) = (week.Badges, week.IsTravel);
        RecordEventArchive(past);
    }

    private void GoOnFrom(PlayedWeek week)
    {
        if (activeEvent is not { } running || !HasRunningDefinition(week)) return;
        running.SetEventProgress(week.DealsCompleted);
        // The player already knows this week, so it isn't announced as new.
        running.hasSeenEventStartedPopup = true;
        if (running.HasMadeProgressInEvent()) running.MarkEventAttempted();
        running.rewardsStatus.Rank = week.Badges;
        // The level chosen before belongs to the old progress. It is cleared after the progress is
        // set, so that the next one fits the new count, and it stays null when no levels are left.
        levels.currentDealObjective = null;
        if (levels.HasLevelsLeft) levels.AssignNextDealObjective();
        sagaMapWorldSpaceController.UpdateSagaMapCurrentLevel(highestUnlockedLevel);
    }

    private void ReplaceWeeklyDeal()
    {
        GameLogic.SetDontShowNextInterstitial();
        // An event game is tried only while the event is in progress. If there is none, or it
        // can't be dealt, a random game takes the place of the weekly deal.
        if (activeEvent?.IsEventInProgress() != true || !GameLogic.DealEventGame(levels.dealType)) GameLogic.DealNewRandomGame();
    }
}
