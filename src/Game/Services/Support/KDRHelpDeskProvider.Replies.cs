/*
 * Follows the number of unread replies. GetUnreadMessagesCount queues a listener and asks the
 * client, whose answer comes back through HandleHelpDeskEvent and is moved to the main thread.
 * TakeUnreadCount then serves the queued listeners and, if the number is new, raises
 * customerServiceResponseReceived. Each new deal repeats the request, so replies are noticed
 * during play.
 */
using System.Globalization;

namespace Game.Services;

// The replies that wait at the help desk.
public abstract partial class KDRHelpDeskProvider
{
    /// <summary>
    /// Requests made before an answer comes share this delegate, and the first answer serves them
    /// all.
    /// </summary>
    private Action<int>? onNotificationCountFetched;
    /// <summary>
    /// The last readable count. It keeps the same replies from being announced again at each deal.
    /// </summary>
    private int currentMessageCount;

    /// <param name="listener">Hears the next count, and only that one.</param>
    public void GetUnreadMessagesCount(Action<int>? listener = null)
    {
        onNotificationCountFetched += listener;
        helpDeskClient.RequestUnreadMessageCount(fetchFromServer: false);
    }

    /// <summary>On any thread.</summary>
    public virtual void HandleHelpDeskEvent(string eventName, IReadOnlyDictionary<string, object?>? eventData) => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        if (eventName == IHelpDeskClient.UnreadCountEvent) TakeUnreadCount(eventData);
        else if (eventName == IHelpDeskClient.OpenedEvent) InvokeViewedResponse();
    });

    public void DidReceiveUnreadMessagesCount(int count)
    {
        // Cleared before the call, so that a listener which asks again from inside its callback is
        // kept for the next answer.
        Action<int>? listeners = onNotificationCountFetched;
        onNotificationCountFetched = null;
        listeners?.Invoke(count);
    }

    public void DidReceiveInAppNotificationCount(int count) => customerServiceResponseReceived?.Invoke(count);

    /// <summary>For a client that tells its events as texts. What is no number counts as 0.</summary>
    public void didReceiveUnreadMessagesCount(string count) => DidReceiveUnreadMessagesCount(int.TryParse(count, CultureInfo.InvariantCulture, out int number) ? number : 0);

    /// <summary>Likewise, but what is no number throws.</summary>
    public void didReceiveInAppNotificationCount(string count) => DidReceiveInAppNotificationCount(int.Parse(count, CultureInfo.InvariantCulture));

    public void helpDeskSessionBegan() => InvokeViewedResponse();

    protected override void Enabled()
    {
        customerServiceResponseReceived += ReceivedCustomerServiceResponseNotification;
        viewedResponse += ViewedResponse;
        FindAbove<KDRGameManagerBase>()?.gameLogicBase.onNewDeal.Subscribe(OnGameDealt);
    }

    /// <summary>
    /// Mirrors Enabled line for line; a subscription left here would be doubled at the next
    /// Enabled, and its handler would run twice.
    /// </summary>
    protected override void Disabled()
    {
        customerServiceResponseReceived -= ReceivedCustomerServiceResponseNotification;
        viewedResponse -= ViewedResponse;
        FindAbove<KDRGameManagerBase>()?.gameLogicBase.onNewDeal.Unsubscribe(OnGameDealt);
    }

    /// <summary>
    /// Needs no listener, since a new count is announced by TakeUnreadCount anyway.
    /// </summary>
    private void OnGameDealt(KDRDealBase deal, bool isReplay) => GetUnreadMessagesCount();

    private void TakeUnreadCount(IReadOnlyDictionary<string, object?>? data)
    {
        int count = 0;
        // No data at all counts as a readable 0. Data whose "count" is missing or no number is
        // unreadable and leaves count at 0.
        bool isReadable = data is null || int.TryParse(Convert.ToString(data.GetValueOrDefault("count"), CultureInfo.InvariantCulture), out count);
        // Served even when unreadable, so that nobody who asked is left waiting.
        DidReceiveUnreadMessagesCount(count);
        if (!isReadable) return;
        // The counts 0, 2, 2, 3, 0, 2 are announced at the first 2, at 3 and at the last 2,
        // because the 0 between them resets the memory.
        if (count > 0 && count != currentMessageCount) DidReceiveInAppNotificationCount(count);
        currentMessageCount = count;
    }
}
