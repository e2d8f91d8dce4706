/*
 * Logs what happens in a game of Spider and supplies the parameters that go with dealt and ended
 * games. Both sets start from GameBaseAnalyticsParameters; the deal adds the game mode, the end
 * adds counters. Both cast the deal, so they must be given a SpiderDeal.
 */
using System.Globalization;
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsManager;
using Parameters = System.Collections.Generic.Dictionary<string, string>;

namespace Game.Spider;

// What the makers learn about games of Spider.
public partial class SpiderGameLogic
{
    /// <summary>When the undo button is let go.</summary>
    public void LogUndoAnalytics()
    {
        // Letting go without having undone a card logs nothing.
        if (numCardsUndoneThisUndoSequence > 0) LogEvent(Flurry, KDRAnalyticsKeys.TOOLBAR_UNDO, ("cardsUndone", numCardsUndoneThisUndoSequence));
    }

    /// <summary>Before the player's tap deals a row.</summary>
    public void LogMiniDeal() =>
        LogEvent(Flurry, KDRAnalyticsKeys.MINI_DEAL, ("deck", Rules.totalNumMiniDeals + 1 - Rules.RowsIn(stock.cards.Count)));

    /// <summary>
    /// TryAdd leaves a percentage that the base class has already entered. A negative value means
    /// none is known and becomes the text "NULL", while zero is a real result and is written as a
    /// number. The invariant culture keeps the decimal point the same in all languages.
    /// </summary>
    public override void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        base.PopulatePlayerData(columns);
        columns.TryAdd("deal_win_percent", lastKnownWinPercentage >= 0 ? lastKnownWinPercentage.ToString(CultureInfo.InvariantCulture) : "NULL");
    }

    protected override Parameters GameDealtAnalyticsParameters(KDRDealBase deal, bool isReplay)
    {
        var spiderDeal = (SpiderDeal)deal;
        Parameters parameters = GameBaseAnalyticsParameters(spiderDeal);
        parameters["parameter_game_mode"] = spiderDeal.isSpiderette ? "Spiderette" : "Spider";
        return parameters;
    }

    protected override Parameters GameEndAnalyticsParameters(KDRDealBase deal, KDRGameWonResult? result) =>
        WithCounters(GameBaseAnalyticsParameters((SpiderDeal)deal), result);

    private Parameters GameBaseAnalyticsParameters(SpiderDeal deal) => new()
    {
        ["orientation"] = UI.GetCurrentDeviceAndOrientationString(),
        ["shuffle"] = GetShuffleTypeString(deal),
        ["suits"] = $"{deal.numSuits}",
        ["unrestrictedDeal"] = deal.isUnrestricted ? "true" : "false",
        ["unrestrictedUndo"] = Settings.unrestrictedUndoOption ? "true" : "false",
        ["GameId"] = $"{deal.gameId}",
    };

    /// <summary>
    /// A daily deal counts as a game played and, on top of that, as taking part in the daily
    /// challenge.
    /// </summary>
    private void LogGamePlayed(KDRDealBase deal)
    {
        KDRAnalyticsManager.instance?.FireGamesPlayedEvent(stats.numGamesEverStarted);
        if (deal.type == KDRDealBase.Type.Daily) KDRAnalyticsManager.instance?.FireDailyChallengeOptInEvent();
    }

    private static void Log(string name) => LogEvent(FlurryAndTD, name);
}
