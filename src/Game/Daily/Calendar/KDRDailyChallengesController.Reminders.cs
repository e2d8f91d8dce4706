using static Game.UI.KDRMessageBoxController;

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
        OnNotificationsEnabledStateChanged(isAllowed);
        if (isAllowed) return;
        DailyPrompt.Ask(LocKey.KDR.ALLOW_NOTIFICATIONS_TITLE, LocKey.KDR.ALLOW_NOTIFICATIONS_MESSAGE, MessageBoxPictures.Warning)
            .First(LocKey.KDR.NO_THANKS, ButtonColor.Grey)
            .Second(LocKey.KDR.YES, ButtonColor.Green, () => Manager.EnableNotifications(OnNotificationsEnabledStateChanged, onlyIfPermissionGranted: false))
            .Show();
    }
}
