/*
 * Fills the deal buttons of the play menu with a new game and, where leagues are enabled, a
 * leagues game. ConfigurePlayMenuBeforeShowing runs when the menu is initialised and again at each
 * showing: it hides the deal buttons, then lets the tutorial or the default set-up turn on what it
 * needs through Offer. A press closes the menu and goes through AttemptForfeitWarningBeforeAction,
 * so a deal in progress is given up only after any question has been answered with yes.
 */
using static Game.Screens.PlayMenuButtons;

namespace Game.Competition;

// The play menu offers a relaxed game and a competitive one.
public abstract partial class ZRKUIManager
{
    private static readonly PlayMenuButtons[] DealButtons = [Multiplayer, DailyChallenge, NumberedDeal, RandomDeal, ReplayDeal, WinningDeal];

    public override void ShowPlayMenu(Action? onShown = null)
    {
        base.ShowPlayMenu(onShown);
        ConfigurePlayMenuBeforeShowing(); // last, to undo Spider's own choice of buttons
    }

    protected abstract KDRPlayMenuController BuildPlayMenuController();

    protected abstract void DealNewGameFromPlayMenu();

    /// <summary>
    /// Sealed, so a subclass supplies its menu through BuildPlayMenuController.
    /// </summary>
    protected sealed override KDRPlayMenuController CreatePlayMenu() => BuildPlayMenuController();

    protected override void InitPlayMenu()
    {
        base.InitPlayMenu();
        ConfigurePlayMenuBeforeShowing();
    }

    protected virtual bool IsTutorialGameActive() => Logic.IsTutorialDeal() && !Logic.IsGameCompleted();

    protected virtual bool AreNonTutorialPlayMenuFeaturesEnabled() => !IsTutorialGameActive();

    protected virtual void ConfigurePlayMenuBeforeShowing()
    {
        // Hidden first, because an offer of an earlier showing may no longer hold, such as
        // RandomDeal once a tutorial deal is active.
        foreach (PlayMenuButtons button in DealButtons) playMenu.SetPlayMenuButtonVisible(button, false);
        if (!AttemptToConfigureTutorialOnlyPlayMenuButtons()) ConfigureDefaultPlayMenuButtons();
    }

    protected virtual bool AttemptToConfigureTutorialOnlyPlayMenuButtons()
    {
        // False hands the choice to ConfigureDefaultPlayMenuButtons; true tells the caller that
        // the menu is complete.
        if (AreNonTutorialPlayMenuFeaturesEnabled()) return false;
        Offer(NumberedDeal, Texts.playMenuDuringFTUE, OnPlayMenuNewGamePressed);
        return true;
    }

    protected virtual void ConfigureDefaultPlayMenuButtons()
    {
        bool hasLeagues = ZRKLeaguesManager.IsLeaguesEnabled();
        Offer(NumberedDeal, hasLeagues ? Texts.playMenuRelaxedGame : Texts.playMenuNewGameWithoutCompetitive, OnPlayMenuNewGamePressed);
        if (hasLeagues) Offer(RandomDeal, Texts.playMenuCompetitiveGame, OnPlayMenuLeaguesPressed);
    }

    private void Offer(PlayMenuButtons button, LocString label, Action onPressed)
    {
        playMenu.SetPlayMenuButtonVisible(button, true);
        playMenu.SetPlayMenuButtonCallback(button, onPressed);
        // The button is already visible and wired by now, so a missing text costs it the title but
        // not its function.
        if (label.IsValid()) playMenu.SetTitle(button, label.Get());
        else KDRLogger.LogError($"LocString is not set for menu button: {button}");
    }

    private void OnPlayMenuNewGamePressed()
    {
        DismissPlayMenu();
        AttemptForfeitWarningBeforeAction(ForfeitWarningContext.PlayMenuNewGame, DealNewGameFromPlayMenu);
    }

    private void OnPlayMenuLeaguesPressed()
    {
        DismissPlayMenu();
        LeaguesAnalytics.Log(ZRKAnalyticsKeys.LEAGUES_BAR_CLICK);
        // The manager is read at the press, before the question is answered, so it must exist by
        // then.
        AttemptForfeitWarningBeforeAction(ForfeitWarningContext.PlayMenuLeagues, ZRKLeaguesManager.instance!.OpenLeaguesFromPlayMenu);
    }
}
