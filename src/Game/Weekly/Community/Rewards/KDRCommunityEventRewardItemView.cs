namespace Game.Weekly;

/// <summary>One tier of the track. A click on a completed one shows its rewards on the table.</summary>
public sealed class KDRCommunityEventRewardItemView : KDRButton
{
    private const float PictureHeight = 200, BestWidth = 340, ItemHeight = 330, StatusHeight = 58, LockedOpacity = 0.5f;
    private const float inactiveScaleValue = 0.9f, activeScaleValue = 1, CompletionSeconds = 0.8f;

    private readonly Box scaleContainer;
    private readonly Element picture, completedContainer, lockedContainer;
    private bool isTapPreviewEnabled = true;

    public enum TierState { Locked, InProgress, Completed }

    public KDRCommunityEventRewardItemView(KDRCommunityEventTierRequirements requirements, KDRCommunityEventTierRewards rewards)
    {
        eventTierRequirementsData = requirements;
        (PreferredWidth, MinHeight) = (BestWidth, ItemHeight);
        Clicked = () => KDRCommunityEventManager.PreviewRewards(rewards.GetAllDefinitionsForRewards());
        scaleContainer = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, BorderWidth = Metrics.LineWidth, Tone = Tones.Raised });
        scaleContainer.Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Spacing = Metrics.RowInset,
            Children =
            [
                picture = PictureOf(rewards),
                new Element
                {
                    MinHeight = StatusHeight,
                    Children =
                    [
                        lockedContainer = new Icon { Art = "icons/lock", Size = new(StatusHeight), Tone = Tones.TextSoft },
                        inProgressPercentageLabel = new Label { Anchor = Anchor.Fill, Style = Typography.StatValue, Tone = Tones.Text, Align = Anchor.Centre },
                        completedContainer = new Box
                        {
                            Size = new(StatusHeight), Radius = StatusHeight, Tone = ButtonLook.Green.Normal,
                            Children = [new Icon { Art = "icons/check", Size = new(Metrics.ArrowIcon), Tone = Tones.OnAccent }],
                        },
                    ],
                },
            ],
        });
    }

    public KDRCommunityEventTierRequirements eventTierRequirementsData { get; }

    public Label inProgressPercentageLabel { get; }

    public TierState curState { get; private set; }

    public void Refresh(TierState state)
    {
        curState = state;
        lockedContainer.Active = state == TierState.Locked;
        inProgressPercentageLabel.Active = state == TierState.InProgress;
        completedContainer.Active = state == TierState.Completed;
        picture.Opacity = state == TierState.Locked ? LockedOpacity : 1;
        scaleContainer.Scale = state == TierState.InProgress ? activeScaleValue : inactiveScaleValue;
        scaleContainer.BorderTone = state == TierState.InProgress ? Tones.AccentText : Tones.Line;
        SetRewardsPreviewEnabled(isTapPreviewEnabled);
    }

    /// <summary>The check mark springs up. Answers the seconds until the next tier may follow.</summary>
    public float PlayCompletionAnimation()
    {
        if (curState != TierState.InProgress) return 0;
        (inProgressPercentageLabel.Active, completedContainer.Active) = (false, true);
        KDRScaleTweener.GetPooledTween(Vector3.Zero, Vector3.One, completedContainer, tweenInWorldSpace: false, Motion.Badge, easing: TweenEasing.BackOut).Start();
        return CompletionSeconds;
    }

    public void SetRewardsPreviewEnabled(bool enable) => Interactable = (isTapPreviewEnabled = enable) && curState == TierState.Completed;

    protected override void ShowState(ControlState state, bool instantly) => scaleContainer.Tone = Tones.Ground(state, Tones.Raised);

    /// <summary>Several rewards come wrapped.</summary>
    private static Element PictureOf(KDRCommunityEventTierRewards rewards)
    {
        if (rewards.GetPreviewDefinitionForRewards() is not { } only) return new Icon { Art = "icons/gift", Size = new(PictureHeight), Tone = Tones.GoldText };
        var resources = KDRCommunityEventTextureLoader.ForOneReward(PictureHeight);
        resources.Load([only]);
        return resources;
    }
}
