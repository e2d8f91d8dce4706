/*
 * Passes events to the app analytics once the app services have come up and collection is allowed.
 * Initialize only registers for that moment; OnFirebaseInitialized then sets collection and
 * empties the queue. Stop clears the queue, turns collection off and resets the client's data.
 */
namespace Game.Online;

/// <summary>Events wait here until the app services are up.</summary>
public sealed class KDRFirebaseAnalyticsManager(IAppAnalyticsClient client) : QueuedService
{
    private bool isCollecting;

    public string? instanceId { get; private set; }

    protected override bool IsReady => isCollecting;

    public void Initialize(KDRAnalyticsManager hub) => KDRFirebaseHandler.WhenInitialized(() => OnFirebaseInitialized(hub));

    public override void Stop()
    {
        base.Stop();
        SetCollection(isEnabled: false, mayPersonalizeAds: false);
        client.ResetData();
    }

    protected override bool Send(string name, EventParameters? parameters)
    {
        client.LogEvent(name, parameters);
        return true;
    }

    private void OnFirebaseInitialized(KDRAnalyticsManager hub)
    {
        // Read now and not in Initialize, because the bit may have been cleared while the app
        // services were starting.
        bool isEnabled = hub.AreAnalyticsServicesEnabled(AnalyticsServices.Firebase);
        SetCollection(isEnabled, mayPersonalizeAds: isEnabled && !AnalyticsPlayer.Current.HasOptedOutOfDataSale());
        if (!isEnabled) return;
        // instanceId stays null until this callback comes.
        client.GetInstanceId(id => instanceId = id);
        SendQueuedEvents();
    }

    private void SetCollection(bool isEnabled, bool mayPersonalizeAds)
    {
        // Also opens or closes the queue, through IsReady.
        isCollecting = isEnabled;
        client.SetCollectionEnabled(isEnabled);
        client.SetAdPersonalization(mayPersonalizeAds ? "true" : "false");
    }
}
