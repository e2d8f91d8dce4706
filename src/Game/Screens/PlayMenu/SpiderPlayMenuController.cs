namespace Game.Screens;

/// <summary>In a small, low window a cross closes the menu.</summary>
public sealed class SpiderPlayMenuController : KDRPlayMenuController
{
    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        bool isLow = currentLayout is { device: KDRLayout.LayoutDevices.Phone, orientation: KDRLayout.LayoutOrientations.Landscape };
        ForEachLayout(layout => layout.SetUsingSmallCloseButton(isLow));
    }

    /// <summary>Spiderette has a row of its own.</summary>
    protected override void AttachPlayMenuHeaderIfNeeded(KDRPlayMenuElements layout) { }
}
