/*
 * Turns the result of a won game into the results screen and handles the buttons on it.
 * ShowCongrats leaves an event level to ShowWonLevel; otherwise ShowResultsScreen builds the
 * screen from the deal and the result. Questions to the player are posted through AskOver, so they
 * come up only if their screen is still on top by then. The button handlers go through
 * OnEndGameFlowFinished before they move on to a menu, the daily challenges or the next deal.
 */
using Game.Weekly;

namespace Game.CardGame;

// After the show of a won game: the results, and where the player goes from there.
public abstract partial class KDRGameLogic
{
    /// <summary>A button without a label isn't shown.</summary>
    public readonly record struct ResultButton(string label, Action onPressed);

    /// <summary>
    /// Without a result or a deal nothing happens at all, and the UI isn't switched either. An
    /// event level ends after ShowWonLevel, so it gets neither this results screen nor the prompts
    /// that follow it.
    /// </summary>
    public virtual void ShowCongrats(KDRGameWonResult? result)
    {
        if (result is null || currDealBase is not { } deal) return;
        UI.SetUIForAfterGame(); // in whatever way the results are left, the buttons work again
        if (eventLevel is { } level)
        {
            ShowWonLevel(level);
            return;
        }
        AskOver(ShowResultsScreen(deal, result), OnCongratsScreenShown);
        UI.ShowHUD(true);
    }

    /// <summary>For players who don't want to see their results.</summary>
    public virtual void OnResultsScreenSkipped(bool showPlayMenu)
    {
        KDRAnalyticsManager.LogEvent(AnalyticsServices.Flurry, KDRAnalyticsKeys.CONGRATS_NOT_SHOWN);
        OnEndGameFlowFinished();
        UI.ShowHUD(true);
        if (!showPlayMenu) return;
        UI.ShowPlayMenu();
        // The prompts wait for the play menu here, as no results screen is there to carry them.
        // With showPlayMenu false the player isn't asked anything.
        AskOver(UI.playMenu, () => CheckForEndGamePrompts());
    }

    /// <summary>
    /// Also reached from OnResultsScreenSkipped, so it can run when no results were put on screen.
    /// Overrides should keep both calls, since the button handlers rely on them.
    /// </summary>
    public virtual void OnEndGameFlowFinished()
    {
        UI.DismissResultsUI();
        UI.SetUIForAfterGame();
    }

    public virtual void OnResultScreenDoneButtonPressed() => OnEndGameFlowFinished();

    public virtual void OnResultScreenCalendarButtonPressed()
    {
        OnEndGameFlowFinished();
        UI.ShowDailyChallengesUI();
    }

    protected abstract void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen);

    /// <summary>The left button and the right one.</summary>
    protected virtual ResultButton[] GetResultScreenButtonConfigs(KDRDealBase deal) =>
    [
        new(KDRLocalization.Get(LocKey.KDR.MENU), OnResultsScreenMenuButtonPressed),
        deal.type switch
        {
            KDRDealBase.Type.Daily => new(KDRLocalization.Get(LocKey.KDR.NEXT_DEAL), OnResultScreenDailyNextButtonPressed),
            KDRDealBase.Type.Numbered => new(KDRLocalization.Get(LocKey.KDR.NEXT_DEAL), OnResultScreenNewDealButtonPressed),
            _ => new(KDRLocalization.Get(LocKey.KDR.NEW_DEAL), OnResultScreenNewDealButtonPressed),
        },
    ];

    protected virtual void OnCongratsScreenShown()
    {
        CheckForEndGamePrompts();
        ShowAndroidNotificationPromptIfNeeded();
    }

    protected virtual void OnResultsScreenMenuButtonPressed()
    {
        OnEndGameFlowFinished();
        UI.ShowPlayMenu();
    }

    protected virtual void OnResultScreenNewDealButtonPressed()
    {
        OnEndGameFlowFinished();
        // Logged before DealNextGame, while currDealBase is still the deal that was won.
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.CONGRATS_NEW_DEAL, ("Type", GetGameModeTypeString(currDealBase)));
        SetLastKnownEntryPoint(DealEntryPoint.NextDeal);
        DealNextGame();
    }

    protected virtual void OnResultScreenDailyNextButtonPressed()
    {
        SetLastKnownEntryPoint(DealEntryPoint.NextDeal);
        // When this returns true the flow stops here: the results aren't dismissed and no deal
        // follows. The entry point has been set by then in either case.
        if (AttemptToOfferFutureDays()) return;
        OnEndGameFlowFinished();
        DealNextGame();
    }

    /// <summary>Before the screen is seen, which would only flash up below a question. The click that led here comes first, and answers
    /// none.</summary>
    private void AskOver(KDRIPresentableUIView screen, Action ask) => Stage.Post(() =>
    {
        if (UI.GetTopDisplayedView() == screen) ask();
    });

    private KDRResultsController ShowResultsScreen(KDRDealBase deal, KDRGameWonResult result)
    {
        KDRResultsController screen = UI.ShowResultsUI(performNewRecordAnimations: true);
        screen.SetResultIcon(GetCrownIcon(deal) ?? KDRResultIcons.Stars);
        // Both entries are read by index, so an override must return at least two; it drops a
        // button by leaving its label empty, not by returning a shorter array.
        ResultButton[] buttons = GetResultScreenButtonConfigs(deal);
        if (buttons[0].label != "") screen.SetupButtonOne(buttons[0].label, buttons[0].onPressed);
        if (buttons[1].label != "") screen.SetupButtonTwo(buttons[1].label, buttons[1].onPressed);
        SetUpLeaderboardButton(screen, deal, result);
        ShowPuzzleOnResults(deal, result, screen);
        // The derived class comes after the general setup and can replace what was set above; the
        // timed events, if their manager exists, have the last word.
        ConfigureResultsScreen(result, screen);
        KDRTimedEventLibraryManager.instance?.ConfigureResultsScreen(result, screen);
        return screen;
    }
}
