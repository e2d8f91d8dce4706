using static Game.Screens.KDRResultsController;

namespace Game.Weekly;

/// <summary>The reward track, in the place of the results' title.</summary>
public sealed class KDRCommunityEventResultsScreenHeaderComponentView : Column, IModularContent
{
    private readonly KDRCommunityEventRewardGroupView rewardView;

    public KDRCommunityEventResultsScreenHeaderComponentView(KDRCommunityEventData data)
    {
        Spacing = Metrics.TextGap;
        Add(new Label { Text = data.GetSelectedVariantName(), Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre });
        rewardView = Add(new KDRCommunityEventRewardGroupView(data));
    }

    public void Init(KDRResultsController controller) => controller.SetPuzzlePieceTimerEnabled(false);

    public void ContainerWasShown(KDRResultsController controller) => rewardView.AnimateToLatestServerValue();
}

/// <summary>The time left and the player's rank, above the results' numbers.</summary>
public sealed class KDRCommunityEventResultsScreenDetailsComponentView : Column, IModularContent
{
    private readonly KDRTimedEventCountdownTimer countdownTimer;

    public KDRCommunityEventResultsScreenDetailsComponentView(KDRCommunityEventData data)
    {
        Spacing = Metrics.RowInset;
        countdownTimer = Add(new KDRTimedEventCountdownTimer());
        countdownTimer.Init(data, LocKey.KDR.COMMUNITY_EVENTS_HUB_TIME_LEFT);
        Add(new KDRCommunityEventRankingView(data));
    }

    public void DoUpdate(KDRTimeVals timeVals) => countdownTimer.DoUpdate(timeVals);
}
