/*
 * Translates events around goals, levels and titles into analytics calls. Events about one goal go
 * through LogGoalAnalyticEvent, which adds the fields they share, and Milestone passes running
 * counts on to the conversion analytics. AddTotals logs nothing itself but fills a dictionary that
 * the caller owns. No state is kept here, so callers must supply the counts and call after the
 * change that they report.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;

namespace Game.Goals;

/// <summary>What goals, levels and titles tell the analytics.</summary>
internal static class GoalAnalytics
{
    /// <summary>
    /// The count is formatted into the event's name instead of being sent as a parameter.
    /// </summary>
    public static void GoalsReset(int completed) => LogEvent(FlurryAndTD, string.Format(GOALS_RESET_WITH_X_COMPLETED, completed));

    public static void Assigned(KDRGoal goal) => LogGoalAnalyticEvent(GOALS_ASSIGNED, goal);

    public static void Eased(KDRGoal.GoalDifficulty to) => LogEvent(TreasureData, GOAL_EASED, (GOAL_EASED_TYPE, $"{to}"));

    /// <summary>
    /// The shared fields describe the new goal; the skipped one appears only by its ID.
    /// </summary>
    public static void Replaced(KDRGoal goal, KDRGoal skipped) => LogGoalAnalyticEvent(GOALS_REPLACED, goal, ("skipped_goal_id", skipped.goalID));

    public static void Started(KDRGoal goal) => LogGoalAnalyticEvent(GOALS_SCREEN_START, goal);

    /// <summary>
    /// The event carries the games played for this goal, whereas goalsEverWon goes only to the
    /// conversion milestone.
    /// </summary>
    public static void Completed(KDRGoal goal, int goalsEverWon)
    {
        LogGoalAnalyticEvent(GOALS_COMPLETED, goal, ("goal_games", goal.numGamesCompletedWhileInProgress));
        Milestone(KDRConversionEventType.GoalCompleted, goalsEverWon);
    }

    public static void BonusCompleted(int times)
    {
        LogEvent(FlurryAndTD, GOALS_BONUS_COMPLETED, (GOALS_NUM_TIMES_BONUS_AWARDED, times));
        Milestone(KDRConversionEventType.BonusCompleted, times);
    }

    public static void ToastTapped() => LogEvent(TreasureData, GOAL_TOAST_TAP);

    public static void GoalsButtonPressed() => LogEvent(FlurryAndTD, TOOLBAR_GOALS);

    public static void ReminderPromptShown() => LogEvent(FlurryAndTD, GOALS_NOTIFICATION_PROMPT);

    public static void ReminderPromptAnswered(bool isYes) =>
        LogEvent(FlurryAndTD, isYes ? GOALS_NOTIFICATION_PROMPT_YES : GOALS_NOTIFICATION_PROMPT_NO);

    /// <param name="goalsWon">Easy, medium, hard and extra.</param>
    public static void AddTotals(IDictionary<string, string> parameters, KDRGoalsManager goals, int[] goalsWon)
    {
        (string, object)[] totals =
        [
            (GOALS_NUM_COMPLETED_EASY, goalsWon[0]), (GOALS_NUM_COMPLETED_MEDIUM, goalsWon[1]), (GOALS_NUM_COMPLETED_HARD, goalsWon[2]),
            ("progression_goalscompletedextra", goalsWon[3]), (GOALS_NUM_SKIPPED, goals.numTotalGoalsSkipped),
            (GOALS_NUM_COMPLETED_TOTAL, goals.numTotalGoalsWon), (GOALS_ANIMATION_ENABLED, goals.goalAnimationsEnabled),
            (GOALS_NOTIFICATIONS_ENABLED, goals.goalNotificationsEnabled), (GOALS_TOTAL_XP_EARNED_FROM_GOALS, goals.totalXPEarnedFromGoals),
            (GOALS_NUM_TIMES_BONUS_AWARDED, goals.numTimesBonusEarned),
        ];
        // Assigning by key overwrites an entry that is already there, where Add would throw.
        // goalsWon needs at least four entries, or building the array above throws before the
        // dictionary is touched.
        foreach ((string key, object value) in totals) parameters[key] = $"{value}";
    }

    /// <summary>
    /// The level itself serves as the milestone's count.
    /// </summary>
    public static void LevelReached(uint level) => Milestone(KDRConversionEventType.LevelUp, (int)level);

    /// <summary>
    /// The title is read in English, so that the same title is reported alike for players of every
    /// language. Progression is read at the moment of the call, so the new title must already be
    /// set.
    /// </summary>
    public static void TitleSet(KDRProgressionManager progression) => LogEvent(FlurryAndTD, TITLE_SET,
        ("progression_currenttitle", progression.GetPlayerTitleWithLevel(getEnglish: true)),
        ("progression_titlegender", $"{progression.GetTitleGenderSelected()}"));

    /// <summary>
    /// Whatever is not Male is logged as the queen, Unknown included.
    /// </summary>
    public static void GenderPicked(KDRGender gender) => LogEvent(FlurryAndTD, gender == KDRGender.Male ? TITLE_KING : TITLE_QUEEN);

    /// <summary>
    /// A status other than Upcoming or Active is logged as the ending prompt.
    /// </summary>
    public static void ExperienceEventShown(KDRProgressionEventStatus status) => LogEvent(FlurryAndTD, status switch
    {
        KDRProgressionEventStatus.Upcoming => PROGRESSION_EVENT_PROMPT_INTRO,
        KDRProgressionEventStatus.Active => PROGRESSION_EVENT_PROMPT_ACTIVE,
        _ => PROGRESSION_EVENT_PROMPT_ENDING,
    });

    /// <summary>
    /// The extra fields follow the three shared ones, so Replaced sends four: ID, difficulty, eased
    /// or not, and the skipped goal's ID.
    /// </summary>
    private static void LogGoalAnalyticEvent(string name, KDRGoal goal, params ReadOnlySpan<(string, object?)> more) => LogEvent(FlurryAndTD, name,
        [("Goal ID", goal.goalID), ("Difficulty", $"{goal.difficulty}"), (GOAL_EASED_TYPE, goal.isEased ? "eased" : "uneased"), .. more]);

    /// <summary>
    /// Without an analytics manager the milestone is dropped silently.
    /// </summary>
    private static void Milestone(KDRConversionEventType type, int count) => KDRAnalyticsManager.instance?.conversionAnalytics.LogEvent(type, count);
}
