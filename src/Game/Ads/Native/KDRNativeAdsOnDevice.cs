/*
 * Holds one native ad at a time and counts deals until the next may show. SetupNativeAd starts the
 * first request after a delay, RetrieveNativeAd picks up the ad and decodes its pictures, and
 * DismissNativeAd hands it back and requests the next. An ad is due once the count reaches
 * adFrequency.
 */
namespace Game.Ads;

/// <summary>Native ads from the mediator: one in every few deals, and a longer rest after a click.</summary>
public sealed class KDRNativeAdsOnDevice : KDRINativeAdsDisplay
{
    private const int DEFAULT_FREQUENCY = 3, DEFAULT_START_ON_DEAL = 1, DEFAULT_INIT_DELAY = 3;
    private const float SecondsToLeaveTheScreen = 1;

    private readonly KDRAdManager ads;
    private readonly int adFrequency = KDRAdManager.GetAdParamInt("NativeAdsFrequency", DEFAULT_FREQUENCY);
    private int nativeAdGameCount;
    private NativeAd? ad;
    private bool initialNativeAdRequestMade;

    public KDRNativeAdsOnDevice(KDRAdManager ads)
    {
        this.ads = ads;
        // With a frequency of 3 and a start on deal 1 the count begins at 3, so an ad is due at
        // once. A start on deal 3 gives 1, and two deals must be counted first.
        nativeAdGameCount = adFrequency - KDRAdManager.GetAdParamInt("NativeAdsStartOnDeal", DEFAULT_START_ON_DEAL) + 1;
    }

    public bool hasAdToShow => ad is not null;
    public bool nativeAdWasShown { get; set; }
    public bool nativeAdWasClicked { get; private set; }
    public Texture? iconImage { get; private set; }
    public Texture? privacyImage { get; private set; }
    public string? titleText => ad?.titleText;
    public string? bodyText => ad?.mainText;
    public string? callToActionText => ad?.callToAction;
    public bool displaying => nativeAdGameCount >= adFrequency;

    public void SetupNativeAd()
    {
        if (initialNativeAdRequestMade) return;
        initialNativeAdRequestMade = true;
        KDRTimerManager.instance!.StartCountdownTimer(KDRAdManager.GetAdParamInt("NativeAdsInitDelay", DEFAULT_INIT_DELAY), _ => ads.RequestNativeAd());
    }

    public void RetrieveNativeAd()
    {
        // A held ad stays until it is dismissed, so showing it again neither fetches nor decodes
        // anything.
        if (hasAdToShow) return;
        nativeAdWasShown = false;
        ad = ads.RetrieveNativeAd();
        (iconImage, privacyImage) = (Decode(ad?.iconImage), Decode(ad?.privacyImage));
    }

    public void DismissNativeAd()
    {
        ads.DismissNativeAD(ad);
        (Texture? icon, Texture? privacy) = (iconImage, privacyImage);
        // The textures may still be on the screen, so they are destroyed a second later. The timer
        // uses local copies because the fields are cleared right below.
        KDRTimerManager.instance!.StartCountdownTimer(SecondsToLeaveTheScreen, _ =>
        {
            icon?.Destroy();
            privacy?.Destroy();
        });
        (ad, iconImage, privacyImage) = (null, null, null);
        nativeAdWasShown = nativeAdWasClicked = false;
        ads.RequestNativeAd();
    }

    public void AdClicked()
    {
        // From -1 and with a frequency of 3, four deals must pass before the next ad, against two
        // after ResetGameCounter.
        ads.NativeAdClick(ad);
        (nativeAdGameCount, nativeAdWasClicked) = (-1, true);
    }

    public void PrivacyButtonClicked() => ads.NativeAdPrivacyClick(ad);

    public void IncrementGamesPlayed() => nativeAdGameCount++;

    public void DecrementGamesPlayed() => nativeAdGameCount--;

    public void ResetGameCounter() => nativeAdGameCount = 1;

    private static Texture? Decode(byte[]? file) => !PictureFile.IsTooLargeForDownload(file) && PictureFile.TryRead(file, out Picture? picture)
        ? new(picture.Width, picture.Height, picture.Pixels) { Name = "KDRNativeAd" }
        : null;
}
