using static Game.EngineServices.LocKey.KDR;

namespace Game.Weekly;

public sealed class KDRCommunityEventTimeToPlayElements : KDRCommunityEventElementsBase
{
    public KDRCommunityEventTimeToPlayElements(KDRCommunityEventData data) : base(
        KDRLocalization.Get(COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_TITLE, data.GetSelectedVariantName()),
        KDRLocalization.Get(COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_BODY, data.GetSelectedVariantName()))
    {
        AddPicturesOfTheme(data);
        hubButton = AddActionButton(COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_BUTTON);
    }

    public KDRTMPButton hubButton { get; }
}

public sealed class KDRCommunityEventTimeToPlayController(KDRCommunityEventManager manager, KDRCommunityEventData data)
    : KDRCommunityEventControllerBase<KDRCommunityEventTimeToPlayElements>(KDRCommunityEventPopupType.TimeToPlay, () => new(data))
{
    protected override void SetUp(KDRCommunityEventTimeToPlayElements elements) => elements.hubButton.Clicked = () =>
    {
        KDRCommunityEventAnalytics.DidClickPopupButton(KDRCommunityEventPopupType.TimeToPlay, isActionButton: true);
        Dismiss();
        manager.ShowHub();
    };
}
