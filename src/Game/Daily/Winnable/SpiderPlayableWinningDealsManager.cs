/*
 * Fits the cache of ready-made winning deals to Spider and Spiderette, which share this one
 * manager and are told apart by the deal-type index. The overrides give the base class the index,
 * the request parameters, the storage keys and the deals themselves, while the arithmetic of the
 * index lies in Utils. A request carries its index in the parameters, and the path is chosen from
 * there. A parsed reply becomes a SpiderDeal, or null if its cards don't hold up.
 */
using Utils = Game.Daily.SpiderWinningDealsManagerUtils;

namespace Game.Daily;

public sealed class SpiderPlayableWinningDealsManager : KDRPlayableWinningDealsManager
{
    public SpiderPlayableWinningDealsManager() => MAX_CACHE_COUNT_DEFAULT = 2;

    public static SpiderPlayableWinningDealsManager? gameInstance => instance as SpiderPlayableWinningDealsManager;

    public KDRPlatformStrings spideretteWinningDealsRequestURL => Server.SpideretteDeals;

    /// <summary>The play menu switches between the two games and deals in one step. Where deals cost nothing, both are ready.</summary>
    public override void FillCache()
    {
        base.FillCache();
        // With two suits and the unrestricted option off, Spider has index 1 and Spiderette 13,
        // since Spiderette adds 8 and forces the 4 of an unrestricted deal.
        if (Server.IsLocal) FillSubsequentCache(Utils.GetChosenDealTypeIndex(!Utils.GetIsSpideretteFromDealType(GetCurrentDealTypeIndex())));
    }

    public override int GetCurrentDealTypeIndex() => Utils.GetCurrentDealTypeIndex();

    public override int GetDealTypeIndexFromDeal(KDRDealBase deal) => Utils.GetDealTypeIndexFromDeal(deal);

    public override KDRRESTRequest? RequestWinningDealAsynch(Dictionary<string, object?> parameters, KDRNetworkingManager.RESTResponseHandler? handler)
    {
        // The "t" parameter is the index plus one, so 14 gives 13, which is Spiderette. Without it
        // the type is -1, which counts as Spider.
        bool isSpiderette = Utils.GetIsSpideretteFromDealType(Utils.GetDealTypeFromRequestParams(parameters));
        return DoWinningDealRequestAsynch(parameters, baseURL, isSpiderette ? spideretteWinningDealsRequestURL : winningDealsRequestURL, handler);
    }

    public override KDRWinningDealLeaderboardResults UpdateWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult) =>
        Utils.UpdateWinningDealResults(deal, wonResult);

    public override void ReportWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult) => Utils.ReportWinningDealResults(this, deal, wonResult);

    protected override void Created()
    {
        base.Created();
        // Takes the place only while it is empty, so a cache that was set earlier stays.
        FindAbove<KDRGameManagerBase>()?.gameLogicBase.winningDealCache ??= this;
    }

    protected override string GetWinningDealsKey() => "SPI_WDM_DEAL_{0}";

    protected override string GetWinningDealsCacheCountKey() => "SPI_WDM_CACHE_COUNT";

    protected override KDRDealBase CreateGameDeal() => new SpiderDeal();

    /// <summary>
    /// The gameTypeId must be set before this; at -1 the deal takes the rules of the player's
    /// settings.
    /// </summary>
    protected override KDRDealBase? CreateDealFromParserResult(KDRWinDealParserResult parsed) =>
        SpiderDeal.CreateWinningDeal(parsed, KDRDealBase.Type.Winning, default);

    protected override Dictionary<string, object?> GetPlayableWinningDealRequestParams(KDRPlayableWinningDealRequestInfo info) =>
        Utils.GetBasicWinningDealRequestParams(info);
}
