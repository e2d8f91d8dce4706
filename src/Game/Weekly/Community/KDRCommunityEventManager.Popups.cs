/*
 * Decides which popup comes next and opens it, and dresses the results screen during an event.
 * Startup, the end of a game and the toolbar button all go through AttemptToShowNextPopupInQueue,
 * which opens at most one popup per call. ShowPopup does the opening: it needs an active event and
 * the catalogue, and answers false without them. Reward previews and the event's sounds are static
 * helpers that need no active event.
 */
using Game.Customize;
using static Game.Screens.KDRResultsElements;
using static Game.Weekly.KDRCommunityEventPopupType;

namespace Game.Weekly;

// What the player gets to see of the event, and in which order. Each attempt answers whether a popup has opened.
public partial class KDRCommunityEventManager
{
    public KDRCommunityEventLazyLoadingDefinitions? catalogue { get; set; } = new();

    /// <summary>The table as it is, with the rewards in their places; of two of a kind the later one.</summary>
    public static void PreviewRewards(IReadOnlyList<KDRCommunityEventResourceDefinition> rewards, Action? onSet = null, Action? onCancel = null)
    {
        // With nothing to preview, neither callback is called.
        if (rewards.Count == 0) return;
        KDRGameLogic game = KDRGameManagerBase.instance!.gameLogicBase;
        KDRUIManager.instance!.ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.CommunityEvent,
            Last(game.currentBackground), Last(game.currentCardFace), Last(game.currentCardBack), onSet, onCancel);

        // The type of the current item selects the rewards that can replace it, so a list with
        // only a card back leaves the background and the card faces as they are.
        T Last<T>(T current) => rewards.Select(reward => reward.resource).OfType<T>().LastOrDefault(current);
    }

    public static void PlayAudio(KDRCommunityEventAudioType type)
    {
        // If the core hooks have no community set, one is built from them. A missing hook is
        // logged and the game goes on in silence.
        if (KDRCoreAudioHooks.instance is not { } core) KDRLogger.LogError("Community Event | audio hooks are not defined.");
        else if ((core.GetSubHooks<KDRCommunityEventAudioHooks>() ?? new(core)).GetHook(type) is { } hook) hook.Play();
        else KDRLogger.LogError("Community Event | Audio hook undefined.");
    }

    public override bool ShowStartupPrompts() => AttemptToShowNextPopupInQueue(enableUnlockPopup: true);

    public override bool ShowAfterGamePrompts() => AttemptToShowNextPopupInQueue(enableUnlockPopup: true);

    public bool AttemptToShowNextPopupInQueue(bool enableUnlockPopup)
    {
        if (activeEvent is not { } data) return false;
        // This popup has no flag of its own; it stays first in the queue until variantSelected is
        // filled.
        if (data.ShouldShowChoicePopup()) return ShowPopup(Choice);
        // The flag takes the result of ShowPopup, so a popup that couldn't open is tried again
        // next time.
        if (data.ShouldShowStartingSoonPopup()) return data.hasShownEventStartingSoonPopup = ShowPopup(StartingSoon);
        if (data.ShouldShowStartPopup()) return data.hasShownEventStartPopup = ShowPopup(TimeToPlay);
        // No flag is set here: MarkDidSeeEventEndPopupForEvent does that, together with the
        // unlocking of the rewards.
        if (data.ShouldShowEndPopup()) return ShowPopup(End);
        return enableUnlockPopup && ShowNextUnlockedPopupIfNeeded();
    }

    public bool ShowNextUnlockedPopupIfNeeded() => activeEvent?.ShouldShowUnlockedPopup() == true && ShowPopup(RewardUnlocked);

    public bool ShowHub() => ShowPopup(activeEvent is { hasShownEventEndPopup: true } ? End : Hub);

    public override bool HandleToolbarButtonClicked()
    {
        KDRCommunityEventAnalytics.DidClickToolbarButton();
        if (!ShouldShowToolbar()) return false;
        // If nothing is due, the click still gets an answer: before play begins the starting soon
        // popup may come again, later the hub or the end.
        return AttemptToShowNextPopupInQueue(enableUnlockPopup: true)
            || (activeEvent?.currentEventStatus == KDRTimedEventStatus.BeforePlayable ? ShowPopup(StartingSoon) : ShowHub());
    }

    public override Func<KDRTimedEventToolbarController>? GetToolbarAsset() => catalogue?.playfieldButtonBar;

    /// <summary>
    /// ConfigureResultsScreen tests the same condition and then plays a sound on both of its paths.
    /// Change the two together, or the window may open with no sound or with two.
    /// </summary>
    public override bool WillOverrideUpcomingResultsScreenWindowInAudio() => IsCurrentlyParticipatingInPlayableEvent;

    /// <summary>A new piece of a puzzle keeps the results for itself.</summary>
    public override void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen)
    {
        if (!IsCurrentlyParticipatingInPlayableEvent || activeEvent is not { } data) return;
        if (result.puzzleResult is { pieceAdded: true } || catalogue is not { } views)
        {
            UISounds.Play(hooks => hooks.windowInSound);
            return;
        }
        resultsScreen.AttachCustomContent(ModularContentSection.Header, ModularContentPlacement.Replacement, () => views.CreateResultsScreenHeader(data));
        resultsScreen.AttachCustomContent(ModularContentSection.Stats, ModularContentPlacement.Before, () => views.CreateResultsScreenDetails(data));
        PlayAudio(KDRCommunityEventAudioType.HubPopupWindowIn);
    }

    private bool ShowPopup(KDRCommunityEventPopupType type)
    {
        if (catalogue is null) KDRLogger.LogError("Community Event | The community asset definitions are missing.");
        // False tells the callers that nothing opened, and they leave their flags unset.
        if (activeEvent is not { } data || catalogue?.InstantiatePopup(type, this, data) is not { } popup) return false;
        KDRCommunityEventAudioType sound = popup.GetAlternativeWindowInAudioHook();
        if (sound != KDRCommunityEventAudioType.None) PlayAudio(sound);
        // None means that the popup has no sound of its own, so exactly one of the two sounds is
        // asked for.
        catalogue.ShowPopup(popup, playDefaultSound: sound == KDRCommunityEventAudioType.None);
        KDRCommunityEventAnalytics.DidShowPopup(type);
        return true;
    }
}
