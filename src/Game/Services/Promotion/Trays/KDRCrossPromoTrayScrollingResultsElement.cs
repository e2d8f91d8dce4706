/*
 * Shows the promotions under the results and plays a scroll or a bounce once the tray has arrived.
 * The base class runs the slide and calls the hooks here; OnTrayOpen asks
 * resultsTrayOpenAnimSelector for the kind and builds a sequence for it. Which impressions count
 * is not decided here but by attemptPromoImpressionAction, which is asked by position in the row.
 * The sequence is cancelled when the tray closes or is destroyed.
 */
namespace Game.Services;

public enum ResultsTrayOpenAnimType { None, Scroll, Bounce }

public delegate ResultsTrayOpenAnimType ResultsTrayOpenAnimTypeSelector(KDRCrossPromoTrayScrollingResultsElement tray);

/// <summary>The tray under the results. When it has opened, its row scrolls in or its pictures bounce.</summary>
public sealed class KDRCrossPromoTrayScrollingResultsElement : KDRCrossPromoTray
{
    private const float AutoScrollShare = 0.25f, StartAnimDelay = 0.5f, ButtonAnimInBetweenDelay = 0.08f;

    private static readonly ButtonPulse Bounce = new(36, 16, 8, 0.2f, 0.15f, 0.1f, TweenEasing.QuadOut);

    /// <summary>
    /// Lies over the row and takes the input while the buttons bounce.
    /// </summary>
    private readonly Element inputBlocker;
    private KDRTweenSequenceController? openTweenSequenceController;

    public KDRCrossPromoTrayScrollingResultsElement() =>
        inputBlocker = trayContentContainer.Add(new Element { Anchor = Anchor.Fill, TakesInput = true, Active = false });

    /// <summary>Whether the button in this position may still count an impression.</summary>
    public required Func<int, bool> attemptPromoImpressionAction { get; init; }

    public Action? onUserInputScrollAction { get; init; }

    public bool overrideTrayWithToolbarPlacements { get; init; }

    public bool shouldAutoScroll { get; set; }

    public ResultsTrayOpenAnimTypeSelector resultsTrayOpenAnimSelector { get; set; } =
        tray => tray.shouldAutoScroll ? ResultsTrayOpenAnimType.Scroll : ResultsTrayOpenAnimType.None;

    public override void Init(Action? closeAllTrays)
    {
        // The flag also picks which opening the base class reports to the manager. With toolbar
        // placements it is false, the loop below finds nothing, and the tags stay as they are.
        trayIsForResultsScreen = !overrideTrayWithToolbarPlacements;
        foreach (KDRCrossPromoButton button in crossPromoButtons.Where(_ => trayIsForResultsScreen))
            button.Name = button.crossPromoTag = KDRCrossPromoManager.RESULTS_SCREEN_TAG_PREFIX + button.crossPromoTag;
        base.Init(closeAllTrays);
    }

    public void CancelOpenTweenSequence() => openTweenSequenceController?.CancelSequence(isUndo: false, callOnComplete: false);

    protected override void OnTrayWillOpen()
    {
        // Cancelling asks for no completion call, which is what otherwise switches the blocker
        // off, so each opening starts by doing so.
        inputBlocker.Active = false;
        ShowReadyButtons(limit: crossPromoButtons.Count);
        scrollView.Position = new(0, 1);
    }

    protected override void OnTrayOpen()
    {
        ResultsTrayOpenAnimType type = resultsTrayOpenAnimSelector(this);
        if (type == ResultsTrayOpenAnimType.None) return;
        openTweenSequenceController = new() { onSequenceCompleted = (_, _) => (openTweenSequenceController, inputBlocker.Active) = (null, false) };
        // A row of 800 starts this scroll at 200, or at the end of its range if that is nearer.
        if (type == ResultsTrayOpenAnimType.Scroll) openTweenSequenceController.AddTweener(CreateAutoScroll(AutoScrollShare));
        else AddBounces(openTweenSequenceController);
        openTweenSequenceController.StartSequence();
    }

    protected override void OnTrayClose() => CancelOpenTweenSequence();

    protected override void Destroying() => CancelOpenTweenSequence();

    protected override void TriggerImpressionsOnVisibleButtons()
    {
        if (!ActiveInTree) return;
        for (int i = 0; i < activeCrossPromoButtons.Count; i++)
            if (IsInView(i) && attemptPromoImpressionAction(i)) activeCrossPromoButtons[i].ImpressionAction();
    }

    protected override void OnScroll(Vector2 position)
    {
        base.OnScroll(position);
        TriggerImpressionsOnVisibleButtons();
        if (IsHeldByPlayer) onUserInputScrollAction?.Invoke();
    }

    private void AddBounces(KDRTweenSequenceController sequence)
    {
        inputBlocker.Active = true;
        // The buttons start one after another: the first after 0.5 seconds, the fifth after 0.5 +
        // 4 * 0.08 = 0.82. With fewer than five active buttons the loop stops at the last one.
        for (int i = 0; i < Math.Min(ButtonsInView, activeCrossPromoButtons.Count); i++)
            activeCrossPromoButtons[i].AnimateButtonPulse(sequence, Bounce, StartAnimDelay + i * ButtonAnimInBetweenDelay);
    }
}
