/*
 * Takes the links that start the game or reach it while it runs. Update calls TakeLaunches in
 * every frame, even before the system checks and the first update are done, and each launch goes
 * through LaunchUrl, OnDeepLinkActivated and the reminder handling in that order. A/B buckets are
 * passed on at once, while restore codes that come too early wait in pendingRestoreUrls for
 * AttemptPendingRestore.
 */
using System.Text.RegularExpressions;

namespace Game.App;

// Links with which the game is started, also while it runs already.
public abstract partial class KDRGameManagerBase
{
    private const int LongestLink = 4096;

    private readonly List<string> pendingRestoreUrls = []; // until the features are ready

    public static bool IsValidLaunchUrl(string? url) => url is { Length: <= LongestLink } && LaunchUrlPattern().IsMatch(url);

    /// <summary>Takes the A/B bucket and the restore codes out of a link.</summary>
    public virtual void LaunchUrl(string launchUrl)
    {
        if (!IsValidLaunchUrl(launchUrl)) return;
        if (RestoreLink.FindPair(launchUrl, "abtest", "abbucket") is var (test, bucket)) KDRABTestManager.instance?.HandleLaunchUrl(test, bucket);
        // isInitialized is set before OnFirstUpdateFinished empties the list, so a link is either
        // applied here or waits there.
        if (isInitialized) RestoreLink.ApplyAll(launchUrl);
        else pendingRestoreUrls.Add(launchUrl);
    }

    public virtual void OnDeepLinkActivated(string link)
    {
        if (IsValidLaunchUrl(link)) KDRLinkManager.instance?.OnLinkReceived(link);
    }

    public static void LaunchSource(string launchSource) =>
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.LAUNCH_SOURCE, ("Source", launchSource));

    protected virtual void AttemptPendingRestore()
    {
        pendingRestoreUrls.ForEach(RestoreLink.ApplyAll);
        pendingRestoreUrls.Clear();
    }

    private static bool AttemptToFollowLink(KDRLinkManager.HandlingContext context) => KDRLinkManager.instance?.AttemptHandleLink(context) == true;

    private void TakeLaunches()
    {
        while (Stage.Launches.TryDequeue(out Launch? launch))
        {
            LaunchUrl(launch.Link);
            OnDeepLinkActivated(launch.Link);
            HandleLaunchFromNotification(launch.ReminderData);
        }
    }

    [GeneratedRegex("^[a-zA-Z0-9].*://(launch|parameters)")]
    private static partial Regex LaunchUrlPattern();
}
