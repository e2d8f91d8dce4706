/*
 * Turns the cards from the old goals to the active ones as one step of the queue. FlipToNextGoals
 * starts a timer for each card and clears the old goals at once, so a second call finds nothing to
 * turn. When the step is interrupted, FinishFlipping fires the timers that are still waiting.
 */
namespace Game.Goals;

// From yesterday's goals to today's, one card after the other.
public sealed partial class KDRGoalsController
{
    private const float SecondsBetweenFlips = 0.5f;

    private readonly List<KDRTimerBase> flipGoalAnimCountdownTimers = [];

    private void OnNewGoalsReady()
    {
        Goals.EvaluateGoals(); // as when the screen opens
        AddFlipToSequences();
        // The new step is in the queue already, and the run in progress will come to it.
        if (sequencesQueue.IsSequencePlaying()) return;
        Elements.SetAllButtonsInteractable(false);
        sequencesQueue.BeginSequences(OnSequencesComplete);
    }

    private void AddFlipToSequences() => AddStep(FlipToNextGoals, isInterrupted =>
    {
        if (isInterrupted) FinishFlipping();
        flipGoalAnimCountdownTimers.Clear();
    });

    private void FlipToNextGoals(Action? onComplete)
    {
        if (!Goals.hasOldGoals)
        {
            onComplete?.Invoke();
            return;
        }
        Elements.ShowBonusProgress(Goals.GetActiveGoalAtIndex, animated: true);
        foreach (KDRGoalView view in Elements.goalViews)
        {
            // Only the last card carries the callback, so the step ends when that card has turned.
            Action? then = view == Elements.goalViews[^1] ? onComplete : null;
            // Slots 0, 1 and 2 start after 0, 0.5 and 1 s.
            flipGoalAnimCountdownTimers.Add(new KDRCountdownTimer(SecondsBetweenFlips * view.goalIndex, _ => Flip(view, then, alwaysDelay: true)).Start());
        }
        Goals.ClearOldGoals();
        Goals.DismissGoalToasts();
        UI.UpdateGoalsButtonBadgeIfNeeded();
    }

    /// <summary>Turns all cards that are still waiting, also when the step hasn't begun.</summary>
    private void FinishFlipping()
    {
        FlipToNextGoals(null);
        // Goes through a copy, because a callback may end the step, and its clean-up empties the
        // list.
        foreach (KDRTimerBase timer in flipGoalAnimCountdownTimers.ToArray())
            if (timer.currentState != KDRTimerBase.States.Stop) timer.StopAndCallCompleteDelegate();
    }

    private void Flip(KDRGoalView view, Action? onComplete = null, bool alwaysDelay = false) => Elements.ScrollToGoalAtIndex(
        view.goalIndex, animated: true, () => view.AnimateModelToNew(Goals.GetActiveGoalAtIndex(view.goalIndex), onComplete), alwaysDelay);
}
