/*
 * Creates the four analytics services, starts them, switches them off and saves their switches.
 * Created makes a service where its key is set, and DoFirstUpdate asks for the advertising id,
 * whose callback InitializeSDKManagers starts three of them; the event analytics starts itself as
 * a node. The makers' parameters arrive separately through OnAdParamsReady and may clear bits in
 * enabledServices, which the sending code checks. The switches are saved, so what was heard in one
 * run decides what InitializeSDKManagers starts in the next.
 */
using static Game.Online.AnalyticsServices;

namespace Game.Online;

// Starting, switching and stopping the four services.
public partial class KDRAnalyticsManager
{
    private const float SecondsToUploadWhenIdle = 1.5f;

    private readonly KDRPlatformSchemeStrings defaultTreasureDataDatabases = new("WarehouseDatabase"), defaultTreasureDataTables = new("WarehouseTable");

    // the makers' switches as they were last heard: one that comes on again counts from the next start
    private bool treasureDataEnabled = true, firebaseAnalyticsEnabled = true, appsFlyerEnabled = true;

    /// <summary>Once, when the services have been started.</summary>
    public event Action? onSDKsInitialized;

    public FlurryManager? flurryManager { get; set; }

    public TreasureDataManager? treasureDataManager { get; set; }

    public KDRFirebaseAnalyticsManager? firebaseAnalyticsManager { get; set; }

    public KDRAppsFlyerManager? appsFlyerManager { get; set; }

    public bool AppsFlyerZQIDEventSent { get; private set; }

    public virtual string GetFlurryApiKey() => new KDRPlatformSchemeStrings("EventAnalyticsKey").value;

    public string? GetTreasureDataUUID() => treasureDataManager?.treasureDataUUID;

    public string? GetTreasureDataSessionID() => treasureDataManager?.currentSessionID;

    public bool TreasureDataIsInitialized() => treasureDataManager is { isInitialized: true };

    public string? GetFirebaseAnalyticsID() => firebaseAnalyticsManager?.instanceId;

    public string? GetAppsFlyerId() => appsFlyerManager?.GetAppsFlyerId();

    public bool IsAppsFlyerInitialized() => appsFlyerManager is { isInitialized: true };

    public void LogAppsFlyerOneTimeEventForZQID()
    {
        // The flag is saved, so later runs skip the event. KDRAppsFlyerManager.Initialize reads it
        // too, to start without its delay.
        if (AppsFlyerZQIDEventSent) return;
        LogAppsFlyerEvent("ZQID_Set", null);
        AppsFlyerZQIDEventSent = true;
    }

    /// <summary>
    /// The other two services aren't flushed here: they empty their queues when they become ready
    /// and at each new event.
    /// </summary>
    public void SendQueuedEvents()
    {
        Send(Flurry, () => flurryManager?.SendQueuedEvents());
        SendExpensiveEventsImmediate();
    }

    public void SendExpensiveEventsImmediate() => Send(TreasureData, () => treasureDataManager?.SendQueuedEvents());

    /// <summary>The game is idle, so uploads disturb nobody.</summary>
    public void StartSendingExpensiveEvents()
    {
        // This is a lower limit, not a new time: with 0.4 seconds left the upload waits 1.5, with
        // 9 left it stays at 9.
        treasureDataManager?.ResetFlushTimeTo(SecondsToUploadWhenIdle);
        treasureDataManager?.Active = true;
    }

    public void StopSendingExpensiveEvents() => treasureDataManager?.Active = false;

    public void OnAppPause()
    {
        Send(TreasureData, () => treasureDataManager?.EndSession(defaultTreasureDataDatabases.value, defaultTreasureDataTables.value));
        LeaveBreadcrumb("App was paused");
    }

    public void OnAppResume()
    {
        // The upload comes before StartSession, so what has gathered so far is sent before the
        // session changes.
        SendExpensiveEventsImmediate();
        Send(TreasureData, () => treasureDataManager?.StartSession(defaultTreasureDataDatabases.value, defaultTreasureDataTables.value));
        LeaveBreadcrumb("App was resumed");
    }

    /// <summary>The player has taken the consent back: nothing more is sent in this run, nor anything that waits.</summary>
    public void StopAllServices()
    {
        // Cleared before the services stop, so an event that arrives meanwhile is turned away by
        // Send. A start that is still to come, such as the delayed one of the attribution service,
        // finds its bit cleared as well.
        enabledServices = 0;
        flurryManager?.Stop();
        treasureDataManager?.Stop();
        firebaseAnalyticsManager?.Stop();
        appsFlyerManager?.Stop();
    }

    public override void DoFirstUpdate()
    {
        RequestAdvertisingID(InitializeSDKManagers);
        KDRAdManager.RegisterOnAdParamsReadyCB(OnAdParamsReady);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool("TreasureDataEnabled", treasureDataEnabled);
        // The warehouse manager keeps its session dates in the engine's preferences, not in this
        // writer.
        treasureDataManager?.SaveData();
        writer.SetBool("FirebaseAnalyticsEnabled", firebaseAnalyticsEnabled);
        writer.SetBool("AppsFlyerEnabled", appsFlyerEnabled);
        writer.SetBool("ZQID_Sent_Key", AppsFlyerZQIDEventSent);
        SaveMilestones(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // A switch that was never saved counts as on.
        treasureDataEnabled = reader.GetBool("TreasureDataEnabled", true);
        treasureDataManager?.LoadData();
        firebaseAnalyticsEnabled = reader.GetBool("FirebaseAnalyticsEnabled", true);
        appsFlyerEnabled = reader.GetBool("AppsFlyerEnabled", true);
        AppsFlyerZQIDEventSent = reader.GetBool("ZQID_Sent_Key", false);
        LoadMilestones(reader);
    }

    protected override void Created()
    {
        base.Created();
        // A manager that was already set is kept, and it is still added as a child below. Without
        // a key and without such a manager the property stays null, and calls through it do
        // nothing.
        if (GetFlurryApiKey().Length > 0) flurryManager ??= new(new LocalEventAnalyticsClient());
        if (Key("WarehouseKey") is { } warehouseKey) treasureDataManager ??= new(new LocalWarehouseClient(), warehouseKey);
        if (Key("AppAnalyticsKey") is not null) firebaseAnalyticsManager ??= new(new LocalAppAnalyticsClient());
        if (Key("AttributionKey") is { } devKey) appsFlyerManager ??= new(new LocalAttributionClient(), devKey);
        // The key and the opt-out are set before the node is added, because FlurryManager.Started
        // opens the session with that key.
        flurryManager?.FlurryAndroidKey = GetFlurryApiKey();
        flurryManager?.SetDataSaleOptOut(AnalyticsPlayer.Current.HasOptedOutOfDataSale());
        foreach (Node? service in (Node?[])[flurryManager, treasureDataManager, firebaseAnalyticsManager, appsFlyerManager])
            if (service is not null) Add(service);

        static string? Key(string name) => new KDRPlatformSchemeStrings(name).value is { Length: > 0 } key ? key : null;
    }

    protected virtual void InitializeSDKManagers()
    {
        // StaysOn also clears the bit when there is no manager, so AreAnalyticsServicesEnabled
        // answers false for a service that can't work.
        if (StaysOn(AppsFlyer, appsFlyerEnabled && appsFlyerManager is not null)) appsFlyerManager?.Initialize();

        // Dropping the reference makes the getters answer as if there were no warehouse, and
        // LogWarehouseRow returns before it builds a row.
        if (!StaysOn(TreasureData, treasureDataEnabled && treasureDataManager is not null)) treasureDataManager = null;
        treasureDataManager?.Initialize(defaultTreasureDataDatabases.value, defaultTreasureDataTables.value, PopulatePlayerData,
            appendModelInformation: true, appendLocaleInformation: false);

        if (StaysOn(Firebase, firebaseAnalyticsEnabled && firebaseAnalyticsManager is not null)) firebaseAnalyticsManager?.Initialize(this);

        Action? listeners = onSDKsInitialized;
        // Emptied before the call, so a listener runs once, and one that subscribes during the
        // call isn't run by it.
        onSDKsInitialized = null;
        listeners?.Invoke();
    }

    private void OnAdParamsReady()
    {
        // Each assignment keeps the new switch for saving and passes it on. A service that was off
        // at the start and now hears true has true saved, but its bit stays cleared for this run.
        StaysOn(TreasureData, treasureDataEnabled = KDRAdManager.GetAdParamBool("treasuredata", true));
        StaysOn(Firebase, firebaseAnalyticsEnabled = KDRAdManager.GetAdParamBool("firebaseAnalytics", true));
        StaysOn(AppsFlyer, appsFlyerEnabled = KDRAdManager.GetAdParamBool("appsflyer", true));
        // Until this has run the early event flags are all off, so those milestones aren't sent.
        ReadEarlyEngagementFlags();
    }

    /// <summary>
    /// Returns the state of the bit, not the wish: after StopAllServices the answer is false even
    /// when isWanted is true.
    /// </summary>
    private bool StaysOn(AnalyticsServices service, bool isWanted)
    {
        if (!isWanted) enabledServices &= ~service;
        return AreAnalyticsServicesEnabled(service);
    }
}
