using Game.Goals;
using Game.Weekly;

namespace Game.CardGame;

// What happens when a game is won, and in which order.
public abstract partial class KDRGameLogic
{
    private const string LAST_GAME_INFO_WON = "Won";

    /// <summary>Of the last won game; null from the next deal on.</summary>
    public KDRGameWonResult? gameWonResultBase { get; private set; }

    /// <summary>By the local clock; null from the next deal on.</summary>
    public DateTime? currGameWonDateTime { get; private set; }

    /// <summary>Whether the last game was won or lost.</summary>
    public string lastGameScoreInfo { get; protected set; } = "";

    /// <summary>The game was won with a developer's help: no server hears of it.</summary>
    public bool wasDebugWin { get; set; }

    public abstract bool HasGameBeenWon();

    /// <summary>Nothing is left to play, yet the game isn't won.</summary>
    public virtual bool HasDealBeenCompletedWithoutWin() => false;

    /// <summary>A win is certain and waits until its last card has landed.</summary>
    public abstract bool IsWaitingOnAnimationForGameWon();

    /// <summary>For whoever can't wait for the cards to land.</summary>
    public void CountPendingWin()
    {
        if (IsWaitingOnAnimationForGameWon()) OnGameWon();
    }

    /// <summary>Counts the win, once.</summary>
    public virtual void OnGameWon()
    {
        UI.toastManager.DismissToastsOfType(KDRToastManager.ToastType.GoalProgress, forceEarlyDismissal: true); // it asks for a win
        if (!ShouldDoWinningSequence() || currDealBase is not { } deal) return;
        if (ShouldPlayVictorySoundImmediately()) PlayVictorySound();
        HandleDataForGameWon();
        KDRGameWonResult result = gameWonResultBase = GetGameWonResults(deal);
        UpdateWinningDealLeaderboardOnGameWon(deal, result);
        UpdateLocalLeaderboardsOnGameWon(deal, result);
        dailyChallengeResults = GetGameWonDailyChallengeResults(deal, result);
        result.expResult = KDRProgressionManager.IfEnabled?.AddExpForGameWon(deal);
        KDRGoalsManager.IfEnabled?.GameWon();
        AwardPuzzlePieces(deal, result);
        eventLevel?.OnDealComplete();
        GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        ReportGameWonAnalytics(deal, result);
        if (ShouldReportNewDealsOrSolutions(logicStateBase)) ReportNewDealOrSolution(logicStateBase, result);
        if (ShouldSendDealCollectionReport()) SendDealCollectionReport(gameWon: true, deal);
        StopAutoComplete();
        HandleUIForGameWon(deal, result);
        winningDealCache?.FillCache();
        KDRTimedEventLibraryManager.instance?.OnGameWon();
        QueueWinningSequences(deal);
        lastGameScoreInfo = LAST_GAME_INFO_WON;
        currGameWonDateTime = KDRDateTime.Now;
        GameManager.PrepareAppRater();
    }

    protected virtual bool ShouldDoWinningSequence() => !IsSpecialGameDealt() && IsGameInProgress();

    /// <summary>An event's level first shows that its objective is reached; the sound comes with the banner after that.</summary>
    protected virtual bool ShouldPlayVictorySoundImmediately() => currDealBase is not { IsEventLevel: true };

    protected virtual void PlayVictorySound() => KDRCoreAudioHooks.instance?.victorySound.Play();

    protected virtual void HandleDataForGameWon() => logicStateBase.EndGame();

    /// <summary>Enters the game into the player's statistics.</summary>
    protected abstract KDRGameWonResult GetGameWonResults(KDRDealBase deal);

    /// <summary>The place for the boards of the player's own best games.</summary>
    protected virtual void UpdateLocalLeaderboardsOnGameWon(KDRDealBase deal, KDRGameWonResult result) { }

    protected virtual void HandleUIForGameWon(KDRDealBase deal, KDRGameWonResult result)
    {
        if (deal.type is not (KDRDealBase.Type.WeeklyEvent or KDRDealBase.Type.HolidayEvent)) UI.HidePlayfieldBannerAds(collapseSpace: true);
        hintManagerBase.ClearCardHighlights();
    }
}
