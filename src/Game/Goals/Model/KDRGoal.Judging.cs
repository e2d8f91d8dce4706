namespace Game.Goals;

// Only a goal in progress is judged: an achieved one keeps the values that achieved it.
public partial class KDRGoal
{
    public void ProcessGameDealt()
    {
        foreach (KDRGoalStatBase stat in stats) stat.EvaluateGameDealt();
    }

    /// <summary>Stops at the first statistic that isn't met; those behind it keep their values.</summary>
    public void ProcessCurrentGameState(KDRGameLogic game, bool notTriggeredByMove)
    {
        if (onlyEvaluateOnGameOver || state != GoalState.InProgress) return;
        foreach (KDRGoalStatBase stat in stats)
        {
            if (!notTriggeredByMove || stat.requiresPostMoveEvaluation || stat.canEvaluateAtAnyPoint) stat.Evaluate(game);
            if (!stat.IsAchieved()) return;
        }
        currentGoalState = GoalState.Achieved;
    }

    /// <summary>Stops at the first statistic that isn't met, so a win counter behind a condition counts only wins that meet it.</summary>
    public void ProcessGameWon(KDRGameLogic game)
    {
        if (state == GoalState.InProgress) EndGame(isAchieved: stats.TrueForAll(stat => stat.EvaluateGameWin(game)));
    }

    public void ProcessGameLost(KDRGameLogic game, bool isReplayingSameDeal)
    {
        if (state != GoalState.InProgress) return;
        bool isAchieved = true;
        foreach (KDRGoalStatBase stat in stats) isAchieved &= stat.EvaluateGameLoss(game, isReplayingSameDeal);
        EndGame(isAchieved);
    }

    public bool AreAnyStatsFailed() => stats.Exists(static stat => stat.IsFailed());

    public virtual void ResetGoalStats()
    {
        foreach (KDRGoalStatBase stat in stats) stat.ResetGoalStatProgress();
    }

    public void DetermineDynamicStatContent()
    {
        foreach (KDRGoalStatBase stat in stats) stat.DetermineDynamicGoalInfo();
    }

    private void EndGame(bool isAchieved)
    {
        if (isAchieved) currentGoalState = GoalState.Achieved;
        else stats.ForEach(stat => stat.GameOver());
    }
}
