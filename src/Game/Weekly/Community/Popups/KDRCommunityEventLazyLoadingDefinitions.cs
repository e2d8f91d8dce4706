namespace Game.Weekly;

public enum KDRCommunityEventPopupType { None, Choice, StartingSoon, TimeToPlay, Hub, End, RewardUnlocked }

public enum KDRCommunityEventAudioType
{
    None, PickChoiceCheckboxOn, PickChoiceCheckboxOff, PickChoiceConfirmation, HubPopupWindowIn, EndPopupWindowIn, EndPopupCustomize,
}

/// <summary>Sounds that the game has anyway; one with sounds of its own offers them among its sub-hooks.</summary>
public class KDRCommunityEventAudioHooks(KDRCoreAudioHooks core)
{
    public virtual KDRAudioHook? GetHook(KDRCommunityEventAudioType type) => type switch
    {
        KDRCommunityEventAudioType.PickChoiceCheckboxOn => core.defaultSettingChangedSound,
        KDRCommunityEventAudioType.PickChoiceCheckboxOff or KDRCommunityEventAudioType.EndPopupCustomize => core.defaultButtonTapSound,
        KDRCommunityEventAudioType.PickChoiceConfirmation => core.playGameFlourish,
        KDRCommunityEventAudioType.HubPopupWindowIn => core.crownAppear,
        KDRCommunityEventAudioType.EndPopupWindowIn => core.weeklyEventFinalConfettiFlutter,
        _ => null,
    };
}

/// <summary>Makes the views of community events when they are needed.</summary>
public class KDRCommunityEventLazyLoadingDefinitions
{
    public Func<KDRTimedEventToolbarController> playfieldButtonBar { get; init; } = () => new("icons/gift");

    /// <summary>Null when the popup has nothing to show.</summary>
    public virtual KDRICommunityEventController? InstantiatePopup(KDRCommunityEventPopupType type, KDRCommunityEventManager manager, KDRCommunityEventData data)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        return type switch
        {
            KDRCommunityEventPopupType.Choice => ui.InstantiateMultiLayoutUI(() => new KDRCommunityEventChoiceController(manager, data)),
            KDRCommunityEventPopupType.StartingSoon => ui.InstantiateMultiLayoutUI(() => new KDRCommunityEventStartingSoonController(data)),
            KDRCommunityEventPopupType.TimeToPlay => ui.InstantiateMultiLayoutUI(() => new KDRCommunityEventTimeToPlayController(manager, data)),
            KDRCommunityEventPopupType.Hub => ui.InstantiateMultiLayoutUI(() => new KDRCommunityEventHubController(data)),
            KDRCommunityEventPopupType.End => ui.InstantiateMultiLayoutUI(() => new KDRCommunityEventEndController(data)),
            KDRCommunityEventPopupType.RewardUnlocked when KDRCommunityEventRewardUnlockedController.SetupForNextUnlock(data) is { } rewards =>
                ui.InstantiateMultiLayoutUI(() => new KDRCommunityEventRewardUnlockedController(manager, data, rewards)),
            _ => null,
        };
    }

    /// <summary>False when the popup has nothing to show.</summary>
    /// <param name="onInstantiate">Before it opens.</param>
    public bool ShowPopup(KDRCommunityEventPopupType type, KDRCommunityEventManager manager, KDRCommunityEventData data,
        Action<KDRICommunityEventController>? onInstantiate = null)
    {
        if (InstantiatePopup(type, manager, data) is not { } popup) return false;
        onInstantiate?.Invoke(popup);
        ShowPopup(popup, playDefaultSound: true);
        return true;
    }

    public virtual void ShowPopup(KDRICommunityEventController popup, bool playDefaultSound) =>
        KDRUIManager.instance!.ShowView(popup, playDefaultSound: playDefaultSound);

    public virtual KDRCommunityEventResultsScreenHeaderComponentView CreateResultsScreenHeader(KDRCommunityEventData data) => new(data);

    public virtual KDRCommunityEventResultsScreenDetailsComponentView CreateResultsScreenDetails(KDRCommunityEventData data) => new(data);
}
