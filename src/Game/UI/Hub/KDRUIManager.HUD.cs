namespace Game.UI;

// What surrounds the table comes and goes together.
public abstract partial class KDRUIManager
{
    private bool isTableCovered;

    public KDRToolbarController toolBar { get; }

    public KDRHeaderController inGameHeader { get; }

    /// <summary>Null while the player plays himself.</summary>
    public KDRReplayController? replayController { get; private set; }

    /// <summary>What was last asked for.</summary>
    public bool IsHUDSetToShow { get; private set; } = true;

    /// <summary>Header, toolbar and what belongs to them. Dances and solutions are shown without them. The results lie on the bare
    /// table: what shall be shown meanwhile comes when they leave.</summary>
    public virtual void ShowHUD(bool show)
    {
        IsHUDSetToShow = show;
        if (show && IsResultsUIShowing()) return;
        if (show) SetHUDActive(true);
        Action? onHidden = show ? null : () => SetHUDActive(IsHUDSetToShow);
        if (toolBar.IsToolbarShowing() != show) toolBar.ToggleToolbar(onHidden, toggleStatContainer: show);
        else if (!show && isLandscape) inGameHeader.SetStatsContainerVisiblity(false, animate: true);
        inGameHeader.SetHeaderVisibility(show, animated: true, onHidden);
        FadeTableauBackgrounds(show);
        KDRGameManagerBase.instance?.gameLogicBase.hintManagerBase.SetCardHighlightVisibility(show);
        RefreshToolbarCompanions();
        TellCompanionsToolbarToggled();
    }

    public void ShowWaitingHUD()
    {
        if (IsHUDSetToShow) ShowHUD(true);
    }

    /// <summary>The callback comes only when something changes.</summary>
    public virtual void SetToolbarShowing(bool show, Action? onComplete = null)
    {
        if (toolBar.IsToolbarShowing() != show) ToggleToolbar(onComplete);
    }

    public virtual void ToggleToolbar(Action? onCompleted = null)
    {
        RefreshToolbarCompanions();
        toolBar.ToggleToolbar(onCompleted);
        TellCompanionsToolbarToggled();
    }

    /// <summary>Fits buttons and header to the deal in play.</summary>
    public virtual void ShowDealBasedUI()
    {
        ShowDealBasedToolbarButtons();
        ShowDealBasedHeaderContent();
        RefreshToolbarCompanions();
    }

    public virtual void SetUIForAfterGame()
    {
        SetToolBarButtonsForAfterGame();
        ShowDealBasedUI();
        KDRGameManagerBase.instance?.gameLogicBase.hintManagerBase.ClearCardHighlights();
    }

    public virtual void FadeTableauBackgrounds(bool show) { }

    public virtual void ResetHUDHeaderValues() { }

    /// <summary>The caller says what the controls do.</summary>
    public virtual KDRReplayController ShowReplayControls()
    {
        replayController ??= InstantiateMultiLayoutUI(() => new KDRReplayController());
        replayController.Active = !isTableCovered;
        persistentViews.Add(replayController);
        return replayController;
    }

    public virtual void HideReplayControls()
    {
        if (replayController is not null) persistentViews.Remove(replayController);
        replayController?.Destroy();
        replayController = null;
        ShowHUD(true);
        ResetHUDHeaderValues();
    }

    protected void SetHUDActive(bool active)
    {
        toolBar.Active = inGameHeader.Active = active && !isTableCovered;
        if (active) persistentViews.UnionWith([toolBar, inGameHeader]);
        else persistentViews.ExceptWith([toolBar, inGameHeader]);
    }

    private void ShowDealBasedHeaderContent() => inGameHeader.SetHeaderContentMode(
        KDRGameManagerBase.instance?.gameLogicBase.HasObjectiveToShow == true
            ? KDRHeaderController.HeaderContentMode.Objective
            : KDRHeaderController.HeaderContentMode.Stats);
}
