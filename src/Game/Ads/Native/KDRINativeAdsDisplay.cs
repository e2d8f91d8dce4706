namespace Game.Ads;

/// <summary>Holds a native ad, and counts deals to say when it is due. What a source leaves out, it doesn't have.</summary>
public interface KDRINativeAdsDisplay
{
    bool hasAdToShow => false;

    /// <summary>The impression of the held ad has been reported.</summary>
    bool nativeAdWasShown { get; set; }

    bool nativeAdWasClicked => false;
    Texture? iconImage => null;
    Texture? privacyImage => null;
    string? titleText => null;
    string? bodyText => null;
    string? callToActionText => null;

    /// <summary>Enough deals have passed.</summary>
    bool displaying => false;

    void RetrieveNativeAd() { }
    void DismissNativeAd() { }
    void IncrementGamesPlayed() { }
    void DecrementGamesPlayed() { }
    void SetupNativeAd() { }
    void PrivacyButtonClicked() { }
    void AdClicked() { }
    void ResetGameCounter() { }
}

/// <summary>The source while advertising is off.</summary>
public sealed class KDRNativeAdsOnDeviceWithoutAdvira : KDRINativeAdsDisplay
{
    public bool nativeAdWasShown { get; set; }
}
