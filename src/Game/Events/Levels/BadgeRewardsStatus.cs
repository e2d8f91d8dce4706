using Game.EventArt;

namespace Game.Events;

/// <summary>How many of an event's badges the player has earned.</summary>
public abstract class BadgeRewardsStatus : KDRIEventRewardsStatus, KDRISaveable
{
    private bool newlyEarnedBadge;

    public int Rank { get; set; }

    public bool IsRewardEarned() => Rank != 0;

    public bool IsNewlyEarned() => newlyEarnedBadge;

    public void SetNewlyEarned(bool isNewlyEarned) => newlyEarnedBadge = isNewlyEarned;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("BadgeStatus", Rank);
        writer.SetBool("NewlyEarnedBadge", newlyEarnedBadge);
    }

    public virtual void LoadMyData(KDRIStorageReader reader) =>
        (Rank, newlyEarnedBadge) = (reader.GetInt("BadgeStatus", 0), reader.GetBool("NewlyEarnedBadge", false));
}

/// <summary>The medallion of the event's theme in the frame of the highest badge, both in their own colours.</summary>
public abstract class ThemedBadgeReward : KDRIEventBadgeRewardDefinition
{
    public EventPicture? GetBadgeSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        (definition as LevelEventDefinition)?.theme.BadgeFace();

    public EventPicture? GetBadgeBorderSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        (definition as LevelEventDefinition)?.theme.Frame(Math.Max(1, status.Rank));

    public Color GetBadgeColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status) => Color.White;

    public Color GetBadgeBorderColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status) => Color.White;
}
