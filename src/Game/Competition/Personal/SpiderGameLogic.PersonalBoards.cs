using Game.Competition;

namespace Game.Spider;

// Each number of suits has a personal board for each dealing rule.
public partial class SpiderGameLogic
{
    private const int RestrictedBoardsOffset = 4;

    /// <summary>Of the deal on the table, or else of the next one.</summary>
    public int GetPersonalLeaderboardIndex() => currDeal is { } deal
        ? GetPersonalLeaderboardIndexForDeal(deal)
        : GetPersonalLeaderboardIndex(Settings.numSuitsOptionDesired, Settings.unrestrictedDealOption);

    /// <summary>1 to 4 by the suits, 5 to 8 with restricted dealing.</summary>
    public static int GetPersonalLeaderboardIndexForDeal(SpiderDeal deal) => GetPersonalLeaderboardIndex(deal.numSuits, deal.isUnrestricted);

    /// <summary>Of all time; 0 when there is none.</summary>
    public static int GetPersonalLeaderboardBestScoreForDeal(SpiderDeal deal) => KDRLocalLeaderboardsManager.instance?
        .GetLeaderboard(GetPersonalLeaderboardIndexForDeal(deal), KDRLocalLeaderboard.TimeScope.AllTime)?[0]?.score ?? 0;

    private static int GetPersonalLeaderboardIndex(int numSuits, bool isUnrestricted) => numSuits + (isUnrestricted ? 0 : RestrictedBoardsOffset);
}
