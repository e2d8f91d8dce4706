/*
 * Opens the two kinds of leaderboard popup and starts the replay of a deal's solution from them.
 * The header and results buttons log their press, then pass the deal in play to the overridable
 * handler, which gathers the texts for ShowLeaderboardForWinningDeal. That method and
 * ShowLocalLeaderboard both begin with CreateLeaderboard, fill the popup, pause the gameplay timer
 * and only then show the view. The popup's solution button leads to OnSMHTWButtonPressed, which
 * closes the views in the way before the replay starts.
 */
using Game.Competition;

namespace Game.UI;

// The ways into the leaderboards, and from there to a deal's solution.
public abstract partial class KDRUIManager
{
    /// <summary>
    /// A null deal gives null on the left of the comparison, and so false.
    /// </summary>
    public static bool CanShowLeaderboard(KDRDealBase? deal) => deal?.CanViewLeaderboard() == true;

    public static string[] GetLocalLeaderboardNames() =>
    [
        KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_ALL_TIME_TAB),
        KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_MONTH_TAB),
        KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_WEEK_TAB),
    ];

    /// <summary>The tabs of a deal's boards: first play, score, moves.</summary>
    public virtual string[] GetLeaderboardNames() =>
    [
        KDRLocalization.Get(LocKey.KDR.FIRST_PLAY_LEADERBOARD),
        KDRLocalization.Get(LocKey.KDR.BEST_SCORE_LEADERBOARD),
        KDRLocalization.Get(LocKey.KDR.FEWEST_MOVES_LEADERBOARD),
    ];

    /// <summary>What the player's own result is called under each of them.</summary>
    public virtual string[] GetYourBestHeaders() =>
        [KDRLocalization.Get(LocKey.KDR.YOUR_SCORE), KDRLocalization.Get(LocKey.KDR.YOUR_SCORE), KDRLocalization.Get(LocKey.KDR.YOUR_MOVES)];

    /// <summary>
    /// The deal is not used here; it is passed for overrides whose title depends on it.
    /// </summary>
    public virtual string GetLeaderboardHeader(KDRDealBase deal) => KDRLocalization.Get(LocKey.KDR.LEADERBOARD);

    /// <summary>
    /// A daily deal is named by its date, any other by its number. An override of this method that
    /// does not call the base also bypasses the date variant for daily deals.
    /// </summary>
    public virtual string GetLeaderboardSubHeader(KDRDealBase deal) => deal.type == KDRDealBase.Type.Daily
        ? GetLeaderboardSubHeaderForDailyChallengeDate(deal.date)
        : KDRLocalization.Get(LocKey.KDR.DEAL_NUMBER, deal.gameId);

    public void OnHeaderLeaderboardButtonPressed()
    {
        // Logged before the deal is checked, so a press counts even when no leaderboard opens.
        LeaderboardAnalytics.HeaderButtonPressed();
        OnWinningDealsLeaderboardButtonPressed();
    }

    public void OnResultsLeaderboardButtonPressed()
    {
        LeaderboardAnalytics.ResultsButtonPressed();
        OnWinningDealsLeaderboardButtonPressed(showSMHTWButton: false);
    }

    /// <summary>For the deal in play.</summary>
    public void OnWinningDealsLeaderboardButtonPressed(bool showSMHTWButton = true) =>
        OnWinningDealsLeaderboardButtonPressed(KDRGameManagerBase.instance!.gameLogicBase.currDealBase, showSMHTWButton);

    /// <param name="showSMHTWButton">Offers "Show Me How to Win".</param>
    public virtual void OnWinningDealsLeaderboardButtonPressed(KDRDealBase? deal, bool showSMHTWButton)
    {
        // Must come before the texts are gathered, because the header methods take a deal that is
        // not null. ShowLeaderboardForWinningDeal checks again for callers that come to it
        // directly.
        if (deal?.CanViewLeaderboard() != true) return;
        ShowLeaderboardForWinningDeal(deal, showSMHTWButton, GetLeaderboardHeader(deal), GetLeaderboardSubHeader(deal), GetLeaderboardNames(), GetYourBestHeaders());
    }

    /// <summary>Null for a deal without boards, and while a leaderboard is open.</summary>
    public KDRLeaderboardController? ShowLeaderboardForWinningDeal(
        KDRDealBase? deal, bool showSMHTWButton, string header, string subHeader, IReadOnlyList<string> names, IReadOnlyList<string> yourBestHeaders)
    {
        // Leaving here, before anything is created, also keeps the timer running and the event
        // unsent when a second press comes while a leaderboard is open.
        if (deal?.CanViewLeaderboard() != true || IsShowingUI<KDRLeaderboardController>()) return null;
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        KDRLeaderboardController popup = CreateLeaderboard(header);
        popup.SetSubHeaderText(subHeader);
        popup.SetNicknameButtonPressed();
        // The two lists belong together by index: in the default texts, tab 2 is fewest moves and
        // header 2 is the player's moves, while tabs 0 and 1 both go with his score. An override
        // that reorders one must reorder the other.
        popup.SetUpForWinningDeals(names, yourBestHeaders, game.GetPlayerAliases(), game.GetAnonymousAlias());
        popup.PopulateWithWinningDeal(deal);
        popup.ShowSMHTWButton(showSMHTWButton);
        // The deal is read from the popup at the press, not captured here, so the solution played
        // is that of the deal the popup holds by then.
        popup.SetOnSMHTWButtonPressed(() => OnSMHTWButtonPressed(popup, popup.currentDeal!));
        PauseGameplayTimer();
        ShowView(popup);
        LeaderboardAnalytics.DealBoardsShown();
        return popup;
    }

    public virtual KDRLeaderboardController ShowLocalLeaderboard(int type, IReadOnlyList<string> names)
    {
        KDRLeaderboardController popup = CreateLeaderboard(KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_HEADER));
        popup.SetEmptyLeaderboardMessage(KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_EMPTY_MESSAGE));
        popup.PopulateWithLocalLeaderboard(type, names);
        // Hidden because this path gives the button no handler.
        popup.ShowSMHTWButton(false);
        PauseGameplayTimer();
        ShowView(popup);
        LeaderboardAnalytics.PersonalBoardsShown();
        return popup;
    }

    /// <summary>A game that has personal boards opens those of the deal in play.</summary>
    public virtual void OnLocalLeaderboardButtonPressed() { }

    /// <summary>Clears the way to the table, and has the deal's solution played there.</summary>
    public virtual void OnSMHTWButtonPressed(KDRLeaderboardController popup, KDRDealBase deal)
    {
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        // Outside the Normal state the press is only logged; the popup stays open and no question
        // is asked.
        if (game.gameLogicBase.gameState != KDRGameLogic.State.Normal)
        {
            KDRLogger.LogError("Attempting to press Show Me How to Win button while a game is being dealt.");
            return;
        }
        // The steps are nested callbacks, since each waits for the one before: the question, the
        // popup's dismissal, then that of the daily challenges if they are showing, and last the
        // replay.
        AskToShowSolution(() => DismissView(popup, () =>
        {
            if (IsDailyChallengesUIShowing()) DismissView(dailyChallengesMenu!, Replay);
            else Replay();
        }));

        void Replay()
        {
            // The game is told that the blocking view has gone before the solution is started.
            game.OnBlockingViewDismissed();
            game.gameLogicBase.ReplaySolutionForDeal(deal);
        }
    }

    /// <summary>
    /// Sets what both kinds share: title, close text and close action. The popup is not shown yet;
    /// the callers do that once it is filled.
    /// </summary>
    private KDRLeaderboardController CreateLeaderboard(string header)
    {
        KDRLeaderboardController popup = InstantiateMultiLayoutUI(() => new KDRLeaderboardController());
        popup.SetHeaderText(header);
        popup.SetCloseButtonText(KDRLocalization.Get(LocKey.KDR.CLOSE));
        popup.SetOnCloseButtonPressed(popup.Dismiss);
        return popup;
    }
}
