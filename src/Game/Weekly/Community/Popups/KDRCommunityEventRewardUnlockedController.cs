using static Game.EngineServices.LocKey.KDR;

namespace Game.Weekly;

public sealed class KDRCommunityEventRewardUnlockedElements : KDRCommunityEventElementsBase
{
    private const float RewardHeight = 420;

    public KDRCommunityEventRewardUnlockedElements(KDRCommunityEventData data, KDRCommunityEventTierRewards rewards) : base(
        KDRLocalization.Get(COMMUNITY_EVENTS_REWARD_POPUP_TITLE), KDRLocalization.Get(COMMUNITY_EVENTS_REWARD_POPUP_BODY, data.GetSelectedVariantName()))
    {
        AddPart(KDRCommunityEventTextureLoader.ForTheme(RewardHeight)).Load(rewards.GetAllDefinitionsForRewards());
        previewButton = AddActionButton(COMMUNITY_EVENTS_REWARD_POPUP_BUTTON);
    }

    public KDRTMPButton previewButton { get; }
}

/// <summary>One tier that was reached; the popup of the next one follows it.</summary>
public sealed class KDRCommunityEventRewardUnlockedController : KDRCommunityEventControllerBase<KDRCommunityEventRewardUnlockedElements>
{
    private readonly KDRCommunityEventManager manager;
    private readonly KDRCommunityEventTierRewards rewards;

    public KDRCommunityEventRewardUnlockedController(KDRCommunityEventManager manager, KDRCommunityEventData data, KDRCommunityEventTierRewards rewards)
        : base(KDRCommunityEventPopupType.RewardUnlocked, () => new(data, rewards)) => (this.manager, this.rewards) = (manager, rewards);

    /// <summary>The first tier that hasn't been told, which then counts as told and is the player's; null without one.</summary>
    public static KDRCommunityEventTierRewards? SetupForNextUnlock(KDRCommunityEventData data)
    {
        int tier = data.GetTierForNextUnlockPopup();
        if (data.GetSelectedVariant()?.tierRewards.ElementAtOrDefault(tier) is not { } next) return null;
        data.MarkUnlockPopupShown(tier);
        data.UnlockRewardsIfNeeded();
        return next;
    }

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        manager.ShowNextUnlockedPopupIfNeeded();
    }

    protected override void SetUp(KDRCommunityEventRewardUnlockedElements elements) =>
        elements.previewButton.Clicked = () => KDRCommunityEventManager.PreviewRewards(rewards.GetAllDefinitionsForRewards(), Dismiss, Dismiss);
}
