/*
 * Allows and checks a goal by forecasting whether the next award would complete the current
 * puzzle; the same forecast serves both.
 */
using Game.Goals;

namespace Game.Customize;

/// <summary>Win the game that completes a puzzle.</summary>
public class KDRGoalStatCompletePuzzle : KDRGoalStatBase
{
    /// <summary>
    /// The forecast reckons with two pieces. Of 24, it is true from 22 completed on and false at
    /// 21.
    /// </summary>
    private const int PiecesOfAnAward = 2;

    public static bool WillNextAwardPuzzlePieceCompletePuzzle() =>
        KDRPuzzleManager.IfEnabled is { currPuzzleProgress: { } progress } puzzles && puzzles.CanAwardNewPieceNow()
        && progress.GetNumPiecesCompleted() + PiecesOfAnAward >= progress.puzzleShape.numPieces;

    public override bool RequirementsForAllowingGoalMet() => WillNextAwardPuzzlePieceCompletePuzzle();

    /// <summary>
    /// A daily challenge, or no deal at all, is left to the base class.
    /// </summary>
    public override bool EvaluateGameWin(KDRGameLogic game) =>
        game.currDealBase is { type: not KDRDealBase.Type.Daily } ? WillNextAwardPuzzlePieceCompletePuzzle() : base.EvaluateGameWin(game);
}
