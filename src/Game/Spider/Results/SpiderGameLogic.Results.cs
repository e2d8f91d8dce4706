using System.Globalization;

namespace Game.Spider;

public sealed partial class SpiderGameLogic
{
    public override string GetGameWonMessage(bool forCongratsScreen, KDRGameWonResult result) => KDRLocalization.Get(
        (result.newBestScore, result.newBestTime, result.newBestMoves) switch
        {
            (true, true, true) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST : LocKey.KDR.NEW_BEST_ANIM_SCORE_TIME_AND_MOVES,
            (true, true, false) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST_SCORE_TIME : LocKey.KDR.NEW_BEST_ANIM_SCORE_AND_TIME,
            (true, false, true) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST_SCORE_MOVES : LocKey.KDR.NEW_BEST_ANIM_SCORE_AND_MOVES,
            (true, false, false) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST_SCORE : LocKey.KDR.NEW_BEST_ANIM_SCORE,
            (false, true, true) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST_TIME_MOVES : LocKey.KDR.NEW_BEST_ANIM_TIME_AND_MOVES,
            (false, true, false) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST_TIME : LocKey.KDR.NEW_BEST_ANIM_TIME,
            (false, false, true) => forCongratsScreen ? LocKey.KDR.CONGRATS_NEW_BEST_MOVES : LocKey.KDR.NEW_BEST_ANIM_MOVES,
            _ => LocKey.KDR.YOU_WON,
        });

    protected override void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen)
    {
        SpiderDeal deal = currDeal!;
        string game = KDRLocalization.Get(deal.isSpiderette ? LocKey.Game.SPIDERETTE_GAME_MODE_NAME : LocKey.Game.SPIDER_GAME_MODE_NAME);
        resultsScreen.SetHeaderText($"{game} {KDRLocalization.Get(LocKey.KDR.RESULTS)}");
        string message = GetGameWonMessage(forCongratsScreen: true, result);
        if (result.newPersonalBest || deal.isSpiderette) resultsScreen.SetSubHeaderText(message);
        else resultsScreen.SetInfoText(message);
        resultsScreen.SetCompletedRuns([.. foundations.Select(foundation => foundation.GetTopCard()!.suit)]);

        CultureInfo culture = KDRLocalization.currentCulture;
        resultsScreen.InsertTableEntries(new(KDRLocalization.Get(LocKey.KDR.YOU), KDRLocalization.Get(LocKey.KDR.YOUR_BEST),
            new(KDRLocalization.Get(LocKey.KDR.SCORE), result.score.ToString("N0", culture), stats.GetBestScore(deal).ToString("N0", culture), result.newBestScore),
            new(KDRLocalization.Get(LocKey.KDR.TIME), KDRUtil.GetUserFriendlyTimeString(result.time), KDRUtil.GetUserFriendlyTimeString(stats.GetBestTime(deal)), result.newBestTime),
            new(KDRLocalization.Get(LocKey.KDR.MOVES), result.moves.ToString(culture), stats.GetBestMoves(deal).ToString(culture), result.newBestMoves)));
    }
}
