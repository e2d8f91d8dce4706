using Game.Goals;

namespace Game.Events;

/// <summary>An event that returns every week and is played level by level on a map, with badges on the way. Holidays and
/// journeys are such. What happens inside a level is left to its <see cref="ObjectiveFlow"/>.</summary>
public abstract partial class LevelEventManager<TManager, TInstance, TDefinition, TArchive>
    : KDREventManagerBase<TManager, TInstance, TDefinition, TArchive>, IObjectiveEvent, IEventAnnouncer, KDRILinkHandler, IPlayerDataSource
    where TManager : LevelEventManager<TManager, TInstance, TDefinition, TArchive>
    where TInstance : class, ILevelEventInstance
    where TDefinition : LevelEventDefinition
    where TArchive : LevelEventArchive<TInstance>
{
    /// <summary>Made in the constructor, so that a level can be laid on the table before the first update.</summary>
    public abstract ObjectiveFlow levels { get; }

    /// <summary>For definitions without one.</summary>
    public KDRObjectiveHeaderTheme? defaultHeaderTheme { get; init; }

    public TInstance? activeEvent => GetEventAtIndex(activeEvents, 0);

    public TInstance? upcomingEvent => GetEventAtIndex(upcomingEvents, 0);

    public TInstance? expiredEvent => GetEventAtIndex(expiredEvents, 0);

    /// <summary>The level to play, counted from 1; 0 without an event.</summary>
    public int highestUnlockedLevel => activeEvent is null ? 0 : LevelsWon + 1;

    public int LevelsWon => activeEvent?.GetEventProgress() ?? 0;

    public int NumberOfLevels => activeEvent?.GetNumberOfLevelsInEvent() ?? 0;

    public bool HasBeenAttempted => activeEvent?.HasEventBeenAttempted() == true;

    public virtual bool IsAnnouncedFirst => false;

    protected abstract LevelEventWords Words { get; }

    /// <summary>How many badges this kind of event can have at most.</summary>
    protected abstract int MostBadges { get; }

    protected TDefinition? ActiveDefinition => activeEvent?.GetDefinition() as TDefinition;

    protected static KDRGameLogic GameLogic => KDRGameManagerBase.instance!.gameLogicBase;

    protected static KDRUIManager UI => KDRUIManager.instance!;

    protected static KDREventsHubManager? Hub => KDREventsHubManager.IfEnabled;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        UpdateLatestDateTimeEver();
        CheckEventsStatus();
        BeforeFirstJudging();
        levels.DoFirstUpdate();
        SetUpMap();
    }

    /// <summary>The latest time comes first: after a long sleep, an old one would start the week that has just ended again.</summary>
    public override void DoUpdate(KDRTimeVals timeVals)
    {
        UpdateLatestDateTimeEver();
        base.DoUpdate(timeVals);
        levels.DoUpdate();
        UpdateMap(timeVals);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        if (levels.currentDealObjective is { } objective) writer.SaveMyDataWithPrefix(objective, ObjectivePrefix);
        writer.SetInt(AppendEventsTypePrefix("NumReplaysCurrentObjective"), levels.numReplaysOfCurrentObjective);
        writer.SetCalendarTime(AppendEventsTypePrefix("LatestDateTimeEver"), latestDateTimeEver);
        writer.SetInt(AppendEventsTypePrefix("DealObjectiveSetIndex"), levels.activeDealObjectiveSetIndex);
        writer.SaveMyDataWithPrefix(sagaMapWorldSpaceController, MapKeyPrefix);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        levels.activeDealObjectiveSetIndex = reader.GetInt(AppendEventsTypePrefix("DealObjectiveSetIndex"), 0);
        levels.currentDealObjective = activeEvent is null ? null : levels.LoadObjective(reader, ObjectivePrefix);
        levels.numReplaysOfCurrentObjective = reader.GetInt(AppendEventsTypePrefix("NumReplaysCurrentObjective"), 0);
        latestDateTimeEver = reader.GetDateTime(AppendEventsTypePrefix("LatestDateTimeEver"), KDRDateTime.Now);
        UpdateLatestDateTimeEver();
        reader.LoadMyDataWithPrefix(sagaMapWorldSpaceController, MapKeyPrefix);
    }

    public override bool IsPlayingEventDeal() => levels.IsPlayingEventDeal();

    public override KDRIEventInstance? GetEventForCurrentDeal() => IsPlayingEventDeal() ? activeEvent : null;

    public int GetNumDealsCompleted() => Math.Max(0, LevelsWon - (RestoredRunningEvent?.eventProgress ?? 0))
        + eventArchiveCollectionTyped.GetEventArchivesTyped().Sum(archive => archive.eventProgress);

    public int GetNumRewardsEarned() => (activeEvent?.Badges.IsRewardEarned() == true && RestoredRunningEvent is null ? 1 : 0)
        + eventArchiveCollectionTyped.GetNumRewardsEarned();

    /// <summary>Those whose win earns the first badge, the second, and so on.</summary>
    public abstract IReadOnlyList<int> GetBadgeLevelsForCurrentEvent();

    /// <summary>0 for none.</summary>
    public int GetBadgeStatusForLevel(int levelsWon) => BadgeRewardsStatus.RankFor(levelsWon, GetBadgeLevelsForCurrentEvent(), MostBadges, levels.dealType);

    public KDRObjectiveHeaderTheme? GetHeaderTheme()
    {
        KDRObjectiveHeaderTheme? theme = ActiveDefinition?.GetHeaderTheme() ?? defaultHeaderTheme;
        if (theme is null)
            KDRLogger.LogError("No header theme assigned for active event.One can be assigned per-event on the corresponding event "
                + $"definition or a single theme can be applied to all events on the {Words.Name} events manager.");
        return theme;
    }

    public virtual void OnEventGameDealt() => activeEvent?.MarkEventAttempted();

    public virtual void OnDealComplete()
    {
        if (activeEvent is not { } running) return;
        running.IncrementEventProgress();
        running.Badges.Rank = GetBadgeStatusForLevel(LevelsWon);
        sagaMapWorldSpaceController.OnDealCompleted(highestUnlockedLevel, GetNextUnblockTime());
    }

    /// <summary>Back to the level in play, or on to the next one.</summary>
    public void DealNextEventGame()
    {
        if (activeEvent is not { } running) return;
        DismissSagaMap();
        if (IsLevelInPlay) UI.SetHUDButtonInteraction(true);
        else if (running.IsEventInProgress()) GameLogic.DealEventGame(levels.dealType);
    }

    public virtual bool AttemptHandleLink(string link, string linkParams, KDRLinkManager.HandlingContext context) =>
        IsFeatureEnabled() && activeEvent is not null && EventLinks.Follow(IsSagaMapActive, () => ShowSagaMap(shouldUnlockNextLevel: false));

    protected override void Created()
    {
        base.Created();
        EventLinks.Register(this, Words.Name);
    }

    /// <summary>In the first update, when the lists of events are right.</summary>
    protected virtual void BeforeFirstJudging() { }

    protected override void HandleEventSelectedTyped(TInstance eventInstance)
    {
        if (eventInstance.HasEventBeenAttempted()) ShowSagaMap(shouldUnlockNextLevel: false);
        else
        {
            GameLogic.SetLastKnownEntryPoint(DealEntryPoint.EventHubPlayButton);
            DealNextEventGame();
        }
        LogEventSelected(eventInstance);
    }

    /// <summary>A restore also records the event that is running, which must not count twice.</summary>
    private TArchive? RestoredRunningEvent =>
        eventArchiveCollectionTyped.GetEventArchivesTyped().Find(archive => archive.startTime == activeEvent?.GetEventStartTime());

    private bool IsLevelInPlay => IsPlayingEventDeal() && GameLogic.IsGameInProgress();

    private string ObjectivePrefix => AppendEventsTypePrefix("CurrentDealObjective.");
}
