/*
 * Lays out a native ad as a row and gives static access to the ad source behind all such rows. The
 * source, the flag that an ad is showing and the look of the button live in a SharedState that
 * belongs to the current Stage. Display takes an ad from the source, fills the row and logs the
 * impression; Hide only removes the row, while DismissNativeAd also makes the source give up its
 * ad. Ask shouldDisplay first, because Display itself doesn't look at the count of deals.
 */
namespace Game.Ads;

/// <summary>An advert that the game lays out itself, at the top of the play menu. All of them show the same one.</summary>
public sealed class KDRNativeAdsDisplay : Row
{
    private const float IconSize = 128, PrivacySize = 40;

    private readonly RawImage iconImage, privacyIcon;
    private readonly Label adTitleText, adText;
    private readonly KDRTMPButton callToActionButton;

    public KDRNativeAdsDisplay()
    {
        (Spacing, Align, StretchesAcross) = (Metrics.IconGap, Anchor.Left, false);
        Add(iconImage = new RawImage { Size = new(IconSize), TakesInput = true, Clicked = NativeAdClicked });
        Add(new Column
        {
            PreferredWidth = 0, FlexibleWidth = 1,
            Children =
            [
                adTitleText = new Label { Style = Typography.RowTitle, Tone = Tones.Text, ReadsTags = false },
                adText = new Label { Style = Typography.Caption, Tone = Tones.TextSoft, ReadsTags = false },
            ],
        });
        Add(callToActionButton = new KDRTMPButton { MinHeight = Metrics.QuietButtonHeight, FlexibleWidth = 0, Clicked = NativeAdClicked });
        Add(privacyIcon = new RawImage { Name = "Ad privacy", Size = new(PrivacySize), TakesInput = true, Clicked = () => Source.PrivacyButtonClicked() });
    }

    /// <summary>One has been shown, and not been taken away since.</summary>
    public static bool displaying => Common.IsDisplaying;

    /// <summary>
    /// IfEnabled is tested first, so asking while ads are off doesn't create a source.
    /// </summary>
    public static bool shouldDisplay => KDRAdManager.IfEnabled is not null && Source.displaying;

    /// <summary>
    /// Reads the stored source directly, since a source that doesn't exist yet can't have been
    /// clicked.
    /// </summary>
    public static bool nativeAdWasClicked => Common.Source is { nativeAdWasClicked: true };

    private static SharedState Common => Stage.Current.Shared<SharedState>();

    /// <summary>
    /// Chosen at first use and kept in the shared state, because the source holds the ad and the
    /// count of deals.
    /// </summary>
    private static KDRINativeAdsDisplay Source =>
        Common.Source ??= KDRAdManager.IfEnabled is { } ads ? new KDRNativeAdsOnDevice(ads) : new KDRNativeAdsOnDeviceWithoutAdvira();

    public static void SetupNativeAd() => Source.SetupNativeAd();

    public static void IncrementGamesCount() => Source.IncrementGamesPlayed();

    public static void DecrementGamesCount() => Source.DecrementGamesPlayed();

    public static void ResetGameCounter() => Source.ResetGameCounter();

    public static void SetCustomCallToActionButton(ButtonLook look) => Common.CallToActionLook = look;

    public static void DismissNativeAd()
    {
        Source.DismissNativeAd();
        Common.IsDisplaying = false;
    }

    /// <summary>Hides itself when no ad is ready.</summary>
    public void Display()
    {
        KDRINativeAdsDisplay source = Source;
        source.RetrieveNativeAd();
        Active = Common.IsDisplaying = source.hasAdToShow;
        if (!Active) return;
        (iconImage.Texture, privacyIcon.Texture) = (source.iconImage, source.privacyImage);
        (adTitleText.Text, adText.Text) = (source.titleText ?? "", source.bodyText ?? "");
        // A body that only repeats the title is hidden.
        adText.Active = source.bodyText != source.titleText;
        (callToActionButton.Text, callToActionButton.Look) = (source.callToActionText ?? "", Common.CallToActionLook);
        // The held ad survives Hide and may be displayed again. The flag is kept in the source, so
        // a second showing isn't logged as another impression.
        if (!source.nativeAdWasShown) KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.NATIVEAD_IMPRESSION);
        source.nativeAdWasShown = true;
    }

    public void Hide() => Active = Common.IsDisplaying = false;

    private static void NativeAdClicked()
    {
        // Offline, the click is neither logged nor passed to the source, so the ad doesn't count
        // as clicked and the count of deals stays.
        if (!KDRUtil.IsInternetAvailable())
        {
            KDRUIManager.instance!.ShowNetworkNotAvailableMessageBox(null);
            return;
        }
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.NATIVEAD_CLICK);
        KDRGameManagerBase.instance?.gameLogicBase.SetDontShowNextInterstitial();
        Source.AdClicked();
    }

    private sealed class SharedState
    {
        public KDRINativeAdsDisplay? Source;
        public bool IsDisplaying;
        public ButtonLook CallToActionLook = ButtonLook.Quiet;
    }
}
