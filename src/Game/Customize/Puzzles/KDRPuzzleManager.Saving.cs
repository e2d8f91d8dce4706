namespace Game.Customize;

public partial class KDRPuzzleManager : IPlayerDataSource
{
    private const string ProgressPrefix = "currPuzzleProgress", LastPieceKey = "lastPieceAwardedDateTime";

    private static readonly RestoreLink Link = new("pzlr", "PuzzleRestoreSecret");

    public override void SaveMyData(KDRIStorageWriter argWriter)
    {
        argWriter.SetInt("numPiecesEarned", numPiecesEarned);
        argWriter.SetInt("numPuzzlesCompleted", numPuzzlesCompleted);
        argWriter.SetBool("puzzlePieceNotificationsEnabled", puzzlePieceNotificationsEnabled);
        argWriter.SetBool("puzzlePieceVisualsEnabled", puzzlePieceVisualsEnabled);
        argWriter.SetBool("hasSeenFirstPieceEarnedExplanation", hasSeenFirstPieceEarnedExplanation);
        argWriter.SetBool("hasSeenEndOfPuzzleContentPopup", hasSeenEndOfContentPopup);
        if (lastPieceAwardedDateTime is { } time) argWriter.SetDateTime(LastPieceKey, time);
        if (currPuzzleProgress is null) return;
        argWriter.SetBool("hasPuzzleInProgress", true);
        argWriter.SaveMyDataWithPrefix(currPuzzleProgress, ProgressPrefix);
    }

    public override void LoadMyData(KDRIStorageReader argReader)
    {
        numPiecesEarned = argReader.GetInt("numPiecesEarned", numPiecesEarned);
        numPuzzlesCompleted = Math.Max(0, argReader.GetInt("numPuzzlesCompleted", numPuzzlesCompleted));
        puzzlePieceNotificationsEnabled = argReader.GetBool("puzzlePieceNotificationsEnabled", false);
        puzzlePieceVisualsEnabled = argReader.GetBool("puzzlePieceVisualsEnabled", true);
        if (argReader.GetBool("hasPuzzleInProgress", false)) argReader.LoadMyDataWithPrefix(currPuzzleProgress = CreatePuzzleProgress(), ProgressPrefix);
        if (argReader.HasKey(LastPieceKey)) lastPieceAwardedDateTime = argReader.GetDateTime(LastPieceKey, default);
        hasSeenFirstPieceEarnedExplanation = argReader.GetBool("hasSeenFirstPieceEarnedExplanation", false);
        hasSeenEndOfContentPopup = argReader.GetBool("hasSeenEndOfPuzzleContentPopup", false) && !HasIncompletePuzzles();
    }

    /// <summary>Completes so many puzzles. It neither uses nor frees the piece of the day.</summary>
    public void AttemptPuzzleRestoreFromUrl(string restoreCode, string restoreHash)
    {
        int count = restoreCode.ToInt32();
        if (!Link.IsGenuine(restoreCode, restoreHash))
            KDRLogger.LogErrorFormat("Puzzle restore hash code does not match. Puzzle restore puzzles = {0}, restore hash = {1}.", restoreCode, restoreHash);
        else if (count < 1 || count > GetNumPuzzles())
            KDRLogger.LogErrorFormat("Skipping Puzzle Restore: Number of puzzles to restore is out of range. Restore puzzles = {0}.", restoreCode);
        else if (numPuzzlesCompleted < count) RestoreUpTo(count);
    }

    public void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        if (!Game.PuzzleFeaturesEnabled()) return;
        columns["puzzle_backgroundsunlocked"] = numPuzzlesCompleted;
        columns["puzzle_piecesearned"] = numPiecesEarned;
    }

    /// <param name="result">Null for a deal that begins.</param>
    public void AddPuzzleDealParameters(Dictionary<string, string> parameters, KDRGameWonResult? result)
    {
        if (Game.PuzzleFeaturesEnabled() && (result is null ? CanAwardNewPieceNow() : result.puzzleResult is { pieceAdded: true }))
            parameters["parameter_puzzledeal"] = "Yes";
    }

    private void RestoreUpTo(int count)
    {
        if (currPuzzleProgress is null)
        {
            KDRLogger.LogError("Skipping Puzzle Restore: There is no puzzles in progress.");
            return;
        }
        DateTime? lastAward = lastPieceAwardedDateTime;
        while (numPuzzlesCompleted < count) AwardNewPiece();
        lastPieceAwardedDateTime = lastAward;
    }
}
