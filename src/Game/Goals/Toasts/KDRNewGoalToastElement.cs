/*
 * Plays a chain of steps on one Timeline: a wait, the text sliding in, a bounce of the icon, the
 * flight to the goals button, a bounce of the button and the badge. Each step starts the next from
 * its completion callback, and IfStillSeen breaks off the chain when another view will be showing.
 * The steps take about 3.77 seconds together, which fits into the 4 seconds that KDRGoalsManager
 * gives the toast. CleanUpAnimations ends every run, and ConfigToast makes the element visible
 * again.
 */
namespace Game.Goals;

/// <summary>After a while the text slides into the sign of the goals, which flies into their button and leaves a badge there.</summary>
public sealed class KDRNewGoalToastElement : KDRToastElement
{
    // in seconds
    private const float ANIMATION_DELAY = 2.35f, SLIDE_ANIMATION_DURATION = 1 / 3f;
    private const float CHECK_BOUNCE_ANIMATION_DURATION = 0.2333f, CHECK_RESET_ANIMATION_DURATION = 0.0333f;
    private const float POST_BOUNCE_DELAY = 0.05f, GO_TO_GOALBUTTON_ANIMATION_DURATION = 0.5f;
    private const float FADE_DELAY = 0.4f, FADE_DURATION = 0.1f;

    private const float LargestBounce = 1.35f, SmallestBounce = 0.8f;

    private readonly Element maskContainer;
    private readonly Timeline stage;
    private bool isGoalButtonInHeader;

    public KDRNewGoalToastElement()
    {
        stage = new(this);
        toastLabel.Anchor = Anchor.Left;
        // The label is anchored left in a clipping container, so narrowing the container hides the
        // text without squeezing it.
        maskContainer = toastRow.Add(new Element { Clips = true, PreferredHeight = Metrics.ToastHeight, Children = [toastLabel] });
    }

    private static KDRUIManager UI => KDRUIManager.instance!;

    private Element GoalButton => isGoalButtonInHeader
        ? UI.inGameHeader.GetSettingsButton()
        : UI.toolBar.currentlyDisplayedElement.GetToolbarButton(KDRToolbarButtons.Goals)!;

    public override void ConfigToast(KDRToastConfig config)
    {
        base.ConfigToast(config);
        // An earlier run leaves the toast transparent and its text slid in; both are undone here.
        clickableArea.Opacity = 1;
        Slide(0);
    }

    public void StartAnimatingAfterDelay(bool isGoalButtonInHeader)
    {
        this.isGoalButtonInHeader = isGoalButtonInHeader;
        stage.Play(ANIMATION_DELAY, null, IfStillSeen(DoSlideAnimation));
    }

    /// <summary>Ends the animation and leaves the toast unseen.</summary>
    public void CleanUpAnimations()
    {
        // Jumps to the last pose without calling the completion callback, so no further step
        // starts. A bounce thus ends at scale 1, and a flight ends at the button, from where the
        // toast's height is then reset.
        stage.Finish();
        clickableArea.Opacity = 0;
        UpdateToastYPosition();
    }

    protected override void SetToastImage(KDRToastConfig config) => toastIcon.Art = "icons/goals";

    /// <summary>
    /// The check runs when a step has ended, not when the callback is made.
    /// </summary>
    private Action IfStillSeen(Action next) => () => (UI.WillAnyViewBeShowing() ? CleanUpAnimations : next)();

    private void DoSlideAnimation() => stage.Play(SLIDE_ANIMATION_DURATION, seconds => Slide(seconds / SLIDE_ANIMATION_DURATION),
        IfStillSeen(() => DoBounceAnimation(toastIcon, IfStillSeen(DoMoveToGoalButtonAnimation))));

    /// <summary>
    /// At 0 the text has its full width. At 1 text and gap are gone, and the padding leaves a row
    /// as wide as the toast is high.
    /// </summary>
    private void Slide(float share)
    {
        maskContainer.PreferredWidth = toastLabel.Width * (1 - share);
        toastRow.Spacing = Metrics.IconGap * (1 - share);
        toastRow.Padding = new(float.Lerp(Metrics.RowPadding, (Metrics.ToastHeight - Metrics.Icon) / 2, share), 0);
    }

    private void DoBounceAnimation(Node target, Action then)
    {
        const float half = CHECK_BOUNCE_ANIMATION_DURATION / 2;
        // The three terms add up: 1 rises to 1.35 in the first half, falls to 0.8 in the second
        // and returns to 1 in the short reset.
        stage.Play(CHECK_BOUNCE_ANIMATION_DURATION + CHECK_RESET_ANIMATION_DURATION, seconds => target.Scale = 1
            + (LargestBounce - 1) * MathF.Pow(Timeline.Share(seconds, 0, half), 2)
            + (SmallestBounce - LargestBounce) * SlowingDown(Timeline.Share(seconds, half, half))
            + (1 - SmallestBounce) * Timeline.Share(seconds, 2 * half, CHECK_RESET_ANIMATION_DURATION), then);
    }

    private void DoMoveToGoalButtonAnimation()
    {
        UISounds.Play(hooks => hooks.newGoalsFlyUp);
        Vector3 start = clickableArea.WorldPosition;
        // Measured from the icon but applied to the whole toast, so that the icon lands on the
        // button's centre.
        Vector3 way = GoalButton.ToWorld(new(GoalButton.Rect.Centre, 0)) - toastIcon.WorldPosition;
        // Bends the curve: for a way of (200, 400) the middle point lies at (50, 300) from the
        // start for the header, and at (150, 100) for the toolbar.
        Vector3 bend = isGoalButtonInHeader ? new(0.25f, 0.75f, 1) : new(0.75f, 0.25f, 1);
        var path = new KDRBezierCurve(start, start + way * bend, start + way);
        stage.Play(POST_BOUNCE_DELAY + GO_TO_GOALBUTTON_ANIMATION_DURATION, seconds =>
        {
            clickableArea.WorldPosition = path[SlowingDown(Timeline.Share(seconds, POST_BOUNCE_DELAY, GO_TO_GOALBUTTON_ANIMATION_DURATION))];
            // Fading runs from 0.4 to 0.5 seconds, so the toast is gone just before the flight
            // ends at 0.55.
            clickableArea.Opacity = 1 - Timeline.Share(seconds, FADE_DELAY, FADE_DURATION);
        }, () => DoBounceAnimation(GoalButton, IfStillSeen(BadgeAndEndAnimation)));
    }

    private void BadgeAndEndAnimation()
    {
        if (isGoalButtonInHeader) UI.inGameHeader.SetBadgeVisibleForSettingsButton(true);
        else UI.toolBar.ShowBadge(KDRToolbarButtons.Goals, true);
        CleanUpAnimations();
    }

    /// <summary>
    /// Starts fast and ends gently: half the time covers 0.75 of the way.
    /// </summary>
    private static float SlowingDown(float share) => share * (2 - share);
}
