using Game.Winning;

namespace Game.CardGame;

// The show after a won game: one step after another, until the results come.
public abstract partial class KDRGameLogic
{
    /// <summary>The step that congratulates. The quick one is still seen when it is no longer the current step.</summary>
    private KDRIWinningSequence? victorySequenceInstance;

    private Vector2 windowOfShow = Stage.Current.WindowSize;

    public KDRWinningSequenceQueue winningSequencesQueue { get; } = new();

    public virtual bool IsDoingWinningSequence() => CurrentShow.IsSequencePlaying();

    /// <summary>Ends the step that plays, as far as it can be skipped.</summary>
    public virtual void CancelWinningAnimations()
    {
        multiplayerReplayer?.SkipAnimationSequence();
        if (IsAwardingPuzzlePieces) return;
        if (winningSequencesQueue.currWinningSequence is KDRWinningAnimationBase)
        {
            SkipCardAnimation();
            return;
        }
        WinningAnalytics.StepSkipped(winningSequencesQueue);
        winningSequencesQueue.SkipSequence();
    }

    /// <summary>Leaves the show for good, without its results.</summary>
    public void ForceCancelWinningSequences(bool showPlayMenu)
    {
        EndShow();
        DropUntoldAwards();
        OnResultsScreenSkipped(showPlayMenu);
    }

    protected virtual void QueueWinningSequences(KDRDealBase deal)
    {
        EndShow();
        winningSequencesQueue.Enqueue(GetWinningSequences(deal, gameWonResultBase!));
        UI.rewardStage.Darken();
        winningSequencesQueue.BeginSequences(OnWinningSequencesCompleted, OnWinningSequenceStarted, OnWinningSequenceEnded);
    }

    /// <summary>The steps of the show, in their order.</summary>
    protected virtual List<KDRIWinningSequence> GetWinningSequences(KDRDealBase deal, KDRGameWonResult result)
    {
        List<KDRIWinningSequence> steps = [];
        AddObjectiveSequence(steps);
        AddVictorySequences(steps, deal, result);
        AddChallengeSequences(steps, deal);
        steps.AddRange(GetProgressionWinningSequences(result.expResult, victorySequenceInstance));
        AddPuzzleSequence(steps, result);
        AddGoalWinningSequences(steps);
        return steps;
    }

    protected virtual void OnWinningSequenceStarted(KDRIWinningSequence step)
    {
        clearing?.Remove(tweenValueToEnd: true, callOnComplete: false);
        clearing = step == victorySequenceInstance ? ClearTable(step) : null;
        if (step == victorySequenceInstance && !ShouldPlayVictorySoundImmediately()) PlayVictorySound();
    }

    protected virtual void OnWinningSequenceEnded(KDRIWinningSequence step)
    {
        if (step is KDRWinningAnimationBase) victorySequenceInstance = null;
        if (step is KDRWinningAnimationEmpty) UI.DismissWinAnimationCollectionPopup();
    }

    protected virtual void OnWinningSequencesCompleted()
    {
        EndShow();
        DropUntoldAwards();
        playfieldBase.SetCardVisibility(false);
        if (BaseSettings.showResultsScreen || currDealBase is { IsEventLevel: true }) ShowCongrats(gameWonResultBase!);
        else OnResultsScreenSkipped(showPlayMenu: true);
    }

    private KDRWinningSequenceQueue CurrentShow => multiplayerReplayer?.endGameSequences ?? winningSequencesQueue;

    /// <summary>Only a window that turns ends a step: the player may enlarge it to see more. A dance begins again, as large as it can be.</summary>
    private void FitShow()
    {
        (Vector2 before, windowOfShow) = (windowOfShow, Stage.WindowSize);
        if (before == windowOfShow || !IsDoingWinningSequence() || AdvancePuzzlePieceAwardSequence(isScreenSizeChange: true)) return;
        if (before.X < before.Y != windowOfShow.X < windowOfShow.Y)
        {
            SkipWinningStep();
            return;
        }
        if (CurrentShow.currWinningSequence is KDRWinningAnimationBase { origin: not null } dance) BeginAgain(dance);
        else if (playfieldBase.deck.myCards.Exists(card => card.Shown)) playfieldBase.PositionAllCards();
        CurrentShow.GetSequenceOfType<KDRWinningAnimationBase>()?.Initialize(GetShowTable());
    }

    /// <summary>Each dance plays only once, so another one of its kind takes its place.</summary>
    private void BeginAgain(KDRWinningAnimationBase dance)
    {
        dance.CancelSequence(performCallback: false, immediate: true);
        playfieldBase.PositionAllCards();
        KDRWinningAnimationBase next = dance.origin!.GetWinningAnimation();
        (next.timeLimit, next.sortCardsAceToKing) = (dance.timeLimit, dance.sortCardsAceToKing);
        next.Initialize(GetShowTable());
        CurrentShow.InsertAtFront(next);
        CurrentShow.PerformNextQueuedWinningSequence();
    }

    /// <summary>Takes away all that is left of a show.</summary>
    private void EndShow()
    {
        winningSequencesQueue.CancelAllSequences(performComplete: false);
        CancelVictorySequence();
        UI.DismissWinAnimationCollectionPopup();
        showingCollectionPopupFlag = false;
        UI.SetTapToSkipVisibility(false);
        UI.rewardStage.LightUp();
    }
}
