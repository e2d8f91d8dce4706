/*
 * Keeps the number of earned badges and the mark of a newly earned one, and saves both, while
 * RankFor works out such a number from the levels won.
 */
namespace Game.Events;

/// <summary>How many of an event's badges the player has earned.</summary>
public abstract class BadgeRewardsStatus : KDRIEventRewardsStatus, KDRISaveable
{
    private bool newlyEarnedBadge;

    public int Rank { get; set; }

    /// <summary>0 for none.</summary>
    public static int RankFor(int levelsWon, IReadOnlyList<int> badgeLevels, int mostBadges, KDRDealBase.Type kind)
    {
        // Goes from the last badge down, so the levels must ascend: with 5, 10 and 15 and 12
        // levels won, 15 fails and 10 gives 2.
        for (int badge = badgeLevels.Count; badge > 0; badge--)
        {
            if (levelsWon < badgeLevels[badge - 1]) continue;
            // A badge beyond the limit is logged and the next lower one tried, so the result never
            // exceeds mostBadges.
            if (badge <= mostBadges) return badge;
            KDRLogger.LogError($"KDR{kind}BadgeStatus does not support {badge} badges");
        }
        return 0;
    }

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
