/*
 * Offers reminders after the tenth win on Android systems that ask for the permission at run time;
 * a yes leads on to the system's own question, and only its consent has the reminders refreshed.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.CardGame;

// A player who keeps winning is asked once whether the game may remind him, where the system wants his permission for that.
public abstract partial class KDRGameLogic
{
    private const int WinsBeforeReminderPrompt = 10, FirstSdkLevelThatAsks = 33;

    private void ShowAndroidNotificationPromptIfNeeded()
    {
        // The count must be exactly 10, so with 9 or 11 wins nothing is asked. No flag records the
        // question; the count alone limits it.
        if (statisticsBase.numGamesEverWon != WinsBeforeReminderPrompt || KDRUtil.GetAndroidSDKVersionInt() < FirstSdkLevelThatAsks) return;
        // Without a manager, or with reminders already on, the occasion passes.
        if (KDRNotificationManager.instance is { localNotificationsEnabled: false } reminders) AskForReminders(reminders);
    }

    private void AskForReminders(KDRNotificationManager reminders)
    {
        UI.ShowMessageBox(UI.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.GREAT_JOB))
            .SetMainText(KDRLocalization.Get(LocKey.KDR.ANDROID_COMEBACK_HOOK_PROMPT_BODY, GameManager.GetAppTitle()))
            .SetImage(KDRGameManagerBase.GetMessageBoxAppIcon())
            .First(LocKey.KDR.NO_THANKS, ButtonColor.Grey)
            .Second(LocKey.KDR.YES, ButtonColor.Green, AskTheSystem));

        void AskTheSystem() => reminders.RegisterForLocalNotifications(isAllowed =>
        {
            if (isAllowed) reminders.RefreshLocalNotifications();
        });
    }
}
