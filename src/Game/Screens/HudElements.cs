namespace Game.Screens;

/// <summary>A piece that surrounds the table. It takes the place that <see cref="TableEdges"/> leaves for it in every window.</summary>
public abstract class HudElements : KDRMultiLayoutElementBase
{
    protected override void Enabled()
    {
        ScreenFit.Current.onScreenSizeChanged += FitToWindow;
        FitToWindow();
    }

    protected override void Disabled() => ScreenFit.Current.onScreenSizeChanged -= FitToWindow;

    protected abstract void FitToWindow();
}
