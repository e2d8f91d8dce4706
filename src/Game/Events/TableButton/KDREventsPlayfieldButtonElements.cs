/*
 * Shows the round event button with its icon and timer, in a group that rests on the toolbar or on
 * the mini bottom bar as the rules decide. UpdateLayout puts the group in its place at once, while
 * OnToolbarToggled lets it glide there. Both take the goal from PlaceFor and first end a running
 * glide, so that a single writer moves the group. The button starts inactive and is laid out when
 * SetButtonVisible shows it.
 */
using Game.EventArt;

namespace Game.Events;

public class KDREventsPlayfieldButtonElements : HudElements
{
    private const float DiscSize = 184, MedallionSize = 164, TimerRoom = 52, HighlightedScale = 1.04f;
    private const float GroupHeight = Metrics.ToolbarMargin + TimerRoom + DiscSize;

    private readonly IEventButtonRules rules;
    private readonly Element groupContainer;
    private readonly KDREventIconWidget iconWidget;
    /// <summary>
    /// Set only while a glide runs. The tween comes from a pool, so both ways of ending it drop the
    /// reference.
    /// </summary>
    private KDRTweenerBase? toggleAnimation;

    public KDREventsPlayfieldButtonElements(IEventButtonRules rules)
    {
        this.rules = rules;
        constrainToSafeArea = true;
        groupContainer = Add(new Element { Anchor = Anchor.FillBottom, Height = GroupHeight });
        var face = new Element
        {
            Anchor = Anchor.Fill,
            Children =
            [
                new Box { Anchor = Anchor.Fill, Radius = DiscSize, Color = Tones.Surface.Light, Shadow = Shadows.Button },
                iconWidget = new KDREventIconWidget(MedallionSize),
            ],
        };
        playfieldButton = groupContainer.Add(new MedallionButton(face) { Size = new(DiscSize), Active = false, Children = [face] });
        iconWidget.timerLabel.Pivot = new(0.5f, 1.1f);
    }

    public KDRLongPressButton playfieldButton { get; }

    /// <summary>
    /// Room is needed on both sides of the toolbar. With margins of 10 each, a side takes 10 + 184
    /// + 10 = 204, so the canvas must be at least 408 wider than the toolbar.
    /// </summary>
    public static bool FitsBesideToolbar =>
        ScreenFit.CanvasSize.X - TableEdges.Current.ToolbarWidth >= 2 * (Metrics.ScreenMargin + DiscSize + Metrics.ToolbarMargin);

    private static KDRUIManager UI => KDRUIManager.instance!;

    private bool StandsOnToolbar => rules.ShouldPlayfieldButtonMatchToolbarHeight(KDRUIManager.currentLayout);

    public void SetIcon(EventPicture? icon) => iconWidget.SetIcon(icon);

    public void SetTimerText(string text)
    {
        iconWidget.SetTimerText(text);
        // The timer hides by comparing texts, so callers must pass exactly the localised
        // out-of-time string.
        iconWidget.SetTimerTextVisible(text != KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_OUT_OF_TIME));
    }

    public void SetButtonVisible(bool visible)
    {
        playfieldButton.Active = visible;
        // A hidden button ignores toolbar toggles, so its place may be stale by now.
        if (visible) UpdateLayout();
    }

    public float GetHeightAboveToolbar() => playfieldButton.Active && StandsOnToolbar ? GroupHeight : 0;

    public void UpdateLayout()
    {
        EndToggleAnimation();
        groupContainer.AnchoredPosition = PlaceFor(UI.toolBar.IsToolbarShowing());
        bool isAtLeft = rules.ShouldShowPlayfieldButtonOnRight(KDRUIManager.currentLayout, KDRGameManagerBase.instance!.IsRightHandMode());
        playfieldButton.Anchor = isAtLeft ? Anchor.TopLeft : Anchor.TopRight;
        playfieldButton.Pivot = new(0.5f);
        // The pivot is the centre, hence half a disc: with a screen margin of 10, the centre lies
        // 102 from the side and 92 below the group's top.
        playfieldButton.AnchoredPosition = new((isAtLeft ? 1 : -1) * (Metrics.ScreenMargin + DiscSize / 2), -DiscSize / 2);
    }

    public void OnToolbarToggled(bool isShowing)
    {
        // Ended before the position is read, so a toggle in mid-glide starts from where the group
        // is now.
        EndToggleAnimation();
        Vector2 goal = PlaceFor(isShowing);
        // The goal equals the present place when, for instance, the button doesn't stand on the
        // toolbar: both states then give the height of the mini bottom bar.
        if (!playfieldButton.Active || goal == groupContainer.AnchoredPosition) return;
        toggleAnimation = KDRAnchoredPositionTweener.GetPooledTween(groupContainer.AnchoredPosition, goal, groupContainer, Motion.Toolbar,
            easing: TweenEasing.IOSEaseInOut, onComplete: () => toggleAnimation = null);
        toggleAnimation.Start();
    }

    protected override void FitToWindow() => UpdateLayout();

    /// <summary>
    /// The elements already begin above the safe area, so its offset is taken off: a toolbar of 200
    /// with an offset of 34 gives 166.
    /// </summary>
    private Vector2 PlaceFor(bool isToolbarShowing) => new(0, isToolbarShowing && StandsOnToolbar
        ? UI.toolBar.GetHeight() - KDRUIManager.safeAreaBottomOffset
        : UI.GetMiniBottomBarHeight());

    private void EndToggleAnimation()
    {
        toggleAnimation?.Remove(tweenValueToEnd: false, callOnComplete: false);
        toggleAnimation = null;
    }

    /// <summary>Only its face shrinks under a press: the button itself would lose a click at its rim.</summary>
    private sealed class MedallionButton(Element face) : KDRLongPressButton
    {
        protected override void ShowState(ControlState state, bool instantly) =>
            face.Scale = state switch { ControlState.Pressed => Metrics.PressedScale, ControlState.Highlighted => HighlightedScale, _ => 1 };
    }
}
