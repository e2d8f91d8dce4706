/*
 * Deletes the native notification channels at the first call; the flag is set even when no
 * notification manager exists, so later calls skip it.
 */
namespace Game.App;

public partial class SpiderGameManager
{
    private const string HAS_DELETED_ANDROID_NOTIFICATION_CHANNELS = "hasDeletedAndroidNotificationChannels";

    private bool hasDeletedAndroidNotificationChannels;

    private void DeleteOldNotificationChannels()
    {
        if (!hasDeletedAndroidNotificationChannels) SpiderNotificationManager.gameInstance?.DeleteNativeNotificationChannels();
        hasDeletedAndroidNotificationChannels = true;
    }
}
