/*
 * While enabled, adds the safe insets at the chosen edges to the padding of its parent group,
 * again at each change of screen size, and puts the old padding back when disabled.
 */
using static Game.UI.KDRSafeAreaOffset;

namespace Game.UI;

/// <summary>Widens the padding of the row, column or grid that it lies in by what covers the window's edges.</summary>
public sealed class KDRSafeAreaPadding(OffsetOptions paddingOptions, OffsetOptions invertPadding = OffsetOptions.None) : Node
{
    private Group? layoutGroup;
    /// <summary>
    /// Each update starts from this value, not from the current padding, so repeated calls don't
    /// add up: 10 with an inset of 40 gives 50 each time, or -30 at an inverted edge. Padding that
    /// the group is given after Created is overwritten.
    /// </summary>
    private Padding initialPadding;

    public void UpdateSafeArea() => layoutGroup?.Padding = Widen(initialPadding, ScreenFit.Current.SafeInsets, paddingOptions, invertPadding);

    protected override void Created()
    {
        layoutGroup = Parent as Group;
        if (layoutGroup is null) KDRLogger.LogError($"No layout group attached to object {Parent?.Name}, unable to adjust padding");
        else initialPadding = layoutGroup.Padding;
    }

    protected override void Enabled()
    {
        ScreenFit.Current.onScreenSizeChanged += UpdateSafeArea;
        // Size changes while it was disabled did not reach it.
        UpdateSafeArea();
    }

    protected override void Disabled()
    {
        ScreenFit.Current.onScreenSizeChanged -= UpdateSafeArea;
        layoutGroup?.Padding = initialPadding;
    }
}
