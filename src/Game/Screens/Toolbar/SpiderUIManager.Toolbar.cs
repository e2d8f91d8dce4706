/*
 * Connects the toolbar's buttons to the game. SetupToolbar gives them their actions, mostly
 * wrapped by BehindToolbarGate, which asks IsToolbarButtonsActive at the moment of the press.
 * UpdateToolbarButtons goes the other way and carries the game's state to the bar: which buttons
 * are of use, whether the ground is solid and whether Play glows. Undo works by press and release
 * and checks for itself.
 */
using Game.Services;

namespace Game.Screens;

// What the buttons of the toolbar do.
public partial class SpiderUIManager
{
    /// <summary>
    /// The answer of the last UpdateToolbarButtons, kept so that the glow is touched only when it
    /// changes.
    /// </summary>
    private bool wasStuckOrOver;

    protected virtual bool IsUndoButtonOfUse => GameLogic.CanPerformUndo();

    /// <summary>Off while cards are dealt, until the rules are explained, from the last move of a won game to its results,
    /// and while a solution is shown.</summary>
    public bool IsToolbarButtonsActive() =>
        GameLogic is { gameState: KDRGameLogic.State.Normal, waitingForHowToPlayToShow: false }
        && !GameLogic.IsWaitingOnAnimationForGameWon() && !GameLogic.IsDoingWinningSequence() && !GameLogic.IsGameBeingReplayed();

    /// <summary>Help stands in the place of More Games where there are none to show.</summary>
    public override void RefreshToolbarButtons()
    {
        toolBar.UpdateCrossPromoTrayOpenedPosition(); // the bar keeps its size, so the table needs no new layout
        if (!toolBar.IsCrossPromoTrayReady()) toolBar.ForceAllCrossPromoTraysClosed();
        // A tray that is ready is enough to keep More Games, even without a page, because a press
        // then opens the tray.
        bool showsHelp = !KDRGameManagerBase.HasMoreGamesPage && !toolBar.IsCrossPromoTrayReady();
        toolBar.ShowToolbarButton(KDRToolbarButtons.Help, showsHelp);
        toolBar.ShowToolbarButton(KDRToolbarButtons.MoreGames, !showsHelp);
    }

    /// <summary>The goals live in the header.</summary>
    public override void ShowDealBasedToolbarButtons()
    {
        base.ShowDealBasedToolbarButtons();
        // Follows the base call, so that the button ends up hidden whatever that call does with
        // it.
        toolBar.ShowToolbarButton(KDRToolbarButtons.Goals, false);
        UpdateHeaderButtonsVisibility();
    }

    private void SetupToolbar()
    {
        Bind(KDRToolbarButtons.Settings, OnSettingButtonPressed);
        Bind(KDRToolbarButtons.MoreGames, OnMoreGamesButtonPressed);
        Bind(KDRToolbarButtons.Help, OnHelpButtonPressed);
        Bind(KDRToolbarButtons.Play, OnPlayButtonPressed);
        Bind(KDRToolbarButtons.Hint, OnHintButtonPressed);
        Bind(KDRToolbarButtons.AutoComplete, OnAutoCompleteButtonPressed);
        toolBar.SetToolbarButtonCallback(KDRToolbarButtons.DailyChallenge, BehindToolbarGate(() => ShowDailyChallengesUI()));
        toolBar.SetToolbarButtonDisabledCallback(KDRToolbarButtons.MoreGames, BehindToolbarGate(ToolbarAnalytics.MoreGamesPressedWhileDisabled));
        toolBar.SetPressReleaseToolbarButtonCallbacks(KDRToolbarButtons.Undo, OnUndoButtonPressed, OnUndoButtonRelease);
        toolBar.currentlyDisplayedElement.handle.Clicked = () => SetToolbarShowing(true);
        RefreshToolbarButtons();

        // The action runs first, then the analytics. The gate encloses both, so a press that it
        // stops isn't counted either.
        void Bind(KDRToolbarButtons button, Action action) =>
            toolBar.SetToolbarButtonCallback(button, BehindToolbarGate(action + (() => ToolbarAnalytics.Pressed(button))));
    }

    /// <summary>
    /// The test runs at each press and not when the button is bound, since the game's state changes
    /// in between.
    /// </summary>
    private Action BehindToolbarGate(Action action) => () =>
    {
        if (IsToolbarButtonsActive()) action();
    };

    /// <summary>Never unlocks what a caller has locked, and leaves the glow alone until the game's own wish changes.</summary>
    private void UpdateToolbarButtons()
    {
        KDRToolbarElements bar = toolBar.currentlyDisplayedElement;
        bar.undoButton.IsOfUse = IsUndoButtonOfUse;
        bar.hintButton.IsOfUse = GameLogic.CanCardsBeTouchedRightNow();
        (bar.IsSolid, bar.TableColor) = (GameLogic.gameState == KDRGameLogic.State.Dealing, GameLogic.playfield.background.footColor);
        // The handle appears only once the bar is away: while it slides, the toolbar can't be
        // toggled.
        bar.handle.Active = IsHUDSetToShow && !toolBar.IsToolbarShowing() && toolBar.CanToggleToolbar();
        bool isStuckOrOver = GameLogic.ShouldGlowPlayButton() && !IsViewDisplayed();
        // Only a change gets past this line. A view that opens over a lost game makes the answer
        // false and stops the glow; once it closes, the answer is true again and the glow starts
        // anew.
        if (isStuckOrOver == wasStuckOrOver) return;
        wasStuckOrOver = isStuckOrOver;
        if (isStuckOrOver) StartPlayButtonGlow();
        else StopPlayButtonGlow();
    }

    private void OnSettingButtonPressed()
    {
        ShowSettingsMenu();
        HandleSettingsAnalytics();
    }

    private void OnMoreGamesButtonPressed()
    {
        // A ready tray takes precedence over the page. Toggling it also clears the badge, both on
        // the button and in the manager.
        if (toolBar.IsCrossPromoTrayReady())
        {
            toolBar.ToggleCrossPromoTray();
            toolBar.RemoveBadgeFromMoreGames();
            KDRCrossPromoManager.instance?.ClearCrossPromoBadge();
            return;
        }
        KDRGameManagerBase.ShowMoreGamesPopup();
        UISounds.Play(hooks => hooks.defaultButtonTapSound);
    }

    private static void OnHelpButtonPressed() => SpiderGameManager.AsGM!.ShowHowToPlay();

    private static void OnAutoCompleteButtonPressed() => GameLogic.StartAutoComplete();

    private void OnPlayButtonPressed()
    {
        toolBar.RemoveBadgeFromPlayButton();
        // Also drops the stored wish, so unlocking the buttons later doesn't bring the glow back.
        StopPlayButtonGlow();
        ShowPlayMenu();
    }

    private static void OnHintButtonPressed()
    {
        // Once the message that no moves are left has been shown, there is neither a hint nor its
        // sound.
        if (GameLogic.AttemptToShowOutOfMovesMessage()) return;
        GameLogic.PerformHints();
        KDRCoreAudioHooks.instance?.hintButtonSound.Play();
    }

    private void OnUndoButtonPressed()
    {
        // An inactive toolbar stops undo in any case, a locked playfield only while
        // unrestrictedUndoOption is off.
        if (!IsToolbarButtonsActive() || !Settings.unrestrictedUndoOption && GameLogic.isPlayfieldLocked) return;
        GameLogic.StartHoldUndoBehavior();
        GameLogic.PerformUndo();
    }

    /// <summary>
    /// Not gated, so a hold ends even if the toolbar became inactive meanwhile. The count is reset
    /// last, so it still stands while the analytics are logged.
    /// </summary>
    private static void OnUndoButtonRelease()
    {
        GameLogic.StopHoldUndoBehavior();
        GameLogic.LogUndoAnalytics();
        GameLogic.ResetNumCardsUndoneThisUndoSequence();
    }
}
