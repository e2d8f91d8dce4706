namespace Game.Screens;

/// <summary>A piece that surrounds the table. It takes the place that <see cref="TableEdges"/> leaves for it in every window.</summary>
public abstract class HudElements : KDRMultiLayoutElementBase
{
    protected override void Enabled()
    {
        ScreenFit.Current.Changed += FitToWindow;
        FitToWindow();
    }

    protected override void Disabled() => ScreenFit.Current.Changed -= FitToWindow;

    protected abstract void FitToWindow();
}
