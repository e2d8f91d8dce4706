/*
 * Brings a daily challenge onto the table from a date, a description or the next open day, with or
 * without a video first. The ways in meet in LoadChallengeForDay, which asks the manager for the
 * deal and goes on to dealing it, to the video or to the network message. DealLoadedChallenge is
 * the one place where a loaded challenge is dealt, and it answers the callback with true. Where no
 * day can be played, DealClassicGameAfterChallenge deals an ordinary game instead.
 */
using Game.Ads;
using Game.Daily;

namespace Game.CardGame;

// How a challenge comes onto the table. Callbacks learn whether it was dealt.
public abstract partial class KDRGameLogic
{
    private static KDRDailyChallengesManager? Challenges => KDRDailyChallengesManager.instance;

    public void DealDailyChallenge(DateTime day, Action<bool>? callback = null) =>
        LoadChallengeForDay(day, deal => DealLoadedChallenge(deal, callback), () => OnLoadDailyChallengeFailed(callback));

    /// <summary>For a day that is paid for with a video.</summary>
    public void DealDailyChallengeAfterRV(DateTime day, string rvEntryPoint, Action<bool>? callback = null) =>
        LoadChallengeForDay(day, deal => DealAfterVideo(deal, rvEntryPoint, callback), () => OnLoadDailyChallengeFailed(callback));

    /// <summary>Where no day is left, an ordinary game is dealt.</summary>
    public void DealNextDailyChallenge(DateTime currentDate, Action<bool>? callback = null)
    {
        // The pattern matches a list of exactly one day, so a missing manager or an empty list
        // falls through to the ordinary game. A day that costs a video is taken only if the player
        // came by the results' offer of future days; otherwise no video is sprung on them.
        if (Challenges?.archives.GetNextAvailableDailyChallengeDates(currentDate, KDRServerTimeManager.Now, count: 1) is [var day]
            && (!Challenges.ShouldShowRVForDate(day) || pendingDealEntryPoint == DealEntryPoint.ResultsPlayFutureDC))
        {
            if (Challenges.ShouldShowRVForDate(day)) DealDailyChallengeAfterRV(day, pendingDealEntryPoint, callback);
            else DealDailyChallenge(day, callback);
            return;
        }
        DealClassicGameAfterChallenge();
        // False although a game has been dealt, because it is not a challenge. OnFutureDayChosen
        // therefore also asks whether a game is in progress.
        callback?.Invoke(false);
    }

    /// <param name="description">Names a date, "Today", or nothing for the next open day.</param>
    public void DealDailyChallengeBasedOnDescriptionDate(KDRDealDescription description, bool replayLatestIfAllComplete)
    {
        // The invariant culture makes 3/5/2024 the fifth of March on every device, the same form
        // in which KDRGoalStatEarnTrophy writes its date.
        if (DateTime.TryParse(description.dealInfo, System.Globalization.CultureInfo.InvariantCulture, out DateTime date)) DealDailyChallenge(date);
        else UI.WaitForServerTime(hasTime =>
        {
            DateTime now = KDRServerTimeManager.Now;
            List<DateTime> days = description.dealInfo == "Today" ? [now] : Challenges?.archives.GetNextAvailableDailyChallengeDates(now, now, count: 1) ?? [];
            // With no open day left and replayLatestIfAllComplete set, FirstOrDefault falls back
            // to now, so today's challenge is dealt again.
            if (hasTime && (days.Count > 0 || replayLatestIfAllComplete)) DealDailyChallenge(days.FirstOrDefault(now));
            else UI.ShowDailyChallengeNetworkNotAvailableMessageBox(null, DealNewRandomGame);
        });
    }

    private static void LoadChallengeForDay(DateTime day, Action<KDRDealBase> onLoaded, Action onFailed) => UI.WaitFor<KDRDealBase?>(
        answer =>
        {
            // The null answer ends the wait and leads to onFailed, just as a deal that could not
            // be had does.
            if (Challenges is null) answer(null);
            else Challenges.GetChallengeForDay(day, answer.Invoke);
        },
        deal =>
        {
            if (deal is null) onFailed();
            else onLoaded(deal);
        });

    private void DealLoadedChallenge(KDRDealBase deal, Action<bool>? callback)
    {
        UI.DismissDailyChallengesUI();
        // An earlier attempt at this day makes it a replay. Without a manager the comparison with
        // null is false, and the deal counts as new.
        DealGame(deal, isReplay: Challenges?.archives.GetNumTimesDealAttempted(deal.date, fromCurrentDeal: false) > 0);
        callback?.Invoke(true);
    }

    private void DealAfterVideo(KDRDealBase deal, string rvEntryPoint, Action<bool>? callback)
    {
        // The deal is already loaded at this point, so nobody watches a video for a day that then
        // cannot be dealt. A skipped or missing video shows its message first and then answers
        // false.
        if (KDRAdManager.IfEnabled is not { } ads) OnNoAd();
        else
        {
            ads.DisplayRewardedVideo(onRewarded: OnRewarded, onSkipped: () => KDRAdManager.ShowNoSkippingAdMessage(Decline), onNoAd: OnNoAd,
                parameters: new KDRRewardedAdEventParams(rvEntryPoint, "FutureDC_1", 1));
        }

        void OnRewarded()
        {
            // Spares the player an interstitial straight after the rewarded video.
            SetDontShowNextInterstitial();
            DealLoadedChallenge(deal, callback);
        }

        void OnNoAd() => KDRAdManager.ShowAdNotAvailableMessage(Decline);

        void Decline() => callback?.Invoke(false);
    }

    private void OnLoadDailyChallengeFailed(Action<bool>? onHandled) => UI.ShowDailyChallengeNetworkNotAvailableMessageBox(
        onNoDeal: () => onHandled?.Invoke(false),
        onDealRandom: () =>
        {
            UI.DismissDailyChallengesUI();
            DealNewRandomGame();
            // True here means that a game was dealt, although it is a random one and not the
            // challenge.
            onHandled?.Invoke(true);
        });

    private void DealClassicGameAfterChallenge()
    {
        if (winningDealCache?.HasCachedWinningDeals() == true)
        {
            DealNewWinningGame();
            return;
        }
        // Nothing is ready now, so the cache is filled for a later call and this player gets a
        // random game without waiting.
        winningDealCache?.FillCache();
        DealNewRandomGame();
    }
}
