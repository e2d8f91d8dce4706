/*
 * Counts the adverts shown in this session, today and over a lifetime, and saves the manager's
 * lasting state. DisplayAd calls CountAd once an advert is promised, then the counters for
 * interstitials and paid adverts where they apply. Today's count holds only for the date in
 * lastDayAdsShown, so RollTheDayOver must run before it is used or raised. Session counts aren't
 * saved and start from zero.
 */
namespace Game.Ads;

// How many adverts were shown, and all that is saved.
public partial class KDRAdManager
{
    private const string MinAdTimeAfterRVKey = "minAdTimeAfterRV", LastRewardKey = "lastTimeRewarded", VideosInGameKey = "RvsWatchedInCurrentGame";
    private const string DayKey = "ADMANAGER_lastDayAdShown", TodayKey = "ADMANAGER_adsShownToday", LifetimeKey = "ADMANAGER_adsShownLifetime";
    private const string InterstitialsKey = "ADMANAGER_interstitialAdsShownLifetime", PaidKey = "ADMANAGER_paidInterstitialAndRVAdsShownLifetime";
    private const string MigrationKey = "ADMANAGER_paidInterstitialAdsMigrationComplete", DemographicsKey = "ADMANAGER_demo_ads_enabled";

    private DateTime lastDayAdsShown;

    public int adsShownInSession { get; private set; }
    public int adsShownToday { get; private set; }
    public int adsShownLifetime { get; private set; }
    public int interstitialAdsShownLifetime { get; private set; }
    public int paidInterstitialAndRVAdsShownLifetime { get; private set; }
    public int gamesSinceLastAd { get; private set; }
    public int rvsWatchedInCurrentSession { get; set; }
    public int rvsWatchedInCurrentGame { get; private set; }

    /// <summary>Seconds after a reward in which <see cref="ShouldShowInterstitial"/> answers no.</summary>
    public int minAdTimeAfterRV { get; private set; } = 30;

    public void IncrementNumberOfGamesSinceLastAd() => gamesSinceLastAd++;

    public void ResetRvsWatchedInGame() => rvsWatchedInCurrentGame = 0;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetDateTime(DayKey, lastDayAdsShown);
        writer.SetInt(TodayKey, adsShownToday);
        writer.SetInt(LifetimeKey, adsShownLifetime);
        writer.SetInt(InterstitialsKey, interstitialAdsShownLifetime);
        writer.SetInt(PaidKey, paidInterstitialAndRVAdsShownLifetime);
        // Each save sets this, so the next load reads the separate counts and no longer falls back
        // on the sum.
        writer.SetBool(MigrationKey, true);
        writer.SetBool(DemographicsKey, demoAdsEnabled);
        writer.SetInt(MinAdTimeAfterRVKey, minAdTimeAfterRV);
        writer.SetDateTime(LastRewardKey, lastTimeRVRewarded);
        writer.SetInt(VideosInGameKey, rvsWatchedInCurrentGame);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        (lastDayAdsShown, adsShownToday) = (reader.GetDateTime(DayKey, default), reader.GetInt(TodayKey, 0));
        // Needs the day and its count, read just above: a save from yesterday with 5 adverts comes
        // back as 0 for today.
        RollTheDayOver();
        adsShownLifetime = reader.GetInt(LifetimeKey, 0);
        bool countsByKind = reader.GetBool(MigrationKey, false); // older saves have only the sum
        // Needs adsShownLifetime loaded first. An old save with a sum of 40 starts both counts
        // below at 40.
        interstitialAdsShownLifetime = countsByKind ? reader.GetInt(InterstitialsKey, 0) : adsShownLifetime;
        paidInterstitialAndRVAdsShownLifetime = countsByKind ? reader.GetInt(PaidKey, 0) : adsShownLifetime;
        // With nothing saved, a fresh install starts with demographic adverts on and any other
        // with them off; a missing game manager counts as not fresh.
        demoAdsEnabled = reader.GetBool(DemographicsKey, KDRGameManagerBase.instance?.isFreshInstall == true);
        // The present value is its own default, so a save without the key leaves it unchanged.
        minAdTimeAfterRV = reader.GetInt(MinAdTimeAfterRVKey, minAdTimeAfterRV);
        lastTimeRVRewarded = reader.GetDateTime(LastRewardKey, default);
        rvsWatchedInCurrentGame = reader.GetInt(VideosInGameKey, 0);
    }

    private void RollTheDayOver()
    {
        // A differing date is enough, whether later or earlier, so a clock set back also starts
        // the count anew.
        if (lastDayAdsShown.Date != KDRDateTime.Today) (lastDayAdsShown, adsShownToday) = (KDRDateTime.Today, 0);
    }

    private void CountAd()
    {
        // Before the counting, or the first advert after midnight would raise yesterday's 5 to 6
        // where today's count should be 1.
        RollTheDayOver();
        adsShownInSession++;
        adsShownToday++;
        adsShownLifetime++;
    }

    /// <summary>
    /// Raised before it is logged, so the milestone includes this advert: after 40 earlier ones it
    /// reports 41.
    /// </summary>
    private void CountInterstitial() => LogMilestone(KDRConversionEventType.InterstitialImpression, ++interstitialAdsShownLifetime);

    private void CountPaidAd() => LogMilestone(KDRConversionEventType.PaidInterstitialAndRVImpression, ++paidInterstitialAndRVAdsShownLifetime);
}
