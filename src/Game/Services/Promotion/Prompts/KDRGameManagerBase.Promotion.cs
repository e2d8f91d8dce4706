using Game.Services;

namespace Game.App;

// Prompts about the makers' other apps: an invitation to get one, and a card back for having one.
public abstract partial class KDRGameManagerBase
{
    private bool cardBackPrompted; // one in a run

    /// <summary>The package of an app, and the key of the card back that it earns.</summary>
    protected virtual IReadOnlyList<(string Package, string RewardKey)> CardBackRewards => [];

    public HashSet<string> GetCrossPromoUnlockableRewardNames() => [.. CardBackRewards.Select(row => row.RewardKey)];

    /// <summary>Never on the first day.</summary>
    public bool AttemptToShowGetXPopup() =>
        (KDRDateTime.Now - freshInstallDateTime).TotalDays >= 1
        && KDRCrossPromoManager.instance is { cpxBurstConfigured: true } promotions && promotions.DisplayGetXPromotionForDate(KDRServerTimeManager.Now);

    public virtual bool AttemptToShowCrossPromoRewardPopups() => AttemptToShowCardBackRewardPopup();

    protected virtual bool AttemptToShowCardBackRewardPopup()
    {
        if (isFreshInstall || cardBackPrompted || KDRCrossPromoManager.instance is not { } promotions) return false;
        return cardBackPrompted = CardBackRewards.Any(row => promotions.IsAppInstalled(row.Package)
            && visualCustomizationUnlockableRewards.AttemptToUnlockCardBackReward(row.RewardKey, showMessage: true));
    }

    /// <summary>Nobody could ever earn them, so they are simply among the choices.</summary>
    private void UnlockCardBacksWithoutApp()
    {
        foreach ((string package, string rewardKey) in CardBackRewards)
            if (package.Length == 0) visualCustomizationUnlockableRewards.AttemptToUnlockCardBackReward(rewardKey, showMessage: false);
    }
}
