/*
 * Asks the player whether to switch on goal reminders and reports the outcome. AttemptToShow opens
 * the question if the conditions hold, and a yes goes on to KDRGoalsManager, which asks for
 * permission.
 */
namespace Game.Goals;

/// <summary>Offers reminders after all goals of a day have been celebrated.</summary>
public sealed class KDRDailyGoalsNotificationPrompt : ReminderOffer
{
    /// <summary>
    /// Also false while there is no enabled goals manager.
    /// </summary>
    protected override bool HasRemindersToOffer => KDRGoalsManager.IfEnabled is { goalNotificationsEnabled: false };

    /// <param name="onClosed">Only when it was shown.</param>
    public bool AttemptToShow(Action? onClosed)
    {
        if (!ShouldShow()) return false;
        GoalAnalytics.ReminderPromptShown();
        Ask(LocKey.KDR.GOAL_NOTIFICATION_PROMPT_TITLE, LocKey.KDR.GOAL_NOTIFICATION_PROMPT_TEXT,
            no: (LocKey.KDR.GOAL_NOTIFICATION_PROMPT_NO, Decline), yes: (LocKey.KDR.GOAL_NOTIFICATION_PROMPT_YES, Accept), onClosed);
        return true;
    }

    private static void Decline() => GoalAnalytics.ReminderPromptAnswered(isYes: false);

    private static void Accept() => KDRGoalsManager.instance!.EnableDailyGoalNotifications(isAllowed =>
    {
        // A yes is reported only once permission is given; a refusal at that point reports no
        // answer.
        if (isAllowed) GoalAnalytics.ReminderPromptAnswered(isYes: true);
    }, onlyIfPermitted: true);
}
