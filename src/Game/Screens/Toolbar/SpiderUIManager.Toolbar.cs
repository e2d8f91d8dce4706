namespace Game.Screens;

// What the buttons of the toolbar do.
public sealed partial class SpiderUIManager
{
    /// <summary>Off while cards are dealt, until the rules are explained, from the last move of a won game to its results,
    /// and while a solution is shown.</summary>
    public bool IsToolbarButtonsActive() =>
        GameLogic is { gameState: KDRGameLogic.State.Normal, waitingForHowToPlayToShow: false }
        && !GameLogic.IsWaitingOnAnimationForGameWon() && !GameLogic.IsDoingWinningSequence() && !GameLogic.IsGameBeingReplayed();

    /// <summary>Who has sent the toolbar away by accident finds it with the back key, too.</summary>
    protected override void GoBack()
    {
        if (IsHUDSetToShow && !IsViewDisplayed()) SetToolbarShowing(true);
        else base.GoBack();
    }

    private void SetupToolbar()
    {
        Bind(KDRToolbarButtons.Settings, OnSettingButtonPressed);
        Bind(KDRToolbarButtons.Help, OnHelpButtonPressed);
        Bind(KDRToolbarButtons.Play, OnPlayButtonPressed);
        Bind(KDRToolbarButtons.Hint, OnHintButtonPressed);
        toolBar.SetPressReleaseToolbarButtonCallbacks(KDRToolbarButtons.Undo, OnUndoButtonPressed, OnUndoButtonRelease);

        void Bind(KDRToolbarButtons button, Action action) => toolBar.SetToolbarButtonCallback(button, () =>
        {
            if (IsToolbarButtonsActive()) action();
        });
    }

    private void UpdateToolbarButtons()
    {
        toolBar.SetInteractionWithToolbarButton(KDRToolbarButtons.Undo, GameLogic.CanPerformUndo());
        toolBar.SetInteractionWithToolbarButton(KDRToolbarButtons.Hint, GameLogic.CanCardsBeTouchedRightNow());
        if (GameLogic.ShouldGlowPlayButton() && !IsViewDisplayed()) toolBar.StartPlayButtonGlow();
        else toolBar.StopPlayButtonGlow();
    }

    /// <summary>Ctrl+Z is a short press of Undo.</summary>
    private void FollowUndoKey()
    {
        if (!Stage.Keyboard.IsControlHeld || !Stage.Keyboard.WentDown(Key.Z) || IsViewDisplayed()) return;
        OnUndoButtonPressed();
        OnUndoButtonRelease();
    }

    private void OnSettingButtonPressed() => ShowSettingsMenu();

    private void OnHelpButtonPressed() => ShowTutorialView();

    private void OnPlayButtonPressed() => ShowPlayMenu();

    private static void OnHintButtonPressed()
    {
        if (GameLogic.AttemptToShowOutOfMovesMessage()) return;
        GameLogic.PerformHints();
        KDRCoreAudioHooks.instance?.hintButtonSound.Play();
    }

    private void OnUndoButtonPressed()
    {
        if (!IsToolbarButtonsActive() || !Settings.unrestrictedUndoOption && GameLogic.isPlayfieldLocked) return;
        GameLogic.StartHoldUndoBehavior();
        GameLogic.PerformUndo();
    }

    private static void OnUndoButtonRelease() => GameLogic.StopHoldUndoBehavior();
}
