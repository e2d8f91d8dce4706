/*
 * Decides which buttons around the table are shown and which react. Locking works for the whole
 * HUD, for one bar or for a single toolbar button, and later calls override earlier ones, so wide
 * calls come before narrow ones. Visibility is worked out anew from the current deal and game
 * state.
 */
using Game.Goals;

namespace Game.UI;

// Which buttons around the table are shown and can be pressed. What is locked here stays locked until it is unlocked here.
public abstract partial class KDRUIManager
{
    public virtual void SetUIButtonInteraction(bool allow) => SetHUDButtonInteraction(allow);

    public void SetHUDButtonInteraction(bool allow)
    {
        SetToolBarButtonInteraction(allow);
        SetHeaderButtonInteraction(allow);
        foreach (IToolbarCompanion companion in toolbarCompanions) companion.SetButtonsInteraction(allow);
    }

    public virtual void SetToolBarButtonInteraction(bool allow) => toolBar.SetInteractionWithAllToolbarButtons(allow);

    public void SetToolBarButtonInteraction(KDRToolbarButtons button, bool allow) => toolBar.SetInteractionWithToolbarButton(button, allow);

    public virtual void SetHeaderButtonInteraction(bool allow) => inGameHeader.SetButtonsInteraction(allow);

    public virtual void SetToolBarButtonsForAfterGame()
    {
        // Unlocks everything first and then locks the two exceptions; in the reverse order this
        // call would unlock Undo and Hint again.
        SetHUDButtonInteraction(true);
        SetToolBarButtonInteraction(KDRToolbarButtons.Undo, false);
        SetToolBarButtonInteraction(KDRToolbarButtons.Hint, false);
    }

    public virtual void ShowDealBasedToolbarButtons()
    {
        // Null without a game or a deal. It then equals neither type, so both deal buttons are
        // hidden.
        KDRDealBase.Type? type = KDRGameManagerBase.instance?.gameLogicBase.currDealBase?.type;
        toolBar.ShowToolbarButton(KDRToolbarButtons.Winning, type == KDRDealBase.Type.Winning);
        toolBar.ShowToolbarButton(KDRToolbarButtons.DailyChallenge, type == KDRDealBase.Type.Daily);
        toolBar.ShowToolbarButton(KDRToolbarButtons.Goals, KDRGoalsManager.IsGoalsEnabled());
        UpdateAutoCompleteToolbarButtonVisibility();
    }

    /// <summary>Who has declined to have the game finished for him finds the offer in the place of Undo.</summary>
    public virtual void UpdateAutoCompleteToolbarButtonVisibility()
    {
        // Without a game this is false, so Undo is shown.
        bool isOffered = KDRGameManagerBase.instance?.gameLogicBase.declinedAutoComplete == true;
        toolBar.ShowToolbarButton(KDRToolbarButtons.Undo, !isOffered);
        toolBar.ShowToolbarButton(KDRToolbarButtons.AutoComplete, isOffered);
        // Only the offer's own lock is set. Undo keeps its lock, so it stays locked when this runs
        // after SetToolBarButtonsForAfterGame.
        SetToolBarButtonInteraction(KDRToolbarButtons.AutoComplete, isOffered);
    }

    public virtual void RefreshToolbarButtons()
    {
        toolBar.UpdateCrossPromoTrayOpenedPosition();
        // The table is laid out again only once the game is initialized; before that only the tray
        // position is updated.
        if (KDRGameManagerBase.instance is { isInitialized: true } game) game.gameLogicBase.UpdateLayout();
    }

    public virtual void StartPlayButtonGlow() => toolBar.StartPlayButtonGlow();

    public virtual void StopPlayButtonGlow() => toolBar.StopPlayButtonGlow();
}
