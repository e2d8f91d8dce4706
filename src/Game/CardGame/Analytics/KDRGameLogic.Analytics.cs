/*
 * Reports deals, first moves, wins and losses. A report builds one dictionary in layers:
 * DescribeDeal gives the base, GameEndAnalyticsParameters adds counters, and virtual methods let a
 * game put in its own. For deals, wins and losses the dictionary goes to Flurry first, is then
 * extended, and goes to TreasureData. That order has to stay, since anything added before the
 * first LogEvent would reach Flurry, too.
 */
using Game.Customize;
using Game.Daily;
using Game.Goals;
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;
using Parameters = System.Collections.Generic.Dictionary<string, string>;

namespace Game.CardGame;

// What the makers learn about deals, wins and losses. The warehouse gets each of these events with more parameters.
public abstract partial class KDRGameLogic
{
    /// <summary>Of the deal before the one on the table.</summary>
    private KDRDealBase.Type analyticsComparisonDealType;

    /// <summary>
    /// Events of the week are reported under the name of a game location; other types go by their
    /// enum name.
    /// </summary>
    public virtual string GetShuffleTypeString(KDRDealBase deal) =>
        deal.type == KDRDealBase.Type.WeeklyEvent ? KDRAnalyticsKeys.GameLocation.INTERSTITIAL_OBJECTIVE : deal.type.ToString();

    public virtual string GetGameModeTypeString(KDRDealBase? deal) => deal?.type.ToString() ?? "None";

    /// <summary>The columns that go with every event to the warehouse; those that are there already stay.</summary>
    public virtual void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        statisticsBase.AddPlayerStatsToDictionary(columns);
        columns.TryAdd("parameter_playfield_banner_enabled", IsPlayfieldBannerAdFeatureSupported() ? "true" : "false");
        // With no deal on the table the columns about the deal are left out, not filled with
        // blanks.
        if (currDealBase is { } deal)
        {
            columns.TryAdd("parameter_gamemode", GetShuffleTypeString(deal));
            columns.TryAdd("parameter_game_type", IsCurrGameReplay() ? "Replay" : "NewGame");
            if (deal.type == KDRDealBase.Type.Daily) columns.TryAdd("parameter_DC_calendar_date", deal.date.ToShortDateString());
            DailyAnalytics.AddDealColumns(columns, deal);
        }
        columns.TryAdd("parameter_accum_num_tap_skip", GetDailyTapToSkips());
    }

    /// <summary>The player has kept a new look of the table.</summary>
    public void ReportAnalyticsForVisuals() => LogEvent(FlurryAndTD, KDRUtil.IsDeviceTablet() ? COMMITTED_SURFACE_TABLET : COMMITTED_SURFACE_PHONE,
        ("BackgroundId", currentBackground.UniqueId), ("BackgroundName", currentBackground.name),
        ("CardBackId", currentCardBack.UniqueId), ("CardBackName", currentCardBack.name),
        ("CardFrontId", currentCardFace.UniqueId), ("CardFrontName", currentCardFace.name),
        ("CardSpotId", currentCardSpot.UniqueId), ("CardSpotName", currentCardSpot.name));

    /// <summary>The short form, for a service that wants the player's level with a win.</summary>
    public virtual Parameters GetParamsForGameWonAnalyticEvent(KDRDealBase deal, KDRGameWonResult result)
    {
        // Leaves out the counters for undos, hints and time that GameEndAnalyticsParameters adds.
        // Where progression is switched off, the player's level is missing as well.
        Parameters parameters = DescribeDeal(deal);
        KDRProgressionManager.IfEnabled?.AddProgressionEventInformation(parameters);
        return WithDayOfChallenge(parameters, deal);
    }

    /// <summary>
    /// The base form ignores isReplay; it is there for overrides. Ends of games build on this too,
    /// so what an override adds also appears in wins and losses.
    /// </summary>
    protected virtual Parameters GameDealtAnalyticsParameters(KDRDealBase deal, bool isReplay) => DescribeDeal(deal);

    private Parameters DescribeDeal(KDRDealBase deal) => new()
    {
        ["shuffle"] = GetShuffleTypeString(deal),
        ["orientation"] = UI.GetCurrentDeviceAndOrientationString(),
        ["layout"] = deal.GetAnalyticsNameForLayout(),
    };

    /// <param name="result">Null for a lost game.</param>
    protected virtual Parameters GameEndAnalyticsParameters(KDRDealBase deal, KDRGameWonResult? result) =>
        WithCounters(GameDealtAnalyticsParameters(deal, result?.wasReplay ?? IsCurrGameReplay()), result);

    /// <summary>
    /// A win brings its own numbers in the result. For a loss the result is null, and the live
    /// counters are read instead, with the play time cut to whole seconds: 95.8 becomes 95. Writes
    /// into the given dictionary and returns that same one.
    /// </summary>
    protected Parameters WithCounters(Parameters parameters, KDRGameWonResult? result)
    {
        parameters["Undos"] = $"{result?.undosUsed ?? logicStateBase.undosUsed}";
        parameters["Hints"] = $"{result?.hintsUsed ?? logicStateBase.hintsUsed}";
        parameters["deal_time"] = $"{result?.time ?? (int)gameplayTime}";
        return parameters;
    }

    /// <summary>
    /// An override that doesn't call the base loses the entry point of the deal. The same holds for
    /// the method for ended games below.
    /// </summary>
    protected virtual void AddCustomWarehouseDealParameters(Parameters parameters, KDRDealBase deal, bool isReplay) =>
        parameters[GAME_TD_DEAL_ENTRY_POINT] = deal.dealEntryPoint;

    protected virtual void AddCustomWarehouseEndGameParameters(Parameters parameters, KDRDealBase deal, KDRGameWonResult? result) =>
        parameters[GAME_TD_DEAL_ENTRY_POINT] = deal.dealEntryPoint;

    protected virtual void LogAnalyticsForNewDeal(KDRDealBase deal, bool isReplay)
    {
        Parameters parameters = WithDayOfChallenge(GameDealtAnalyticsParameters(deal, isReplay), deal);
        LogEvent(Flurry, GAME_DEALT, parameters);
        // From here on the additions are for the warehouse; Flurry has had its event.
        KDRGoalsManager.IfEnabled?.AddGoalsParameters(parameters);
        KDRPuzzleManager.instance?.AddPuzzleDealParameters(parameters, null);
        AddCustomWarehouseDealParameters(parameters, deal, isReplay);
        LogEvent(TreasureData, GAME_DEALT, parameters);
        DailyAnalytics.Dealt(deal, isReplay);
        // Looks at the type of the deal before, not of this one: what players turn to after a
        // daily challenge is counted separately.
        if (analyticsComparisonDealType == KDRDealBase.Type.Daily) LogDealAfterChallenge(deal);
        // Passes on the total of games ever started, not a single step.
        KDRAnalyticsManager.instance?.conversionAnalytics.LogEvent(KDRConversionEventType.GamesDealt, statisticsBase.numGamesEverStarted);
    }

    protected virtual void RecordMoveMadeAnalytics(KDRMoveData move, bool countAsMove)
    {
        // Expects that the move has been counted already, so the first one finds movesMade at 1. A
        // move that doesn't count leaves the number at 1 and would report a second time without
        // the check of countAsMove.
        if (countAsMove && logicStateBase.movesMade == 1) LogEvent(FlurryAndTD, GAME_FIRST_MOVE);
    }

    /// <summary>
    /// False silences the whole report of a win, including milestones and the daily challenge part.
    /// The method below silences the milestones alone.
    /// </summary>
    protected virtual bool ShouldReportGameWonEvent() => true;

    protected virtual bool ShouldReportMilestoneGameWonEvents() => true;

    protected virtual void ReportGameWonAnalytics(KDRDealBase deal, KDRGameWonResult result)
    {
        if (!ShouldReportGameWonEvent()) return;
        // Unlike a loss, a win also carries the day when the deal is a daily challenge.
        Parameters parameters = WithDayOfChallenge(GameEndAnalyticsParameters(deal, result), deal);
        LogEvent(Flurry, GAME_WON, parameters);
        KDRProgressionManager.IfEnabled?.AddProgressionEventInformation(parameters);
        KDRGoalsManager.IfEnabled?.AddGoalsParameters(parameters);
        KDRPuzzleManager.instance?.AddPuzzleDealParameters(parameters, result);
        AddCustomWarehouseEndGameParameters(parameters, deal, result);
        DailyAnalytics.AddCrowns(parameters);
        LogEvent(TreasureData, GAME_WON, parameters);
        if (ShouldReportMilestoneGameWonEvents()) ReportMilestoneGameWonEvents();
        DailyAnalytics.Won(deal, result);
    }

    private void ReportMilestoneGameWonEvents()
    {
        // Compares for equality, so each milestone fits one total: wins 2 to 99 and from 101 on
        // report nothing. The current win must be in the statistics before this runs, or the event
        // would come one win late.
        if (statisticsBase.numGamesEverWon == 1) LogEvent(FlurryAndTD, GAMES_WON_1);
        else if (statisticsBase.numGamesEverWon == 100) LogEvent(FlurryAndTD, GAMES_WON_100);
    }

    private void ReportGameLostAnalytics(KDRDealBase deal)
    {
        // Null makes the counters come from the live state, so this has to run before that state
        // is reset for another deal.
        Parameters parameters = GameEndAnalyticsParameters(deal, null);
        LogEvent(Flurry, GAME_LOST, parameters);
        AddCustomWarehouseEndGameParameters(parameters, deal, null);
        LogEvent(TreasureData, GAME_LOST, parameters);
    }

    private static Parameters WithDayOfChallenge(Parameters parameters, KDRDealBase deal)
    {
        // Writes today's date, whichever day the deal belongs to. The invariant culture puts
        // month, day and year in the same order on every device. Other types of deals pass through
        // unchanged.
        if (deal.type == KDRDealBase.Type.Daily) parameters["DailyChallengeDate"] = FormattableString.Invariant($"{KDRDateTime.Today:d}");
        return parameters;
    }

    private static void LogDealAfterChallenge(KDRDealBase deal)
    {
        // The name of the event tells what followed the daily challenge: a random deal, a winning
        // deal or another challenge. Any other type gives null, and nothing is logged.
        string? name = deal.type switch
        {
            KDRDealBase.Type.Random => RD_AFTER_DC,
            KDRDealBase.Type.Winning => WD_AFTER_DC,
            KDRDealBase.Type.Daily => DC_AFTER_DC,
            _ => null,
        };
        if (name is not null) LogEvent(Flurry, name);
    }
}
