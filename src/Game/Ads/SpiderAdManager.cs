namespace Game.Ads;

/// <summary>Shows adverts only when the settings switch them on.</summary>
public sealed class SpiderAdManager : KDRAdManager
{
    public static SpiderAdManager? gameInstance => instance as SpiderAdManager;

    public bool IsAdvertisingSwitchedOn { get; } = SettingsFile.Current.IsAdvertisingEnabled;

    public override bool AreAdsEnabled(bool requireFacade = true) => IsAdvertisingSwitchedOn && base.AreAdsEnabled(requireFacade);
}
