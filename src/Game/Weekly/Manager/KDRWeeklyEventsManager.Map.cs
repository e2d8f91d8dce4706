/*
 * Builds the map's configuration from the week's definition and level lists, and decides what a
 * tap on a node or on the play button leads to. A playable level goes through LeaveGameFor to
 * DealNextWeeklyEventsGame; a blocked one leads to a rewarded video or to the blocker prompt.
 * SetUpMap connects the map controller, and ShowNewWeekOnMap hands it the new values after a
 * refresh. dealsCompleted and the lists belong to the week, while the controller knows which level
 * is blocked.
 */
using Game.Ads;
using Game.EventArt;
using Game.LevelMap;

namespace Game.Weekly;

// From the map to the table, past the blocker if there is one.
public partial class KDRWeeklyEventsManager
{
    public KDRSagaMapWorldSpaceController sagaMapWorldSpaceController { get; }

    public KDRSagaMapDefinitions sagaMapDefinitions { get; init; } = new()
    {
        blockerLevelsDistance = -1, blockerExclusionMode = BlockerExclusionMode.SkipPosition, excludedBlockerLevels = [new(1, 10)],
    };

    /// <summary>
    /// A completed week has no next level, so it never counts as blocked.
    /// </summary>
    public bool IsNextLevelBlocked => !eventCompleted && sagaMapWorldSpaceController.IsLevelBlocked(highestUnlockedLevel);

    private bool CanUnblockWithVideo => IsNextLevelBlocked && KDRAdManager.IfEnabled is not null;

    /// <summary>A drawing of "art/events" for the prompt of a blocked level; empty for the theme's own gate.</summary>
    public virtual string GetBlockerMessageBoxImagePath() => "";

    /// <summary>
    /// Counted from the latest time seen, not from the clock: 24 hours after a win, if the duration
    /// is 24.
    /// </summary>
    public DateTime GetNextUnblockTime() => latestDateTimeEver.AddHours(remoteBlockerDurationHours);

    public bool IsDecorationLevel(int level) => dealsToDecorationNodeStatus.Contains(level);

    /// <summary>
    /// A decoration's picture is found by its place in the list: with levels 8, 17, 28, 37 and 47,
    /// level 28 shows the picture of index 2. Other levels give null.
    /// </summary>
    public EventPicture? GetDecorationTextureByLevel(int level) => IsDecorationLevel(level)
        ? GetCurrentEventDefinition()?.eventResources.GetRevealedDecorationByIndex(dealsToDecorationNodeStatus.ToList().LastIndexOf(level))
        : null;

    /// <summary>Null for a week without a definition.</summary>
    public KDRSagaMapWeeklyEventsConfigData? CreateSagaMapConfigData()
    {
        if (GetCurrentEventDefinition() is not { } week) return null;
        var config = new KDRSagaMapWeeklyEventsConfigData(
            sagaMapWorldSpaceController, sagaMapDefinitions, week.GetMapTheme(), dealsInCurrentEvent, dealsToBadgeStatus, dealsToDecorationNodeStatus);
        // A week without a blocker theme keeps the one that the configuration came with.
        config.blockerTheme = week.GetBlockerTheme() ?? config.blockerTheme;
        // Each badge node is dressed for the badge that a player has after that many wins, whether
        // or not he has got there.
        foreach (int level in dealsToBadgeStatus) weeklyEventsData.GetSagaMapBadgeNodeConfig().Dress(config, level, week, (int)GetBadgeStatusForLevel(level));
        return config;
    }

    public virtual void OnSagaMapNodeClicked(int level)
    {
        // Won levels and those still ahead do not react.
        if (level != highestUnlockedLevel) return;
        WeeklyAnalytics.CurrentNodeClicked(IsNextLevelBlocked);
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.CurrentActiveLevelNode);
        if (IsNextLevelBlocked) UI.ShowWeeklyEventSagaMapBlockerPopup(level);
        else PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
    }

    public void PlayNextLevelOnSagaMap(bool playFromBlockerPrompt)
    {
        UISounds.Play(hooks => hooks.sagaMapPlayButton);
        // The order of the cases matters: a blocked level needs the video if ads are on and else
        // the prompt, and just an open one may be dealt. What remains is a completed week, which
        // leads back to the play menu.
        if (IsNextLevelBlocked && KDRAdManager.IfEnabled is { } ads)
        {
            string location = playFromBlockerPrompt
                ? KDRAnalyticsKeys.GameLocation.WEEKLY_EVENT_MORE_DEALS_PROMPT : KDRAnalyticsKeys.GameLocation.WEEKLY_EVENT_OBJECT_EVENT_LEVEL_START;
            var parameters = new KDRRewardedAdEventParams(location, "free_object_event_deals", currentBlockerLevelDistance);
            // The player is asked about his game before the video, so he does not watch it and
            // then decide to stay.
            LeaveGameFor(() => ads.DisplayRewardedVideo(onRewarded: OnAdRewardedPlayLevel, parameters: parameters));
        }
        else if (IsNextLevelBlocked) UI.ShowWeeklyEventSagaMapBlockerPopup(highestUnlockedLevel);
        else if (!eventCompleted)
        {
            LeaveGameFor(() =>
            {
                UI.DismissPlayMenu();
                DealNextWeeklyEventsGame();
            });
        }
        else
        {
            UI.DismissSagaMap();
            UI.ShowPlayMenu();
            UI.SetHUDButtonInteraction(true);
            UI.inGameHeader.SetHeaderContentMode(KDRHeaderController.HeaderContentMode.Stats);
        }
    }

    /// <summary>Back to the level in play, or on to the next one.</summary>
    public void DealNextWeeklyEventsGame()
    {
        UI.DismissSagaMap();
        // With a level in progress, closing the map is enough to be back in it.
        if (!IsLevelInProgress && !eventCompleted) GameLogic.DealWeeklyEventGame();
    }

    public void OnAdRewardedPlayLevel() => sagaMapWorldSpaceController.PlayRewardedLevel(highestUnlockedLevel, AllowInput, DealNextWeeklyEventsGame);

    public void OnSagaMapBlockerLevelUpdated()
    {
        // The video case must stand before the plain blocked one, since it is true just for
        // blocked levels and would otherwise not be reached.
        LocKey.KDR text = eventCompleted ? LocKey.KDR.WEEKLY_EVENTS_COMPLETED_SAGAMAP_BUTTON
            : CanUnblockWithVideo ? LocKey.KDR.WEEKLY_EVENTS_PLAY_BUTTON_WATCH_AD_TO_UNLOCK
            : IsNextLevelBlocked ? LocKey.KDR.GENERAL_LEVEL_X
            : LocKey.KDR.WEEKLY_EVENTS_PLAY_LEVEL_X;
        UI.sagaMapController?.UpdatePlayButtonText(KDRLocalization.Get(text, highestUnlockedLevel), CanUnblockWithVideo);
    }

    /// <summary>The level in play only goes on, and nothing is lost.</summary>
    private void LeaveGameFor(Action deal)
    {
        if (IsLevelInProgress) deal();
        else UI.AskToLeaveGame(deal);
    }

    private static void AllowInput(bool isAllowed)
    {
        if (isAllowed) UI.OnWeeklyEventSagaMapLevelTransitionCompleted();
        else UI.HoldSagaMapInput();
    }

    private void SetUpMap()
    {
        // A map that already has its scroller is not configured again, but the handlers are added
        // at each call, so a second call would double the first one.
        if (sagaMapWorldSpaceController.scroller is null) ConfigureMap();
        sagaMapWorldSpaceController.onLevelBlockerStateUpdated += OnSagaMapBlockerLevelUpdated;
        GameLogic.onNewDeal.Subscribe(LeaveMapForDeal);
    }

    /// <summary>The goals can be opened over the map, and deal from there.</summary>
    private void LeaveMapForDeal(KDRDealBase deal, bool isReplay) => UI.DismissSagaMap();

    private void ShowNewWeekOnMap()
    {
        // A map without a scroller has nothing to update and is configured from the start. A week
        // without a definition goes the same way, and there ends in the log.
        if (sagaMapWorldSpaceController.scroller is null || CreateSagaMapConfigData() is not { } config)
        {
            ConfigureMap();
            return;
        }
        // The new configuration and the unlocked level go in before the map is updated from them;
        // the blocker comes last and without animation.
        sagaMapWorldSpaceController.UpdateSagaMapConfigData(config);
        sagaMapWorldSpaceController.UpdateSagaMapCurrentLevel(highestUnlockedLevel);
        sagaMapWorldSpaceController.UpdateSagaMapWithCurrentConfig();
        sagaMapWorldSpaceController.UpdateBlockedLevel(shouldAnimate: false);
    }

    private void ConfigureMap()
    {
        // The level is handed over as a number, but the blocked handler reads highestUnlockedLevel
        // when it runs, so it names the level of that moment.
        if (CreateSagaMapConfigData() is not { } config) KDRLogger.LogError($"The weekly event has no definition for week {GetCurrentWeekIndex()}");
        else sagaMapWorldSpaceController.Configure(
            config, highestUnlockedLevel, OnSagaMapNodeClicked, onNodeBlocked: () => UI.ShowWeeklyEventSagaMapBlockerPopup(highestUnlockedLevel));
    }
}
