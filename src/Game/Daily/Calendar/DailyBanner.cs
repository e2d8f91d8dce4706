namespace Game.Daily;

/// <summary>Where the calendar and the trophy room can spare the height of a banner.</summary>
internal static class DailyBanner
{
    private const float BANNER_AD_DEVICE_ASPECT_CUTOFF = 1.66f;

    public static bool HasRoom => KDRUIManager.instance!.isTablet ? KDRUIManager.isPortrait : !IsDeviceTooSquareForBannerAd;

    private static bool IsDeviceTooSquareForBannerAd => KDRUIManager.isPortrait && KDRUtil.GetScreenAspectRatio() < BANNER_AD_DEVICE_ASPECT_CUTOFF;
}
