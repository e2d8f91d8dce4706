/*
 * Fits the shared level event to the holidays: it supplies their levels, map, badges, texts and
 * settings, and saves the state of tutorial and migration. The constructor joins the parts. After
 * loading, BeforeFirstJudging reads the level lists and then migrates the weekly event.
 * HandleEventStarted gives a new event its map values, and from then on the getters for the map
 * answer from the active event, or from defaultMapValues when there is none.
 */
using Game.EventArt;
using Game.LevelMap;
using static Game.EngineServices.LocKey.KDR;

namespace Game.Events;

/// <summary>A holiday in every week, from Sunday to Sunday.</summary>
public partial class KDRHolidayEventsManager
    : LevelEventManager<KDRHolidayEventsManager, KDRHolidayEventInstance, KDRHolidayEventDefinition, KDRHolidayEventArchive>
{
    /// <summary>
    /// These names are in the players' saves. Under a changed key LoadMyData would fall back to its
    /// defaults, and migration and tutorial would start again.
    /// </summary>
    private const string MigratedKey = "HolidayEventsHasMigratedFromWeeklyEvents";
    private const string TutorialActiveKey = "HolidayEventsTutorialsAreActive", TutorialEventKey = "HolidayEventsTutorialStartedDefinitionID";
    private const int DefaultBlockerHours = 24;

    public KDRHolidayEventsManager(KDRHolidayEventsData data)
    {
        holidayEventsData = data;
        // The method is passed, not its result, because defaultMapValues can still be set by an
        // object initializer, which runs after this constructor.
        eventDefinitionCollection = new KDRHolidayEventDefinitionCollectionSO(GetDefaultNumberOfDealsPerEvent);
        sagaMapWorldSpaceController = Add(new KDREventsHubSagaMapWorldSpaceController(new KDRHolidayEventsSagaMapBackground()));
        // CreateObjectiveFlow is virtual and reads holidayEventsData, so the data has to be set
        // first. An override runs before the body of its own class's constructor and can't rely on
        // what is set there.
        levels = CreateObjectiveFlow();
    }

    public KDRHolidayEventsData holidayEventsData { get; }

    public override ListedObjectiveFlow<KDRHolidayEventDealObjective> levels { get; }

    public override KDREventsHubSagaMapWorldSpaceController sagaMapWorldSpaceController { get; }

    public override BadgeLooks sagaMapBadgeNodeConfig => holidayEventsData.GetSagaMapBadgeNodeConfig();

    public KDREventsHubSagaMapDefinitions sagaMapDefinitions { get; init; } = new();

    /// <summary>For events that start while the makers say nothing else.</summary>
    public HolidayMapValues defaultMapValues { get; init; } = new(50, [3, 13, 25, 40, 50], [5, 17, 27, 38, 47], new());

    public override string EVENTS_TYPE_PREFIX => "HolidayEvents";

    /// <summary>
    /// GetStartOfWeek counts its weeks from this year. Another year here would change the levels
    /// that a week begins with.
    /// </summary>
    protected override DateTime dateFeatureIntroduced => new(2022, 1, 1);

    protected override int MostBadges => (int)KDRHolidayEventBadgeStatus.FifthBadge;

    /// <summary>None: the blocker is stored under the same keys as that of the weekly event.</summary>
    protected override string MapKeyPrefix => "";

    protected override int BlockerHours => ReadHours("sagamap_blocker_duration_hours", DefaultBlockerHours);

    protected override LevelEventWords Words { get; } = new("holiday")
    {
        BeginHeader = HOLIDAY_EVENTS_BEGIN_PROMPT_HEADER, BeginBody = HOLIDAY_EVENTS_BEGIN_POMPT_BODY,
        EndingSoonHeader = HOLIDAY_EVENTS_ENDING_SOON_PROMPT_HEADER, EndingSoonBody = HOLIDAY_EVENTS_ENDING_SOON_PROMPT_BODY,
        EndedHeader = HOLIDAY_EVENTS_ENDED_PROMPT_HEADER, EndedBody = HOLIDAY_EVENTS_ENDED_PROMPT_BODY,
        NotNow = HOLIDAY_EVENTS_NOT_NOW_BUTTON, PlayLevel = HOLIDAY_EVENTS_PLAY_LEVEL_X,
        UnlockPath = HOLIDAY_EVENTS_SAGA_MAP_UNLOCK_PATH_BUTTON, Completed = HOLIDAY_EVENTS_COMPLETED_SAGAMAP_BUTTON,
        BlockerBody = HOLIDAY_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV, UnlockNow = HOLIDAY_EVENTS_BLOCKER_POPUP_UNLOCK_NOW_BUTTON,
    };

    /// <summary>The manager, or null for a game without holidays.</summary>
    public static KDRHolidayEventsManager? IfEnabled => IsFeatureAvailable() ? instance : null;

    public virtual int GetDefaultNumberOfDealsPerEvent() => defaultMapValues.numberOfNodes;

    /// <summary>
    /// A running event keeps the levels it was given at its start; the defaults only stand in while
    /// no event is active. The two getters below follow the same rule.
    /// </summary>
    public override IReadOnlyList<int> GetBadgeLevelsForCurrentEvent() => activeEvent?.badgeLevels ?? defaultMapValues.badgeLevels;

    public IReadOnlyList<int> GetDecorationLevelsForCurrentEvent() => activeEvent?.decorationLevels ?? defaultMapValues.decorationLevels;

    public override KDRSagaMapBlockerDefinition GetBlockerDefinitionForCurrentEvent() => activeEvent?.blockerDefinition ?? defaultMapValues.blockerDefinition;

    public bool IsDecorationLevel(int level) => GetDecorationLevelsForCurrentEvent().Contains(level);

    /// <summary>
    /// The place of the level in the list is the index of its picture: with decorations at 5, 17
    /// and 27, level 17 gives index 1. Other levels give null before the search, so its -1 is never
    /// used as an index.
    /// </summary>
    public EventPicture? GetDecorationSpriteByLevel(int level) => IsDecorationLevel(level)
        ? ActiveDefinition?.holidayEventAssets.GetRevealedDecorationByIndex(GetDecorationLevelsForCurrentEvent().ToList().LastIndexOf(level))
        : null;

    public override int GetEndingSoonPopupHoursLeft() => ReadHours("ending_soon_popup_timer", endingSoonPopupHoursLeft);

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(MigratedKey, hasMigratedFromWeeklyEvents);
        writer.SetBool(TutorialActiveKey, tutorialsAreActive);
        writer.SetInt(TutorialEventKey, tutorialStartedDefinitionID);
    }

    /// <summary>
    /// The defaults describe a new player: nothing migrated, the tutorial active and not yet begun.
    /// They also serve for a save that lacks these keys.
    /// </summary>
    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        hasMigratedFromWeeklyEvents = reader.GetBool(MigratedKey, false);
        tutorialsAreActive = reader.GetBool(TutorialActiveKey, true);
        tutorialStartedDefinitionID = reader.GetInt(TutorialEventKey, NoEvent);
    }

    /// <summary>
    /// The order matters: migration may assign the next level through GoOnFrom, and that needs the
    /// level lists to be loaded. It also relies on the flags that LoadMyData has read.
    /// </summary>
    protected override void BeforeFirstJudging()
    {
        holidayEventsData.LoadDealMetadata();
        if (NeedsToMigrateDataFromWeeklyEvents()) MigrateDataFromWeeklyEvents();
    }

    protected override void HandleEventStarted(KDRHolidayEventInstance eventInstance)
    {
        // The map values go in first, so the base handler meets an event that already has its own
        // size.
        eventInstance.HandleEventStarted(GetMapValuesForNextEvent());
        // A tutorial that was begun in an earlier event isn't taken up again, even if it was left
        // half done. A player who has never been dealt an event game still has NoEvent here and
        // keeps it.
        if (tutorialStartedDefinitionID != NoEvent && !HasTutorialBegunInThisEvent) tutorialsAreActive = false;
        base.HandleEventStarted(eventInstance);
    }

    protected virtual HolidayMapValues GetMapValuesForNextEvent()
    {
        // The size of the map is held between 1 and the number of levels that the set has for a
        // week. With 50 levels, a remote value of 60 becomes 50 and one of 0 becomes 1. An empty
        // set still gives a map of one node.
        int mostLevels = holidayEventsData.GetMaxObjectivesPerWeek(levels.activeDealObjectiveSetIndex);
        HolidayMapValues values = defaultMapValues.WithRemoteValues(mostLevels);
        return values with { numberOfNodes = Math.Max(1, Math.Min(values.numberOfNodes, mostLevels)) };
    }

    /// <summary>A card is seen whole while it turns over.</summary>
    protected override int GetLevelShownBeforeUnlock() => IsDecorationLevel(highestUnlockedLevel) ? highestUnlockedLevel : LevelsWon;

    /// <summary>
    /// Only the theme comes from the definition. The number of levels, badges, decorations and
    /// blocker are those of the active event, so it must be in place before the map is configured.
    /// </summary>
    protected override KDREventsHubSagaMapConfigData CreateSagaMapConfigData(KDRHolidayEventDefinition definition) =>
        new KDRHolidayEventsSagaMapConfigData(sagaMapWorldSpaceController, sagaMapDefinitions, definition.mapTheme,
            GetBlockerDefinitionForCurrentEvent(), NumberOfLevels, GetBadgeLevelsForCurrentEvent(), GetDecorationLevelsForCurrentEvent());

    /// <summary>
    /// The event begins with the default values and gets its own in HandleEventStarted.
    /// </summary>
    protected override KDRHolidayEventInstance CreateEventInstance(KDRHolidayEventDefinition definition) => new(definition, defaultMapValues);

    /// <summary>
    /// Takes a lookup by id in place of a definition, for an instance that has yet to find out
    /// which one is its own.
    /// </summary>
    protected override KDRHolidayEventInstance CreateEventInstance(Func<int, KDRHolidayEventDefinition?> getEventDefinitionById) =>
        new(getEventDefinitionById, defaultMapValues);

    protected override KDRHolidayEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    /// <summary>
    /// The remote value, with the standard as its fallback, goes through the check of the settings
    /// file. The result is raised to at least 1, so 0 or -5 becomes one hour.
    /// </summary>
    private static int ReadHours(string key, int standard) =>
        Math.Max(1, SettingsFile.Current.CheckDuration(key, KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueInt(key, standard), standard));
}
