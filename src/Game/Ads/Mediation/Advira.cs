/*
 * Hands each operation to the client that Advira2ClientFactory picks for the setup, and adds
 * little beyond default arguments and the version text. Operations return at once with what the
 * client says, while later news comes through the events in the other half of the class.
 * KDRAdManager makes a facade whenever it starts mediation and subscribes to it straight
 * afterwards.
 */
namespace Game.Ads;

/// <summary>The game's only way to the mediator of adverts: an operation for each of its functions, an event for each of its answers.</summary>
public sealed partial class Advira
{
    /// <summary>
    /// Part of getVersion's text, so a change here also shows in the version column of the player
    /// data.
    /// </summary>
    public const string facadeVersion = "2.7.10.860";

    /// <summary>No desktop asks the player about tracking, which counts as allowed.</summary>
    public const int TrackingAuthorizationStatus = 3;

    /// <summary>
    /// Fixed for the life of the facade: other setup values need a new Advira, and its events must
    /// be subscribed to anew.
    /// </summary>
    private readonly IAdvira2Client adc;

    /// <summary>
    /// The factory gets this object before adc is assigned and before anyone could subscribe, so a
    /// Fire call made during construction would reach no handler.
    /// </summary>
    public Advira(AdviraSetup setup) => adc = Advira2ClientFactory.getAdvira2Client(this, setup);

    /// <summary>
    /// KDRAdManager takes true as a promise of an advert: it marks one as showing and counts it. On
    /// false it restores the screen and calls onNoAd.
    /// </summary>
    public bool displayAd(string? placement = null) => adc.displayAd(placement);
    public bool displayAdTime(int seconds, string? placement = null) => adc.displayAdTime(seconds, placement);
    public bool isTimeForAd() => adc.isTimeForAd();
    public bool isInterstitialReady() => adc.isInterstitialReady();
    /// <summary>
    /// Asked when the loading screen's time is up: if this is false and no internal advert shows,
    /// the manager treats the advert as over, even without a dismissal.
    /// </summary>
    public bool isAdDisplaying() => adc.isAdDisplaying();
    /// <summary>
    /// The manager compares this name with its list of house networks to tell paid interstitials
    /// from its own, so the spelling matters.
    /// </summary>
    public string getLastDisplayAdNetworkName() => adc.getLastDisplayAdNetworkName();
    public string getLastAdNets() => adc.getLastAdNets();

    public void activateRewardedAd(string? tier = null) => adc.activateRewardedAd(tier);
    /// <summary>
    /// Sends null as the tier, where the variant WithTierName sends a name; the two availability
    /// checks below differ in the same way.
    /// </summary>
    public bool displayRewardedAd(string? placement = null) => adc.displayRewardedAd(null, placement);
    public bool displayRewardedAdWithTierName(string tier, string? placement = null) => adc.displayRewardedAd(tier, placement);
    public bool displayInternalRewardedAd() => adc.displayInternalRewardedAd();
    public bool isRewardedAdAvailable() => adc.isRewardedAdAvailable(null);
    public bool isRewardedAdAvailableWithTierName(string tier) => adc.isRewardedAdAvailable(tier);
    public string getRewardTierNames() => adc.getRewardTierNames();
    public string getLastRewardedAdNetworkName() => adc.getLastRewardedAdNetworkName();
    public string getLastRewardedAdSourceName() => adc.getLastRewardedAdSourceName();
    public bool getLastRewardedAdClicked() => adc.getLastRewardedAdClicked();

    /// <summary>
    /// The default goes along to the client; the facade puts in no fallback of its own, here or in
    /// the three getters that follow.
    /// </summary>
    public string getAdparamString(string key, string defaultValue) => adc.getAdparamString(key, defaultValue);
    public int getAdparamInt(string key, int defaultValue) => adc.getAdparamInt(key, defaultValue);
    public bool getAdparamBool(string key, bool defaultValue) => adc.getAdparamBool(key, defaultValue);
    public string getAdparamArray(string key, string defaultValue) => adc.getAdparamArray(key, defaultValue);
    public void setAdParamsTimeout(int timeout) => adc.setAdParamsTimeout(timeout);

    public void showBanner(ZQBannerAdPosition position, string? placement = null) => adc.showBanner(position, placement);

    /// <summary>With its upper left corner so many pixels from the window's.</summary>
    public void showBanner(int x, int y, string? placement = null) => adc.showBanner(x, y, placement);

    public void clearBanner() => adc.clearBanner();
    public void setBannerRefreshTime(int interval) => adc.setBannerRefreshTime(interval);

    public void requestNativeAd(string? placement = null) => adc.requestNativeAd(placement);
    /// <summary>
    /// Can be null, so check it before drawing. The advert returned is what the three reports below
    /// take to say which one was finished or clicked.
    /// </summary>
    public NativeAd? displayNativeAd() => adc.displayNativeAd();
    public void nativeDisplayFinished(NativeAd? ad) => adc.nativeDisplayFinished(ad);
    public void nativeAdClick(NativeAd? ad) => adc.nativeAdClick(ad);
    public void nativeAdPrivacyClick(NativeAd? ad) => adc.nativeAdPrivacyClick(ad);

    public void setSound(bool isOn) => adc.setSound(isOn);
    public void hideVolumeControl(bool hide) => adc.hideVolumeControl(hide);
    /// <summary>
    /// Takes no flag, so it must be called only once the player's setting allows it, as
    /// EnableDemographicAds does.
    /// </summary>
    public void allowDemographicAds() => adc.allowDemographicAds();
    public string getGender() => adc.getGender();
    public string getAgeRange() => adc.getAgeRange();
    /// <summary>
    /// KDRAdManager reads "" as "not known yet" and asks again on a timer.
    /// </summary>
    public string getZQXGlobalID() => adc.getZQXGlobalID();
    public void revokeConsent() => adc.revokeConsent();
    /// <summary>
    /// Opting out and in are separate calls; SetCCPAOptOutStatus picks one, and only for a player
    /// under CCPA.
    /// </summary>
    public void optOutCCPA() => adc.optOutCCPA();
    public void optInCCPA() => adc.optInCCPA();

    public string getSourceNames() => adc.getSourceNames();
    public bool requestAdFromSource(string source) => adc.requestAdFromSource(source);
    public bool displayAdFromSource(string source) => adc.displayAdFromSource(source);
    public string getAdSourceInfo(string source) => adc.getAdSourceInfo(source);
    public bool displayOfferwall() => adc.displayOfferwall();
    public bool isOfferwallAvailable() => adc.isOfferwallAvailable();
    public void setLogging(bool isOn) => adc.setLogging(isOn);
    /// <summary>
    /// Unlike most of the texts here this may be null, so callers need a check.
    /// </summary>
    public string? getAdviraError() => adc.getAdviraError();
    public string getCachedAdInfo() => adc.getCachedAdInfo();
    public string getVersion() => $"{adc.getVersion()}-Desktop{facadeVersion}";
    public int getTotalAdsDisplayed(KDRAdManager.AdType? type = null) => adc.getTotalAdsDisplayed(type);
    public double getTotalAdsRevenue(KDRAdManager.AdType? type = null) => adc.getTotalAdsRevenue(type);
}
