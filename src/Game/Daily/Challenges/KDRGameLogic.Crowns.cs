/*
 * Adds the daily challenge to the course of a game: marking a day as viewed and attempted,
 * recording its win, and choosing the prompts, victory sequences and icon that follow.
 * GetGameWonDailyChallengeResults writes the win to the archive and works out which crown and
 * trophy it brought. The prompts and sequences read that outcome from dailyChallengeResults, so it
 * has to be set for the current win before they run. Deals of other types pass through with
 * nothing added.
 */
using Game.Daily;

namespace Game.CardGame;

// What a challenge adds to the steps of a deal, a move and a win.
public abstract partial class KDRGameLogic
{
    /// <summary>Of the last win.</summary>
    public KDRDailyChallengeResults dailyChallengeResults { get; private set; } = KDRDailyChallengeResults.Nothing;

    /// <summary>A game that was begun on its day is on time, however long it takes.</summary>
    protected virtual KDRDailyChallengeStatus GetDailyChallengeStatusForResult(KDRDealBase deal, KDRGameWonResult result) =>
        Challenges?.lastDailyChallengeDealtAtTime.Date <= deal.date ? KDRDailyChallengeStatus.CompletedOnTime : KDRDailyChallengeStatus.CompletedLate;

    /// <summary>Records the win. A day brings its crown only once.</summary>
    protected virtual KDRDailyChallengeResults GetGameWonDailyChallengeResults(KDRDealBase deal, KDRGameWonResult result)
    {
        if (deal.type != KDRDealBase.Type.Daily || Challenges is not { } manager) return KDRDailyChallengeResults.Nothing;
        // This and the next trophy are read before SetDataForDay. Afterwards the day would count
        // as completed, and no win would bring a crown.
        bool wasCompleted = manager.archives.HasChallengeBeenCompleted(deal.date);
        KDRDailyChallengeTrophyType nextTrophy = manager.archives.GetNextTrophyForMonth(deal.date);
        KDRDailyChallengeStatus status = GetDailyChallengeStatusForResult(deal, result);
        manager.SetDataForDay(deal.date, status, result.score, result.time, result.moves);
        manager.RefreshNotifications();
        manager.RemoveDealFromCache(deal);
        manager.FillCache();
        // A repeated win is still recorded and the cache still renewed, but there is no crown to
        // celebrate a second time.
        if (wasCompleted) return KDRDailyChallengeResults.Nothing;
        // The trophy is found by comparison. If Bronze was next before the win and Silver is next
        // after it, Bronze has just been earned; if the next one is unchanged, the win brought
        // only a crown.
        return new(status, manager.archives.GetNextTrophyForMonth(deal.date) == nextTrophy ? KDRDailyChallengeTrophyType.None : nextTrophy);
    }

    protected static bool AttemptToShowChallengeReminder() => Challenges?.inGameReminder.AttemptToShow() == true;

    /// <summary>What there is to say about the crown, and then the offer of reminders.</summary>
    protected bool AttemptToShowPromptsAfterChallenge() =>
        currDealBase is { type: KDRDealBase.Type.Daily } deal && Challenges is { } manager
        && (dailyChallengeResults.DidEarnCrown && (manager.AttemptToShowLateCrownPrompt(deal.date) || manager.AttemptToShowNonPerfectCrownPrompt(deal.date))
            || manager.notificationPrompt.AttemptToShow());

    protected virtual bool AttemptToShowFeatureIntroPrompts() => GameManager.AttemptToShowDailyChallengeIntroPrompt();

    private static void MarkChallengeViewed(KDRDealBase deal)
    {
        if (deal.type != KDRDealBase.Type.Daily || Challenges is not { } manager) return;
        // OnGameDealt uses this flag to decide whether the stuck prompt still counts as shown for
        // the deal.
        manager.currentDailyChallengeIsReplay = KDRDailyChallengesManager.IsChallengeInProgress(deal.date);
        manager.archives.MarkChallengeViewed(deal.date);
    }

    private void MarkChallengeAttempted()
    {
        // Replaying the game on the table is not a further attempt at its day.
        if (currDealBase is { type: KDRDealBase.Type.Daily } deal && !IsGameBeingReplayed()) Challenges?.archives.MarkChallengeAttempted(deal.date);
    }

    private void AddChallengeSequences(List<KDRIWinningSequence> steps, KDRDealBase deal)
    {
        // A day won before has Nothing as its result and gets no sequence. The trophy comes after
        // the crown that completed it.
        if (deal.type != KDRDealBase.Type.Daily || !dailyChallengeResults.DidEarnCrown) return;
        steps.Add(UI.CreateCrownVictorySequence(deal));
        if (dailyChallengeResults.DidEarnTrophy) steps.Add(UI.CreateTrophyVictorySequence(deal));
    }

    /// <summary>
    /// Null stands for no icon, for ordinary deals and where there is no manager.
    /// </summary>
    private static KDRResultIcons? GetCrownIcon(KDRDealBase deal) =>
        deal.type == KDRDealBase.Type.Daily && Challenges is { } manager ? KDRResultsElements.DailyChallengeStatusToIcon(manager.archives.GetStatusForDay(deal.date)) : null;
}
