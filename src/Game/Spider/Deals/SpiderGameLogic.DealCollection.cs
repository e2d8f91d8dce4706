namespace Game.Spider;

// The makers can collect the moves of random deals, to learn which of them are winnable and how hard they are.
public partial class SpiderGameLogic
{
    private const int DealCollectionFormatVersion = 0;

    private static readonly KDRPlatformStrings baseURL = new("DealCollectionBaseUrl"), dealCollectionURL = new("DealCollectionPath"),
        dealCollectionSalt = new("DealCollectionSalt");

    public bool ShouldDealBeCollected(KDRDealBase? deal) => deal is { type: KDRDealBase.Type.Random } && !wasDebugWin && !deal.IsOutOfSyncWithSettings();

    /// <summary>Nobody waits for the answer, and nothing is tried again.</summary>
    protected override void SendDealCollectionReport(bool gameWon, KDRDealBase deal)
    {
        if (baseURL.platformValue == "" || deal is not SpiderDeal spiderDeal || !ShouldDealBeCollected(deal)) return;
        var query = new Dictionary<string, object?>
        {
            ["v"] = DealCollectionFormatVersion,
            ["s"] = deal.randomSeed,
            ["w"] = gameWon,
            ["su"] = spiderDeal.numSuits,
            ["u"] = spiderDeal.isUnrestricted,
            ["m"] = KDRMiniMoveData.ConvertListToJson(KDRMoveData.ToMiniMoveData(logicState.totalMovesDataStack.Reverse())),
            ["d"] = deal.GetEncodedDealOrder(),
        };
        query["signature"] = KDRUtil.CalcServerSignatureFromDictionary(query, includeEncodedValues: true, dealCollectionSalt.platformValue);
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, baseURL.platformValue, dealCollectionURL.platformValue, null, query);
    }
}
