/*
 * Decides how many levels the next week has, where its badges and decorations stand and how far
 * apart its blockers are. LoadRemoteConfigData lays the remote values over the defaults in
 * remoteValues, and the methods for the next event read them through NextValues.
 * TakeValuesOfNextEvent copies them into the current week during a refresh, so the week in play
 * keeps its lists. The two durations are not copied and apply as soon as they are read.
 */
using Game.Events;
using Game.LevelMap;

namespace Game.Weekly;

// The shape of a week's map. It is fixed when the week starts; what the makers change holds from the next one.
public partial class KDRWeeklyEventsManager
{
    private const int DEFAULT_CONFIG_BLOCKER_DURATION = 24;

    /// <summary>
    /// The seconds stay 0 until the remote values are read, and GetEndingSoonPopupSecondsLeft takes
    /// that as a sign to use the standard.
    /// </summary>
    private int remoteBlockerDurationHours = DEFAULT_CONFIG_BLOCKER_DURATION, remoteEndingSoonPopupTimerSecondsLeft;
    private HolidayMapValues? remoteValues;

    public int defaultNumDealObjectivesPerWeek { get; init; } = 50;

    public IReadOnlyList<int> defaultBadgeLevels { get; init; } = [5, 25, 50];

    public IReadOnlyList<int> defaultDecorationLevels { get; init; } = [8, 17, 28, 37, 47];

    public float endingSoonPopupSecondsLeft { get; init; } = TimeSpan.SecondsPerDay;

    /// <summary>The levels of this week whose win earns the first badge, the second, and so on.</summary>
    public IReadOnlyList<int> dealsToBadgeStatus { get; private set; } = [];

    public IReadOnlyList<int> dealsToDecorationNodeStatus { get; private set; } = [];

    public int currentBlockerLevelDistance { get; private set; }

    /// <summary>Null leaves those of the map's definitions.</summary>
    public List<BlockerExcludeRange>? currentBlockerExcludeRanges => remoteValues?.blockerDefinition.excludedBlockerLevels;

    private HolidayMapValues NextValues => remoteValues ?? DefaultValues;

    /// <summary>
    /// Built anew at each read, so it follows an overridden number of levels.
    /// </summary>
    private WeeklyMapValues DefaultValues => new(GetDefaultNumberDealObjectivesPerWeek(), defaultBadgeLevels, defaultDecorationLevels, new()
    {
        blockerLevelsDistance = sagaMapDefinitions.blockerLevelsDistance, excludedBlockerLevels = sagaMapDefinitions.excludedBlockerLevels,
    });

    private int MostLevels => weeklyEventsData.GetMaxObjectivesPerWeek(levels.activeDealObjectiveSetIndex);

    /// <summary>Once at each start, before the first update.</summary>
    public void LoadRemoteConfigData()
    {
        const string HoursKey = "sagamap_blocker_duration_hours";
        remoteBlockerDurationHours = SettingsFile.Current.CheckDuration(HoursKey, ReadPositive(HoursKey, DEFAULT_CONFIG_BLOCKER_DURATION), DEFAULT_CONFIG_BLOCKER_DURATION);
        remoteEndingSoonPopupTimerSecondsLeft = ReadPositive("ending_soon_popup_timer", (int)endingSoonPopupSecondsLeft);
        remoteValues = DefaultValues.WithRemoteValues(MostLevels);

        // Zero and negative values become 1, so a duration cannot be switched off remotely.
        static int ReadPositive(string key, int standard) => Math.Max(1, KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueInt(key, standard));
    }

    public virtual int GetDefaultNumberDealObjectivesPerWeek() => defaultNumDealObjectivesPerWeek;

    public virtual float GetEndingSoonPopupSecondsLeft() =>
        remoteEndingSoonPopupTimerSecondsLeft < 1 ? endingSoonPopupSecondsLeft : remoteEndingSoonPopupTimerSecondsLeft;

    public virtual IReadOnlyList<int> GetBadgeLevelsForNextEvent() => NextValues.badgeLevels;

    public virtual IReadOnlyList<int> GetDecorationLevelsForNextEvent() => NextValues.decorationLevels;

    public int GetBlockerDistanceForNextEvent() => NextValues.blockerDefinition.blockerLevelsDistance;

    /// <summary>
    /// A tutorial by date fills the whole week, which is then as long as the tutorial list.
    /// Otherwise the length stays between 1 and what the objective set allows: 60 nodes with 50
    /// objectives give 50, and 0 nodes give 1.
    /// </summary>
    public virtual int GetNumDealsForNextEvent() => tutorialType == TutorialType.Date && IsTutorialActive(0)
        ? levels.GetActiveObjectives().tutorialDealObjectives.Count
        : Math.Max(1, Math.Min(NextValues.numberOfNodes, MostLevels));

    /// <summary>
    /// Must run before ResumeIfInterrupted, which caps the resumed wins at the new
    /// dealsInCurrentEvent, and after the old week's pace is recorded.
    /// </summary>
    private void TakeValuesOfNextEvent()
    {
        dealsInCurrentEvent = GetNumDealsForNextEvent();
        dealsToBadgeStatus = GetBadgeLevelsForNextEvent();
        dealsToDecorationNodeStatus = GetDecorationLevelsForNextEvent();
        currentBlockerLevelDistance = GetBlockerDistanceForNextEvent();
    }
}
