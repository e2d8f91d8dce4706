using Game.EventArt;

namespace Game.Events;

/// <summary>The medallion of the event's theme in the frame of the highest badge, as it looks on the map. For another kind of
/// event it has no picture.</summary>
public abstract class ThemedBadgeReward<TDefinition, TStatus> : KDRIEventBadgeRewardDefinition, KDRIEventRewardDefinition
    where TDefinition : LevelEventDefinition
    where TStatus : BadgeRewardsStatus
{
    /// <summary>Those of the manager, without which there is no definition.</summary>
    protected abstract BadgeLooks Looks { get; }

    public EventPicture? GetBadgeSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        definition is TDefinition own && status is TStatus ? own.GetBadgeFace(status.Rank) : null;

    public EventPicture? GetBadgeBorderSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        status is TStatus ? Looks.GetBadgeBorderSpriteForStatus(status.Rank) : null;

    public Color GetBadgeColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        status is TStatus ? Looks.GetBadgeColorForStatus(status.Rank, locked: false) : Color.White;

    public Color GetBadgeBorderColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        status is TStatus ? Looks.GetBorderColorForStatus(status.Rank) : Color.White;
}
