/*
 * Fills a queue of steps when the screen is about to show, and starts it once the screen has come
 * in. The buttons are off meanwhile; OnSequencesComplete turns them on again, or the failsafe in
 * DoUpdate if the steps take too long. Goals that arrive while the screen is open add a flip to
 * the same queue. Set shouldAwardGoalsIfNeeded before the screen is shown, because ViewWillBeShown
 * reads it to choose the steps.
 */
using System.Text;
using Game.Winning;
using static Game.Goals.KDRGoal;

namespace Game.Goals;

/// <summary>Shows the day's goals. What has happened since the player last looked is played first, step by step: paid goals are
/// celebrated, and yesterday's cards turn over to today's.</summary>
public sealed partial class KDRGoalsController() : PopupController<KDRGoalsElements>(() => new())
{
    // seconds after which the buttons work again, whatever has become of the steps
    private const int FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_AWARD = 15, FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_DEFAULT = 6;

    private readonly RefreshCountdown countdown = new();
    private readonly StringBuilder timeLeftSB = new();
    private readonly string timeLeftLabelString = KDRLocalization.Get(LocKey.KDR.TIME_LEFT) + " ";
    /// <summary>
    /// No real value is negative, so the first update always writes the label.
    /// </summary>
    private int prevTimeLeftSeconds = -1;
    /// <summary>
    /// Null when nothing is being counted down.
    /// </summary>
    private float? secondsToFailsafe;

    /// <summary>Celebrates the goals that were just paid.</summary>
    public bool shouldAwardGoalsIfNeeded { get; set; }

    public Action? delOnDoneButtonPressed { get; set; }

    public KDRWinningSequenceQueue sequencesQueue { get; } = new();

    /// <summary>The goals are explained before anything happens to them.</summary>
    public bool BeginsWithTutorial =>
        !Goals.hasEverShownGoalsTutorial && !Goals.hasOldGoals && !(shouldAwardGoalsIfNeeded && Goals.IsAnyCurrentGoalAwarded());

    private KDRGoalsElements Elements => currentlyDisplayedElement;

    private static KDRGoalsManager Goals => KDRGoalsManager.instance!;

    private static KDRUIManager UI => KDRUIManager.instance!;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Elements.buttonDone.Clicked = HandleDoneButtonClicked;
        Elements.infoButton.Clicked = () => UI.ShowGoalsTutorialPopup();
        foreach (KDRGoalView view in Elements.goalViews)
        {
            view.buttonPlay.Clicked = () => HandlePlayButtonClicked(view.goalIndex);
            view.buttonSkip.Clicked = () => HandleSkipButtonClicked(view.goalIndex);
        }
        // Fills the label before the first frame, with no time passed.
        UpdateTimeLeftLabel(0);
    }

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        Goals.DismissGoalToasts();
        if (UI.tapToSkipEnabled) UI.DismissWinAnimationCollectionPopup();
        bool awardsOld = shouldAwardGoalsIfNeeded && Goals.IsAnyOldGoalAwarded();
        bool awardsCurrent = shouldAwardGoalsIfNeeded && Goals.IsAnyCurrentGoalAwarded();
        bool awards = awardsOld || awardsCurrent;
        // looksSo is true only if a celebration or a flip is coming, not for a mere scroll or the
        // tutorial.
        Elements.SetAllButtonsInteractable(false, looksSo: awards || Goals.hasOldGoals);

        // The order matters: yesterday's paid goals are celebrated while their cards still show,
        // then the cards turn over, and only then can today's be celebrated on them.
        if (awardsOld) AddGoalAwardAnimationToSequences(Goals.GetOldGoalAtIndex);
        if (Goals.hasOldGoals) AddFlipToSequences();
        if (awardsCurrent) AddGoalAwardAnimationToSequences(Goals.GetActiveGoalAtIndex);
        // With awards, the skip buttons are hidden and neither the tutorial nor the scroll is
        // queued.
        if (awards) Array.ForEach(Elements.goalViews, view => view.buttonSkip.Active = false);
        else AddStep(Goals.hasEverShownGoalsTutorial ? ScrollToNextRelevantGoal : UI.ShowGoalsTutorialPopup);

        secondsToFailsafe = awards ? FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_AWARD : FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_DEFAULT;
        // ViewWillBeDismissed takes this back; the two must stay a pair, or a dismissed screen
        // would go on queuing flips.
        Goals.onNewGoalsReady.Subscribe(OnNewGoalsReady);
    }

    public override void ViewWasShown()
    {
        if (!sequencesQueue.IsSequencePlaying()) sequencesQueue.BeginSequences(OnSequencesComplete); // else new goals came as it slid in
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        // The label follows real time, while the failsafe below counts game time.
        UpdateTimeLeftLabel(timeVals.deltaRealTime);
        sequencesQueue.DoUpdate(timeVals);
        secondsToFailsafe -= timeVals.deltaGameTime;
        // Null is not <= 0 either, so this also returns when no failsafe is running, and the
        // buttons are switched on just once.
        if (secondsToFailsafe is not <= 0) return;
        secondsToFailsafe = null;
        Elements.SetAllButtonsInteractable(true);
    }

    public override void ViewWillBeDismissed()
    {
        Goals.onNewGoalsReady.Unsubscribe(OnNewGoalsReady);
        // Without the completion, since OnSequencesComplete would switch the buttons on again
        // while the screen leaves. New goals were unsubscribed first, so no flip can be queued
        // after this.
        sequencesQueue.CancelAllSequences(performComplete: false);
        Elements.SetAllButtonsInteractable(false, looksSo: false);
        UI.UpdateGoalsButtonBadgeIfNeeded();
    }

    public void OnSequencesComplete()
    {
        if (!Elements.buttonDone.Interactable) UI.FadeFromPresentPicture(Motion.PanelIn); // or it would light up at a stroke
        Elements.SetAllButtonsInteractable(true);
        UI.SetTapToSkipVisibility(false);
    }

    /// <summary>
    /// The action is handed the callback that ends its step and has to see that it is called. The
    /// clean-up is told whether the step was interrupted.
    /// </summary>
    private KDRSequenceableAction AddStep(Action<Action> action, Action<bool>? cleanUp = null, bool canBeSkipped = true)
    {
        var step = new KDRSequenceableAction(action, cleanUp, canBeSkipped, canBeAutoSkipped: false);
        sequencesQueue.Enqueue(step);
        return step;
    }

    private void ScrollToNextRelevantGoal(Action onComplete)
    {
        // A goal in progress goes before a reached one, whatever their slots.
        KDRGoalView? next = First(GoalState.InProgress) ?? First(GoalState.Achieved);
        // The pattern leaves out both null and slot 0. The scroll gets no callback, so the step
        // ends at once and the buttons needn't wait for it.
        if (next is { goalIndex: > 0 }) Elements.ScrollToGoalAtIndex(next.goalIndex, animated: true);
        onComplete();

        KDRGoalView? First(GoalState state) => Array.Find(Elements.goalViews, view => view.model?.currentGoalState == state);
    }

    private void UpdateTimeLeftLabel(float realSeconds)
    {
        // Cuts off the fraction, so 59.9 shows as 59, and stops at 0 when the refresh is overdue.
        // The text is built anew only when the whole second changes.
        int seconds = (int)Math.Max(0, countdown.Advance(realSeconds, Goals.nextGoalRefreshTime));
        if (seconds == prevTimeLeftSeconds) return;
        prevTimeLeftSeconds = seconds;
        KDRLocalization.AppendTimeStringHours(seconds, timeLeftSB.Clear().Append(timeLeftLabelString));
        Elements.SetTimeLeftSB(timeLeftSB);
    }
}
