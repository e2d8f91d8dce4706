/*
 * Adds page dots, a one-time automatic scroll and per-opening impression counting to the sliding
 * tray. OnTrayWillOpen chooses the buttons and the row's starting place, and OnTrayOpen starts the
 * scroll if it is still due. Impressions wait for hasAutoScrolled, which the scroll's completion
 * sets, whether it ran out, was grabbed by the player or was cut off by closing.
 */
namespace Game.Services;

/// <summary>The toolbar's tray. When it holds more than is seen, it has dots, and shows so by scrolling once by itself.</summary>
public sealed class KDRCrossPromoTrayScrolling : KDRCrossPromoTray
{
    private const int MostButtonsOnTwoPages = 9;
    private const float AutoScrollShare = 0.5f;

    private readonly HashSet<KDRCrossPromoButton> seenCrossPromoButtons = [];
    private readonly PageDots pips;
    private KDRTweenerBase? autoscrollTweener;
    /// <summary>
    /// hasAutoScrolled lasts for the life of the tray, while hasSentAnalyticsEvent starts afresh at
    /// each opening.
    /// </summary>
    private bool hasAutoScrolled, hasSentAnalyticsEvent;
    private int pipCount;

    public KDRCrossPromoTrayScrolling() =>
        pips = trayContentContainer.Add(new PageDots { Anchor = Anchor.FillBottom, Height = Metrics.GroupGap, StretchesAcross = false });

    protected override void OnTrayWillOpen()
    {
        seenCrossPromoButtons.Clear();
        ShowReadyButtons(limit: Math.Max(ButtonsInView, Manager.GetNumberOfHighPriorityPromos()));
        // Up to 5 buttons get no dots, 6 to 9 get two, and 10 or more get three.
        pipCount = activeCrossPromoButtons.Count switch { > MostButtonsOnTwoPages => 3, > ButtonsInView => 2, _ => 0 };
        // With nothing to scroll the step counts as done, or TriggerImpressionsOnVisibleButtons
        // would wait for a scroll that has no use.
        hasAutoScrolled |= pipCount == 0;
        // Puts the row where the automatic scroll will begin, so it does not jump when the tray
        // has arrived.
        if (!hasAutoScrolled) scrollView.Offset = new(AutoScrollStart(AutoScrollShare), 0);
        else if (pipCount == 0 || Manager.ShouldTrayResetScrollPositionOnOpen(isResults: false)) scrollView.Offset = Vector2.Zero;
        SetActivePip(scrollView.Position);
    }

    protected override void OnTrayOpen()
    {
        hasSentAnalyticsEvent = false;
        if (hasAutoScrolled) return;
        autoscrollTweener = CreateAutoScroll(AutoScrollShare, onComplete: () =>
        {
            (autoscrollTweener, hasAutoScrolled) = (null, true);
            TriggerImpressionsOnVisibleButtons();
        });
        autoscrollTweener.Start();
    }

    /// <summary>
    /// The completion marks the scroll as done but counts no buttons, since IsTrayClosed is already
    /// true by now.
    /// </summary>
    protected override void OnTrayClose() => autoscrollTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);

    /// <summary>Each button counts once in an opening.</summary>
    protected override void TriggerImpressionsOnVisibleButtons()
    {
        if (!hasAutoScrolled || IsTrayClosed()) return;
        for (int i = 0; i < activeCrossPromoButtons.Count; i++)
            if (IsInView(i) && seenCrossPromoButtons.Add(activeCrossPromoButtons[i])) activeCrossPromoButtons[i].ImpressionAction();
    }

    protected override void OnScroll(Vector2 position)
    {
        base.OnScroll(position);
        SetActivePip(position);
        if (IsHeldByPlayer)
        {
            // The row stays under the player's finger, and the completion lets counting begin. It
            // also clears the field, so later scrolls skip this call.
            autoscrollTweener?.Remove(tweenValueToEnd: false, callOnComplete: true);
            if (!hasSentAnalyticsEvent) LogTrayScroll();
            hasSentAnalyticsEvent = true;
        }
        TriggerImpressionsOnVisibleButtons();
    }

    /// <summary>
    /// With three dots, position 0.5 gives 1.5 and so dot 1; position 1 gives 3, which the cap
    /// brings back to dot 2.
    /// </summary>
    private void SetActivePip(Vector2 position) => pips.Show(Math.Min((int)(position.X * pipCount), pipCount - 1), pipCount);
}
