namespace Game.Screens;

/// <summary>A piece that surrounds the table. It takes the place that <see cref="TableEdges"/> leaves for it in every window.</summary>
public abstract class HudElements : KDRMultiLayoutElementBase
{
    /// <summary>The middle of the safe area, from the window's.</summary>
    protected static float SafeMiddle => (KDRUIManager.safeAreaLeftOffset - KDRUIManager.safeAreaRightOffset) / 2;

    protected override void Enabled()
    {
        ScreenFit.Current.onScreenSizeChanged += FitToWindow;
        FitToWindow();
    }

    protected override void Disabled() => ScreenFit.Current.onScreenSizeChanged -= FitToWindow;

    protected abstract void FitToWindow();
}
