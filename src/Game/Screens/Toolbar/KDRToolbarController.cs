namespace Game.Screens;

/// <summary>The buttons below the table. It knows nothing of the game: others say what a button does and when it can be
/// used.</summary>
public sealed class KDRToolbarController() : KDRMultiLayoutUI<KDRToolbarElements>(() => new()), KDRIPersistentUI
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.FitToWindow());
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(elements => elements.FitToWindow());
    }

    public void SetToolbarButtonCallback(KDRToolbarButtons button, Action callback) => ForEachLayout(elements =>
    {
        if (elements.GetToolbarButton(button) is { } found) found.Clicked = callback;
    });

    public void SetPressReleaseToolbarButtonCallbacks(KDRToolbarButtons button, Action press, Action release) => ForEachLayout(elements =>
    {
        if (elements.GetToolbarButton(button) is not { } found) return;
        found.Pressed = _ => press();
        found.Released = _ => release();
    });

    public void SetInteractionWithToolbarButton(KDRToolbarButtons button, bool interactable)
    {
        foreach (KDRToolbarElements elements in GetInstancedLayouts())
            if (elements.GetToolbarButton(button) is { } found) found.Interactable = interactable;
    }
}
