/*
 * Sends signed GET requests to the deal server on behalf of its subclasses. Asking for deals and
 * reporting results differ only in the path, and both end in DoWinningDealRequestAsynch.
 * Subclasses supply the parameters and the timeout, and the answer comes later through the
 * handler.
 */
using static Game.Online.KDRNetworkingManager;

namespace Game.Daily;

/// <summary>Asks the deal server for deals that can be won, and keeps a few of each type ready.</summary>
public abstract partial class KDRWinningDealsManagerBase<T> : KDRSingletonManagerBehaviour<T>, KDRIWinningDealsManagerBase
    where T : KDRWinningDealsManagerBase<T>
{
    public KDRPlatformStrings baseURL => Server.Base;

    public KDRPlatformStrings winningDealsRequestURL => Server.SpiderDeals;

    public KDRPlatformStrings winningDealsReportURL => Server.Results;

    public KDRPlatformStrings createAliasURL => Server.CreateAlias;

    /// <summary>
    /// Read anew at each use, so a request goes to the server that is current when it is sent.
    /// </summary>
    protected static DealServerAddresses Server => DealServerAddresses.Current;

    /// <summary>In seconds.</summary>
    protected abstract int RequestTimeout { get; }

    public virtual KDRRESTRequest? RequestWinningDealAsynch(Dictionary<string, object?> parameters, RESTResponseHandler? handler) =>
        DoWinningDealRequestAsynch(parameters, baseURL, winningDealsRequestURL, handler);

    public virtual KDRRESTRequest? ReportWinningDealStatsAsynch(Dictionary<string, object?> parameters, RESTResponseHandler? handler) =>
        DoWinningDealRequestAsynch(parameters, baseURL, winningDealsReportURL, handler);

    public abstract KDRWinningDealLeaderboardResults UpdateWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult);

    public abstract void ReportWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult);

    /// <summary>Null for a request that is meant for another manager.</summary>
    public abstract Dictionary<string, object?>? GetRequestParams(KDRWinningDealRequestInfoBase? info);

    protected virtual KDRWinDealParserResult? ParseResponseXml(string text) => new KDRWinDealParser().ParseXml(text);

    protected KDRRESTRequest? DoWinningDealRequestAsynch(
        Dictionary<string, object?> parameters, KDRPlatformStrings baseAddress, KDRPlatformStrings path, RESTResponseHandler? handler)
    {
        // The signature is worked out from the other parameters, so it is added last; a value
        // changed afterwards would no longer match it. The entry goes into the caller's own
        // dictionary.
        parameters["signature"] = KDRUtil.CalcServerSignatureFromDictionary(parameters, includeEncodedValues: true);
        return ExecuteAsyncRESTRequest(KDRRESTMethod.GET, baseAddress.platformValue, path.platformValue, handler, parameters, RequestTimeout);
    }

    /// <summary>
    /// Lets an override of GetRequestParams turn down a wrong info object in one expression. The
    /// null tells the caller to send nothing.
    /// </summary>
    protected static Dictionary<string, object?>? RefuseRequestInfo()
    {
        KDRLogger.LogError("Info object is null or an incorrect type.");
        return null;
    }
}
