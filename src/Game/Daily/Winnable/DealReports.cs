namespace Game.Daily;

/// <summary>What the deal server hears of won games.</summary>
public static class DealReports
{
    public const int FormatVersion = 0;

    /// <summary>The id under which the server knows the player's nickname; null while he has none.</summary>
    public static string? PlayerId => null;

    /// <summary>Nothing is reported without a nickname.</summary>
    public static void WithNickname(Action<string> report)
    {
        if (PlayerId is { } id) report(id);
    }

    public static Dictionary<string, object?> OfWin(SpiderDeal deal, KDRGameWonResult result, string playerId) => new()
    {
        ["v"] = FormatVersion,
        ["g"] = deal.gameId,
        ["m"] = result.moves,
        ["t"] = result.time,
        ["a"] = playerId,
        ["u"] = result.undosUsed,
        ["h"] = result.hintsUsed,
        ["s"] = result.score,
        ["z"] = deal.isUnrestricted,
        ["n"] = deal.numSuits,
        ["f"] = result.wasReplay ? 0 : 1,
        ["c"] = KDRUtil.GetCountryCode() ?? "",
        ["dc"] = deal.type == KDRDealBase.Type.Daily ? 1 : 0,
    };

    public static Dictionary<string, object?> OfRandomDeal(KDRDealBase deal, KDRGameLogicState state, KDRGameWonResult result) => new()
    {
        ["s"] = state.GetEncodedMoves(),
        ["l"] = deal.layoutId,
        ["j"] = 0,
        ["v"] = FormatVersion,
        ["g"] = result.score,
        ["t"] = result.time,
        ["m"] = result.moves,
        ["d"] = deal.GetEncodedDealOrder(),
        ["a"] = PlayerId ?? ".",
        ["c"] = KDRUtil.GetCountryCode() ?? "",
        ["u"] = state.undosUsed,
        ["h"] = state.hintsUsed,
    };
}
