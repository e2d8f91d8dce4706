using static Game.EngineServices.LocKey.KDR;

namespace Game.Weekly;

/// <summary>It celebrates the first time, and thanks after that.</summary>
public sealed class KDRCommunityEventEndElements : KDRCommunityEventElementsBase
{
    public KDRCommunityEventEndElements(KDRCommunityEventData data, bool isFirstView) : base(
        KDRLocalization.Get(isFirstView ? COMMUNITY_EVENTS_END_POPUP_TITLE : COMMUNITY_EVENTS_AFTER_POPUP_TITLE, data.GetSelectedVariantName()),
        KDRLocalization.Get(isFirstView ? COMMUNITY_EVENTS_END_POPUP_BODY_UNLOCKED : COMMUNITY_EVENTS_AFTER_POPUP_BODY, data.GetSelectedVariantName()))
    {
        AddPicturesOfTheme(data);
        AddPart(new Label
        {
            Text = KDRLocalization.Get(COMMUNITY_EVENTS_END_POPUP_BODY_HELPER, data.GetHelperRankingTopPlayersNumberText(getMax: true)),
            Style = Typography.RowTitle, Tone = Tones.GoldText, Align = Anchor.Centre,
        });
        customizeButton = AddActionButton(isFirstView ? COMMUNITY_EVENTS_END_POPUP_BUTTON : COMMUNITY_EVENTS_AFTER_POPUP_BUTTON);
    }

    public KDRTMPButton customizeButton { get; }
}

/// <summary>With it the player gets the rewards of all variants.</summary>
public sealed class KDRCommunityEventEndController : KDRCommunityEventControllerBase<KDRCommunityEventEndElements>
{
    private readonly KDRCommunityEventData data;

    public KDRCommunityEventEndController(KDRCommunityEventData data)
        : base(KDRCommunityEventPopupType.End, () => new(data, isFirstView: !data.hasShownEventEndPopup)) => this.data = data;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        KDRCommunityEventManager.MarkDidSeeEventEndPopupForEvent(data);
    }

    public override KDRCommunityEventAudioType GetAlternativeWindowInAudioHook() => KDRCommunityEventAudioType.EndPopupWindowIn;

    public override void ViewWasShown() => KDRCommunityEventManager.PlayAudio(KDRCommunityEventAudioType.EndPopupWindowIn);

    protected override void SetUp(KDRCommunityEventEndElements elements) => elements.customizeButton.Clicked = () =>
    {
        KDRCommunityEventManager.PlayAudio(KDRCommunityEventAudioType.EndPopupCustomize);
        Dismiss();
        KDRCommunityEventManager.PreviewRewards(data.GetSelectedVariant()?.GetAllDefinitionsForRewards().FindAll(reward => reward.resource.IsActive) ?? []);
    };
}
