/*
 * Passes the game's native ad calls on to the facade. Without a facade they do nothing, and
 * retrieving gives null.
 */
namespace Game.Ads;

public partial class KDRAdManager
{
    private bool requestNativeAdAfterAdParamsReady;

    /// <summary>Waits for the parameters if need be.</summary>
    public void RequestNativeAd()
    {
        // Set anew on each call, so the repeated request from OnAdParamsReady clears it.
        requestNativeAdAfterAdParamsReady = !adParamsReceived;
        if (adParamsReceived) adFacade?.requestNativeAd();
    }

    public NativeAd? RetrieveNativeAd() => adFacade?.displayNativeAd();

    public void NativeAdClick(NativeAd? ad) => adFacade?.nativeAdClick(ad);

    public void DismissNativeAD(NativeAd? ad) => adFacade?.nativeDisplayFinished(ad);

    public void NativeAdPrivacyClick(NativeAd? ad) => adFacade?.nativeAdPrivacyClick(ad);
}
