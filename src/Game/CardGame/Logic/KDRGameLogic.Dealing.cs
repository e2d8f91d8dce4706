using System.Diagnostics.CodeAnalysis;
using Game.Goals;
using Game.Weekly;

namespace Game.CardGame;

// What happens when a game begins, and in which order.
public abstract partial class KDRGameLogic
{
    /// <summary>Each deal and whether it is played again; not for solutions that are shown.</summary>
    public KDREvent<KDRDealBase, bool> onNewDeal { get; } = new();

    /// <summary>Where the player starts the next deal from; empty after each deal.</summary>
    public string pendingDealEntryPoint { get; private set; } = "";

    /// <summary>The player has watched the solution of this deal, and now tries it himself.</summary>
    public bool currReplayFromSMHTW { get; protected set; }

    public void SetLastKnownEntryPoint(string entryPoint) => pendingDealEntryPoint = entryPoint;

    /// <summary>Every game starts here. A deal that can't be dealt leaves the game in play as it is.</summary>
    public virtual void DealGame(KDRDealBase? deal, bool isReplay)
    {
        if (!IsFitToDeal(deal)) return;
        if (!isReplay) currReplayFromSMHTW = false;
        LeaveTheTable();
        MarkChallengeViewed(deal);
        CountDealForNativeAds();
        CheckForLostGame(logicStateBase, isReplayingSameDeal: isReplay && IsOnTheTable(deal));
        if (currDealBase is { } dealBefore) analyticsComparisonDealType = dealBefore.type;

        KDRTimedEventLibraryManager.instance?.UpdateActiveEventStatusIfNeeded();
        PrepareGameLogicForNewDeal(deal, isReplay);
        PrepareUIForNewDeal(deal, isReplay);
        ShowObjectiveOfNewDeal();
        PreparePlayfieldForNewDeal(deal, isReplay);
        deal.SetDealEntryPoint(pendingDealEntryPoint);
        deal.PrepareForNewDeal(isReplay);
        pendingDealEntryPoint = "";
        if (!IsGameBeingReplayed()) AnnounceNewDeal(deal, isReplay);
        ShowAdAndResumeDeal(deal, isReplay);
        KDRGoalsManager.IfEnabled?.GameDealt();
        currGameWonDateTime = null;
        if (!IsGameBeingReplayed()) GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }

    /// <summary>Deals the same cards again; for a level, its event decides.</summary>
    public virtual void DealReplay(bool fromShowMeHowToWin = false)
    {
        currReplayFromSMHTW = fromShowMeHowToWin;
        if (fromShowMeHowToWin) SetLastKnownEntryPoint(DealEntryPoint.ShowMeHowToWin);
        if (eventLevel is { } level) level.ReplayOrEaseDealObjective();
        else DealGame(currDealBase, isReplay: true);
    }

    /// <summary>Whether the table has the cards that the deal asks for.</summary>
    protected virtual bool CanNewGameBeDealt(KDRDealBase deal) => true;

    protected virtual void PrepareGameLogicForNewDeal(KDRDealBase deal, bool isReplay)
    {
        SetGameState(State.Dealing);
        cardsWaitingToAnimate = true;
        logicStateBase.PrepareForNewDeal(deal, isReplay);
        animateDealNextUpdate = false;
        gameWonResultBase = null;
        wasDebugWin = false;
        StopAutoComplete();
    }

    /// <summary>Shows what the player needs for a new game.</summary>
    protected abstract void PrepareUIForNewDeal(KDRDealBase deal, bool isReplay);

    /// <summary>The game lays the cards into their stacks.</summary>
    protected virtual void PreparePlayfieldForNewDeal(KDRDealBase deal, bool isReplay) => hintManagerBase.ClearHints();

    protected virtual void LogStatisticsForNewDeal(KDRDealBase deal, bool isReplay) =>
        statisticsBase.UpdateGameStartedStatistics(deal, isReplay);

    private bool IsFitToDeal([NotNullWhen(true)] KDRDealBase? deal)
    {
        if (deal is null || !deal.IsValidDeal()) KDRLogger.LogError("Attempting to deal a game with an invalid deal; exiting early.");
        else if (!CanNewGameBeDealt(deal)) KDRLogger.LogError("Could not deal the requested deal");
        else return true;
        return false;
    }

    /// <summary>Ends whatever still goes on from the game before.</summary>
    private void LeaveTheTable()
    {
        bool isForReplayer = replayer.currentState == KDRDealReplayer.ReplayState.WaitingForDeal && gameState == State.Normal;
        if (!isForReplayer) replayer.EndReplay();
        FinishDealAnimationImmediately();
        CountPendingWin();
        EndShow();
        DropUntoldAwards();
        UI.DismissResultsUI();
        UI.DismissPlayMenu(); // a prompt over it can deal, too
        UI.SetUIForAfterGame();
        UI.ShowHUD(!IsGameBeingReplayed());
        CancelOutOfMovesCheckTimer();
    }

    private void AnnounceNewDeal(KDRDealBase deal, bool isReplay)
    {
        LogStatisticsForNewDeal(deal, isReplay);
        KDRAdManager.instance?.IncrementNumberOfGamesSinceLastAd();
        LogAnalyticsForNewDeal(deal, isReplay);
        GameManager.tapMovePrompt?.TrackGameDealt();
        onNewDeal.Trigger(deal, isReplay);
    }
}
