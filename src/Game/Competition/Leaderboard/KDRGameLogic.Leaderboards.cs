/*
 * Offers the leaderboard button on the results screen if the win brought leaderboard results and
 * the deal asks for the button, with separate art for daily deals.
 */
namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private static void SetUpLeaderboardButton(KDRResultsController screen, KDRDealBase deal, KDRGameWonResult result)
    {
        if (result.winningDealLeaderboardResults is not { } ranks || !deal.ShouldShowLeaderboardButton()) return;
        screen.SetupLeaderboardButton(ranks.numRankedLeaderboards, UI.OnResultsLeaderboardButtonPressed,
            deal.type == KDRDealBase.Type.Daily ? LeaderboardImages.Daily : LeaderboardImages.Winning);
    }
}
