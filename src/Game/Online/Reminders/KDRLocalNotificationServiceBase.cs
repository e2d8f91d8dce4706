/*
 * Gives the notification manager a service it can call without null checks: requests do nothing
 * and counts are zero. A subclass overrides what it can really do.
 */
namespace Game.Online;

/// <summary>What shows reminders; this one shows none.</summary>
public class KDRLocalNotificationServiceBase
{
    public virtual int receivedLocalNotificationCount => 0;

    public virtual int scheduledLocalNotificationCount => 0;

    public virtual bool localNotificationsEnabled => false;

    public virtual void ScheduleLocalNotification(KDRNotification notification) { }

    public virtual void CancelLocalNotification(int requestCode) { }

    public virtual void CancelAllLocalNotifications() { }

    public virtual void ClearAllLocalNotifications() { }

    /// <summary>
    /// Answers before it returns, and reads the virtual property, so a subclass that only overrides
    /// localNotificationsEnabled reports its own value here.
    /// </summary>
    public virtual void RegisterForLocalNotifications(Action<bool>? callback) => callback?.Invoke(localNotificationsEnabled);
}
