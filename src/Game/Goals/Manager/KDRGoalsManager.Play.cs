/*
 * Passes the events of the game on to the goals in the slots, which judge themselves and change
 * their own state. Moves count only while a game is in progress and isn't a replay. In the other
 * direction it combines the deals that a goal's statistics ask for into one description and starts
 * that deal, with two flags to remember where it came from.
 */
using static Game.Goals.KDRGoal;

namespace Game.Goals;

// The goals follow the game, and deal the game that they need.
public partial class KDRGoalsManager
{
    private bool wasDealStartedFromGoals; // until that deal is on the table

    public bool isCurrDealFromGoals { get; private set; }

    public bool IsGoalsDealInProgress() => isCurrDealFromGoals;

    public void GameDealt()
    {
        // DealGameForGoal sets both flags, so its own deal stays marked here; the next deal from
        // elsewhere finds wasDealStartedFromGoals false and clears the mark.
        isCurrDealFromGoals &= wasDealStartedFromGoals;
        wasDealStartedFromGoals = false;
        foreach (KDRGoal? goal in currentGoals) goal?.ProcessGameDealt();
    }

    /// <summary>Before the cards move.</summary>
    public void MoveRecorded() => JudgeMove(isPerformed: false);

    public void MovePerformed() => JudgeMove(isPerformed: true);

    public void EvaluateGoals()
    {
        if (!ShouldGoalsProcessCurrentGameState()) return;
        foreach (KDRGoal? goal in currentGoals) goal?.ProcessCurrentGameState(GameLogic, notTriggeredByMove: true);
    }

    public virtual void GameWon()
    {
        foreach (KDRGoal goal in GetActiveGoals())
        {
            // Counted before judging, so the win that achieves a goal is included, as is a win
            // that only pays for an earlier achievement.
            if (goal.currentGoalState is GoalState.InProgress or GoalState.Achieved) goal.numGamesCompletedWhileInProgress++;
            goal.ProcessGameWon(GameLogic);
        }
        // Comes after the loop, so that a goal achieved by this very win is paid at once and the
        // bonus sees the final state of the slots.
        ProcessCompletedGoalsOnGameWon();
    }

    public void GameLost(bool isReplayingSameDeal)
    {
        // Pays nothing: a goal that a loss achieves waits as Achieved for the next won game.
        foreach (KDRGoal? goal in currentGoals) goal?.ProcessGameLost(GameLogic, isReplayingSameDeal);
    }

    public void DealGameForGoalAtIndex(int slot)
    {
        if (GetActiveGoalAtIndex(slot) is { } goal) DealGameForGoal(goal);
    }

    /// <summary>One particular deal, not just one of a kind.</summary>
    public virtual bool IsSpecificDealRequiredForGoalAtIndex(int slot) =>
        GetActiveGoalAtIndex(slot) is { currentGoalState: GoalState.InProgress } goal
        && GetDealFor(goal) is { dealType: not KDRDealBase.Type.Random, dealInfo.Length: > 0 };

    public bool IsCurrentGameValidForGoalAtIndex(int slot) =>
        GameLogic.IsGameInProgress() && GetActiveGoalAtIndex(slot) is { currentGoalState: GoalState.InProgress } goal
        && KDRGameLogic.DealMatchesDescription(GameLogic.currDealBase!, GetDealFor(goal));

    /// <summary>When any deal will do, a screen that has deals of its own deals one of those.</summary>
    protected virtual void DealGameForGoal(KDRGoal goal)
    {
        KDRDealDescription wanted = GetDealFor(goal);
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.Goal);
        if (wanted.dealType == KDRDealBase.Type.Invalid && UI.GetTopmostDealPreferenceUI()?.DealDefaultGameForScreen() == true) return;
        // Must be set before the deal starts, because GameDealt reads both.
        isCurrDealFromGoals = wasDealStartedFromGoals = true;
        GameLogic.DealGameForDealDescription(wanted);
    }

    protected virtual KDRDealDescription GetDealFor(KDRGoal goal) => KDRDealDescription.GetCombinedDealDescription(goal.GetRequiredDealDescriptions());

    private static bool ShouldGoalsProcessCurrentGameState() => GameLogic.IsGameInProgress() && !GameLogic.IsGameBeingReplayed();

    private void JudgeMove(bool isPerformed)
    {
        if (!ShouldGoalsProcessCurrentGameState()) return;
        KDRGameLogic game = GameLogic;
        // An empty slot gives null, which equals neither true nor false, so it is passed over.
        foreach (KDRGoal? goal in currentGoals)
            if (goal?.onlyEvaluatePostMovePerformed == isPerformed) goal.ProcessCurrentGameState(game, notTriggeredByMove: false);
    }
}
