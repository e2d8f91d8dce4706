namespace Game.Daily;

/// <summary>What Spider's two managers of served deals share. A deal-type index names a deal's rules in one number, from 0 to 15.</summary>
public static class SpiderWinningDealsManagerUtils
{
    /// <summary>Of a challenge's day on the wire.</summary>
    public const string DateFormat = "yyyy-MM-dd";

    private const int Unrestricted = 4, Spiderette = 8;

    private static SpiderGameManager Manager => SpiderGameManager.AsGM!;

    public static int GetDealTypeIndex(int numSuits, bool unrestrictedDeal, bool isSpiderette) =>
        numSuits - 1 + (unrestrictedDeal ? Unrestricted : 0) + (isSpiderette ? Spiderette : 0);

    public static int GetCurrentDealTypeIndex() => GetChosenDealTypeIndex(Manager.gameSettings.selectedGameModeIsSpiderette);

    /// <summary>With the suits and the dealing rule of the settings. Spiderette is always unrestricted.</summary>
    public static int GetChosenDealTypeIndex(bool isSpiderette) =>
        GetDealTypeIndex(Manager.gameSettings.numSuitsOptionDesired, Manager.gameSettings.unrestrictedDealOption || isSpiderette, isSpiderette);

    public static int GetDealTypeIndexFromDeal(KDRDealBase deal) =>
        deal is SpiderDeal spider ? GetDealTypeIndex(spider.numSuits, spider.isUnrestricted, spider.isSpiderette) : 0;

    public static int GetNumSuitsFromDealType(int index) => index % Unrestricted + 1;

    public static bool GetIsUnrestrictedFromDealType(int index) => index % Spiderette >= Unrestricted;

    public static bool GetIsSpideretteFromDealType(int index) => index % (2 * Spiderette) >= Spiderette;

    /// <summary>-1 when they name none.</summary>
    public static int GetDealTypeFromRequestParams(Dictionary<string, object?> parameters) => parameters.GetValueOrDefault("t") is int type ? type - 1 : -1;

    public static Dictionary<string, object?> GetBasicWinningDealRequestParams(KDRWinningDealRequestInfoBase info) => new()
    {
        ["g"] = info.gameId,
        ["v"] = DealReports.FormatVersion,
        ["d"] = GetNumSuitsFromDealType(info.gameTypeIndex),
        ["r"] = GetIsUnrestrictedFromDealType(info.gameTypeIndex) ? 1 : 0,
        ["t"] = info.gameTypeIndex + 1,
        ["statRows"] = 100,
        ["statTabs"] = 3,
    };

    public static KDRWinningDealLeaderboardResults UpdateWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult) =>
        deal.UpdateLeaderboards(wonResult, Manager.GetPlayerAliases());

    /// <summary>Only a win that has changed a board is news.</summary>
    public static void ReportWinningDealResults(
        KDRIWinningDealsManagerBase manager, KDRDealBase deal, KDRGameWonResult wonResult, KDRNetworkingManager.RESTResponseHandler? handler = null)
    {
        if (!wonResult.IsNewBestOnLeaderboards || Manager.gameLogic.unrestrictedDealWasChangedThisDeal || deal is not SpiderDeal spiderDeal) return;
        DealReports.WithWinnerId(playerId => manager.ReportWinningDealStatsAsynch(DealReports.OfWin(spiderDeal, wonResult, playerId), handler));
    }
}
