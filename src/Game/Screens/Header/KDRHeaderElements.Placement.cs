/*
 * Places the header's two buttons and fades its values in or out, for the band as for the floating
 * form. The placement methods store one piece of state each, such as the handedness or the
 * floating place, and then call UpdateButtonPositions, which works out both places anew from all
 * of it. They can therefore be called in any order.
 */
namespace Game.Screens;

// where the two buttons stand
public sealed partial class KDRHeaderElements
{
    private const float FloatingStep = Metrics.RoundButton + Metrics.ButtonGap;

    private KDRHandedness currentHandedness = KDRHandedness.Right;
    private KDRLayout.LayoutOrientations swappedOrientations;
    private (Vector2 ScreenPoint, Vector2 Pivot)? floatingPlace;
    private KDRTweenerBase? statsTweener;

    public enum Configuration
    {
        TopBar,

        /// <summary>No band: the buttons stand where the table leaves room, and the values come only when asked for.</summary>
        Floating,
    }

    public Configuration configuration
    {
        get;
        set
        {
            // Stored first, because both calls below read it. Passing on the remembered wish hides
            // the values on a change to Floating, unless they were asked for.
            field = value;
            bannerBG.Active = value == Configuration.TopBar;
            SetStatsVisible(toggleStatsVisible, animate: false);
            UpdateButtonPositions();
        }
    }

    private bool toggleStatsVisible { get; set; }

    public void HandleHandednessChanged(KDRHandedness handedness)
    {
        currentHandedness = handedness;
        UpdateButtonPositions();
    }

    public void SwapButtonPositions(KDRLayout.LayoutOrientations orientations)
    {
        // Exclusive or: a second call with the same orientations undoes the first.
        swappedOrientations ^= orientations;
        UpdateButtonPositions();
    }

    public void SetFloatingButtonPosition(Vector2 screenPoint, PivotPreset pivot)
    {
        floatingPlace = (screenPoint, pivot.ToPivot());
        UpdateButtonPositions();
    }

    /// <summary>A band always shows its values.</summary>
    public void SetStatsVisible(bool show, bool animate)
    {
        toggleStatsVisible = show;
        // Stopped where it is, or the old fade would go on writing over the new opacity.
        statsTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        float goal = show || configuration == Configuration.TopBar ? 1 : 0;
        if (!animate) statsContainer.Opacity = goal;
        if (statsContainer.Opacity == goal) return;
        statsTweener = new KDRCanvasGroupAlphaTweener(statsContainer.Opacity, goal, statsContainer, Motion.Toolbar, easing: TweenEasing.IOSEaseInOut);
        statsTweener.Start();
    }

    /// <summary>The goals take the first place, which is the left one for right-handed players; without them the other button does.</summary>
    public void UpdateButtonPositions()
    {
        (RoundButton first, RoundButton second) = buttonSettings.Active ? (buttonSettings, buttonDealType) : (buttonDealType, buttonSettings);
        // Until a floating place is set, the buttons stand at the two ends even when floating.
        if (configuration == Configuration.Floating && floatingPlace is var (point, pivot))
        {
            Vector2 place = content.ScreenToLocal(point) - content.Rect.Centre;
            Place(first, Anchor.Centre, pivot, place);
            // With a pivot X of 1 the second button stands one step to the left, with 0 one step
            // to the right.
            Place(second, Anchor.Centre, pivot, place + new Vector2(pivot.X > 0 ? -FloatingStep : FloatingStep, 0));
            return;
        }
        bool isSwapped = (swappedOrientations & KDRUIManager.currentLayout.orientation) != 0;
        // Left-handed and swapped cancel out; either one alone exchanges the buttons.
        if (currentHandedness == KDRHandedness.Left != isSwapped) (first, second) = (second, first);
        Place(first, Anchor.Left, Anchor.Left.Middle, new(Metrics.HeaderButtonInset, 0));
        Place(second, Anchor.Right, Anchor.Right.Middle, new(-Metrics.HeaderButtonInset, 0));
    }

    private static void Place(RoundButton button, Anchor anchor, Vector2 pivot, Vector2 position) =>
        (button.Anchor, button.Pivot, button.AnchoredPosition) = (anchor, pivot, position);
}
