namespace Game.Customize;

/// <summary>The puzzle in progress, the completed ones, and the next one behind its lock.</summary>
public sealed class KDRPuzzleGalleryController() : ScreenController<KDRPuzzleGalleryElements>(() => new())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.LoadContentForType(onPreviewSet: Dismiss));
    }

    public override void ViewWasDismissed()
    {
        ForEachLayout(elements => elements.CleanupResources());
        base.ViewWasDismissed();
    }
}
