namespace Game.Screens;

public partial class KDRToolbarController
{
    /// <summary>Null for what the toolbar doesn't hold.</summary>
    public ToolbarButton? GetToolbarButton(KDRToolbarButtons id) => currentlyDisplayedElement.GetToolbarButton(id);

    public void SetToolbarButtonCallback(KDRToolbarButtons id, Action? callback) => GetToolbarButton(id)?.Clicked = callback;

    public void SetToolbarButtonDisabledCallback(KDRToolbarButtons id, Action? callback) => GetToolbarButton(id)?.ClickedWhileDisabled = callback;

    /// <summary>For a button that works as long as it is held.</summary>
    public void SetPressReleaseToolbarButtonCallbacks(KDRToolbarButtons id, Action? press, Action? release)
    {
        if (GetToolbarButton(id) is { } button) (button.HoldBegan, button.HoldEnded) = (press, release);
    }

    /// <summary>A button that is switched off here stays off, whatever happens in the game, until it is switched on again.</summary>
    public void SetInteractionWithToolbarButton(KDRToolbarButtons id, bool interactable) => GetToolbarButton(id)?.IsAllowed = interactable;

    public void SetInteractionWithAllToolbarButtons(bool interactable)
    {
        for (KDRToolbarButtons id = 0; id < KDRToolbarButtons.Count; id++) SetInteractionWithToolbarButton(id, interactable);
        if (KDRGameManagerBase.instance?.gameLogicBase.IsPlayingMultiplayerMatch() == true)
            SetInteractionWithToolbarButton(KDRToolbarButtons.MoreGames, false);
        FlashPlayButton(shouldPlayButtonBeFlashing && interactable);
    }

    public void ShowToolbarButton(KDRToolbarButtons id, bool show) => GetToolbarButton(id)?.Active = show;

    public void MoveToolbarButtonToSpot(KDRToolbarButtons id, KDRToolbarButtons destination)
    {
        if (GetToolbarButton(destination) is { } spot) GetToolbarButton(id)?.SiblingIndex = spot.SiblingIndex;
    }

    /// <param name="art">Such as "icons/play".</param>
    public void SetPlayButtonSprite(string art) => currentlyDisplayedElement.playButton.Art = art;

    public void SetUndoButtonSprite(string art) => currentlyDisplayedElement.undoButton.Art = art;

    /// <summary>To be read before another one is set.</summary>
    public string GetDefaultUndoButtonSprite() => currentlyDisplayedElement.undoButton.Art;

    public void SetUndoButtonLabel(LocString text) => currentlyDisplayedElement.undoButton.Text = text.Get();
}
