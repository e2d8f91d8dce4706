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
