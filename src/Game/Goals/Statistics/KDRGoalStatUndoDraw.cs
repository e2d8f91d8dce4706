/*
 * Counts the recorded moves that are marked as undo and have the stock as their source, going
 * through the move history afresh at each measurement.
 */
namespace Game.Goals;

/// <summary>Deals from the stock that were taken back.</summary>
public class KDRGoalStatUndoDraw : KDRGoalStatInt
{
    protected override int? Measure(KDRGameLogic game)
    {
        KDRCardStack[] stacks = game.playfieldBase.allStacks;
        int count = 0;
        foreach (KDRMoveData move in game.GetLogicStateForGoal().totalMovesDataStack)
            if (move.isUndo && stacks[move.fromStackIdx].type == KDRCardStack.StackType.STOCK) count++;
        return count;
    }
}
