/*
 * Chooses the moments at which the stuck prompt is tried, and shows the explanations of the
 * crowns. Hints, asked for or automatic, meet in OnHintOrAutoHintTriggered, which either tries the
 * prompt or ends the run of failed hints. A repeated deal comes in by
 * AttemptToShowStuckPromptOnDeal. The crown prompts wait on two flags, which are cleared on
 * showing.
 */
using static Game.Daily.KDRDailyChallengeStuckPrompt;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

// When the player is offered the solution, and when his crowns are explained.
public abstract partial class KDRDailyChallengesManager
{
    private const int NUM_REPLAYS_FOR_STUCK_PROMPT = 2, NUM_CONSECUTIVE_FAILED_HINTS_FOR_STUCK_PROMPT = 3;

    private int numConsecutiveFailedHints;
    private bool needsToSeeNonJeweledPrompt, needsToShowNonPerfectPrompt;

    public KDRDailyChallengeStuckPrompt stuckPrompt { get; } = new();

    /// <summary>
    /// Set by stuckPrompt.Show. While it is true, stuckPrompt.ShouldShow refuses every trigger.
    /// </summary>
    public bool hasShownStuckPromptThisDeal { get; set; }

    /// <summary>
    /// The attempt comes last because it shows the box; all conditions before it only read.
    /// </summary>
    public bool AttemptToShowStuckPromptOnDeal() =>
        currentDailyChallengeIsReplay && CurrentChallenge is { } deal && !Logic.IsGameBeingReplayed()
        && archives.GetNumTimesDealAttempted(deal.date, fromCurrentDeal: true) >= NUM_REPLAYS_FOR_STUCK_PROMPT
        && !archives.HasChallengeBeenCompleted(deal.date) && stuckPrompt.AttemptToShow(Trigger.Replay);

    public void ResetFailedHintsCounter() => numConsecutiveFailedHints = 0;

    public bool AttemptToShowLateCrownPrompt(DateTime date)
    {
        // A day that already has the jeweled crown leaves the flag set, so the explanation waits
        // for a later call with another day.
        if (!needsToSeeNonJeweledPrompt || archives.GetStatusForDay(date).IsJeweled) return false;
        ShowNonJeweledCrownPrompt();
        return true;
    }

    public bool AttemptToShowNonPerfectCrownPrompt(DateTime date)
    {
        if (!needsToShowNonPerfectPrompt || !doesGameSupportPerfectGames || archives.GetStatusForDay(date).IsPerfect) return false;
        ShowNonPerfectCrownPrompt();
        return true;
    }

    public void ShowNonJeweledCrownPrompt()
    {
        // Cleared on showing, so later attempts return false until the flag is set again.
        needsToSeeNonJeweledPrompt = false;
        Explain(Ask(LocKey.KDR.JEWELED_CROWN_PROMPT_TITLE, LocKey.KDR.JEWELED_CROWN_PROMPT_TEXT, MessageBoxPictures.Challenges));
    }

    public void ShowNonPerfectCrownPrompt()
    {
        needsToShowNonPerfectPrompt = false;
        Explain(Ask(LocKey.KDR.DAILY_CHALLENGE_PERFECT_POPUP_TITLE, LocKey.KDR.DAILY_CHALLENGE_PERFECT_POPUP_BODY, MessageBoxPictures.PerfectCrowns));
    }

    /// <summary>A hint has found nothing.</summary>
    protected virtual void CheckForStuckPrompt(bool isAutoHint)
    {
        // The ordinary attempt comes first for both kinds of hint. The counter below moves only
        // for hints that the player asked for, and its == lets the override come once in a run. If
        // the ordinary rule refuses throughout, failures 1 and 2 show nothing, 3 tries the
        // override and 4 doesn't.
        bool isShown = stuckPrompt.AttemptToShow(Trigger.Hint);
        if (!isAutoHint && ++numConsecutiveFailedHints == NUM_CONSECUTIVE_FAILED_HINTS_FOR_STUCK_PROMPT && !isShown) stuckPrompt.AttemptToShow(Trigger.HintOverride);
    }

    private void OnHintRequested() => OnHintOrAutoHintTriggered(isAutoHint: false);

    private void OnAutoHintTriggered() => OnHintOrAutoHintTriggered(isAutoHint: true);

    private void OnHintOrAutoHintTriggered(bool isAutoHint)
    {
        if (CurrentChallenge is null) return;
        // Only a useful hint that the player asked for ends the run; an automatic one leaves the
        // counter as it is.
        if (Logic.hintManagerBase.numUsefulMoves == 0) CheckForStuckPrompt(isAutoHint);
        else if (!isAutoHint) ResetFailedHintsCounter();
    }

    private void Explain(KDRMessageBoxController box)
    {
        box.First(LocKey.KDR.JEWELED_CROWN_PROMPT_DISMISS_BUTTON, ButtonColor.Blue).Show();
        // Keeps the offer of reminders away for 24 hours, so that it doesn't follow closely on
        // this explanation.
        notificationPrompt.ForbidPromptUntilDate(KDRDateTime.Now.AddDays(1));
    }
}
