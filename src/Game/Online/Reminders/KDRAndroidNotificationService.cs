/*
 * Translates the notification manager's calls into changes of the stage's shared Reminders object.
 * Pending reminders are keyed by request code, so scheduling under a used code replaces the
 * earlier one and cancelling an unknown code does nothing. The constructor adds its channels to
 * those already there, and DeleteNotificationChannel takes one away again.
 */
using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>Hands reminders to the desktop, which needs no permission for them.</summary>
public class KDRAndroidNotificationService : KDRLocalNotificationServiceBase
{
    private readonly Reminders desktop = Stage.Current.Reminders;

    /// <param name="supportedChannels">Reminders of other channels are never shown.</param>
    public KDRAndroidNotificationService(params string[] supportedChannels) => desktop.Channels.UnionWith(supportedChannels);

    public override int receivedLocalNotificationCount => desktop.Shown;

    public override int scheduledLocalNotificationCount => desktop.Pending.Count;

    public override bool localNotificationsEnabled => true;

    public override void ScheduleLocalNotification(KDRNotification notification) => desktop.Pending[notification.requestCode] = new(
        notification.fireDate, notification.GetRepeatIntervalAsTimeSpan(), notification.notificationChannelID,
        notification.title, notification.body, ToJson(notification.userInfo));

    public override void CancelLocalNotification(int requestCode) => desktop.Pending.Remove(requestCode);

    /// <summary>Codes that a game has added stay.</summary>
    public override void CancelAllLocalNotifications()
    {
        // Walks the enum's values, -5 to 15, instead of emptying Pending, which would also remove
        // codes that are not in the enum.
        foreach (var code in Enum.GetValues<KDRNotificationManager.KDRRequestCodes>()) CancelLocalNotification((int)code);
    }

    public override void ClearAllLocalNotifications() => desktop.ClearShown();

    public void DeleteNotificationChannel(string channelId) => desktop.Channels.Remove(channelId);

    private static string ToJson(Dictionary<string, object> userInfo)
    {
        var json = new JsonObject();
        // Truth values and whole numbers keep their JSON type, and other values become text: a day
        // of 1 is written as 1, not "1". An empty dictionary gives an empty string instead of
        // "{}".
        foreach ((string key, object value) in userInfo)
            json[key] = value switch { bool flag => flag, int number => number, long number => number, _ => (JsonNode?)value.ToString() };
        return json.Count == 0 ? "" : json.ToJsonString();
    }
}
