/*
 * Fills the gallery's grid and answers which puzzle lies next to another. LoadContentForType first
 * marks the definitions as in progress or locked, then picks, sorts and shows them by those marks.
 * A tap leads to a notice or to the detail page, which gets HandleItemChanged to find its
 * neighbours. The marks sit on definitions shared with the game's options, so CleanupResources has
 * to remove them at the end.
 */
namespace Game.Customize;

public sealed class KDRPuzzleGalleryElements : ScreenElements
{
    private static readonly CustomizationLayoutParams Layout = CustomizationLayoutParams.Backgrounds with { gridCellSize = new(756, 504) };

    private readonly Label inProgressText = new() { Style = Typography.SectionTitle, Tone = Tones.AccentText, Align = Anchor.Centre, MinHeight = Metrics.RowHeight };
    private readonly CustomizeItemPool cells;
    /// <summary>
    /// Read once when the elements are made, so loading, marking and cleaning up work on the same
    /// objects. The game manager must exist by then.
    /// </summary>
    private readonly KDRBackgroundDefinition[] allPuzzleResourceDefinitions = GetAllPuzzleResourceDefinitions();

    public KDRPuzzleGalleryElements()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.PUZZLE_GALLERY);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        var optionsLayout = new Grid { Align = Anchor.Top, Cell = Layout.gridCellSize, Spacing = new(Metrics.ColumnGap) };
        ContentColumn.Insert(0, inProgressText);
        Content = [optionsLayout];
        cells = new(optionsLayout);
    }

    public IReadOnlyList<KDRCustomizeItem> activeViews => cells.activeViews;

    public static KDRBackgroundDefinition[] GetAllPuzzleResourceDefinitions() =>
    [
        .. KDRGameManagerBase.instance!.gameLogicBase.playCustomizationOptions.runTimeBackgrounds
            .Where(table => table.IsPuzzleUnlockOption && table.IsOptionAvailableForDeviceType()).OrderBy(table => table.DisplayOrder),
    ];

    /// <param name="onPreviewSet">The player has laid one of the pictures on the table.</param>
    public void LoadContentForType(Action onPreviewSet)
    {
        // Returns the old cells first, so that loading again does not show puzzles twice.
        cells.ReturnAll();
        KDRPuzzleManager puzzles = KDRPuzzleManager.instance!;
        // Must come before the loop, whose filter and order read the marks.
        MarkDefinitions(puzzles);
        // The sort is stable: the puzzle in progress comes first and the others keep their
        // DisplayOrder. From A, B and C with B in progress comes B, A, C.
        foreach (KDRBackgroundDefinition puzzle in allPuzzleResourceDefinitions
            .Where(one => one.IsInProgress || one.IsLocked || one.IsActive).OrderByDescending(one => one.IsInProgress))
        {
            KDRCustomizeItem cell = cells.Fetch(_ => HandleItemSelected(puzzle, onPreviewSet));
            cell.LoadViewForData(puzzle, puzzle.GetCustomizationUIAssetNames(KDRUIManager.currentLayout.orientation)[0], Layout);
            // Replaces the picture that LoadViewForData has just set, so it has to follow it.
            if (puzzle.IsInProgress) cell.ReplaceImageTexture(KDRPuzzleProgressView.ConvertPuzzleToRenderTexture(puzzle, showsBevels: true));
        }
        inProgressText.Text = puzzles.HasIncompletePuzzles()
            ? KDRLocalization.Get(LocKey.KDR.PUZZLE_NUM_UNLOCKED, puzzles.numPuzzlesCompleted, puzzles.GetNumPuzzles())
            : KDRLocalization.Get(LocKey.KDR.PUZZLE_ALL_UNLOCKED);
    }

    /// <summary>The neighbour in the grid; null at its ends and for the locked one.</summary>
    public KDRResourceDefinition? HandleItemChanged(KDRResourceDefinition definition, bool isForward)
    {
        // An unknown definition gives -1. Without the check on index, a step forward from there
        // would reach 0 and wrongly offer the first cell.
        int index = cells.activeViews.FindIndex(cell => cell.Model == definition);
        // ElementAtOrDefault answers null for a place before the first or after the last cell.
        return index >= 0 && activeViews.ElementAtOrDefault(index + (isForward ? 1 : -1))?.Model is { IsLocked: false } next ? next : null;
    }

    public void CleanupResources()
    {
        cells.ReturnAll();
        // IsActive and the progress amounts are left as they are.
        foreach (KDRBackgroundDefinition puzzle in allPuzzleResourceDefinitions) puzzle.IsInProgress = puzzle.IsLocked = puzzle.IsPuzzleGalleryPuzzle = false;
    }

    /// <summary>A puzzle without any piece yet is shown as the locked one.</summary>
    private void MarkDefinitions(KDRPuzzleManager puzzles)
    {
        (int inProgressId, int nextId) = (puzzles.GetCustomizationIDForInProgressPuzzle(), puzzles.GetCustomizationIDForNextPuzzle());
        // With 12 in progress, 13 next and no piece yet, the ids become -1 and 12: 12 is shown
        // locked and 13 gets neither mark. Without any progress the comparison is false and the
        // ids stay.
        if (puzzles.currPuzzleProgress?.GetNumPiecesCompleted() == 0) (inProgressId, nextId) = (-1, inProgressId);
        foreach (KDRBackgroundDefinition puzzle in allPuzzleResourceDefinitions)
        {
            (puzzle.IsPuzzleGalleryPuzzle, puzzle.IsInProgress, puzzle.IsLocked) = (true, puzzle.UniqueId == inProgressId, puzzle.UniqueId == nextId);
            // The detail page takes its count of pieces from these amounts.
            if (puzzle.IsInProgress && puzzles.currPuzzleProgress is { } progress)
                (puzzle.currProgressAmount, puzzle.fullProgressAmount) = (progress.GetNumPiecesCompleted(), progress.puzzleShape.numPieces);
        }
    }

    private void HandleItemSelected(KDRResourceDefinition puzzle, Action onPreviewSet)
    {
        if (puzzle.IsLocked) KDRPuzzleManager.ShowNotice(LocKey.KDR.PUZZLE_IS_LOCKED, LocKey.KDR.PUZZLE_CONTINUE_PLAYING);
        else KDRUIManager.instance!.ShowPuzzleGalleryDetail(puzzle, onPreviewSet, HandleItemChanged);
    }
}
