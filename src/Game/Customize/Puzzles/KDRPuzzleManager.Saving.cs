/*
 * Keeps the puzzle state in the save, completes puzzles from a restore link, and adds puzzle
 * figures to player data and deal parameters. SaveMyData and LoadMyData must agree on their keys,
 * and loading has to come before DoFirstUpdate, which sets up a puzzle if none was loaded. A
 * restore goes through AwardNewPiece like a won game, so tables are unlocked and pieces counted on
 * the way.
 */
namespace Game.Customize;

public partial class KDRPuzzleManager : IPlayerDataSource
{
    private const string ProgressPrefix = "currPuzzleProgress", LastPieceKey = "lastPieceAwardedDateTime";

    private static readonly RestoreLink Link = new("pzlr", "PuzzleRestoreSecret");

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("numPiecesEarned", numPiecesEarned);
        writer.SetInt("numPuzzlesCompleted", numPuzzlesCompleted);
        writer.SetBool("puzzlePieceNotificationsEnabled", puzzlePieceNotificationsEnabled);
        writer.SetBool("puzzlePieceVisualsEnabled", puzzlePieceVisualsEnabled);
        writer.SetBool("hasSeenFirstPieceEarnedExplanation", hasSeenFirstPieceEarnedExplanation);
        writer.SetBool("hasSeenEndOfPuzzleContentPopup", hasSeenEndOfContentPopup);
        if (lastPieceAwardedDateTime is { } time) writer.SetDateTime(LastPieceKey, time);
        // Has to come after the other values: with no puzzle in progress the flag is left out, and
        // LoadMyData reads a missing flag as false.
        if (currPuzzleProgress is null) return;
        writer.SetBool("hasPuzzleInProgress", true);
        writer.SaveMyDataWithPrefix(currPuzzleProgress, ProgressPrefix);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        numPiecesEarned = reader.GetInt("numPiecesEarned", numPiecesEarned);
        numPuzzlesCompleted = Math.Max(0, reader.GetInt("numPuzzlesCompleted", numPuzzlesCompleted));
        puzzlePieceNotificationsEnabled = reader.GetBool("puzzlePieceNotificationsEnabled", false);
        puzzlePieceVisualsEnabled = reader.GetBool("puzzlePieceVisualsEnabled", true);
        if (reader.GetBool("hasPuzzleInProgress", false)) reader.LoadMyDataWithPrefix(currPuzzleProgress = CreatePuzzleProgress(), ProgressPrefix);
        if (reader.HasKey(LastPieceKey)) lastPieceAwardedDateTime = reader.GetDateTime(LastPieceKey, default);
        hasSeenFirstPieceEarnedExplanation = reader.GetBool("hasSeenFirstPieceEarnedExplanation", false);
        // Needs numPuzzlesCompleted loaded first, since HasIncompletePuzzles compares it with the
        // number of puzzles. With 10 of 10 done and two more added later, the flag falls back to
        // false.
        hasSeenEndOfContentPopup = reader.GetBool("hasSeenEndOfPuzzleContentPopup", false) && !HasIncompletePuzzles();
    }

    /// <summary>Completes so many puzzles. It neither uses nor frees the piece of the day.</summary>
    public void AttemptPuzzleRestoreFromUrl(string restoreCode, string restoreHash)
    {
        int count = restoreCode.ToInt32();
        // The count is a total to reach, from 1 to GetNumPuzzles: with 3 completed, a code of 5
        // completes two more and a code of 2 changes nothing.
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
        // After a win the day's piece is already used up, so the result has to tell whether this
        // deal brought one.
        if (Game.PuzzleFeaturesEnabled() && (result is null ? CanAwardNewPieceNow() : result.puzzleResult is { pieceAdded: true }))
            parameters["parameter_puzzledeal"] = "Yes";
    }

    private void RestoreUpTo(int count)
    {
        // Without a puzzle AwardNewPiece changes nothing, and the loop below would never end.
        if (currPuzzleProgress is null)
        {
            KDRLogger.LogError("Skipping Puzzle Restore: There is no puzzles in progress.");
            return;
        }
        // AwardNewPiece stamps the current time; the old one is put back so that the restore
        // doesn't cost the player today's piece.
        DateTime? lastAward = lastPieceAwardedDateTime;
        while (numPuzzlesCompleted < count) AwardNewPiece();
        lastPieceAwardedDateTime = lastAward;
    }
}
