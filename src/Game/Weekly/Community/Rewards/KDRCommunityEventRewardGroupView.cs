using static Game.Weekly.KDRCommunityEventRewardItemView;

namespace Game.Weekly;

/// <summary>The tiers of the chosen variant. It opens as the player last saw it, and then catches up tier by tier.</summary>
public sealed class KDRCommunityEventRewardGroupView : Row
{
    private readonly KDRCommunityEventData eventData;

    public KDRCommunityEventRewardGroupView(KDRCommunityEventData data)
    {
        (eventData, Align, Spacing) = (data, Anchor.Centre, Metrics.RowInset);
        rewardItems = [.. data.GetTierRequirements().Zip(data.GetSelectedVariant()?.tierRewards ?? [], (tier, rewards) => Add(new KDRCommunityEventRewardItemView(tier, rewards)))];
        data.UnlockRewardsIfNeeded();
        if (TiersCompletedSinceLastView() == 0) data.serverData.DidViewLatestCommunityValue();
        Refresh();
    }

    public List<KDRCommunityEventRewardItemView> rewardItems { get; }

    private KDRCommunityEventRewardItemView? curInProgressView => rewardItems.Find(item => item.curState == TierState.InProgress);

    public int TiersCompletedSinceLastView() => eventData.GetInProgressTierIndex(isLastSeenValue: false) - eventData.GetInProgressTierIndex(isLastSeenValue: true);

    public void Refresh()
    {
        RefreshItemsForProgress(eventData.serverData.lastViewedCommunityProgress);
        curInProgressView?.inProgressPercentageLabel.Text = eventData.GetProgressTowardsNextTierPercentageText(isLastSeenValue: true);
    }

    public void AnimateToLatestServerValue(Action? callback = null)
    {
        eventData.serverData.DidViewLatestCommunityValue();
        eventData.UnlockRewardsIfNeeded(); // the server may have answered since the view was made
        CompleteNextTier(callback);
    }

    public void SetRewardPreviewEnabled(bool enable) => rewardItems.ForEach(item => item.SetRewardsPreviewEnabled(enable));

    private void CompleteNextTier(Action? callback)
    {
        if (curInProgressView is not { } item || item.eventTierRequirementsData.requirementCount > eventData.serverData.lastViewedCommunityProgress)
        {
            Refresh();
            callback?.Invoke();
            return;
        }
        new KDRCountdownTimer(item.PlayCompletionAnimation(), _ =>
        {
            if (!this.Live()) return;
            RefreshItemsForProgress(item.eventTierRequirementsData.requirementCount);
            curInProgressView?.inProgressPercentageLabel.Text = KDRCommunityEventData.FormatProgressPercentage(0);
            CompleteNextTier(callback);
        }).Start();
    }

    private void RefreshItemsForProgress(int total)
    {
        int reached = rewardItems.TakeWhile(item => item.eventTierRequirementsData.requirementCount <= total).Count();
        for (int i = 0; i < rewardItems.Count; i++) rewardItems[i].Refresh(i < reached ? TierState.Completed : i == reached ? TierState.InProgress : TierState.Locked);
    }
}
