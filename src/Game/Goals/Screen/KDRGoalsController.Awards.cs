/*
 * Queues the celebration of paid goals as steps: set up, then scroll, tick and payment for each
 * goal, then the bonus, a new level or the end of the bar, and the reminder offer. The payments
 * wait in goalsProgressionDeltas in the same order; PayOut only peeks at the first and EndPayOut
 * removes it. What must last is done in the clean-ups, so SkipAwardShow can cancel steps without
 * losing it.
 */
using static Game.Goals.KDRGoal;

namespace Game.Goals;

// The celebration of paid goals. The experience counts already; each step's clean-up leaves the screen as if it had been watched.
public sealed partial class KDRGoalsController
{
    private const float SecondsUntilBonusFlies = 1.25f;

    /// <summary>
    /// Kept so that SkipAwardShow can tell this step apart: a question to the player is not part of
    /// the show to be cut.
    /// </summary>
    private KDRIWinningSequence? reminderStep;

    /// <summary>
    /// True from the set-up step until EndAwardShow, not yet while the steps are only queued.
    /// </summary>
    public bool awardSequenceRunning { get; private set; }

    /// <summary>Cuts the celebration short. A new level is still announced. Answers whether anything was cut.</summary>
    public bool SkipAwardShow()
    {
        KDRIWinningSequence? playing = sequencesQueue.currWinningSequence;
        if (sequencesQueue.Length == 0 || playing is null or KDRLevelUpSequence || playing == reminderStep) return false;

        LinkedList<KDRIWinningSequence> waiting = sequencesQueue.GetWinningSequences();
        KDRIWinningSequence[] cut = [.. waiting.Where(step => step.canBeSkipped)];
        // The playing step goes first and the rest follow in their order, because each paying
        // step's clean-up takes the front payment off the queue.
        playing.CancelSequence(performCallback: false, immediate: true);
        foreach (KDRIWinningSequence step in cut)
        {
            step.CancelSequence(performCallback: false, immediate: true);
            waiting.Remove(step);
        }
        while (waiting.First is { Value: not KDRLevelUpSequence }) waiting.RemoveFirst();

        // The steps that would have given back the buttons and the dimmed cards may be gone by
        // now, so both are done here.
        OnSequencesComplete();
        EndAwardShow();
        UI.CancelProgressionAnimations();
        sequencesQueue.PerformNextQueuedWinningSequence();
        // A level-up step hides the bar itself and still needs it.
        if (sequencesQueue.currWinningSequence is not KDRLevelUpSequence) UI.HideProgressionUI();
        return cut.Length > 0;
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // The running step may be heading for places from before the change, so it is skipped if
        // it allows that.
        if (!awardSequenceRunning || sequencesQueue.currWinningSequence is not { canBeSkipped: true }) return;
        // the next step waits until everything has its new place
        sequencesQueue.InsertAtFront(new KDRSequencableTimer(0, canBeSkipped: false, canBeAutoSkipped: false));
        sequencesQueue.SkipSequence();
    }

    private void AddGoalAwardAnimationToSequences(Func<int, KDRGoal?> goalAt)
    {
        // Filled in the order of goalViews but read by goalIndex below, so the view at position i
        // must have goalIndex i.
        KDRGoal?[] goals = [.. Elements.goalViews.Select(view => goalAt(view.goalIndex))];
        KDRGoalView[] awarded = [.. Elements.goalViews.Where(view => goals[view.goalIndex]?.currentGoalState == GoalState.Awarded)];
        bool hasBonus = KDRGoalsManager.CompletesTheDay(goals, GoalState.Awarded);
        // A copy, because the steps empty the queue before the level is announced.
        KDRProgressionDelta[] payments = [.. Goals.goalsProgressionDeltas];

        // With steps ahead, such as yesterday's cards turning over, the dimming waits for SetUp.
        if (sequencesQueue.Length == 0) DimOtherCards();
        AddStep(SetUp, canBeSkipped: false);
        foreach (KDRGoalView view in awarded) AddGoalSteps(view, goals[view.goalIndex]!, isLast: view == awarded[^1]);
        if (hasBonus) AddBonusStep();
        // Compares the first start with the last end, so payments from level 4 to 5 and from 5 to
        // 6 announce only level 6.
        if (payments is [var first, ..] && payments[^1].endingLevel > first.startingLevel)
        {
            sequencesQueue.Enqueue(new KDRLevelUpSequence(payments[^1].endingLevel)); // it needs the bar, and hides it
            AddStep(done => { KeepClicksAway(); done(); }, canBeSkipped: false); // a click may only have closed the new level
        }
        else AddStep(UI.HideProgressionUI, canBeSkipped: UI.tapToSkipEnabled);
        if (hasBonus) reminderStep = AddStep(OfferReminders, canBeSkipped: false);
        AddStep(done => { EndAwardShow(); done(); }, canBeSkipped: false);

        void DimOtherCards()
        {
            foreach (KDRGoalView view in Elements.goalViews.Except(awarded)) view.SetViewEnabled(false, animate: false);
        }

        void SetUp(Action done)
        {
            awardSequenceRunning = true;
            DimOtherCards();
            UI.ShowProgressionUI(withInteraction: false, done);
        }
    }

    private void AddGoalSteps(KDRGoalView view, KDRGoal goal, bool isLast)
    {
        int slot = view.goalIndex;
        AddStep(done => Elements.ScrollToGoalAtIndex(slot, animated: true, done), isInterrupted =>
        {
            if (isInterrupted) Elements.CancelScrollToGoalAtIndex(performCallback: true);
        });
        AddStep(done => Elements.AnimateGoalCompletion(slot, done), _ => Elements.SetGoalChecked(slot));
        // The goal counts as seen only in the clean-up, so watching and skipping leave the same
        // state. The last card stays lit until the bonus step or, without one, the end of the
        // show.
        AddStep(done => PayOut(view.coinIcon, done), _ =>
        {
            EndPayOut();
            goal.currentGoalState = GoalState.AwardedAndSeen;
            if (!isLast) view.SetViewEnabled(false, animate: true);
        });
    }

    private void AddBonusStep()
    {
        // Shared with the clean-up, which stops the timer so that no bonus flies after a cut
        // within the first 1.25 s.
        KDRTimerBase? wait = null;
        AddStep(done =>
        {
            foreach (KDRGoalView view in Elements.goalViews) view.SetViewEnabled(false, animate: true);
            Elements.bonus.AnimateBonusAchieved();
            wait = new KDRCountdownTimer(SecondsUntilBonusFlies, _ => PayOut(Elements.bonus.Gift, done)).Start();
        }, _ =>
        {
            wait?.Stop();
            Elements.bonus.CancelAnimateBonusAchieved();
            // Needed when the step is cut before it began, since no celebration has then switched
            // the band.
            Elements.bonus.SetBonusAchieved(true, animated: false);
            EndPayOut();
        });
    }

    private static void PayOut(Element from, Action done)
    {
        UI.CancelProgressionAnimations();
        // Without a payment the step must still report its end, or the queue would stand still.
        if (Goals.goalsProgressionDeltas.TryPeek(out KDRProgressionDelta? payment)) UI.StartProgressionAnimation(from, payment.expAdded, done);
        else done();
    }

    /// <summary>
    /// Run it once for each paying step; a second call would drop the next step's payment.
    /// </summary>
    private static void EndPayOut()
    {
        UI.CancelProgressionAnimations();
        Goals.DequeuePayment();
        UI.ReloadProgressionUI();
    }

    private static void OfferReminders(Action done)
    {
        UI.SetTapToSkipVisibility(false); // nothing is left to skip
        // If the prompt is shown it calls done itself; if not, the step has to end here.
        if (!Goals.notificationPrompt.AttemptToShow(done)) done();
    }

    private void EndAwardShow()
    {
        foreach (KDRGoalView view in Elements.goalViews) view.SetViewEnabled(true, animate: true);
        awardSequenceRunning = false;
    }
}
