/*
 * Starts the attribution service and holds its events until two things have happened in either
 * order: StartSDK has run and SetAppsFlyerCustomerUserId has been called. Each of them ends by
 * emptying the queue, so whichever comes last lets the events out. The service's bit in the hub
 * must also still be set, and it is read afresh each time.
 */
namespace Game.Online;

/// <summary>Events wait here until the attribution service has started and knows by which id the player goes.</summary>
public sealed class KDRAppsFlyerManager(IAttributionClient client, string devKey) : QueuedService, IAttributionReceiver
{
    private const int minTimeBetweenSessions = 30;
    private const float StartDelaySeconds = 7;

    public bool isInitialized { get; private set; }

    public bool isUserIdSet { get; private set; }

    protected override bool IsReady => IsEnabled && isInitialized && isUserIdSet;

    private static KDRAnalyticsManager Hub => KDRAnalyticsManager.instance!;

    private static bool IsEnabled => Hub.AreAnalyticsServicesEnabled(AnalyticsServices.AppsFlyer);

    /// <summary>Until the player's id has been sent once, the start leaves time for it to arrive.</summary>
    public void Initialize()
    {
        if (Hub.AppsFlyerZQIDEventSent) StartSDK();
        else new KDRCountdownTimer(StartDelaySeconds, _ => StartSDK()).Start();
    }

    public void SetAppsFlyerCustomerUserId(string? id)
    {
        // Set even when the id is empty: the answer is then that there is none, and events go out
        // without it.
        isUserIdSet = true;
        if (!string.IsNullOrEmpty(id))
        {
            client.SetCustomerUserId(id);
            Hub.LogAppsFlyerOneTimeEventForZQID();
        }
        // Needed when the one-time event above wasn't logged, since nothing else here would empty
        // the queue.
        SendQueuedEvents();
    }

    public string GetAppsFlyerId() => IsEnabled && isInitialized ? client.Id : "";

    public void OnConversionDataSuccess(string conversionData) => client.Log("didReceiveConversionData", conversionData);

    public void OnConversionDataFail(string error) => client.Log("didReceiveConversionDataWithError", error);

    public void OnAppOpenAttribution(string attributionData) => client.Log("onAppOpenAttribution", attributionData);

    public void OnAppOpenAttributionFailure(string error) => client.Log("onAppOpenAttributionFailure", error);

    public override void Stop()
    {
        base.Stop();
        // A client that was never started isn't told to stop.
        if (isInitialized) client.Stop();
    }

    protected override bool Send(string name, EventParameters? parameters)
    {
        client.SendEvent(name, parameters ?? new Dictionary<string, string>());
        return true;
    }

    private void StartSDK()
    {
        // Checked again because the service may have been switched off during the delay.
        if (!IsEnabled) return;
        AnalyticsPlayer player = AnalyticsPlayer.Current;
        string storeAppId = KDRGameManagerBase.instance?.GetAppStoreID() ?? "";
        client.Configure(devKey, storeAppId, [player.HasOptedOutOfDataSale() ? "all" : ""], minTimeBetweenSessions);
        // If the id arrives before isInitialized is set, the flush it causes does nothing, and the
        // one at the end of this method sends the events.
        player.WhenCrossAppIdIsKnown(SetAppsFlyerCustomerUserId);
        client.Start(this);
        isInitialized = true;
        SendQueuedEvents();
    }
}
