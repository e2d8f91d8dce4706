using Game.Competition;

namespace Game.Daily;

/// <summary>What the deal server hears of won games.</summary>
public static class DealReports
{
    public const int FormatVersion = 0;

    /// <summary>The id under which the server knows the player's nickname; null while he has none.</summary>
    public static string? PlayerId => KDRGameManagerBase.instance?.nicknameManager is { } names && names.HasValidNickname() ? names.nicknameUuid : null;

    /// <summary>Null while wins have to wait for a nickname. The program's own service needs none: nobody else sees its boards.</summary>
    public static string? WinnerId => DealServerAddresses.Current.IsLocal ? KDRGameManagerBase.instance?.nicknameManager.nicknameUuid : PlayerId;

    /// <summary>Where a nickname is missing the player is asked for one first; if he declines, nothing is reported.</summary>
    public static void WithWinnerId(Action<string> report)
    {
        if (WinnerId is { } id) report(id);
        else KDRNicknameConfig.Show(success: _ => WithWinnerId(report));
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
