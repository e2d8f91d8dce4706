namespace Game.Ads;

/// <summary>Is told every step of a rewarded video.</summary>
public interface KDRIRewardedAdEventHandler
{
    void OnAdRequested(KDRIAdEventParams? parameters);
    void OnAdStarted(KDRIAdEventParams? parameters);
    void OnAdCompleted(KDRIAdEventParams? parameters);
    void OnAdRewarded(KDRIAdEventParams? parameters);
    void OnAdSkipped(KDRIAdEventParams? parameters);
    void OnAdFailed(string error, KDRIAdEventParams? parameters);
    void OnAdClicked(KDRIAdEventParams? parameters);
    void SetLastRewardedNetworkInfo(string networkName, string sourceName, string? lastNetworks);
}

/// <summary>A manager of the game's scene that adds to the warehouse's rows about videos while one of its deals is played.</summary>
public interface IRewardedVideoDataSource
{
    void AddRewardedVideoData(Dictionary<string, object?> columns);
}
