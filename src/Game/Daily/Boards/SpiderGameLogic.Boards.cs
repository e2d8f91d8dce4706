using Game.Daily;
using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.Spider;

// A win on a deal's boards, as the banner and the results tell it.
public partial class SpiderGameLogic
{
    public override string GetLeaderboardRankMessage(KDRGameWonResult result, KDRDealBase deal) => result.winningDealLeaderboardResults switch
    {
        { newBestFirstPlay: true } => KDRLocalization.Get(LocKey.KDR.TOP_NUM_FIRST_PLAY, deal.firstPlayLeaderboard.numSlots),
        { newBestScore: true } => KDRLocalization.Get(LocKey.KDR.TOP_NUM_SCORE, deal.scoreLeaderboard.numSlots),
        { newBestMoves: true } => KDRLocalization.Get(LocKey.KDR.TOP_NUM_MOVES, deal.movesLeaderboard.numSlots),
        _ => "",
    };

    protected override void ReportNewDealOrSolution(KDRGameLogicState state, KDRGameWonResult result) =>
        KDRPlayableWinningDealsManager.instance?.ReportNewDealOrSolution(state, result);

    /// <summary>Beside the best of all who have won the deal.</summary>
    private static KDRResultsData GetRankedResultsTable(KDRGameWonResult result, SpiderDeal deal, KDRWinningDealLeaderboardResults ranks)
    {
        if (ranks.newBestFirstPlay) ranks = KDRWinningDealLeaderboardResults.Unranked; // the message has said it
        KDRWinDealLeaderboard scores = deal.scoreLeaderboard;
        int bestTime = scores.entries.Count == 0 ? -1 : scores.GetBestValue(SortedValue.Time, SortedDir.Descending);
        return GetResultsTable(result, LocKey.KDR.BEST, scores[0]?.score ?? -1, bestTime, deal.movesLeaderboard[0]?.moves ?? -1, ranks);
    }
}
