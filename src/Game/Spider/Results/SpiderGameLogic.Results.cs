/*
 * Puts a won game into words and numbers for the results screen. ConfigureResultsScreen does the
 * main work: it takes the win message from GetGameWonMessage and the deal's name from GetDealName,
 * decides which of them goes into the sub-header and which into the info text, and then inserts
 * the table. The table compares the player with a leaderboard if there are ranks to show,
 * otherwise with the player's own best values. The methods share no state of their own and read
 * the current deal, the foundations and the stats.
 */
using Game.Daily;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>
    /// Picks both texts from the same three flags, so that screen and banner agree about what was
    /// beaten. Best score and moves without best time, for example, is (true, false, true); only a
    /// game without any new best reaches the last arm.
    /// </summary>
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

    /// <summary>Numbered deals have no next one.</summary>
    protected override ResultButton[] GetResultScreenButtonConfigs(KDRDealBase deal)
    {
        ResultButton[] buttons = base.GetResultScreenButtonConfigs(deal);
        // Changes the second button's label and nothing else, which relies on the base class
        // giving at least two buttons.
        if (deal.type == KDRDealBase.Type.Numbered) buttons[1] = buttons[1] with { label = KDRLocalization.Get(LocKey.KDR.NEW_DEAL) };
        return buttons;
    }

    protected override void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen)
    {
        // There must be a current deal; the screen is filled while the won game is still the
        // current one.
        SpiderDeal deal = currDeal!;
        result.localLeaderboardResults = []; // Spider's results have no place for them
        LocKey.Game game = deal.isSpiderette ? LocKey.Game.SPIDERETTE_GAME_MODE_NAME : LocKey.Game.SPIDER_GAME_MODE_NAME;
        resultsScreen.SetHeaderText(KDRLocalization.Get(LocKey.KDR.RESULTS, KDRLocalization.Get(game)));
        string message = GetGameWonMessage(forCongratsScreen: true, result);
        // Decides where the message goes: with news it is left out of the info text, so that it
        // doesn't stand on the screen twice.
        bool isNews = result.newPersonalBest || deal.isSpiderette;
        string? dealName = GetDealName(deal);
        // A rank among others goes before a personal best, as there is one sub-header for both.
        if (result.IsRankedAmongOthers) resultsScreen.SetSubHeaderText(GetLeaderboardRankMessage(result, deal), newHighScore: false);
        else if (isNews) resultsScreen.SetSubHeaderText(message, newHighScore: true);
        // The number of suits is shown where the deal has no name, thus not for winning deals and
        // daily challenges.
        if (dealName is null) resultsScreen.SetVariantText(deal.userFacingNumSuits);
        resultsScreen.SetInfoText(dealName ?? (isNews ? "" : message));
        // The first card's suit speaks for the whole run; empty foundations are left out first
        // because they have no card 0.
        resultsScreen.SetCompletedRuns([.. foundations.Where(foundation => !foundation.IsEmpty()).Select(foundation => foundation.cards[0].suit)]);
        resultsScreen.InsertTableEntries(GetResultsTable(result, deal));
        resultsScreen.SetTrayOpenAnimTypeSelector(SelectResultsCrossPromoTrayOpenAnimType);
    }

    private static string? GetDealName(SpiderDeal deal) => deal.type switch
    {
        KDRDealBase.Type.Winning => deal.GetUserFacingGameId(),
        KDRDealBase.Type.Daily => deal.GetUserFacingDailyChallengeGameId(),
        _ => null,
    };

    /// <summary>
    /// Needs both ranks and somebody else on the leaderboards; if either is missing, the second
    /// column holds the player's own bests and no row has a rank.
    /// </summary>
    private KDRResultsData GetResultsTable(KDRGameWonResult result, SpiderDeal deal) =>
        result is { winningDealLeaderboardResults: { } ranks, isAloneOnLeaderboards: false }
            ? GetRankedResultsTable(result, deal, ranks)
            : GetResultsTable(result, LocKey.KDR.YOUR_BEST, stats.GetBestScore(deal), stats.GetBestTime(deal), stats.GetBestMoves(deal),
                KDRWinningDealLeaderboardResults.Unranked);

    /// <summary>
    /// The marks for new bests come from the result, whatever the second column is compared with.
    /// </summary>
    private static KDRResultsData GetResultsTable(
        KDRGameWonResult result, LocKey.KDR bestTitle, int bestScore, int bestTime, int bestMoves, KDRWinningDealLeaderboardResults ranks) => new(
        KDRLocalization.Get(LocKey.KDR.YOU), KDRLocalization.Get(bestTitle),
        new(KDRLocalization.Get(LocKey.KDR.SCORE), NumberText(result.score), NumberText(bestScore), result.newBestScore, ranks.bestScoreRank),
        new(KDRLocalization.Get(LocKey.KDR.TIME), TimeText(result.time), TimeText(bestTime), result.newBestTime, ranks.bestTimeRank),
        new(KDRLocalization.Get(LocKey.KDR.MOVES), NumberText(result.moves), NumberText(bestMoves), result.newBestMoves, ranks.bestMovesRank));

    // a negative value stands for none
    private static string NumberText(int value) => value < 0 ? KDRLocalization.Get(LocKey.KDR.EMPTY_VALUE) : value.ToDelimitedString();

    /// <summary>
    /// Zero is still a time and gets formatted.
    /// </summary>
    private static string TimeText(int seconds) =>
        seconds < 0 ? KDRLocalization.Get(LocKey.KDR.EMPTY_TIME) : KDRUtil.GetUserFriendlyTimeString(seconds);
}
