/*
 * Gets the deals of the daily challenges and keeps some in the cache. GetChallengeForDay answers
 * from the cache or sends a request, whose reply HandleRESTResponseForDay turns into a deal or
 * null. FillCache first empties a cache that holds a closed or completed day, then requests the
 * next available days by the same route and keeps what arrives. Derived classes supply the
 * request's parameters and make the deal from the parsed reply.
 */
using static Game.Online.KDRNetworkingManager;

namespace Game.Daily;

// The next open day's deal is kept ready; any other is fetched when it is wanted, and only asked for once.
public abstract partial class KDRDailyChallengesManager
{
    /// <summary>Gets null when the deal couldn't be had.</summary>
    public delegate void DailyChallengeReceived(KDRDealBase? deal);

    protected override int RequestTimeout => 5;

    public virtual int GetNumDailyChallengeDealTypes() => 1;

    /// <param name="fromCurrentDeal">Of the deal on the table, or else of the settings.</param>
    public virtual int GetDailyChallengeDealTypeIndex(bool fromCurrentDeal) => fromCurrentDeal ? GetCurrentDealTypeIndex() : 0;

    /// <summary>Null when the callback has had its deal from the cache.</summary>
    public KDRRESTRequest? GetChallengeForDay(DateTime date, DailyChallengeReceived callback)
    {
        // With a cached deal the callback runs before this method returns, otherwise when the
        // reply is in. Callers must cope with both.
        if (GetDailyChallengeFromCache(date) is not { } cached) return RequestWinningDealAsynch(date, response => callback(HandleRESTResponseForDay(response, date.Date)));
        callback(cached);
        return null;
    }

    /// <param name="index">None is that of the settings.</param>
    public KDRDealBase? GetDailyChallengeFromCache(DateTime date, int? index = null) =>
        CachedDeals(index ?? GetDailyChallengeDealTypeIndex(fromCurrentDeal: false)).FirstOrDefault(deal => deal.date == date.Date);

    public bool CacheContainsDate(DateTime date, int? index = null) => GetDailyChallengeFromCache(date, index) is not null;

    public List<DateTime> GetDailyChallengeDatesInCache(int index) => [.. CachedDeals(index).Select(deal => deal.date)];

    public override void FillCache()
    {
        ValidateCache();
        if (IsCacheFull()) return;
        // Only the gap is asked for: with room for 3 deals and 1 held, 2 days are requested.
        int index = GetDailyChallengeDealTypeIndex(fromCurrentDeal: false), free = GetMaxCacheCount() - GetCurrentCacheSize(index);
        if (free < 0) ClearCache();
        // The days already held are passed along so that they aren't chosen again.
        foreach (DateTime date in archives.GetNextAvailableDailyChallengeDates(Now, Now, free, GetDailyChallengeDatesInCache(index)))
            GetChallengeForDay(date, Keep);

        void Keep(KDRDealBase? deal)
        {
            // Replies come in later and in no fixed order, so room and duplicates are checked
            // again for each one. A failed request leaves its place empty until the next fill.
            if (deal is not null && !IsCacheFull() && !CacheContainsDealId(deal)) AddWinningDealToCache(deal);
        }
    }

    /// <summary>
    /// One closed or completed day empties the whole cache. ClearInvalidCachedDeals is the gentler
    /// way, which removes just the stale deals.
    /// </summary>
    public void ValidateCache()
    {
        if (!CheckIfCacheIsValid()) ClearCache();
    }

    /// <summary>
    /// True for an empty cache as well.
    /// </summary>
    public bool CheckIfCacheIsValid() => AllCachedDeals.All(IsStillOpen);

    /// <summary>True when there was none.</summary>
    public bool ClearInvalidCachedDeals()
    {
        // Collected into a list first, because removing a deal changes the cache that is being
        // searched.
        List<KDRDealBase> stale = [.. AllCachedDeals.Where(deal => !IsStillOpen(deal))];
        foreach (KDRDealBase deal in stale) RemoveDealFromCache(deal);
        return stale.Count == 0;
    }

    /// <summary>
    /// Request infos of another kind go to RefuseRequestInfo, as they carry no date.
    /// </summary>
    public override Dictionary<string, object?>? GetRequestParams(KDRWinningDealRequestInfoBase? info) =>
        info is KDRDailyChallengeRequestInfo daily ? GetDailyChallengeRequestParams(daily) : RefuseRequestInfo();

    protected virtual KDRRESTRequest? RequestWinningDealAsynch(DateTime date, RESTResponseHandler handler) =>
        RequestWinningDealAsynch(GetRequestParamsForDay(date), handler);

    protected Dictionary<string, object?> GetRequestParamsForDay(DateTime date) => GetDailyChallengeRequestParams(new(0, GetCurrentDealTypeIndex(), date));

    protected abstract Dictionary<string, object?> GetDailyChallengeRequestParams(KDRDailyChallengeRequestInfo info);

    /// <summary>
    /// Null when the request didn't complete, the content couldn't be parsed or the cards can't be
    /// dealt. The deal gets the day that was asked for, not one read from the reply.
    /// </summary>
    protected virtual KDRDealBase? HandleRESTResponseForDay(KDRRESTResponse response, DateTime date) =>
        response.responseStatus == KDRResponseStatus.Completed && ParseResponseXml(response.content) is { } parsed ? CreateDealFromParserResult(parsed, date) : null;

    /// <summary>Null when its cards can't be dealt.</summary>
    protected abstract KDRDealBase? CreateDealFromParserResult(KDRWinDealParserResult parsed, DateTime date);

    /// <summary>
    /// A day that can still be played also drops out once it is completed, since the cache is for
    /// days yet to be won.
    /// </summary>
    private bool IsStillOpen(KDRDealBase deal) => KDRDailyChallengesArchives.CheckIfDateIsPlayable(deal.date) && !archives.HasChallengeBeenCompleted(deal.date);
}
