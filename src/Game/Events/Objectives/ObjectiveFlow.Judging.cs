using static Game.Goals.KDRGoal;

namespace Game.Events;

// While a level is played.
public abstract partial class ObjectiveFlow
{
    /// <summary>Call it in the manager's first update: a level that was saved lies on the table by then.</summary>
    public void DoFirstUpdate()
    {
        GameLogic.onCardFlipped += OnCardFlipped;
        InitializeUIForCurrentDealObjective();
        EvaluateDealObjective(notTriggeredByMove: false);
    }

    /// <summary>Call it in each frame: limits of time run out between the moves.</summary>
    public void DoUpdate()
    {
        if (Goal is { onlyEvaluateOnGameOver: false, onlyEvaluatePostMovePerformed: false }) EvaluateDealObjective(notTriggeredByMove: true);
    }

    public bool ShouldEvaluateDealObjective() =>
        currentDealObjective is not null && IsPlayingEventDeal() && GameLogic.IsGameInProgress() && !GameLogic.IsGameBeingReplayed();

    /// <summary>The objective is met, which wins the level.</summary>
    public bool HasCompletedDealObjective() => Goal?.currentGoalState == GoalState.Achieved;

    public void EvaluateDealObjective(bool notTriggeredByMove)
    {
        if (!ShouldEvaluateDealObjective() || Goal is not { } goal) return;
        goal.ProcessCurrentGameState(GameLogic, notTriggeredByMove);
        UI.inGameHeader.UpdateObjectiveProgressDisplay(goal);
        if (goal.AreAnyStatsFailed()) GameLogic.LoseGame(isReplay: false);
        else if (TellsOfFailure && !UI.IsViewDisplayed() && !goal.CanBeAchievedThisDeal(GameLogic))
            UI.ShowMessageBox(ShowEventSoftFailPopup(ObjectiveIncompletePopupName));
    }

    public void ResetDealObjectiveProgress() => Goal?.ResetGoalStats();

    /// <summary>The level was given up or lost.</summary>
    public virtual void OnEventDealReset(bool isReplayingSameDeal)
    {
        ResetDealObjectiveProgress();
        if (isReplayingSameDeal) ShowObjective();
    }

    public void OnDealObjectiveFailed()
    {
        ResetDealObjectiveProgress();
        InitializeUIForCurrentDealObjective();
        GameLogic.LoseGame(isReplay: false);
    }

    public virtual bool ShouldAutoCompleteForCurrDealObjective() => true;

    public bool ShouldQuickPlayForCurrDealObjective(KDRGameLogic game, KDRCard card) => Goal?.IsCardEligibleForQuickPlay(game, card) != false;

    protected virtual void OnCardFlipped(KDRCard card)
    {
        if (card.sideShown == KDRCard.Side.Front && IsPlayingEventDeal()) Goal?.OnCardRevealed(GameLogic, card);
    }
}
