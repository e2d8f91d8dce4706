namespace Game.Spider;

public partial class SpiderGameLogic
{
    public override string GetGameWonMessage(bool forCongratsScreen, KDRGameWonResult result)
    {
        (LocKey.KDR onResults, LocKey.KDR onBanner) = (result.newBestScore, result.newBestTime, result.newBestMoves) switch
        {
            (true, true, true) => (LocKey.KDR.CONGRATS_NEW_BEST, LocKey.KDR.NEW_BEST_ANIM_SCORE_TIME_AND_MOVES),
            (true, true, false) => (LocKey.KDR.CONGRATS_NEW_BEST_SCORE_TIME, LocKey.KDR.NEW_BEST_ANIM_SCORE_AND_TIME),
            (true, false, true) => (LocKey.KDR.CONGRATS_NEW_BEST_SCORE_MOVES, LocKey.KDR.NEW_BEST_ANIM_SCORE_AND_MOVES),
            (true, false, false) => (LocKey.KDR.CONGRATS_NEW_BEST_SCORE, LocKey.KDR.NEW_BEST_ANIM_SCORE),
            (false, true, true) => (LocKey.KDR.CONGRATS_NEW_BEST_TIME_MOVES, LocKey.KDR.NEW_BEST_ANIM_TIME_AND_MOVES),
            (false, true, false) => (LocKey.KDR.CONGRATS_NEW_BEST_TIME, LocKey.KDR.NEW_BEST_ANIM_TIME),
            (false, false, true) => (LocKey.KDR.CONGRATS_NEW_BEST_MOVES, LocKey.KDR.NEW_BEST_ANIM_MOVES),
            _ => (LocKey.KDR.YOU_WON, LocKey.KDR.YOU_WON),
        };
        return KDRLocalization.Get(forCongratsScreen ? onResults : onBanner);
    }

    protected override void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen)
    {
        SpiderDeal deal = currDeal!;
        LocKey.Game game = deal.isSpiderette ? LocKey.Game.SPIDERETTE_GAME_MODE_NAME : LocKey.Game.SPIDER_GAME_MODE_NAME;
        resultsScreen.SetHeaderText($"{KDRLocalization.Get(game)} {KDRLocalization.Get(LocKey.KDR.RESULTS)}");
        string message = GetGameWonMessage(forCongratsScreen: true, result);
        resultsScreen.SetSubHeaderText(message, newHighScore: result.newPersonalBest || deal.isSpiderette);
        resultsScreen.SetVariantText(SpiderDeal.GetUserFacingSuitNumber(deal.numSuits));
        resultsScreen.SetCompletedRuns([.. foundations.Select(foundation => foundation.GetTopCard()!.suit)]);

        resultsScreen.InsertTableEntries(new(KDRLocalization.Get(LocKey.KDR.YOU), KDRLocalization.Get(LocKey.KDR.YOUR_BEST),
            new(KDRLocalization.Get(LocKey.KDR.SCORE), Number(result.score), Number(stats.GetBestScore(deal)), result.newBestScore),
            new(KDRLocalization.Get(LocKey.KDR.TIME), Time(result.time), Time(stats.GetBestTime(deal)), result.newBestTime),
            new(KDRLocalization.Get(LocKey.KDR.MOVES), Number(result.moves), Number(stats.GetBestMoves(deal)), result.newBestMoves)));

        static string Number(int value) => value.ToDelimitedString();
        static string Time(int seconds) => KDRUtil.GetUserFriendlyTimeString(seconds);
    }
}
