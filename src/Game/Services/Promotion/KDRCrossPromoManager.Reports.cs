/*
 * Reports what the player sees and clicks of the promotions placed under the tags. Single
 * impressions and clicks go out by tag, and a click also opens the app or its store page. Opening
 * a tray sends the ids of its promotions in their order, and an analytics event that names the app
 * in each place. The placing itself is read from zqxAssignedPromos, and impressions of results
 * move the index that chooses the next one there.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Services;

// Impressions and clicks, told to the configuration's counters and to the analytics.
public partial class KDRCrossPromoManager
{
    private const float CLICK_ACTION_COOLDOWN_TIMER = 3;
    private const string AppNameKey = "appName";

    /// <summary>
    /// Set by a click, and cleared by the timer 3 seconds later or by any change of the pause
    /// state.
    /// </summary>
    private bool clickActionLock;

    public void CrossPromoSpotImpression(string tag)
    {
        if (zqxAssignedPromos.GetValueOrDefault(tag) is not { } promo) return;
        if (IsInternetConnected()) PromotionLinks.Track(promo.entry.zqxImpressionTracker);
        // Counts offline as well. The promotion shown stays until the tag is assigned again, which
        // then starts from the new index.
        if (IsAdTagForResultsPromo(tag)) currentResultPromoIndex++;
    }

    public void CrossPromoAdClick(string tag)
    {
        if (clickActionLock) return;
        // Stays empty when the tag holds no promotion; the click is logged and the lock set even
        // then.
        string appName = "";
        if (zqxAssignedPromos.GetValueOrDefault(tag) is { entry: var entry } promo)
        {
            if (IsInternetConnected()) ReportClick(entry);
            appName = OrElse(entry.analyticsAppName, entry.titleText);
            if (!promo.OpenAppOrNavigateToStorePage(IsInternetConnected())) KDRUIManager.instance!.ShowNetworkNotAvailableMessageBox(null);
        }
        KDRAnalyticsManager.LogEvent(FlurryAndTD, IsAdTagForResultsPromo(tag) ? CP_RESULTS_TRAY_CLICK : CP_TRAY_CLICK,
            ("placementTag", tag), (AppNameKey, appName));
        clickActionLock = true;
        KDRTimerManager.instance!.StartCountdownTimer(CLICK_ACTION_COOLDOWN_TIMER, _ => clickActionLock = false);
    }

    public void TrayOpenImpression()
    {
        PromotionLinks.Track(zqxCrossPromoTrayOpenTracker);
        SendTrayPromotionOrderTracker(isResults: false);
        KDRAnalyticsManager.LogEvent(TreasureData, CP_TRAY_IMPRESSIONS, GetCrossPromoTrayAnalyticParameters(isResults: false));
    }

    public void ResultsTrayOpenImpression()
    {
        SendTrayPromotionOrderTracker(isResults: true);
        KDRAnalyticsManager.LogEvent(TreasureData, CP_RESULTS_TRAY_IMPRESSIONS, GetCrossPromoTrayAnalyticParameters(isResults: true));
    }

    private static string OrElse(string text, string standard) => text.Length > 0 ? text : standard;

    private static void ReportClick(PromoJsonObject entry)
    {
        PromotionLinks.Track(entry.zqxClickTracker);
        PromotionLinks.PingAttribution(entry.kochavaAttribution);
    }

    /// <summary>
    /// Filled places only, in the order of crossPromoAdTags, so the ids sent follow the order in
    /// the tray.
    /// </summary>
    private IEnumerable<(string Tag, SpotPromoJsonObject Entry)> Placed(bool isResults) => crossPromoAdTags
        .Where(tag => IsAdTagForResultsPromo(tag) == isResults && IsCrossPromoAdReady(tag))
        .Select(tag => (tag, zqxAssignedPromos[tag].entry));

    private void SendTrayPromotionOrderTracker(bool isResults)
    {
        // Promotions 7 and 3 in the first two places give "7,3".
        string address = ListOf(isResults).OrderTracker, ids = string.Join(',', Placed(isResults).Select(place => place.Entry.id));
        if (PromotionLinks.IsWebAddress(address)) PromotionLinks.Track(KDRNetworkingUtil.SetQueryParameter(address, "promotionIds", ids));
    }

    private Dictionary<string, string> GetCrossPromoTrayAnalyticParameters(bool isResults)
    {
        // One entry for each filled place, from its tag to the app's name, or to "Unknown" where
        // the name is empty. There are none of these when ShouldUseZQXTray says no, but the
        // animation type can still be added below.
        Dictionary<string, string> parameters =
            ShouldUseZQXTray() ? Placed(isResults).ToDictionary(place => place.Tag, place => OrElse(place.Entry.analyticsAppName, "Unknown")) : [];
        if (isResults && KDRUIManager.instance?.resultsScreenCrossPromoTray is { } tray) parameters["cp_animation"] = tray.GetTrayOpenImpressionAnimationType();
        return parameters;
    }
}
