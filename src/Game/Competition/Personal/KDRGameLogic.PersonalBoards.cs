/*
 * Turns the board places of a won game into one localized message, built from a single result.
 */
using Game.Competition;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>Tells of the longest span of time in which the game has placed.</summary>
    public static string GetLocalLeaderboardRankMessage(IEnumerable<KDRLocalLeaderboardResult> results)
    {
        // Tuples compare the scope first, and the enum runs from Week to AllTime: rank 3 of all
        // time beats rank 1 of the week. An empty list yields null, hence the empty text.
        if (results.MaxBy(result => (result.timeScope, result.rank)) is not { } widest) return "";
        LocKey.KDR scope = widest.timeScope switch
        {
            KDRLocalLeaderboard.TimeScope.Week => LocKey.KDR.LOCAL_LEADERBOARD_RANK_MESSAGE_WEEK,
            KDRLocalLeaderboard.TimeScope.Month => LocKey.KDR.LOCAL_LEADERBOARD_RANK_MESSAGE_MONTH,
            _ => LocKey.KDR.LOCAL_LEADERBOARD_RANK_MESSAGE_ALL_TIME,
        };
        return KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_RANK_MESSAGE, widest.rank, KDRLocalization.Get(scope));
    }
}
