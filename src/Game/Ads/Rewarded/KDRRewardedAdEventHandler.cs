/*
 * Turns each step of a rewarded video into two analytics events of the same name, one for Flurry
 * and one with more columns for the warehouse. The steps all go through Log, which lets
 * GetAdParams build the common values and GetWarehouseAdParams extend a copy of them. The network
 * names stay in fields until SetLastRewardedNetworkInfo is called again, so it has to be called
 * before the step that should carry them. KDRAdManager.instance must exist whenever a step is
 * reported.
 */
namespace Game.Ads;

/// <summary>Reports the steps of a video to the analytics.</summary>
public class KDRRewardedAdEventHandler : KDRIRewardedAdEventHandler
{
    private string? lastRewardedAdNetworkName, lastRewardedAdSourceName, lastAdNets;

    public void SetLastRewardedNetworkInfo(string networkName, string sourceName, string? lastNetworks) =>
        (lastRewardedAdNetworkName, lastRewardedAdSourceName, lastAdNets) = (networkName, sourceName, lastNetworks);

    public virtual void OnAdRequested(KDRIAdEventParams? parameters) => Log("RVRequested", parameters);

    public virtual void OnAdStarted(KDRIAdEventParams? parameters) => Log("RVStarted", parameters);

    public virtual void OnAdCompleted(KDRIAdEventParams? parameters) => Log("RVCompleted", parameters);

    /// <summary>
    /// Both counts go up before the event is logged, so its row includes this video: after two
    /// videos in the session, the third is sent with 3.
    /// </summary>
    public virtual void OnAdRewarded(KDRIAdEventParams? parameters)
    {
        KDRGameManagerBase.instance?.gameLogicBase.statisticsBase.GetCumulativeRecord(KDRStatistics.STAT_LIFETIME_RV_WATCHED)?.Update(1);
        KDRAdManager.instance!.rvsWatchedInCurrentSession++;
        Log("RVRewarded", parameters);
    }

    public virtual void OnAdSkipped(KDRIAdEventParams? parameters) => Log("RVSkipped", parameters);

    public virtual void OnAdFailed(string error, KDRIAdEventParams? parameters) => Log("RVFailed", parameters, error);

    public virtual void OnAdClicked(KDRIAdEventParams? parameters) => Log("RVClicked", parameters);

    /// <summary>
    /// Starts from a copy of the given values, or from nothing on null. The three common keys are
    /// set afterwards and replace equal keys of the caller.
    /// </summary>
    protected virtual Dictionary<string, object?> GetAdParams(Dictionary<string, object?>? parameters) => new(parameters ?? [])
    {
        [KDRAnalyticsKeys.CONNECTION_TYPE] = KDRAnalyticsManager.GetConnectionType(),
        [KDRAnalyticsKeys.LAST_REWARDED_AD_NETWORK] = lastRewardedAdNetworkName,
        [KDRAnalyticsKeys.LAST_REWARDED_AD_SOURCE] = lastRewardedAdSourceName,
    };

    private void Log(string name, KDRIAdEventParams? parameters, string? error = null)
    {
        Dictionary<string, object?> basic = GetAdParams(parameters?.ToDictionary());
        if (error is not null) basic["Failed_Reason"] = error;
        KDRAnalyticsManager.LogEventWithTypedParameters(AnalyticsServices.Flurry, name, basic);
        KDRAnalyticsManager.LogEventWithTypedParameters(AnalyticsServices.TreasureData, name, GetWarehouseAdParams(basic));
    }

    private Dictionary<string, object?> GetWarehouseAdParams(Dictionary<string, object?> basic)
    {
        KDRAdManager ads = KDRAdManager.instance!;
        // A copy, so that the extra columns stay out of the dictionary that was handed over for
        // Flurry.
        Dictionary<string, object?> columns = new(basic)
        {
            [KDRAnalyticsKeys.LAST_AD_NETWORKS] = lastAdNets,
            ["rv_watched_current_session"] = ads.rvsWatchedInCurrentSession,
        };
        // Looked up afresh for each event among the children of the manager's parent; without a
        // parent there are none. They come last and can therefore replace a column set above.
        foreach (IRewardedVideoDataSource feature in ads.Parent?.Children.OfType<IRewardedVideoDataSource>() ?? []) feature.AddRewardedVideoData(columns);
        return columns;
    }
}
