/*
 * Opens, fills and closes the map of levels, and plays the steps that follow a win. ShowSagaMap
 * replaces an open screen, configures the world-space map if the event is new to it, and then
 * either places the map at the current level or hands over to HandleUnlockNewLevel. That shows an
 * earned badge first, then moves on to the next level, or to the reward book after the last one.
 * The screen lives just while the map is open, but the world-space map stays and is updated all
 * the time, since its blocker counts on without a screen.
 */
using Game.LevelMap;

namespace Game.Events;

// Showing the map, and the way to the next level after a win.
public abstract partial class LevelEventManager<TManager, TInstance, TDefinition, TArchive>
{
    /// <summary>
    /// Spares a new configuration at each opening. ConfigureMapForNewEvent clears it, and
    /// ConfigureMap sets it once there is a definition to build from.
    /// </summary>
    private bool isMapConfigured;

    /// <summary>A child of the manager.</summary>
    public abstract KDREventsHubSagaMapWorldSpaceController sagaMapWorldSpaceController { get; }

    public abstract BadgeLooks sagaMapBadgeNodeConfig { get; }

    /// <summary>Null while the map is closed.</summary>
    public KDREventsHubSagaMapScreenController? sagaMapUIController { get; private set; }

    public bool IsSagaMapActive => sagaMapUIController is not null;

    /// <summary>Stands before the keys of the map's blocker.</summary>
    protected virtual string MapKeyPrefix => EVENTS_TYPE_PREFIX;

    /// <summary>
    /// Made once, because UpdateMap passes it on in each update. It reads activeEvent when called,
    /// so it stays right when the event changes.
    /// </summary>
    private Func<string> TimeLeftText => field ??= () => Hub?.GetTimeLeftString(activeEvent, addLabel: true, eventButtonTimer: false) ?? "";

    public override bool ShouldHidePlayfieldButton() => IsSagaMapActive;

    public bool ShowLevelWon() => ShowSagaMap(shouldUnlockNextLevel: true);

    /// <summary>False when nothing opens. A level that was won as its event ran out leads to the prompt about that.</summary>
    public bool ShowSagaMap(bool shouldUnlockNextLevel)
    {
        // After a win, an event that is missing or not yet attempted means that the one just
        // played has expired. HandleEventExpired kept quiet during the winning sequence, so its
        // prompt is shown here.
        if (shouldUnlockNextLevel && !HasBeenAttempted) return AttemptToShowEventExpiredPrompt();
        if (ActiveDefinition is not { } definition) return false;
        DismissSagaMap();
        ConfigureMap();
        // Also written on a plain opening, so that no value from an earlier win remains.
        sagaMapWorldSpaceController.isUnlockNextLevelTransitionInProgress = shouldUnlockNextLevel;
        KDREventsHubSagaMapScreenController screen = sagaMapUIController = CreateScreenFor(definition);
        UI.DismissPlayMenu();
        UISounds.Play(hooks => hooks.sagaMapOpen);
        UI.ShowView(screen, playDefaultSound: false);
        // Must follow the assignment of sagaMapUIController, as the button's text is set through
        // it and a closed map is skipped.
        OnSagaMapBlockerLevelUpdated();
        if (shouldUnlockNextLevel) HandleUnlockNewLevel(screen, definition);
        else
        {
            PlaceMap(highestUnlockedLevel, markerLevel: highestUnlockedLevel);
            AllowInput(true);
        }
        return true;
    }

    public void DismissSagaMap()
    {
        KDREventsHubSagaMapScreenController? screen = sagaMapUIController;
        // Cleared before the view goes, so that code run by the dismissal already sees a closed
        // map. A second call then does nothing.
        sagaMapUIController = null;
        if (screen is not null) UI.DismissView(screen, playDefaultSound: false);
    }

    protected abstract KDREventsHubSagaMapConfigData CreateSagaMapConfigData(TDefinition definition);

    protected virtual KDREventsHubSagaMapScreenController CreateMapScreen() => new();

    /// <summary>Where the map opens after a win.</summary>
    protected virtual int GetLevelShownBeforeUnlock() => LevelsWon;

    private KDREventsHubSagaMapScreenController CreateScreenFor(TDefinition definition)
    {
        KDREventsHubSagaMapScreenController screen = UI.InstantiateMultiLayoutUI(CreateMapScreen);
        screen.Configure(sagaMapWorldSpaceController, definition.GetEventName().Get(), definition.GetMapScreenTheme(), onDismissed: () =>
        {
            // A screen that reports its dismissal late must not clear the one that has replaced
            // it.
            if (sagaMapUIController == screen) sagaMapUIController = null;
        });
        screen.SetSagaMapUIButtonCallback(OnSagaMapPlayButtonClicked, OnSagaMapBackButtonClicked, () => Hub?.ShowEventsRewardCollection());
        screen.UpdateRewardsCollectionIconBadge(Hub?.shouldShowRewardsCollectionIconBadge == true);
        return screen;
    }

    /// <summary>Only a blocker needs its map while that is closed.</summary>
    private void SetUpMap()
    {
        sagaMapWorldSpaceController.onLevelBlockerStateUpdated += OnSagaMapBlockerLevelUpdated;
        GameLogic.onNewDeal.Subscribe(LeaveMapForDeal);
        if (HasBlockers) ConfigureMap();
    }

    /// <summary>The goals can be opened over the map, and deal from there.</summary>
    private void LeaveMapForDeal(KDRDealBase deal, bool isReplay) => DismissSagaMap();

    private void ConfigureMapForNewEvent()
    {
        // The old event's levels and badges no longer fit. Without blockers, a map that has not
        // been configured yet can wait for its first opening.
        isMapConfigured = false;
        if (HasBlockers || sagaMapWorldSpaceController.sagaMapConfigData is not null) ConfigureMap();
    }

    private void ConfigureMap()
    {
        // Stands before the early return because the level changes with each win, while the rest
        // is configured once per event.
        sagaMapWorldSpaceController.UpdateSagaMapCurrentLevel(highestUnlockedLevel);
        if (isMapConfigured || ActiveDefinition is not { } definition) return;
        isMapConfigured = true;
        KDREventsHubSagaMapConfigData config = CreateSagaMapConfigData(definition);
        // The definition's own theme goes first, and the one from the config data stays where
        // there is none.
        config.blockerTheme = definition.GetBlockerTheme() ?? config.blockerTheme;
        foreach (int level in GetBadgeLevelsForCurrentEvent()) sagaMapBadgeNodeConfig.Dress(config, level, definition, GetBadgeStatusForLevel(level));
        // The level is passed as it is now, but the blocker's callback reads it again when it is
        // called.
        sagaMapWorldSpaceController.Configure(config, highestUnlockedLevel, OnSagaMapNodeClicked, () => ShowEventSagaMapBlockerPopup(highestUnlockedLevel));
    }

    private void UpdateMap(KDRTimeVals timeVals)
    {
        // Without an active event the label keeps its last text, while the map itself is still
        // updated below.
        if (activeEvent is { } running) sagaMapUIController?.UpdateTimeLeftLabel((int)running.GetTimeRemainingInEvent().TotalSeconds, TimeLeftText);
        sagaMapWorldSpaceController.DoUpdate(timeVals);
    }

    private void PlaceMap(int level, int markerLevel)
    {
        // After the last win highestUnlockedLevel is one past the end, so with 20 levels 21
        // becomes 20.
        sagaMapWorldSpaceController.SetSagaMapToLevel(Math.Min(level, NumberOfLevels));
        sagaMapWorldSpaceController.SetSagaMapLevelMarkerToLevel(Math.Min(markerLevel, NumberOfLevels));
    }

    private void HandleUnlockNewLevel(KDREventsHubSagaMapScreenController screen, TDefinition definition)
    {
        AllowInput(false);
        // The win is already counted. After winning level 4 the marker starts at 4, and the
        // transition below leads it to level 5.
        PlaceMap(GetLevelShownBeforeUnlock(), markerLevel: LevelsWon);
        sagaMapWorldSpaceController.ShowPathToHighestLevelLocked();
        LogLevelUnlocked();
        ShowBadgeEarnedAnimation(screen, definition, onCompleted: () =>
        {
            if (sagaMapUIController != screen) return; // the event has ended meanwhile
            if (levels.HasLevelsLeft) sagaMapWorldSpaceController.TransitionFromLastLevelToCurrentLevel(() => AllowInput(true));
            else ShowCompletedEventInBook();
        });
    }

    private void ShowBadgeEarnedAnimation(KDREventsHubSagaMapScreenController screen, TDefinition definition, Action onCompleted)
    {
        // A win without a badge goes straight to onCompleted, since the path to the next level
        // hangs on that call.
        if (activeEvent is not { Badges: var status } running || !GetBadgeLevelsForCurrentEvent().Contains(LevelsWon)
            || definition.rewards?.badgeReward is not { } badge)
        {
            onCompleted();
            return;
        }
        status.SetNewlyEarned(true);
        sagaMapBadgeNodeConfig.CreateEarnedAnimation(badge, definition, status, running.GetEventStartTime().Year, running.IsEventCompleted())
            .Play(screen, onLanded: () => Hub?.OnNewRewardEarned(), onCompleted);
    }

    private void ShowCompletedEventInBook()
    {
        AllowInput(true);
        LeaveMapForHub();
        Hub?.ShowEventsRewardCollection().Add(new PopupShield()); // a quick player hasn't seen it yet
    }

    private void LeaveMapForHub()
    {
        DismissSagaMap();
        Hub?.ShowEventsHub(showInstantly: true);
    }

    private void AllowInput(bool isAllowed)
    {
        if (isAllowed) UI.EnableInput();
        else UI.DisableInput();
        // The button is skipped when the map is closed, yet input is switched all the same.
        sagaMapUIController?.SetPlayButtonEnabled(isAllowed, shouldGleam: levels.HasLevelsLeft);
    }
}
