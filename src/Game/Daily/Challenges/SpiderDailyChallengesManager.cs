/*
 * Fits the daily challenges to Spider, where the chosen number of suits and dealing rule select
 * one of several deals for a day. The type index ties it together: it comes from the settings or
 * from the deal on the table, and a response is accepted only if its index still matches the
 * settings. Requests carry the rules and the date, and HandleRESTResponseForDay turns the answer
 * into a deal or null. Most of the work on rules and results is handed to
 * SpiderWinningDealsManagerUtils.
 */
using System.Globalization;
using Utils = Game.Daily.SpiderWinningDealsManagerUtils;

namespace Game.Daily;

/// <summary>A day has a deal for each number of suits and dealing rule, and one crown for all of them.</summary>
public class SpiderDailyChallengesManager : KDRDailyChallengesManager
{
    private const int NUM_DAILY_CHALLENGE_DEAL_TYPES = 8;

    public override int GetCurrentDealTypeIndex() => Utils.GetChosenDealTypeIndex(isSpiderette: false);

    public override int GetDealTypeIndexFromDeal(KDRDealBase deal) => Utils.GetDealTypeIndexFromDeal(deal);

    public override int GetNumDailyChallengeDealTypes() => NUM_DAILY_CHALLENGE_DEAL_TYPES;

    /// <summary>
    /// The deal on the table may have been dealt under other rules than those now chosen. If it is
    /// not a Spider deal, the settings decide after all.
    /// </summary>
    public override int GetDailyChallengeDealTypeIndex(bool fromCurrentDeal) => fromCurrentDeal && Logic.currDealBase is SpiderDeal deal
        ? Utils.GetDealTypeIndex(deal.numSuits, deal.isUnrestricted, isSpiderette: false)
        : GetCurrentDealTypeIndex();

    /// <summary>
    /// After a change of settings the day's deal is a different one, so the table's deal no longer
    /// serves as its replay. With no deal at all the comparison with false fails, and the answer is
    /// no.
    /// </summary>
    public override bool DateIsValidReplay(DateTime date) => base.DateIsValidReplay(date) && Logic.currDealBase?.IsOutOfSyncWithSettings() == false;

    public override KDRWinningDealLeaderboardResults UpdateWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult) =>
        Utils.UpdateWinningDealResults(deal, wonResult);

    public override void ReportWinningDealResults(KDRDealBase deal, KDRGameWonResult wonResult) => Utils.ReportWinningDealResults(this, deal, wonResult);

    public override void SetDataForDay(DateTime day, KDRDailyChallengeStatus status, int score, int time, int moves)
    {
        // Taken before the base class records the win. The event goes out only if the month's
        // trophy changes, say from Silver to Gold, and not for a crown in between.
        KDRDailyChallengeTrophyType before = archives.GetCurrentTrophyForMonth(day);
        base.SetDataForDay(day, status, score, time, moves);
        if (archives.GetCurrentTrophyForMonth(day) is var after && after != before) DailyAnalytics.TrophyEarned(after);
    }

    /// <summary>Nobody is stuck who can still deal a row.</summary>
    protected override void CheckForStuckPrompt(bool isAutoHint)
    {
        // The stock belongs to SpiderGameManager's own logic, so that manager must be the one
        // running.
        if (SpiderGameManager.AsGM!.gameLogic.stock.IsEmpty()) base.CheckForStuckPrompt(isAutoHint);
    }

    protected override string GetWinningDealsKey() => "SPI_DCM_DEAL_{0}";

    protected override string GetWinningDealsCacheCountKey() => "SPI_DCM_CACHE_COUNT";

    protected override KDRDealBase CreateGameDeal() => new SpiderDeal();

    protected override KDRDealBase? CreateDealFromParserResult(KDRWinDealParserResult parsed, DateTime date) => SpiderDeal.CreateDailyChallengeDeal(parsed, date);

    /// <summary>
    /// Copies the basic parameters and adds the day. The invariant culture keeps the date's form
    /// the same whatever the device's language.
    /// </summary>
    protected override Dictionary<string, object?> GetDailyChallengeRequestParams(KDRDailyChallengeRequestInfo info) =>
        new(Utils.GetBasicWinningDealRequestParams(info)) { ["c"] = info.date.ToString(Utils.DateFormat, CultureInfo.InvariantCulture) };

    protected override KDRRESTRequest? RequestWinningDealAsynch(DateTime date, KDRNetworkingManager.RESTResponseHandler handler) =>
        SpiderPlayableWinningDealsManager.gameInstance!.RequestWinningDealAsynch(GetRequestParamsForDay(date), handler);

    /// <summary>A deal for rules that the player has left meanwhile is dropped.</summary>
    protected override KDRDealBase? HandleRESTResponseForDay(KDRRESTResponse response, DateTime date)
    {
        // A refused date is recognised by its text, so the status and the content are both
        // checked.
        if (response.responseStatus != KDRResponseStatus.Completed || response.content == "ERROR Invalid Date")
            return Refuse("Daily challenge request did not complete correctly. Response:\n{0}");
        if (ParseResponseXml(response.content) is not { } parsed) return Refuse("Daily challenge request response could not be parsed. Response:\n{0}");
        // The type is taken from what was asked for, since the settings may have changed while the
        // request was under way. It is set before the deal is created from the parsed result.
        parsed.gameTypeId = Utils.GetDealTypeIndex(Asked("d"), unrestrictedDeal: Asked("r") == 1, isSpiderette: false);
        // If one suit was asked for and the player has since gone over to four, the indices differ
        // and the result is null. Nothing is logged, as the request itself did not fail.
        return parsed.gameTypeId == GetCurrentDealTypeIndex() ? CreateDealFromParserResult(parsed, date) : null;

        // A parameter that is missing or not an int counts as 0.
        int Asked(string name) => response.requestedParameters?.FirstOrDefault(parameter => parameter.name == name)?.value as int? ?? 0;

        KDRDealBase? Refuse(string format)
        {
            KDRLogger.LogErrorFormat(format, response.Summary);
            return null;
        }
    }
}
