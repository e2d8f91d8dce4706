using System.Net;
using static Game.Online.KDRNetworkingManager;

namespace Game.Daily;

/// <summary>The stock of winnable deals for ordinary play.</summary>
public abstract class KDRPlayableWinningDealsManager : KDRWinningDealsManagerBase<KDRPlayableWinningDealsManager>, IWinningDealCache
{
    private const int MAX_REQUEST_RETRIES = 5, AnyDeal = 0;
    private const float REQUEST_RETRY_DELAY_SECS = 0.1f;

    /// <summary>Gets null when there is no such deal.</summary>
    public delegate void WinningDealReceived(KDRDealBase? deal);

    public KDRPlatformStrings randomDealsReportURL => Server.RandomDeals;

    protected override int RequestTimeout => 10;

    public override void DoFirstUpdate() => FillCache();

    public override void FillCache() => FillCache(GetCurrentDealTypeIndex(), retryCount: 0, AnyDeal);

    /// <summary>One deal after the other. A server that fails is asked again a few times, and then left alone.</summary>
    public void FillCache(int index, int retryCount, int gameId)
    {
        if (!IsCacheFull(index)) RequestWinningDealAsynch(Receive, index, gameId);

        void Receive(KDRRESTResponse response)
        {
            if (!Succeeded(response))
            {
                if (retryCount < MAX_REQUEST_RETRIES) new KDRCountdownTimer(REQUEST_RETRY_DELAY_SECS, _ => FillCache(index, retryCount + 1, gameId)).Start();
                return;
            }
            if (IsCacheFull(index) || HandleRESTResponseForWinningDeal(response, index) is not { } deal) return;
            AddWinningDealToCache(deal);
            FillSubsequentCache(index);
        }
    }

    public KDRRESTRequest? RequestWinningDealAsynch(RESTResponseHandler handler) => RequestWinningDealAsynch(handler, GetCurrentDealTypeIndex(), AnyDeal);

    public KDRRESTRequest? RequestWinningDealAsynch(RESTResponseHandler handler, int index, int gameId) =>
        GetRequestParams(new KDRPlayableWinningDealRequestInfo(gameId, index)) is { } parameters ? RequestWinningDealAsynch(parameters, handler) : null;

    public override Dictionary<string, object?>? GetRequestParams(KDRWinningDealRequestInfoBase? info) =>
        info is KDRPlayableWinningDealRequestInfo playable ? GetPlayableWinningDealRequestParams(playable) : RefuseRequestInfo();

    public KDRDealBase? DequeueWinningDeal() => DequeueWinningDeal(GetCurrentDealTypeIndex());

    public KDRDealBase? DequeueWinningDeal(int index) => CachedDeals(index) is [var first, ..] && RemoveDealFromCache(first) ? first : null;

    /// <summary>A cached deal comes at once and stays in the cache; any other is asked for once, and not kept.</summary>
    /// <param name="index">None is the current one.</param>
    public void GetWinningDealForGameID(int gameId, WinningDealReceived callback, int? index = null)
    {
        int type = index ?? GetCurrentDealTypeIndex();
        if (GetWinningDealFromCache(gameId, type) is { } cached) callback(cached);
        else RequestWinningDealAsynch(response => callback(HandleRESTResponseForWinningDeal(response, type)), type, gameId);
    }

    public KDRDealBase? GetWinningDealFromCache(int gameId, int? index = null) =>
        CachedDeals(index ?? GetCurrentDealTypeIndex()).FirstOrDefault(deal => deal.gameId == gameId);

    /// <param name="index">The one that was asked for.</param>
    public KDRDealBase? HandleRESTResponseForWinningDeal(KDRRESTResponse response, int index)
    {
        if (!Succeeded(response) || ParseResponseXml(response.content) is not { } parsed) return null;
        parsed.gameTypeId = index;
        return CreateDealFromParserResult(parsed);
    }

    /// <summary>Tells the server of a random deal that has turned out to be winnable.</summary>
    public void ReportNewDealOrSolution(KDRGameLogicState state, KDRGameWonResult wonResult)
    {
        if (state.currDealBase is { type: KDRDealBase.Type.Random } deal)
            DoWinningDealRequestAsynch(DealReports.OfRandomDeal(deal, state, wonResult), baseURL, randomDealsReportURL, null);
    }

    protected abstract Dictionary<string, object?> GetPlayableWinningDealRequestParams(KDRPlayableWinningDealRequestInfo info);

    protected virtual void FillSubsequentCache(int index) => FillCache(index, retryCount: 0, AnyDeal);

    /// <summary>Null when its cards can't be dealt.</summary>
    protected abstract KDRDealBase? CreateDealFromParserResult(KDRWinDealParserResult parsed);

    private static bool Succeeded(KDRRESTResponse response) => response is { responseStatus: KDRResponseStatus.Completed, statusCode: HttpStatusCode.OK };
}
