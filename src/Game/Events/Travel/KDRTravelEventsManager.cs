/*
 * Runs the weekly journey by filling in what the generic level event manager leaves open: the
 * schedule, definitions, map, badge levels and texts. The constructor builds the definitions, the
 * map's world and the flow that draws levels; the Create methods supply events, archives and
 * screens. DoFirstUpdate subscribes to closing views, so that the music can go on once the map is
 * on top again.
 */
using Game.Goals;
using Game.LevelMap;
using static Game.EngineServices.LocKey.KDR;

namespace Game.Events;

/// <summary>A journey in every week, from Tuesday for three days.</summary>
public partial class KDRTravelEventsManager
    : LevelEventManager<KDRTravelEventsManager, KDRTravelEventInstance, KDRTravelEventDefinition, KDRTravelEventArchive>
{
    public const int SOLVE_THIS_DEAL_GOAL_ID = 6000;

    public KDRTravelEventsManager()
    {
        (eventRefreshDayOfWeek, eventDurationInDays) = (DayOfWeek.Tuesday, 3);
        // A function, because init properties are set after this constructor: a value read here
        // would be 30 whatever the creator chose.
        eventDefinitionCollection = new KDRTravelEventDefinitionCollectionSO(() => defaultNumberOfNodes);
        // There is one world for the manager, and CreateSagaMapConfigData passes the same one to
        // each config.
        sagaMapWorldSpaceController = Add(new KDREventsHubSagaMapWorldSpaceController(new KDRTravelEventsSagaMapBackground()));
        // This calls an overridable method before a derived constructor's body has run and before
        // init properties are set. A flow may keep the manager, but must not read its settings
        // yet.
        levels = CreateObjectiveFlow();
    }

    /// <summary>
    /// Keep it no lower than the last entry of dealsToBadgeStatus: with 20 levels, the win of level
    /// 30 that earns the third badge could not happen.
    /// </summary>
    public int defaultNumberOfNodes { get; init; } = 30;

    /// <summary>The levels whose win earns the first badge, the second and the third.</summary>
    public IReadOnlyList<int> dealsToBadgeStatus { get; init; } = [10, 20, 30];

    /// <summary>In hours.</summary>
    public int defaultBlockerDuration { get; init; } = 24;

    public KDRSagaMapBlockerDefinition defaultBlockerDefinition { get; init; } = new();

    public override KDRTravelEventsSagaMapBadgeNodeConfig sagaMapBadgeNodeConfig { get; } = new();

    /// <summary>
    /// The flow picks a set by its index, then a random level in it. A set that is missing or empty
    /// logs an error and yields no level.
    /// </summary>
    public IReadOnlyList<KDRTravelEventsObjectives> travelEventObjectives { get; init; } = [];

    /// <summary>
    /// Searched for a level's goal id; the first match counts, and without one the level gets no
    /// goal.
    /// </summary>
    public IReadOnlyList<KDRObjectiveGoal> objectiveGoalsLibrary { get; init; } = [];

    public override TravelObjectiveFlow levels { get; }

    public override KDREventsHubSagaMapWorldSpaceController sagaMapWorldSpaceController { get; }

    /// <summary>
    /// Null when there is no level or it is of another kind.
    /// </summary>
    public KDRTravelEventDealObjective? currentDealObjective => levels.currentDealObjective as KDRTravelEventDealObjective;

    public override string EVENTS_TYPE_PREFIX => "TravelEvents";

    /// <summary>It is over sooner than a holiday.</summary>
    public override bool IsAnnouncedFirst => true;

    protected override DateTime dateFeatureIntroduced => new(2023, 1, 1);

    /// <summary>
    /// The highest rank, 3, goes with the three entries of dealsToBadgeStatus; change them
    /// together.
    /// </summary>
    protected override int MostBadges => (int)KDRTravelEventBadgeStatus.ThirdBadge;

    protected override int BlockerHours => defaultBlockerDuration;

    protected override (string Events, string Badges, string Deals) TotalsKeys =>
        ("stat_total_travel_events_completed", "stat_travel_badges", "stat_total_travel_deals_completed");

    protected override LevelEventWords Words { get; } = new("travel")
    {
        BeginHeader = TRAVEL_EVENTS_BEGIN_PROMPT_HEADER, BeginBody = TRAVEL_EVENTS_BEGIN_PROMPT_BODY,
        EndingSoonHeader = TRAVEL_EVENTS_ENDING_SOON_PROMPT_HEADER, EndingSoonBody = TRAVEL_EVENTS_ENDING_SOON_PROMPT_BODY,
        EndedHeader = TRAVEL_EVENTS_ENDED_PROMPT_HEADER, EndedBody = TRAVEL_EVENTS_ENDED_PROMPT_BODY, EndedPlay = GENERAL_TRY_NOW,
        NotNow = TRAVEL_EVENTS_NOT_NOW_BUTTON, PlayLevel = TRAVEL_EVENTS_PLAY_LEVEL_X,
        UnlockPath = TRAVEL_EVENTS_SAGA_MAP_UNLOCK_PATH_BUTTON, Completed = TRAVEL_EVENTS_COMPLETED_SAGAMAP_BUTTON,
        BlockerBody = TRAVEL_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV, UnlockNow = TRAVEL_EVENTS_BLOCKER_POPUP_UNLOCK_NOW_BUTTON,
    };

    /// <summary>The manager, or null while journeys are switched off.</summary>
    public static KDRTravelEventsManager? IfEnabled => IsFeatureAvailable() ? instance : null;

    /// <summary>
    /// The map's config gets dealsToBadgeStatus directly. An override that returns other levels
    /// must change CreateSagaMapConfigData too, or the map and this list disagree.
    /// </summary>
    public override IReadOnlyList<int> GetBadgeLevelsForCurrentEvent() => dealsToBadgeStatus;

    public override KDRSagaMapBlockerDefinition GetBlockerDefinitionForCurrentEvent() => defaultBlockerDefinition;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        // The handler runs for other views as well, so it checks itself that the map is on top.
        UI.OnViewDismissed.Subscribe(HandleSagaMapUnblockedByUI);
    }

    /// <summary>
    /// Called once, from the constructor. A game with its own rules for levels returns its own flow
    /// here.
    /// </summary>
    protected virtual TravelObjectiveFlow CreateObjectiveFlow() => new(this);

    protected override void HandleEventStarted(KDRTravelEventInstance eventInstance)
    {
        // Without a music manager the event still starts.
        KDRMusicManager.instance?.HandleNextSongSetup();
        base.HandleEventStarted(eventInstance);
    }

    /// <summary>The next journey is days away: the hub shows what there is to play.</summary>
    protected override void PlayFromEndedPrompt(string popupName) => Hub?.ShowEventsHub(showInstantly: false);

    protected override KDREventsHubSagaMapScreenController CreateMapScreen() => new KDRTravelEventsHubSagaMapScreenController(this);

    /// <summary>
    /// The theme comes from the given definition, while blocker, number of levels and badge levels
    /// are the manager's own.
    /// </summary>
    protected override KDREventsHubSagaMapConfigData CreateSagaMapConfigData(KDRTravelEventDefinition definition) => new KDRTravelEventsSagaMapConfigData(
        sagaMapWorldSpaceController, new KDRTravelEventsSagaMapDefinitions(), definition.GetMapTheme(), defaultBlockerDefinition, NumberOfLevels, dealsToBadgeStatus);

    /// <summary>
    /// Both "Null" are literal texts, not missing values.
    /// </summary>
    protected override (string EventType, string ObjectiveType, string Details) DescribeLevelForAnalytics() =>
        (KDRAnalyticsKeys.TRAVEL_EVENT_PROMPT_PREFIX, "Null", "Null");

    protected override KDRTravelEventInstance CreateEventInstance(KDRTravelEventDefinition definition) => new(definition);

    /// <summary>
    /// For an event known only by the id of its definition; the lookup may find none.
    /// </summary>
    protected override KDRTravelEventInstance CreateEventInstance(Func<int, KDRTravelEventDefinition?> getEventDefinitionById) => new(getEventDefinitionById);

    protected override KDRTravelEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);
}
