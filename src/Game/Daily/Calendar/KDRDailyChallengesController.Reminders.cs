/*
 * Keeps the reminder switches of the layouts in step with the real state, which is known only once
 * the manager has answered.
 */
namespace Game.Daily;

// The switch for reminders.
public sealed partial class KDRDailyChallengesController
{
    public void OnNotificationsEnabledStateChanged(bool isOn)
    {
        ForEachLayout(layout => layout.notificationsToggle.SetSilently(isOn));
        if (isOn) DailyAnalytics.RemindersTurnedOn("Clicks");
    }

    private void OnReminderSwitched(bool isOn)
    {
        if (isOn) Manager.EnableNotifications(OnPermissionAnswered, onlyIfPermissionGranted: true);
        else Manager.DisableNotifications();
        UISounds.Play(hooks => hooks.defaultSettingChangedSound);
    }

    private void OnPermissionAnswered(bool isAllowed)
    {
        // A refusal turns the switch back off, silently, so OnReminderSwitched doesn't run again.
        OnNotificationsEnabledStateChanged(isAllowed);
        if (isAllowed) return;
        // This second try answers to OnNotificationsEnabledStateChanged directly, so another
        // refusal doesn't bring the question back.
        ReminderOffer.AskAboutRefusal(null, () => Manager.EnableNotifications(OnNotificationsEnabledStateChanged, onlyIfPermissionGranted: false));
    }
}
