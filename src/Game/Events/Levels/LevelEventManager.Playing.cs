/*
 * Decides what a press on the map or a prompt leads to: a deal, a rewarded video, the blocker's
 * prompt or the hub. Node, play button and prompts first store their entry point and then meet in
 * PlayNextLevelOnSagaMap. Both the deal and the video go through LeaveGameFor, and end in
 * DealNextEventGame. The state of the blocker is kept by the world-space map and asked for again
 * at each step, because it can open between two presses.
 */
using Game.Ads;
using Game.LevelMap;
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Events;

// From the map to the table, past the blocker if there is one.
public abstract partial class LevelEventManager<TManager, TInstance, TDefinition, TArchive>
{
    /// <summary>How long a blocker keeps the player waiting.</summary>
    protected abstract int BlockerHours { get; }

    /// <summary>
    /// A distance of 0 means an event without blockers, whose map need not be configured before it
    /// is opened.
    /// </summary>
    private bool HasBlockers => GetBlockerDefinitionForCurrentEvent().blockerLevelsDistance > 0;

    private bool IsNextLevelBlocked => sagaMapWorldSpaceController.IsLevelBlocked(highestUnlockedLevel);

    private bool CanUnblockWithVideo => IsNextLevelBlocked && KDRAdManager.IfEnabled is not null;

    public abstract KDRSagaMapBlockerDefinition GetBlockerDefinitionForCurrentEvent();

    /// <summary>A drawing of "art/events" for the prompt of a blocked level; empty for the theme's own gate.</summary>
    public virtual string GetBlockerMessageBoxImagePath() => "";

    /// <summary>
    /// Counted from the calendar's clock, so a changed device clock counts just as far as
    /// latestDateTimeEver follows it. OnDealComplete hands it to the map with each win.
    /// </summary>
    public DateTime GetNextUnblockTime() => latestDateTimeEver.AddHours(BlockerHours);

    public void PlayNextLevelOnSagaMap(bool playFromBlockerPrompt)
    {
        UISounds.Play(hooks => hooks.sagaMapPlayButton);
        // a clock that is set back can put an event before its start again: the hub tells when it begins
        if (activeEvent is { } running && (running.IsEventCompleted() || !running.IsEventInProgress() && !IsLevelInPlay)) LeaveMapForHub();
        else if (!IsNextLevelBlocked)
        {
            LeaveGameFor(() =>
            {
                // Inside the callback, so the menu stays until LeaveGameFor lets the deal go
                // ahead.
                UI.DismissPlayMenu();
                DealNextEventGame();
            });
        }
        else if (KDRAdManager.IfEnabled is { } ads)
        {
            // Tells the two ways to the video apart: the name, then "_event_more_deals_prompt" or
            // "_event_level_start".
            string location = $"{Words.Name}_event_{(playFromBlockerPrompt ? "more_deals_prompt" : "level_start")}";
            int amount = GetBlockerDefinitionForCurrentEvent().blockerLevelsDistance;
            var parameters = new KDRRewardedAdEventParams(location, $"free_{Words.Name}_event_deals", amount);
            LeaveGameFor(() => ads.DisplayRewardedVideo(onRewarded: OnAdRewardedPlayLevel, parameters: parameters));
        }
        else ShowEventSagaMapBlockerPopup(highestUnlockedLevel);
    }

    /// <summary>
    /// The level is read when the reward arrives and not when the video starts. The deal is passed
    /// on as a callback, for the map to make.
    /// </summary>
    public void OnAdRewardedPlayLevel() => sagaMapWorldSpaceController.PlayRewardedLevel(highestUnlockedLevel, AllowInput, DealNextEventGame);

    public void ShowEventSagaMapBlockerPopup(int level)
    {
        if (ActiveDefinition is not { } definition) return;
        Hub?.ShowEventsPrompt(new EventPrompt(KDRLocalization.Get(LocKey.KDR.GENERAL_LEVEL_X, level), KDRLocalization.Get(Words.BlockerBody),
            KDRLocalization.Get(Words.UnlockNow), KDRLocalization.Get(LocKey.KDR.CLOSE),
            EventPrompt.PictureAtBlocker(GetBlockerMessageBoxImagePath(), definition.theme), activeEvent,
            levels.PopupPrefix + EVENTS_BLOCKER_PROMPT_SUFFIX, EVENTS_PROMPT_OPTION_UNLOCK_LEVELS, EVENTS_PROMPT_OPTION_CLOSE)
        {
            OnPlay = () =>
            {
                // Set before playing, because the deal can follow within the next call. It
                // replaces the entry point stored by a click on the node.
                GameLogic.SetLastKnownEntryPoint(DealEntryPoint.BlockerPromptUnlockLevelsButton);
                PlayNextLevelOnSagaMap(playFromBlockerPrompt: true);
            },
        }.AtBlocker(sagaMapWorldSpaceController.blockerUnblockTime));
    }

    public virtual void OnSagaMapNodeClicked(int level)
    {
        // Levels already won and those still ahead do not react.
        if (level != highestUnlockedLevel) return;
        LogCurrentNodeClicked();
        if (!IsNextLevelBlocked) PlayFrom(DealEntryPoint.CurrentActiveLevelNode);
        else
        {
            GameLogic.SetLastKnownEntryPoint(DealEntryPoint.CurrentActiveLevelNode);
            ShowEventSagaMapBlockerPopup(level);
        }
    }

    private void OnSagaMapPlayButtonClicked()
    {
        LogPlayClicked();
        PlayFrom(IsNextLevelBlocked ? DealEntryPoint.PlayLevelXButtonHasRVIcon : DealEntryPoint.PlayLevelXButtonNoRVIcon);
    }

    private void OnSagaMapBackButtonClicked()
    {
        UISounds.Play(hooks => hooks.sagaMapHomeButton);
        LeaveMapForHub();
    }

    private void PlayFrom(string entryPoint)
    {
        GameLogic.SetLastKnownEntryPoint(entryPoint);
        PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
    }

    /// <summary>The level in play only goes on, and nothing is lost.</summary>
    private void LeaveGameFor(Action deal)
    {
        if (IsLevelInPlay) deal();
        else UI.AskToLeaveGame(deal);
    }

    private void OnSagaMapBlockerLevelUpdated()
    {
        bool offersVideo = levels.HasLevelsLeft && CanUnblockWithVideo;
        // The order matters. After the last win highestUnlockedLevel is past the end, so
        // "completed" must be tested first, or a 20-level event would offer level 21. A blocked
        // level without a video to offer shows just its number.
        LocKey.KDR text = !levels.HasLevelsLeft ? Words.Completed
            : offersVideo ? Words.UnlockPath
            : IsNextLevelBlocked ? LocKey.KDR.GENERAL_LEVEL_X
            : Words.PlayLevel;
        // The blocker can change while the map is closed, and then there is no button to update.
        // ShowSagaMap calls this again on opening.
        sagaMapUIController?.UpdatePlayButtonText(KDRLocalization.Get(text, highestUnlockedLevel), offersVideo);
    }
}
