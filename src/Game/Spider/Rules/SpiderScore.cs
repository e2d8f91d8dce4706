/*
 * Adds and takes points as cards turn, runs complete and moves are undone, all through
 * AdjustScore, which does not let the score fall below 0. A win adds its bonuses straight to the
 * value. The move bonus starts from a threshold that the constructor picks by the number of suits;
 * it is stored with the score, so a loaded game goes on with its own.
 */
namespace Game.Spider;

/// <summary>Points for turned cards and completed runs, less what undoing costs; time and moves count when the game is won.</summary>
public sealed class SpiderScore : KDRISaveable
{
    private const int POINTS_PER_FLIPPED_TABLEAU_CARD = 10;
    private const int POINTS_PER_COMPLETED_RUN = 130;
    private const int UNDO_PENALTY = 5;
    private const int MINIDEAL_UNDO_PENALTY = 100;
    private const int TIME_BONUS_DIVIDEND = 1000000;
    private const int MIN_SECONDS_FOR_TIME_BONUS = 30;
    private const int NUM_MOVES_BONUS_BASIS = 64;

    private int moveBonusSkillThreshold;

    public SpiderScore(int numSuits) => moveBonusSkillThreshold = GetSkillThresholdForNumSuits(numSuits);

    public int value { get; private set; }

    public void AdjustScoreForFlippedTableauCard(bool isUndo) => AdjustScore(POINTS_PER_FLIPPED_TABLEAU_CARD, isUndo);

    public void AdjustScoreForCompletedRun(bool isUndo) => AdjustScore(POINTS_PER_COMPLETED_RUN, isUndo);

    public void AdjustScoreForUndo() => AdjustScore(UNDO_PENALTY, isUndo: true);

    public void AdjustScoreForMiniDealUndo() => AdjustScore(MINIDEAL_UNDO_PENALTY, isUndo: true);

    public void AdjustScoreForGameWon(int totalMoves, float seconds)
    {
        // Integer division by whole seconds: up to 30 s gives 33333, 200 s gives 5000. The minimum
        // also keeps the divisor from being 0.
        value += TIME_BONUS_DIVIDEND / Math.Max(MIN_SECONDS_FOR_TIME_BONUS, (int)seconds);
        if (totalMoves < NUM_MOVES_BONUS_BASIS) return;
        // With one suit and 100 moves: 15000 - 36 * 100 = 11400. From 159 moves on the product
        // exceeds 15000 and nothing is added. The long keeps the product from overflowing.
        long moveBonus = moveBonusSkillThreshold - (totalMoves - NUM_MOVES_BONUS_BASIS) * (long)totalMoves;
        value += (int)Math.Max(0, moveBonus);
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("ScoreValue", value);
        writer.SetInt("MoveBonusSkillThreshold", moveBonusSkillThreshold);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        value = reader.GetInt("ScoreValue", 0);
        // Without a stored threshold it is 0, which leaves no move bonus.
        moveBonusSkillThreshold = reader.GetInt("MoveBonusSkillThreshold", 0);
    }

    private static int GetSkillThresholdForNumSuits(int numSuits)
    {
        switch (numSuits)
        {
            case 1: return 15000;
            case 2: return 25000;
            case 3: return 45000;
            case 4: return 85000;
            default:
                KDRLogger.LogError($"Attempted to get skill threshold for invalid number of suits: {numSuits}.");
                return 0;
        }
    }

    /// <summary>
    /// At 3 points a penalty of 5 leaves 0, not -2.
    /// </summary>
    private void AdjustScore(int amount, bool isUndo) => value = Math.Max(0, value + (isUndo ? -amount : amount));
}
