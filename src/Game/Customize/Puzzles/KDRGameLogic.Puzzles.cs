/*
 * Ties puzzle pieces to the end of a won game. AwardPuzzlePieces stores the award in the result's
 * puzzleResult, and the winning sequence, the prompts and the results screen read it from there
 * through ShowsPiece, so it has to run before them. Awarding depends on KDRPuzzleManager.IfEnabled
 * and showing on IfShown, so the two are decided separately.
 */
using Game.Customize;

namespace Game.CardGame;

public sealed partial record KDRGameWonResult
{
    /// <summary>Null in a game without puzzles, and for a daily challenge.</summary>
    public KDRPuzzleUpdateResult? puzzleResult { get; set; }
}

public abstract partial class KDRGameLogic
{
    private bool IsAwardingPuzzlePieces => winningSequencesQueue.currWinningSequence is KDRPuzzlePieceAwardSequence;

    /// <summary>Answers whether the show is at that step, which nothing else may cut short.</summary>
    public bool AdvancePuzzlePieceAwardSequence(bool isScreenSizeChange)
    {
        // False leaves the caller free to go on with its own handling.
        if (!IsAwardingPuzzlePieces) return false;
        KDRPuzzlePieceAwardSequence.AdvanceAnimation(isScreenSizeChange);
        return true;
    }

    protected virtual bool ShouldAttemptToAwardPuzzlePieces(KDRDealBase deal) => KDRPuzzleManager.IfEnabled is not null && deal.type != KDRDealBase.Type.Daily;

    /// <summary>
    /// Shows at most one prompt a call. The explanation needs a piece from this game and is tried
    /// first; the end of content is tried when no explanation was shown.
    /// </summary>
    protected bool AttemptToShowPuzzlePrompts() => KDRPuzzleManager.IfShown is { } puzzles
        && (ShowsPiece(gameWonResultBase) && puzzles.AttemptToShowFirstPieceEarnedExplanationPopup() || puzzles.AttemptToShowEndOfContentPrompt());

    /// <summary>
    /// True also means that puzzleResult is not null, which AddPuzzleSequence relies on.
    /// </summary>
    private static bool ShowsPiece(KDRGameWonResult? result) => result?.puzzleResult is { pieceAdded: true } && KDRPuzzleManager.IfShown is not null;

    private void AwardPuzzlePieces(KDRDealBase deal, KDRGameWonResult result)
    {
        // If no attempt is made, puzzleResult is left untouched.
        if (ShouldAttemptToAwardPuzzlePieces(deal)) result.puzzleResult = KDRPuzzleManager.instance!.AwardNewPieceIfPossible();
    }

    private static void AddPuzzleSequence(List<KDRIWinningSequence> steps, KDRGameWonResult result)
    {
        if (ShowsPiece(result)) steps.Add(new KDRPuzzlePieceAwardSequence(result.puzzleResult!));
    }

    private static void ShowPuzzleOnResults(KDRDealBase deal, KDRGameWonResult result, KDRResultsController screen)
    {
        if (deal.type == KDRDealBase.Type.Daily || KDRPuzzleManager.IfShown is not { } puzzles) return;
        // The timer is for a player who has to wait: puzzles have begun, some are incomplete, and
        // no piece can be won now.
        if (UI.shouldShowPuzzlePieceTimerOnResultsScreen && puzzles.HasBegun && puzzles.HasIncompletePuzzles() && !puzzles.CanAwardNewPieceNow())
            screen.SetPuzzlePieceTimerEnabled(true);
        if (!ShowsPiece(result)) return;
        screen.SetResultIcon(KDRResultIcons.PuzzlePiece);
        screen.SetupPuzzlePieceButton(() => UI.ShowPuzzleGallery(KDRAnalyticsKeys.PUZZLE_GALLERY_RESULTS));
    }
}
