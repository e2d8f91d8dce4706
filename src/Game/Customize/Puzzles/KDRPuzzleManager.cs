/*
 * Runs the chain of puzzles: one is in progress at a time, and its index in puzzleDescriptors
 * equals numPuzzlesCompleted. A won game calls AwardNewPieceIfPossible, which adds a piece through
 * AwardNewPiece; the last piece leads to CompletePuzzle, which unlocks the table, raises the count
 * and sets up the next puzzle. DoFirstUpdate brings the loaded state in order and has to run
 * before pieces are awarded. Once no puzzle is left, currPuzzleProgress stays null.
 */
using Game.Ads;

namespace Game.Customize;

/// <summary>Won games earn pieces, once a day, and a completed puzzle becomes a table. A game that wants puzzles puts this into its
/// scene, answers yes to <see cref="KDRGameManagerBase.PuzzleFeaturesEnabled"/> and gives it its first update.</summary>
public partial class KDRPuzzleManager : KDRSingletonManagerBehaviour<KDRPuzzleManager>
{
    /// <summary>At least one, in the order in which they are played.</summary>
    public required IReadOnlyList<KDRPuzzleDescriptor> puzzleDescriptors { get; init; }

    public KDRInternalBannerAdDefinition? puzzleGalleryBannerAdDefinition { get; init; }

    public bool canObtainPuzzleDayOne { get; init; } = true;
    public int firstPuzzleStartNumPiecesLeft { get; init; } = 4;
    public bool hasDoublePuzzlePieceBenefit { get; init; } = true;

    public int numPiecesEarned { get; private set; }

    /// <summary>Also the place of the puzzle in progress.</summary>
    public int numPuzzlesCompleted { get; private set; }

    public DateTime? lastPieceAwardedDateTime { get; private set; }

    /// <summary>Null when all are completed.</summary>
    public KDRPuzzleProgress? currPuzzleProgress { get; private set; }

    public bool puzzlePieceVisualsEnabled { get; private set; } = true;

    /// <summary>
    /// Created at the first access and then kept, so merely reading this property adds a view to
    /// the overlay canvas.
    /// </summary>
    public KDRPuzzleProgressView puzzleProgressView => field ??= KDRUIManager.instance!.overlayCanvas.Add(new KDRPuzzleProgressView());

    public static KDRPuzzleManager? IfEnabled => KDRGameManagerBase.instance?.PuzzleFeaturesEnabled() == true ? instance : null;

    /// <summary>Unless the player doesn't want to see puzzles.</summary>
    public static KDRPuzzleManager? IfShown => IfEnabled is { } puzzles && puzzles.ShouldShowPuzzlePieceVisuals() ? puzzles : null;

    /// <summary>False on the first day of a game that gives no piece then.</summary>
    public bool HasBegun => canObtainPuzzleDayOne || Game.freshInstallDateTime.Date != KDRDateTime.Today;

    private static KDRGameManagerBase Game => KDRGameManagerBase.instance!;

    public int GetNumPuzzles() => puzzleDescriptors.Count;

    public bool HasIncompletePuzzles() => numPuzzlesCompleted < GetNumPuzzles();

    public virtual bool HasDoublePuzzlePieceBenefit() => hasDoublePuzzlePieceBenefit;

    public virtual bool ShouldShowPuzzlePieceVisuals() => puzzlePieceVisualsEnabled;

    /// <summary>The first one for an unknown id.</summary>
    public KDRPuzzleDescriptor GetPuzzleDescriptorFromPuzzleId(int id) => puzzleDescriptors.FirstOrDefault(puzzle => puzzle.uniqueId == id, puzzleDescriptors[0]);

    /// <summary>
    /// An unknown id gives the first puzzle. That fallback is evaluated at every call, so an empty
    /// list would throw.
    /// </summary>
    public KDRPuzzleDescriptor GetPuzzleDescriptorFromResourceId(int id) =>
        puzzleDescriptors.FirstOrDefault(puzzle => puzzle.imageCustomizationId == id, puzzleDescriptors[0]);

    public int GetCustomizationIDForInProgressPuzzle() => currPuzzleProgress?.puzzleDescriptor.imageCustomizationId ?? -1;

    /// <summary>
    /// Looks one past the puzzle in progress: with 2 completed, index 2 is being played and index 3
    /// is next. Gives -1 when there is none.
    /// </summary>
    public int GetCustomizationIDForNextPuzzle() => puzzleDescriptors.ElementAtOrDefault(numPuzzlesCompleted + 1)?.imageCustomizationId ?? -1;

    /// <summary>
    /// Compares calendar days, not 24 hours: after a piece at 23:50 the next can be won at 00:05. A
    /// null date differs from today, so a player without any award passes.
    /// </summary>
    public bool CanAwardNewPieceNow() => HasIncompletePuzzles() && HasBegun && lastPieceAwardedDateTime?.Date != KDRDateTime.Today;

    public KDRPuzzleUpdateResult AwardNewPieceIfPossible()
    {
        // Holds on to the puzzle, because completing it replaces currPuzzleProgress while the
        // result must still name the one that got the piece.
        if (!CanAwardNewPieceNow() || currPuzzleProgress is not { } progress) return new();
        int piece = AwardNewPiece();
        // The bonus is left out when the first piece completes the puzzle; otherwise it would land
        // in the next one, under the wrong progress.
        return new(progress, piece, HasDoublePuzzlePieceBenefit() && !progress.IsCompleted() ? AwardNewPiece() : null);
    }

    public override void DoFirstUpdate()
    {
        // A loaded puzzle can already be full, for instance if its shape now has fewer pieces. The
        // last case serves a player who had finished them all before more were added.
        if (currPuzzleProgress?.IsCompleted() == true) CompletePuzzle(currPuzzleProgress);
        else if (currPuzzleProgress is null && numPuzzlesCompleted == 0) SetupFirstPuzzleInProgress();
        else if (currPuzzleProgress is null && HasIncompletePuzzles()) SetupNextPuzzleInProgress();
        // Comes after the steps above, since they can raise numPuzzlesCompleted and so decide
        // which tables stay locked.
        DisableLockedPuzzleBackgrounds();
        KDRNotificationManager.instance?.RegisterNotificationProvider(this);
        VerifyNotificationsEligibility();
        // Registered after the setup, because a restore gives up when no puzzle is in progress.
        Link.Register(AttemptPuzzleRestoreFromUrl);
    }

    internal static KDRBackgroundDefinition? FindBackground(KDRPuzzleDescriptor puzzle) =>
        Game.gameLogicBase.playCustomizationOptions.GetBackgroundForId(puzzle.imageCustomizationId);

    protected virtual KDRPuzzleProgress CreatePuzzleProgress() => new();

    /// <summary>The first puzzle begins nearly done.</summary>
    protected virtual void AwardInitialPuzzlePieces()
    {
        // Runs for every new puzzle, but gives pieces to the first alone.
        if (numPuzzlesCompleted > 0) return;
        // With 16 pieces and 4 to be left, 12 are awarded; a shape of 4 or fewer gets none.
        for (int left = puzzleDescriptors[0].puzzleShape.numPieces - firstPuzzleStartNumPiecesLeft; left > 0; left--) AwardNewPiece();
    }

    protected int AwardNewPiece()
    {
        // 0 is also the index of a real piece, so callers make sure beforehand that a puzzle is in
        // progress.
        if (currPuzzleProgress is not { } progress) return 0;
        int piece = progress.AwardNewPiece();
        lastPieceAwardedDateTime = KDRDateTime.Now;
        numPiecesEarned++;
        if (progress.IsCompleted()) CompletePuzzle(progress);
        return piece;
    }

    private void CompletePuzzle(KDRPuzzleProgress progress)
    {
        FindBackground(progress.puzzleDescriptor)?.IsActive = true;
        // Raised before the next setup, which uses the count as its index, and capped at the
        // number of puzzles.
        numPuzzlesCompleted = Math.Min(numPuzzlesCompleted + 1, GetNumPuzzles());
        currPuzzleProgress = null;
        if (HasIncompletePuzzles()) SetupNextPuzzleInProgress();
        else if (puzzlePieceNotificationsEnabled) RefreshNotifications();
    }

    /// <summary>
    /// The initial pieces went through AwardNewPiece, which stamped today's date and counted them.
    /// Both are cleared afterwards, so that a piece can still be won on the same day.
    /// </summary>
    private void SetupFirstPuzzleInProgress()
    {
        SetupNextPuzzleInProgress();
        (lastPieceAwardedDateTime, numPiecesEarned) = (null, 0); // those were a gift
    }

    private void SetupNextPuzzleInProgress()
    {
        // The field has to be set before the initial pieces are awarded, since AwardNewPiece works
        // on it. Callers make sure that numPuzzlesCompleted is a valid index.
        currPuzzleProgress = CreatePuzzleProgress();
        currPuzzleProgress.InitWithPuzzleDescriptor(puzzleDescriptors[numPuzzlesCompleted]);
        AwardInitialPuzzlePieces();
    }

    private void DisableLockedPuzzleBackgrounds()
    {
        // With 3 completed, the tables from index 3 on are switched off, including that of the
        // puzzle in progress.
        foreach ((int index, KDRPuzzleDescriptor puzzle) in puzzleDescriptors.Index().Skip(numPuzzlesCompleted))
        {
            if (FindBackground(puzzle) is { } background) background.IsActive = false;
            else KDRLogger.LogErrorFormat("Could not find background for puzzleDescriptors[{0}]'s customization id: {1}", index, puzzle.imageCustomizationId);
        }
    }
}
