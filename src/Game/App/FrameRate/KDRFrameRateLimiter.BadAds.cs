/*
 * Compares the average frame time with a baseline taken earlier in the same run and reports when
 * it has grown too much. DoUpdate calls WatchDevicePerformance in frames that are neither blocked
 * nor paused, and it measures only during undisturbed play at the full rate. Nothing is measured
 * until the advert parameters have arrived and switched it on. The date of the last report is
 * saved, so a restart on the same day doesn't report again.
 */
namespace Game.App;

// When play becomes much slower than it was, an advert in the background is suspected. That is reported once a day.
public partial class KDRFrameRateLimiter
{
    private const int NUM_FRAMES_TO_SKIP = 2; // the first frames after a rest are still long ones
    private const string LastBadAdKey = "Last_Bad_Ad_Date";

    private bool badAdTrackingIsOn, hasLoggedBadAdToday;
    private int gracePeriod, rollingWindowTime; // seconds
    private float percentThreshold;
    private DateTime lastBadAdDateTime;
    private int framesLeftToSkip, framesCounted;
    private float deltaTimeRollingAverage, deltaTimeBaseline;

    public virtual void DoFirstUpdate() => KDRAdManager.RegisterOnAdParamsReadyCB(OnAdParamsReady);

    public virtual void SaveMyData(KDRIStorageWriter writer) => writer.SetDateTime(LastBadAdKey, lastBadAdDateTime);

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        lastBadAdDateTime = reader.GetDateTime(LastBadAdKey, default);
        hasLoggedBadAdToday = lastBadAdDateTime.Date == KDRDateTime.Today;
    }

    protected virtual void OnAdParamsReady()
    {
        badAdTrackingIsOn = KDRAdManager.GetAdParamBool("bad_ad_tracking", false);
        gracePeriod = KDRAdManager.GetAdParamInt("bad_ad_grace_period", 30);
        // At least 1, because an empty window would count as full with no frames in it, and the
        // average would be divided by zero.
        rollingWindowTime = Math.Max(1, KDRAdManager.GetAdParamInt("bad_ad_rolling_window_time", 30));
        percentThreshold = KDRAdManager.GetAdParamString("bad_ad_percent_threshold", "0.5").ToFloat(0.5f);
    }

    private void WatchDevicePerformance(KDRTimeVals timeVals)
    {
        if (!ShouldCheckDevicePerformance()) return;
        if (framesLeftToSkip > 0) framesLeftToSkip--;
        else CheckDevicePerformance(timeVals);
    }

    /// <summary>
    /// Only the first step counts, as frames at a lower rate are long on purpose. A missing advert
    /// manager counts as showing no advert.
    /// </summary>
    private bool ShouldCheckDevicePerformance() =>
        badAdTrackingIsOn && !hasLoggedBadAdToday && currentFramerateIndex == 0
        && KDRAdManager.instance is not { isShowingAd: true }
        && Stage.Current.Time.RealSeconds > gracePeriod
        && KDRGameManagerBase.instance!.gameLogicBase.IsGameInProgress()
        && !KDRUIManager.instance!.IsViewDisplayed();

    private void CheckDevicePerformance(KDRTimeVals timeVals)
    {
        bool isWindowFull = framesCounted >= rollingWindowTime * FullRate;
        if (!isWindowFull) framesCounted++;
        // A plain mean while the window fills. After that the divisor stays at 30 * 60 = 1800 by
        // default, so each new frame moves the average by 1/1800 of its difference. The count is
        // raised first, so it is never 0 here.
        deltaTimeRollingAverage += (timeVals.deltaRealTime - deltaTimeRollingAverage) / framesCounted;
        if (!isWindowFull) return;

        // Zero means that no baseline is set; the first full window provides it, and it then
        // stays. With a threshold of 0.5, a baseline of 16 ms leads to a report once the average
        // exceeds 32 ms. A higher threshold reports sooner: 0.8 does so above 20 ms.
        if (deltaTimeBaseline <= 0) deltaTimeBaseline = deltaTimeRollingAverage;
        else if (deltaTimeBaseline < deltaTimeRollingAverage * percentThreshold) ReportBadAd();
    }

    private void ReportBadAd()
    {
        ShellAnalytics.BadAd(KDRAdManager.instance?.GetCachedAdInfo() ?? "");
        hasLoggedBadAdToday = true;
        lastBadAdDateTime = KDRDateTime.Now;
    }
}
