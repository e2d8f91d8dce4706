namespace Game.Screens;

/// <summary>The buttons below the table. It knows nothing of the game: others say what a button does, when it can be used
/// and when it calls for a press.</summary>
public sealed class KDRToolbarController() : KDRMultiLayoutUI<KDRToolbarElements>(() => new()),
    KDRIPersistentUI, KDRIHandednessChangedHandler
{
    public void HandleHandednessChanged(KDRHandedness handedness) =>
        ForEachLayout(elements => elements.HandleHandednessChanged(handedness));

    /// <summary>What was last asked for; the toolbar may still be on its way.</summary>
    public bool IsToolbarShowing() => currentlyDisplayedElement.toggleContainer.isShowing;

    /// <summary>Slides out of the window or back. Called again meanwhile, it reports only the end of the later call.</summary>
    public void ToggleToolbar(Action? onCompletion = null) =>
        currentlyDisplayedElement.toggleContainer.SetVisibility(!IsToolbarShowing(), onComplete: onCompletion);

    public void SetToolbarButtonCallback(KDRToolbarButtons button, Action callback) => ForEachLayout(elements =>
    {
        if (elements.GetToolbarButton(button) is { } found) found.Clicked = callback;
    });

    /// <summary>For a button that works as long as it is held.</summary>
    public void SetPressReleaseToolbarButtonCallbacks(KDRToolbarButtons button, Action press, Action release) =>
        ForEachLayout(elements =>
        {
            if (elements.GetToolbarButton(button) is not { } found) return;
            found.Pressed = _ => press();
            found.Released = _ => release();
        });

    public void SetInteractionWithToolbarButton(KDRToolbarButtons button, bool interactable)
    {
        for (int i = 0; i < GetInstancedLayouts().Count; i++)
            if (GetInstancedLayouts()[i].GetToolbarButton(button) is { } found) found.Interactable = interactable;
    }

    public void StartPlayButtonGlow() => ForEachLayout(elements => elements.playButton.CallsForPress = true);

    public void StopPlayButtonGlow() => ForEachLayout(elements => elements.playButton.CallsForPress = false);
}
