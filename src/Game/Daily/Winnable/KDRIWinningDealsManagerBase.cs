namespace Game.Daily;

/// <summary>Where a won deal has come from, and where its result goes.</summary>
public interface KDRIWinningDealsManagerBase
{
    KDRRESTRequest? RequestWinningDealAsynch(Dictionary<string, object?> parameters, KDRNetworkingManager.RESTResponseHandler? handler);

    KDRRESTRequest? ReportWinningDealStatsAsynch(Dictionary<string, object?> parameters, KDRNetworkingManager.RESTResponseHandler? handler);

    /// <summary>Enters the win into the deal's own copy of its boards.</summary>
    KDRWinningDealLeaderboardResults UpdateWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult);

    void ReportWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult);
}
