namespace Game.Events;

// The makers switch journeys on with a remote value. Switching it off lets a player finish the one that he has begun; the
// parameter "travelEvents" ends that, too.
public sealed partial class SpiderTravelEventsManager
{
    public const string TRAVEL_EVENTS_KILL_SWITCH_KEY = "travelEvents";

    private const string EnabledKey = "travel_events_enabled";
    private const bool DEFAULT_TRAVEL_EVENTS_ENABLED = false;

    private bool travelEventsEnabled, doFirstUpdateCompleted;

    /// <summary>A change counts from the next start on.</summary>
    public bool adParamsTravelEvents { get; set; } = true;

    private static bool IsRemotelyEnabled => KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueBool(EnabledKey, DEFAULT_TRAVEL_EVENTS_ENABLED);

    public override bool IsFeatureEnabled() => travelEventsEnabled;

    /// <summary>In the game's first update, whether journeys are on or not.</summary>
    public void InitializeTravelEvents()
    {
        KDRFirebaseRemoteConfig.Current.SetOnRemoteConfigManagerValuesActivated(OnRemoteConfigManagerValuesActivated);
        KDRAdManager.RegisterOnAdParamsReadyCB(() => adParamsTravelEvents = KDRAdManager.GetAdParamBool(TRAVEL_EVENTS_KILL_SWITCH_KEY, adParamsTravelEvents));
        if (travelEventsEnabled && !doFirstUpdateCompleted) DoFirstUpdate();
    }

    public override void DoFirstUpdate()
    {
        if (ShouldTurnOffTravelEvents()) TurnOffTravelEvents();
        if (!travelEventsEnabled) return;
        base.DoFirstUpdate();
        doFirstUpdateCompleted = true;
    }

    public bool ShouldTurnOffTravelEvents() => !adParamsTravelEvents || !IsRemotelyEnabled && !(HasBeenAttempted && activeEvent!.IsEventInProgress());

    /// <summary>The running journey is archived with its badge.</summary>
    public void TurnOffTravelEvents()
    {
        if (activeEvent is { } running) HandleEventExpired(running);
        expiredEvents.Clear();
        activeEvents.Clear();
        upcomingEvents.Clear();
        travelEventsEnabled = false;
    }

    public void TurnOnTravelEvents()
    {
        travelEventsEnabled = true;
        DoFirstUpdate();
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(TRAVEL_EVENTS_KILL_SWITCH_KEY, adParamsTravelEvents);
        writer.SetBool(EnabledKey, travelEventsEnabled);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        adParamsTravelEvents = reader.GetBool(TRAVEL_EVENTS_KILL_SWITCH_KEY, true);
        travelEventsEnabled = reader.GetBool(EnabledKey, DEFAULT_TRAVEL_EVENTS_ENABLED);
        base.LoadMyData(reader);
    }

    private void OnRemoteConfigManagerValuesActivated(IReadOnlyDictionary<string, string> values)
    {
        if (IsRemotelyEnabled && adParamsTravelEvents && !doFirstUpdateCompleted) TurnOnTravelEvents();
    }
}
