/*
 * Puts an interstitial before a deal and makes sure that the deal goes on with or without one.
 * ShowAdAndResumeDeal hands DisplayAd two ways back, after an advert and after none, and both meet
 * in PromptAndResumeDeal. Deals are also counted here for the native adverts.
 */
using Game.Ads;

namespace Game.CardGame;

// The interstitial before a deal.
public abstract partial class KDRGameLogic
{
    private bool dontShowNextInterstitialAd;

    /// <summary>Holds for the next deal, of whatever kind.</summary>
    public void SetDontShowNextInterstitial() => dontShowNextInterstitialAd = true;

    public bool ShouldShowNextInterstitial() => !dontShowNextInterstitialAd;

    public virtual bool IsPlayfieldBannerAdFeatureSupported() => UI.ArePlayfieldBannerAdsEnabledForAnyLayout();

    protected virtual bool ShouldShowAdForDeal(KDRDealBase deal, bool isReplay)
    {
        bool isSpared = dontShowNextInterstitialAd;
        // Asking spends the flag, so this should be called once for a deal;
        // ShouldShowNextInterstitial only looks.
        dontShowNextInterstitialAd = false;
        return !isSpared && !IsSpecialGameDealt();
    }

    protected virtual Func<int>? GetTimeBetweenAdsOverride() => null;

    private void ShowAdAndResumeDeal(KDRDealBase deal, bool isReplay)
    {
        if (!ShouldShowAdForDeal(deal, isReplay) || KDRAdManager.instance is not { } ads) ResumeDealAfterNoAd();
        else ads.DisplayAd(UI.DismissAllViewsImmediately, ResumeDealAfterAd, ResumeDealAfterNoAd, GetTimeBetweenAdsOverride());
    }

    private void ResumeDealAfterAd() => PromptAndResumeDeal(didShowAd: true);

    private void ResumeDealAfterNoAd() => PromptAndResumeDeal(didShowAd: false);

    private void PromptAndResumeDeal(bool didShowAd)
    {
        ShowPromptForDeal(didShowAd);
        // Read after the prompt, so the prompt can still hold the deal back; whoever does so must
        // call ResumeDeal later.
        if (!delayResumeDeal) ResumeDeal();
    }

    /// <summary>A game that was never touched doesn't count.</summary>
    private void CountDealForNativeAds()
    {
        if (IsGameInProgress() && totalMovesMade == 0) return;
        // A native advert on display ends with this deal and the count starts over; otherwise the
        // deal adds one.
        if (!KDRNativeAdsDisplay.displaying)
        {
            KDRNativeAdsDisplay.IncrementGamesCount();
            return;
        }
        KDRNativeAdsDisplay.ResetGameCounter();
        KDRNativeAdsDisplay.DismissNativeAd();
    }
}
