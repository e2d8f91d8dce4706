/*
 * Ties the weekly event to the level flow: the flow sees this manager as an IObjectiveEvent and
 * looks its levels up through FindListedObjective. The first deal ever sets tutorialEndDate, which
 * with tutorialType decides whether a level comes from the tutorial list or the long one. Each win
 * raises dealsCompleted, archives the week and then moves the map on.
 */
using Game.Events;
using Game.Goals;

namespace Game.Weekly;

// Which level comes when, and what its win counts for. What happens inside a level is left to the flow.
public partial class KDRWeeklyEventsManager : IObjectiveEvent
{
    /// <summary>The end of the week in which the first level was dealt; zero before.</summary>
    private DateTime tutorialEndDate;

    public enum TutorialType { Date, Length }

    /// <summary>Whether a new player's first week is only the tutorial, or begins with it.</summary>
    public TutorialType tutorialType { get; init; } = TutorialType.Length;

    /// <summary>For weeks without a definition.</summary>
    public KDRObjectiveHeaderTheme? defaultHeaderTheme { get; init; }

    public ListedObjectiveFlow<KDRDealObjective> levels { get; }

    /// <summary>
    /// Right after a win the index still points at the level just won, so with three tutorial
    /// levels the third stays a tutorial level until the flow moves on.
    /// </summary>
    public bool isTutorialActive => IsTutorialActive(GetCurrDealObjectiveIndex());

    public virtual int? FixedNumberOfSuits => null;

    int IObjectiveEvent.LevelsWon => dealsCompleted;

    int IObjectiveEvent.NumberOfLevels => dealsInCurrentEvent;

    bool IObjectiveEvent.HasBeenAttempted => eventStarted;

    /// <summary>Of the level being played or just won, from 0.</summary>
    public int GetCurrDealObjectiveIndex() => levels.HasCompletedCurrentEventDeal() ? dealsCompleted - 1 : dealsCompleted;

    /// <summary>
    /// With Date the level index does not matter; with Length and three tutorial levels, indexes 0
    /// to 2 are tutorial and 3 is not. An empty tutorial list switches both off.
    /// </summary>
    public virtual bool IsTutorialActive(int levelIndex)
    {
        // The default date means that no level has been dealt yet, so the tutorial is still to
        // come.
        if (tutorialEndDate != default && tutorialEndDate <= latestDateTimeEver) return false;
        int length = levels.GetActiveObjectives().tutorialDealObjectives.Count;
        return length > 0 && (tutorialType == TutorialType.Date || levelIndex < length);
    }

    public KDRWeeklyEventBadgeStatus GetBadgeStatusForLevel(int dealsComplete) => (KDRWeeklyEventBadgeStatus)BadgeRewardsStatus.RankFor(
        dealsComplete, dealsToBadgeStatus, (int)KDRWeeklyEventBadgeStatus.FifthBadge, levels.dealType);

    public KDRObjectiveHeaderTheme? GetHeaderTheme()
    {
        // The week's own theme goes before the default one; if both are missing the error is
        // logged and callers get null.
        KDRObjectiveHeaderTheme? theme = GetCurrentEventDefinition()?.GetHeaderTheme() ?? defaultHeaderTheme;
        if (theme is null)
            KDRLogger.LogError("No header theme assigned for active event.One can be assigned per-event on the corresponding weekly event "
                + "definition or a single theme can be applied to all events on the weekly events manager.");
        return theme;
    }

    public virtual void OnWeeklyEventGameDealt()
    {
        (eventStarted, shouldShowNewEventPopupForCurrEvent) = (true, false);
        // Set just once, or every later week would begin the tutorial again.
        if (tutorialEndDate == default) tutorialEndDate = GetNextRefreshDate();
    }

    public virtual void OnDealComplete()
    {
        // The count goes up first, because the badge and the archive entry below are taken from
        // it.
        dealsCompleted = Math.Min(dealsCompleted + 1, dealsInCurrentEvent);
        // A completed week is recorded here, with the days still left, because
        // RefreshEventIfNeeded skips it.
        if (eventCompleted) RecordPaceOfCurrentEvent();
        RecordWeek(currentEventStartDate, GetBadgeStatusForLevel(dealsCompleted), eventCompleted);
        sagaMapWorldSpaceController.OnDealCompleted(highestUnlockedLevel, GetNextUnblockTime());
    }

    void IObjectiveEvent.OnEventGameDealt() => OnWeeklyEventGameDealt();

    bool IObjectiveEvent.ShowLevelWon() => UI.ShowWeeklyEventsGameWonPopup();

    protected virtual ListedObjectiveFlow<KDRDealObjective> CreateObjectiveFlow() =>
        new(this, KDRDealBase.Type.WeeklyEvent, weeklyEventsData, FindListedObjective);

    /// <summary>Each week takes the next stretch of the list, which begins again at its end.</summary>
    protected KDRDealObjective? FindListedObjective(DealObjectiveSet<KDRDealObjective> set, int levelIndex)
    {
        bool teaches = IsTutorialActive(levelIndex);
        // Week index 3, two years after the introduction, is 3 + 53 * 2 = 109. At 50 levels a week
        // the start is 5450, and in a list of 120 objectives level 0 takes entry 50.
        int week = GetCurrentWeekIndex() + NUM_WEEKS_IN_YEAR * (sessionStartDate.Year - dateFeatureIntroduced.Year);
        // Abs keeps the index from going negative when the clock shows a year before the
        // introduction.
        int start = Math.Abs(GetDefaultNumberDealObjectivesPerWeek() * week);
        KDRDealObjective? found = teaches ? set.tutorialDealObjectives.GetIndexOrDefault(levelIndex)
            : set.allDealObjectives.GetIndexOrDefault((start + levelIndex) % Math.Max(1, set.allDealObjectives.Count));
        if (found is null) KDRLogger.LogError($"GetDealObjective() produced an invalid {(teaches ? "tutorial " : "")}deal objective index: {levelIndex}");
        return found;
    }

    /// <summary>
    /// The end is a second before the next start: a week begun on Sunday at 00:00 ends on Saturday
    /// at 23:59:59.
    /// </summary>
    private void RecordWeek(DateTime start, KDRWeeklyEventBadgeStatus badge, bool isCompleted) => archives.SetDataForWeek(
        start, start.AddDays(NUM_DAYS_IN_WEEK).AddSeconds(-1), GetWeekIndexForDate(start), badge, viewed: false, dealsCompleted, isCompleted,
        KDRWeeklyEventType.HOLIDAY);
}
