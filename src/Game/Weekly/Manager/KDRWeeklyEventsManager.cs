using Game.Events;
using Game.LevelMap;

namespace Game.Weekly;

/// <summary>One event in every week, played level by level on a map. It runs only in a game without the events hub; with the hub
/// it is still loaded, so that the holidays can take over what was won in it.</summary>
public partial class KDRWeeklyEventsManager : KDRSingletonManagerBehaviour<KDRWeeklyEventsManager>
{
    public KDRWeeklyEventsManager(KDRWeeklyEventsData data)
    {
        weeklyEventsData = data;
        sagaMapWorldSpaceController = Add(new KDRSagaMapWorldSpaceController());
        levels = CreateObjectiveFlow();
        (levels.PopupPrefix, levels.FailedPopupName, levels.PreparesNextObjective) = ("EventObjective", KDRAnalyticsKeys.WEEKLY_EVENT_FAILED, true);
    }

    /// <summary>The manager, or null while the event is not available.</summary>
    public static KDRWeeklyEventsManager? IfEnabled => IsFeatureAvailable() ? instance : null;

    public KDRWeeklyEventsData weeklyEventsData { get; }

    public KDRWeeklyEventsArchives archives { get; } = new();

    /// <summary>A level of this week has been dealt.</summary>
    public bool eventStarted { get; private set; }

    public int dealsCompleted { get; private set; }

    public int dealsInCurrentEvent { get; private set; }

    public bool eventCompleted => dealsCompleted >= dealsInCurrentEvent;

    /// <summary>The level to play, counted from 1.</summary>
    public int highestUnlockedLevel => dealsCompleted + 1;

    public bool IsLevelInProgress => levels.IsPlayingEventDeal() && GameLogic.IsGameInProgress();

    // the manager lives in the game's scene, which has both
    protected static KDRGameManagerBase GameManager => KDRGameManagerBase.instance!;

    protected static KDRUIManager UI => KDRUIManager.instance!;

    protected static KDRGameLogic GameLogic => GameManager.gameLogicBase;

    public static bool IsFeatureAvailable() => instance?.IsFeatureEnabled() == true;

    public virtual bool IsFeatureEnabled() => !KDREventsHubManager.IsFeatureAvailable();

    public override void DoFirstUpdate()
    {
        sagaMapDefinitions.runningEventValues = () => (currentBlockerLevelDistance, currentBlockerExcludeRanges);
        weeklyEventsData.LoadDealMetadata();
        UpdateLatestDateTimeEver();
        RefreshEventIfNeeded(forceRefreshEvent: false);
        if (GameManager.isFreshInstall) DelayWeeklyEventsOnFreshInstall();
        UpdateApproxSecondsToRefreshTime();
        levels.DoFirstUpdate();
        UI.CreateWeeklyEventsPlayfieldButton();
        SetUpMap();
        Restore.Register(AttemptBadgeCollectionRestoreFromUrl);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!IsFeatureAvailable()) return;
        levels.DoUpdate();
        UpdateLatestDateTimeEver();
        UpdateApproxSecondsToRefreshTime();
        if (IsWeekOver) EndWeek();
        UI.sagaMapController?.UpdateTimeLeftLabel((int)approxSecondsToRefreshTime, TimeLeftText);
        sagaMapWorldSpaceController.DoUpdate(timeVals);
    }

    public ObjectiveEventStatus GetCurrentEventStatus() =>
        dealsCompleted == 1 ? ObjectiveEventStatus.STARTED
        : eventCompleted ? ObjectiveEventStatus.COMPLETE
        : dealsCompleted > 1 ? ObjectiveEventStatus.MIDWAY
        : ObjectiveEventStatus.NONE;

    public KDRWeeklyEventBadgeStatus GetCurrentBadgeStatus() =>
        archives.GetArchiveForWeek(currentEventStartDate)?.badgeEarnedStatus ?? KDRWeeklyEventBadgeStatus.NONE;

    public virtual bool IsPlayingEvent() => levels.IsPlayingEventDeal() || UI.IsSagaMapEnabled();

    protected override void Created()
    {
        base.Created();
        EventLinks.Register(this, "weekly");
    }

    /// <summary>A game that was won in time has its show first.</summary>
    private void EndWeek()
    {
        GameLogic.CountPendingWin();
        if (GameLogic.IsDoingWinningSequence()) return;
        if (UI.IsSagaMapEnabled())
        {
            UI.DismissSagaMap();
            if (!GameLogic.IsGameInProgress()) UI.SetUIForAfterGame();
        }
        RefreshEventIfNeeded(forceRefreshEvent: false);
        AttemptToShowEndEventPrompt();
    }
}
