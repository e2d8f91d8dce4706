/*
 * Shows interstitials and rewarded videos as panels that cover the window. A display call checks
 * whether an advert may be shown, notes its network and returns at once, while Show lets the panel
 * arrive through Load. The panel's onClosed leads to Close, which removes it and queues the
 * report, the dismissal and, for a video, the code for rewarded or skipped. The panel field tells
 * whether an advert is on the screen, so it is set on arrival and cleared on closing.
 */
using static Game.Ads.KDRAdManager;

namespace Game.Ads;

// Interstitials and rewarded videos.
public sealed partial class StandInAdClient
{
    private const string Tier = "Standard";

    private StandInAdPanel? panel;
    /// <summary>
    /// Negative infinity makes the time since the last one infinite, so the first interstitial
    /// passes whatever the interval.
    /// </summary>
    private double lastInterstitialSeconds = double.NegativeInfinity;
    private string lastDisplayNetwork = "", lastRewardedNetwork = "";
    private bool isTierActive, wasVideoClicked;

    private static int SecondsBetweenAds => SettingsFile.Current.GetInt("AdStandInSecondsBetweenAds", 30);

    public bool displayAd(string? placement) => displayAdTime(SecondsBetweenAds, placement);

    /// <summary>
    /// The interval runs from the accepted request, not from the closing: with 30 seconds and a
    /// request at 100, the next is accepted from 130 on. A refused request leaves the time alone.
    /// True only means accepted, as the panel may still come late or never.
    /// </summary>
    public bool displayAdTime(int seconds, string? placement)
    {
        if (!isInterstitialReady() || !HasPassed(seconds)) return false;
        (lastInterstitialSeconds, lastDisplayNetwork) = (stage.Time.RealSeconds, Network);
        return Show(AdType.Interstitial, Network);
    }

    public bool isTimeForAd() => HasPassed(SecondsBetweenAds);

    public bool isInterstitialReady() => HasAds && !isAdDisplaying();

    public bool isAdDisplaying() => panel is not null;

    public string getLastDisplayAdNetworkName() => lastDisplayNetwork;

    public string getRewardTierNames() => Wrap([Tier]);

    /// <summary>
    /// Null stands for the one tier there is. Because of the |=, a call with another name doesn't
    /// switch an active tier off.
    /// </summary>
    public void activateRewardedAd(string? tier) => isTierActive |= tier is null or Tier;

    public bool isRewardedAdAvailable(string? tier) => isInterstitialReady() && isTierActive && (tier is null or Tier);

    /// <summary>
    /// The network is noted within the last argument, which is evaluated only if the video is
    /// available, so a refusal leaves the last network as it was.
    /// </summary>
    public bool displayRewardedAd(string? tier, string? placement) => isRewardedAdAvailable(tier) && Show(AdType.Rewarded, lastRewardedNetwork = Network);

    /// <summary>
    /// Unlike displayRewardedAd, this needs no activated tier.
    /// </summary>
    public bool displayInternalRewardedAd() => isInterstitialReady() && Show(AdType.Rewarded, lastRewardedNetwork = INTERNAL_RV_TIER);

    public string getLastRewardedAdNetworkName() => lastRewardedNetwork;

    public string getLastRewardedAdSourceName() => lastRewardedNetwork.Length > 0 ? Source : "";

    public bool getLastRewardedAdClicked() => wasVideoClicked;

    private bool HasPassed(int seconds) => stage.Time.RealSeconds - lastInterstitialSeconds >= seconds;

    private bool Show(AdType type, string network)
    {
        Load(() =>
        {
            shown.Add((type, network));
            panel = Canvas.Add(new StandInAdPanel(isVideo: type == AdType.Rewarded));
            panel.onAdClicked = () => ReportClick(type, network);
            panel.onClosed = () => Close(type, network);
            Answer(() => listener.FireLogEvent("AdImp", "{}"));
        });
        return true;
    }

    /// <summary>
    /// A second call finds no panel and does nothing, so one closing is reported once.
    /// </summary>
    private void Close(AdType type, string network)
    {
        if (panel is not { } closed) return;
        panel = null;
        closed.Destroy();
        Report(type, network, closed.WasClicked);
        After(0, () => Answer(listener.FireAdDismissed));
        if (type != AdType.Rewarded) return;
        // Set before the queued answers run, so a listener that is told of the reward and then
        // asks for the click gets the value of this video.
        wasVideoClicked = closed.WasClicked;
        After(0, () => Answer(() => listener.FireAdRewarded(closed.WasWatched ? AD_REWARDED_CODE : AD_SKIPPED_CODE)));
    }
}
