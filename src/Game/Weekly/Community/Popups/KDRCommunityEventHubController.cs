using static Game.EngineServices.LocKey.KDR;

namespace Game.Weekly;

public sealed class KDRCommunityEventHubElements : KDRCommunityEventElementsBase
{
    private readonly KDRTimedEventCountdownTimer countdownTimer;

    public KDRCommunityEventHubElements(KDRCommunityEventData data) : base(data.GetSelectedVariantName(), KDRLocalization.Get(COMMUNITY_EVENTS_HUB_POPUP_BODY))
    {
        rewardView = AddPart(new KDRCommunityEventRewardGroupView(data));
        AddPart(new KDRCommunityEventRankingView(data));
        countdownTimer = AddPart(new KDRTimedEventCountdownTimer());
        countdownTimer.Init(data, COMMUNITY_EVENTS_HUB_EVENT_ENDS_IN);
    }

    public KDRCommunityEventRewardGroupView rewardView { get; }

    public override void DoUpdate(KDRTimeVals timeVals) => countdownTimer.DoUpdate(timeVals);
}

/// <summary>How far the community has come.</summary>
public sealed class KDRCommunityEventHubController(KDRCommunityEventData data)
    : KDRCommunityEventControllerBase<KDRCommunityEventHubElements>(KDRCommunityEventPopupType.Hub, () => new(data))
{
    public override KDRCommunityEventAudioType GetAlternativeWindowInAudioHook() => KDRCommunityEventAudioType.HubPopupWindowIn;

    public override void ViewWasShown() => currentlyDisplayedElement.rewardView.AnimateToLatestServerValue();
}
