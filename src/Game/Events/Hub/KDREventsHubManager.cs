namespace Game.Events;

/// <summary>Where all kinds of event meet: it owns their common screens, their button on the table and their prompt.</summary>
public partial class KDREventsHubManager : KDRSingletonManagerBehaviour<KDREventsHubManager>
{
    private const string SUPPRESS_FEATURES_DATE_KEY = "suppressFeaturesDate";
    private const string HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY = "hasEventEverBeenAttempted";
    private const string SHOULD_SHOW_NEW_REWARD_BADGE_KEY = "shouldShowNewRewardBadge";
    private const int QuietDays = 2;

    private readonly List<KDRIEventManager> eventManagers = [];

    /// <summary>Until then a new player is left in peace: no button, no prompts.</summary>
    public DateTime suppressFeaturesDate { get; private set; }

    public bool hasEventEverBeenAttempted { get; private set; }

    /// <summary>The badge book holds something that the player hasn't looked at.</summary>
    public bool shouldShowRewardsCollectionIconBadge { get; private set; }

    /// <summary>The hub, or null while it is not available.</summary>
    public static KDREventsHubManager? IfEnabled => IsFeatureAvailable() ? instance : null;

    protected IReadOnlyList<KDRIEventManager> EventManagers => eventManagers;

    // the hub lives in the game's scene, which has both
    private static KDRGameManagerBase GameManager => KDRGameManagerBase.instance!;

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static KDRGameLogic GameLogic => GameManager.gameLogicBase;

    private bool IsInQuietDays => !GameManager.isExistingUser && KDRDateTime.Now < suppressFeaturesDate;

    public static bool IsFeatureAvailable() => instance?.IsFeatureEnabled() == true;

    public virtual bool IsFeatureEnabled() => true;

    /// <summary>False when it was registered before.</summary>
    public bool RegisterEventManager(KDRIEventManager manager)
    {
        if (eventManagers.Contains(manager)) return false;
        eventManagers.Add(manager);
        return true;
    }

    public List<KDRIEventInstance> GetActiveEvents() => [.. eventManagers.SelectMany(manager => manager.GetActiveEvents())];

    public List<KDRIEventInstance> GetUpcomingEvents() => [.. eventManagers.SelectMany(manager => manager.GetUpcomingEvents())];

    public List<KDRIEventInstance> GetExpiredEvents() => [.. eventManagers.SelectMany(manager => manager.GetExpiredEvents())];

    /// <summary>What can still be played, what ends first at the top; then what is completed.</summary>
    public IEnumerable<KDRIEventInstance> GetSortedActiveEvents() =>
        GetActiveEvents().OrderBy(running => running.IsEventCompleted()).ThenBy(running => running.GetEventEndTime());

    /// <summary>And after them the next to come.</summary>
    public List<KDRIEventInstance> GetSortedListOfEventsForEventsHub() =>
        [.. GetSortedActiveEvents(), .. GetUpcomingEvents().OrderBy(coming => coming.GetEventStartTime()).Take(1)];

    public bool IsPlayingEvent() => eventManagers.Exists(static manager => manager.IsPlayingEventDeal());

    public bool IsPlayingEvent(KDRIEventInstance eventInstance) =>
        eventManagers.Exists(manager => manager.IsPlayingEventDeal() && manager.GetEventForCurrentDeal() == eventInstance);

    public void MarkFirstEventEverHasBeenAttempted() => hasEventEverBeenAttempted = true;

    /// <summary>For a player who knows events from an earlier version.</summary>
    public void RemoveEventSuppression()
    {
        if (suppressFeaturesDate > KDRDateTime.Now) suppressFeaturesDate = KDRDateTime.Now;
        hasEventEverBeenAttempted = true;
    }

    public override void DoFirstUpdate()
    {
        CreateEventsPlayfieldButton();
        GameLogic.onNewDeal.Subscribe(OnGameDealt);
        Restore.Register(AttemptRewardCollectionRestoreFromUrl);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        if (!IsFeatureEnabled()) return;
        writer.SetDateTime(SUPPRESS_FEATURES_DATE_KEY, suppressFeaturesDate);
        writer.SetBool(HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY, hasEventEverBeenAttempted);
        writer.SetBool(SHOULD_SHOW_NEW_REWARD_BADGE_KEY, shouldShowRewardsCollectionIconBadge);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        DateTime latest = KDRDateTime.Now.AddDays(QuietDays), stored = reader.GetDateTime(SUPPRESS_FEATURES_DATE_KEY, latest);
        suppressFeaturesDate = stored < latest ? stored : latest; // the clock may have been far ahead at the first start
        hasEventEverBeenAttempted = reader.GetBool(HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY, false);
        shouldShowRewardsCollectionIconBadge = reader.GetBool(SHOULD_SHOW_NEW_REWARD_BADGE_KEY, false);
    }

    private static void Log(string name) => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, name);
}
