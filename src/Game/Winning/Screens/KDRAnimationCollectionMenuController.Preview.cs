/*
 * Runs the preview of a collected animation on the real table while the list is faded out.
 * StartAnimationPreview borrows the table, lays an input shield over the screen and queues the
 * animation, which DoUpdate drives. The queue's end, a release on the shield or the back key leads
 * to StopAnimationPreview, which cancels the queue and fades the list in. The table itself goes
 * back only when the screen is dismissed, so several previews can follow one another.
 */
namespace Game.Winning;

// The screen stays on the stack while it can't be seen, so whatever lies below it stays away, too.
public sealed partial class KDRAnimationCollectionMenuController
{
    private const float PREVIEW_TRANSITION_DURATION = 0.2f, ReturnDelay = 0.1f, PreviewSeconds = 5;

    private readonly KDRWinningSequenceQueue previewSequenceQueue = new();
    private KDRTweenerBase? transition;
    /// <summary>
    /// Its presence is what marks a running preview, so it must be set and cleared together with
    /// one.
    /// </summary>
    private Element? shield;
    /// <summary>
    /// Game time since the last preview started; it runs on between previews and is reset by the
    /// next.
    /// </summary>
    private float previewElapsedTime;
    private Action? restoreHUD; // from the first preview on

    public bool previewAnimationRunning => shield is not null;

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        previewElapsedTime += timeVals.deltaGameTime;
        previewSequenceQueue.DoUpdate(timeVals);
    }

    private void StartAnimationPreview(KDRWinningAnimationObject chosen)
    {
        // A click during the fade back is refused as well, until the delay of 0.1 and the fade of
        // 0.2 seconds are over.
        if (previewAnimationRunning || transition is { tweenCompleted: false }) return;
        WinningAnalytics.Previewed(chosen.name);
        BorrowTable();
        shield = Add(new Element { Name = "Shield", Anchor = Anchor.Fill, TakesInput = true, Released = _ => HandleRelease() });
        StartPreviewModeTransition(showPreview: true, delay: 0);

        // The flags and the time limit are set before Initialize, so it can already go by them.
        // Skipping is left to the shield.
        KDRWinningAnimationBase animation = chosen.GetWinningAnimation();
        (animation.isDisplayingPreview, animation.canBeSkipped, animation.timeLimit) = (true, false, PreviewSeconds);
        animation.Initialize(Logic.GetShowTable());
        previewElapsedTime = 0;
        previewSequenceQueue.Enqueue(animation);
        previewSequenceQueue.BeginSequences(() => StopAnimationPreview(withTransition: true));
    }

    /// <summary>The second half of a double click doesn't end what the first one began.</summary>
    private void HandleRelease()
    {
        // A release after 0.15 seconds is ignored, one after 0.2 or more ends the preview.
        if (previewElapsedTime >= PREVIEW_TRANSITION_DURATION) SkipAnimationPreview();
    }

    /// <summary>The cards fade, as after a won game.</summary>
    private void SkipAnimationPreview()
    {
        // The picture is taken before the stop below cancels the animation that it shows.
        UI.FadeFromPresentPicture(Motion.PanelOut);
        StopAnimationPreview(withTransition: true);
    }

    private void StopAnimationPreview(bool withTransition)
    {
        if (!previewAnimationRunning) return;
        shield?.Destroy();
        // Cleared before the queue is cancelled, so a call that comes back here during the
        // cancelling returns at the check above.
        shield = null;
        previewSequenceQueue.CancelAllSequences(performComplete: false);
        StartPreviewModeTransition(showPreview: false, ReturnDelay);
        // The fade just started is brought to its end at once, which leaves the list fully
        // visible.
        if (!withTransition) transition?.Remove(tweenValueToEnd: true, callOnComplete: false);
    }

    private void StartPreviewModeTransition(bool showPreview, float delay)
    {
        transition?.Remove(tweenValueToEnd: false, callOnComplete: false);
        // Starting from the present opacity keeps an interrupted fade from jumping.
        transition = new KDRCanvasGroupAlphaTweener(currentlyDisplayedElement.Opacity, showPreview ? 0 : 1, currentlyDisplayedElement,
            PREVIEW_TRANSITION_DURATION, delay, showPreview ? TweenEasing.QuadIn : TweenEasing.QuadOut);
        transition.Start();
    }

    private void BorrowTable()
    {
        bool hadHUD = UI.IsHUDSetToShow;
        // Only the first preview's value counts. By the second, the HUD has been hidden below, and
        // hadHUD would wrongly be remembered as false.
        restoreHUD ??= () => UI.ShowHUD(hadHUD);
        Logic.playfieldBase.Active = true;
        Logic.hintManagerBase.ClearHints();
        Logic.PrepareCardsForWinningAnimationPreview();
        UI.ShowHUD(false);
        UI.SetSharedDimmerViewActive(false);
        UI.resultsScreenCrossPromoTray?.UpdateCrossPromoTrayVisibility(false);
    }

    /// <summary>
    /// Does nothing if no preview was started while the screen was open.
    /// </summary>
    private void GiveTableBack()
    {
        if (restoreHUD is null) return;
        Logic.ResetCardsAfterWinningAnimationPreview();
        restoreHUD();
        UI.SetSharedDimmerViewActive(true);
        UI.resultsScreenCrossPromoTray?.UpdateCrossPromoTrayVisibility(KDRResultsController.CurrentLayoutSupportsCrossPromoTray());
    }
}
