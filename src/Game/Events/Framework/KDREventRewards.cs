using Game.EventArt;

namespace Game.Events;

/// <summary>What can be won in an event. A kind of event overrides what it gives.</summary>
public abstract class KDREventRewards
{
    public virtual bool hasBadgeReward => false;
    public virtual KDRIEventBadgeRewardDefinition? badgeReward => null;
    public virtual bool hasCardDecorationReward => false;
    public virtual KDRIEventCardDecorationRewardDefinition? cardDecorationReward => null;
    public virtual bool hasCardBackReward => false;
    public virtual KDRIEventCardBackRewardDefinition? cardBackReward => null;
}

/// <summary>What the player has won in one event.</summary>
public interface KDRIEventRewardsStatus
{
    /// <summary>Higher for a better reward; 0 for none.</summary>
    int Rank => IsRewardEarned() ? 1 : 0;

    bool IsRewardEarned();

    /// <summary>Earned, and not seen in the book yet.</summary>
    bool IsNewlyEarned();

    void SetNewlyEarned(bool isNewlyEarned);
}

public interface KDRIEventRewardDefinition;

public interface KDRIEventBadgeRewardDefinition
{
    EventPicture? GetBadgeSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status);
    EventPicture? GetBadgeBorderSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status);
    Color GetBadgeColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status);
    Color GetBadgeBorderColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status);
}

public interface KDRIEventCardDecorationRewardDefinition
{
    bool shouldAlsoAwardCardBacks { get; }
    List<EventPicture> GetCardDecorationTextures(KDRIEventInstance instance);
    List<KDRIEventCardBackRewardDefinition> GetCardBackReward(KDRIEventInstance instance);
}

public interface KDRIEventCardBackRewardDefinition
{
    int cardBackId { get; }
}
