namespace Game.Ads;

// Videos come in tiers, each of which must be activated once, over the network.
public partial class KDRAdManager
{
    private readonly List<string> activatedRewardedTiers = [], pendingNoInternetRewardedTiers = [];

    public void ActivateRewardedAds()
    {
        foreach (string tier in KDRAdParamsProvider.AdParamArrayWrapperStringToArray(adFacade?.getRewardTierNames())) ActivateRewardedAdTier(tier);
    }

    /// <summary>False when it has to wait for the network.</summary>
    public bool ActivateRewardedAdTier(string tier)
    {
        bool isActive = activatedRewardedTiers.Contains(tier);
        if (!KDRUtil.IsInternetAvailable())
        {
            if (!isActive && !pendingNoInternetRewardedTiers.Contains(tier)) pendingNoInternetRewardedTiers.Add(tier);
            return false;
        }
        if (adFacade is null || isActive) return true;
        adFacade.activateRewardedAd(tier);
        activatedRewardedTiers.Add(tier);
        return true;
    }

    public void ActivatePendingRewardedTiers() => pendingNoInternetRewardedTiers.RemoveAll(ActivateRewardedAdTier);
}
