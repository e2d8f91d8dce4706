namespace Game.Ads;

/// <summary>A view that wants the banner while it is on top. A <see cref="ViewController{T}"/> has all but the name.</summary>
public interface KDRIBannerAdDisplayer
{
    bool ShouldShowBannerAd();

    KDRAdManager.BannerAdPosition GetBannerAdPosition();

    /// <summary>Makes room for it; a house banner fills that room.</summary>
    void ShowBannerAd(KDRInternalBannerAdDefinition? definition);

    void HideBannerAd();

    string GetBannerTrackingName();
}

/// <summary>The places of a banner, as the analytics know them.</summary>
public static class KDRBannerAdTrackingNames
{
    public const string PLAYFIELD = "Playfield", DAILY_CHALLENGES_CALENDAR = "DailyChallengesCalendar", SETTINGS = "Settings", LEADERBOARD = "Leaderboard";
}
