/*
 * Builds the tray's row of buttons, sizes it to the toolbar and works out which buttons are in
 * view. The constructor makes one button per tray tag, and ShowReadyButtons later activates some
 * of them and lists those in activeCrossPromoButtons. IsInView takes an index into that list, so a
 * subclass has to call ShowReadyButtons before it asks. FitToToolbar runs whenever the tray is
 * given its open position.
 */
namespace Game.Services;

// What is on a tray: a row of buttons, five of which are seen at a time.
public partial class KDRCrossPromoTray
{
    protected const int ButtonsInView = 5;
    protected const float AutoScrollSeconds = 1;

    private const float SeenShare = 0.75f, FullRateSeconds = 0.2f;

    public KDRCrossPromoTray()
    {
        (Anchor, Height) = (Anchor.Bottom, KDRCrossPromoButton.ButtonHeight + Metrics.GroupGap);
        // The buttons keep the order of TrayTags, and ShowReadyButtons applies its limit to that
        // order. They have to exist before the row below takes them as children.
        crossPromoButtons = [.. KDRCrossPromoManager.TrayTags.Select(tag => new KDRCrossPromoButton(tag))];
        scrollView = new ScrollView
        {
            Anchor = Anchor.Fill, Horizontal = true, Vertical = false, Movement = ScrollMovement.Clamped,
            Content = scrollingContent = new Row { Align = Anchor.Top, StretchesAcross = false, Children = crossPromoButtons },
            Scrolled = OnScroll,
        };
        Add(trayContentContainer = new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.ToolbarCorner, Tone = Tones.Surface, Shadow = Shadows.Button, TakesInput = true, Active = false,
            Children = [scrollView],
        });
    }

    public IReadOnlyList<KDRCrossPromoButton> crossPromoButtons { get; }

    protected Box trayContentContainer { get; }

    protected ScrollView scrollView { get; }

    protected Row scrollingContent { get; }

    protected List<KDRCrossPromoButton> activeCrossPromoButtons { get; } = [];

    /// <summary>
    /// Tells a scroll by the player's hand from one that a tweener makes.
    /// </summary>
    protected bool IsHeldByPlayer => Stage.Pointer.Phase is PointerPhase.Began or PointerPhase.Held && IsScreenPointOnTray(Stage.Pointer.Position);

    public static void LogTrayScroll() => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.TRAY_SCROLL);

    /// <summary>Of the first so many, those that have a promotion.</summary>
    protected void ShowReadyButtons(int limit)
    {
        for (int i = 0; i < crossPromoButtons.Count; i++) crossPromoButtons[i].Active = i < limit && crossPromoButtons[i].IsCrossPromoButtonReady();
        activeCrossPromoButtons.Clear();
        activeCrossPromoButtons.AddRange(crossPromoButtons.Where(button => button.Active));
    }

    /// <summary>Three quarters of an active button have come into view.</summary>
    protected bool IsInView(int index)
    {
        // The mark lies three quarters along the button, measured from the view's left edge. With
        // 8 buttons in a row of 800 and a view of 500, button 4 has its mark at 475 and is in
        // view, button 5 at 575 is not. At offset 80 button 5 moves to 495 and comes in, while
        // button 0 drops to -5 and is out.
        float mark = (index + SeenShare) / activeCrossPromoButtons.Count * scrollingContent.Width - scrollView.Offset.X;
        return mark > 0 && mark < scrollView.Width;
    }

    /// <summary>Back to the first button, from a share of the row's width or from its end.</summary>
    protected KDRTweenerBase CreateAutoScroll(float share, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null) => new KDRAnchoredPositionTweener(
        new(-AutoScrollStart(share), 0), Vector2.Zero, scrollingContent, AutoScrollSeconds, easing: TweenEasing.QuadOut, onComplete: onComplete);

    /// <summary>
    /// The cap keeps the start within the scrollable range: half of a row of 800 is 400, but if
    /// Hidden.X is 300 the scroll starts at 300.
    /// </summary>
    protected float AutoScrollStart(float share) => Math.Min(share * scrollingContent.Width, scrollView.Hidden.X);

    protected virtual void OnScroll(Vector2 position) => KDRGameManagerBase.instance?.ResetFrameRateLimiterTimer(FullRateSeconds);

    private void FitToToolbar()
    {
        Width = scrollingContent.MinWidth = TableEdges.Current.ToolbarWidth;
        // A toolbar of 500 gives buttons of 100, so a sixth active button makes the row wider than
        // the view.
        foreach (KDRCrossPromoButton button in crossPromoButtons) button.MinWidth = button.PreferredWidth = Width / ButtonsInView;
    }
}
