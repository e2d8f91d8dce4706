namespace Game.Ads;

public enum ZQBannerAdPosition { TopLeft, TopCenter, TopRight, Centered, BottomLeft, BottomCenter, BottomRight }

/// <summary>The parts of an advert that the game lays out itself. The two pictures are encoded.</summary>
public sealed record NativeAd(string titleText, string mainText, string callToAction, byte[]? iconImage, byte[]? privacyImage, string adNetworkName);

/// <summary>What a mediator of adverts does. Whatever a client leaves out does nothing and has nothing to show. All of it is
/// called on the main thread; the answers go to an <see cref="IAdvira2Listener"/>, from any thread.</summary>
public interface IAdvira2Client
{
    // interstitials
    bool displayAd(string? placement) => false;
    bool displayAdTime(int seconds, string? placement) => false;
    bool isTimeForAd() => false;
    bool isInterstitialReady() => false;
    bool isAdDisplaying() => false;
    string getLastDisplayAdNetworkName() => "";
    string getLastAdNets() => "";

    // rewarded videos; no tier means any
    void activateRewardedAd(string? tier) { }
    bool displayRewardedAd(string? tier, string? placement) => false;
    bool displayInternalRewardedAd() => false;
    bool isRewardedAdAvailable(string? tier) => false;
    string getRewardTierNames() => "";
    string getLastRewardedAdNetworkName() => "";
    string getLastRewardedAdSourceName() => "";
    bool getLastRewardedAdClicked() => false;

    // parameters
    string getAdparamString(string key, string defaultValue) => defaultValue;
    int getAdparamInt(string key, int defaultValue) => defaultValue;
    bool getAdparamBool(string key, bool defaultValue) => defaultValue;
    string getAdparamArray(string key, string defaultValue) => defaultValue;
    void setAdParamsTimeout(int timeout) { }

    // banners
    void showBanner(ZQBannerAdPosition position, string? placement) { }
    void showBanner(int x, int y, string? placement) { }
    void clearBanner() { }
    void setBannerRefreshTime(int interval) { }

    // native ads
    void requestNativeAd(string? placement) { }
    NativeAd? displayNativeAd() => null;
    void nativeDisplayFinished(NativeAd? ad) { }
    void nativeAdClick(NativeAd? ad) { }
    void nativeAdPrivacyClick(NativeAd? ad) { }

    // the player
    void setSound(bool isOn) { }
    void hideVolumeControl(bool hide) { }
    void allowDemographicAds() { }
    string getGender() => "";
    string getAgeRange() => "";
    string getZQXGlobalID() => "";
    void revokeConsent() { }
    void optOutCCPA() { }
    void optInCCPA() { }

    // single sources, the offer wall and diagnostics
    string getSourceNames() => "";
    bool requestAdFromSource(string source) => false;
    bool displayAdFromSource(string source) => false;
    string getAdSourceInfo(string source) => "";
    bool displayOfferwall() => false;
    bool isOfferwallAvailable() => false;
    void setLogging(bool isOn) { }
    string? getAdviraError() => null;
    string getCachedAdInfo() => "";
    string getVersion() => "";
    int getTotalAdsDisplayed(KDRAdManager.AdType? type) => 0;
    double getTotalAdsRevenue(KDRAdManager.AdType? type) => 0;
}

/// <summary>Never has an advert.</summary>
public sealed class InactiveClient : IAdvira2Client;
