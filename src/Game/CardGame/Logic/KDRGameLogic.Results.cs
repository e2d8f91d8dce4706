namespace Game.CardGame;

// After the show of a won game: the results, and where the player goes from there.
public abstract partial class KDRGameLogic
{
    private bool showedAfterGamePrompt; // one in a run of the program is enough

    public void ShowCongrats(KDRGameWonResult result)
    {
        KDRResultsController screen = UI.ShowResultsUI(performNewRecordAnimations: true, OnCongratsScreenShown);
        screen.SetResultIcon(KDRResultIcons.Stars);
        screen.SetupButtonOne(KDRLocalization.Get(LocKey.KDR.MENU), OnResultsScreenMenuButtonPressed);
        screen.SetupButtonTwo(KDRLocalization.Get(LocKey.KDR.NEW_DEAL), OnResultScreenNewDealButtonPressed);
        ConfigureResultsScreen(result, screen);
    }

    /// <summary>For players who don't want to see their results.</summary>
    public void OnResultsScreenSkipped(bool showPlayMenu)
    {
        OnEndGameFlowFinished();
        if (showPlayMenu) UI.ShowPlayMenu(() => CheckForEndGamePrompts());
    }

    protected abstract void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen);

    protected void OnEndGameFlowFinished() => UI.DismissResultsUI();

    /// <summary>Answers whether the player was asked something.</summary>
    protected virtual bool CheckForEndGamePrompts() => showedAfterGamePrompt = showedAfterGamePrompt || ShowAfterGamePrompts();

    /// <summary>At most one question of all that may be due.</summary>
    protected virtual bool ShowAfterGamePrompts() => false;

    private void OnCongratsScreenShown() => CheckForEndGamePrompts();

    private void OnResultsScreenMenuButtonPressed()
    {
        OnEndGameFlowFinished();
        UI.ShowPlayMenu();
    }

    private void OnResultScreenNewDealButtonPressed()
    {
        OnEndGameFlowFinished();
        SetLastKnownEntryPoint(DealEntryPoint.NextDeal);
        DealNextGame();
    }
}
