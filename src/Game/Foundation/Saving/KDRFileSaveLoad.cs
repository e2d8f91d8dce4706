/*
 * Keeps the encrypted save text in one of two files of a directory and remembers in
 * EnginePreferences which of them was written last. A save goes to the other file first, and to
 * the last one only when that fails. A load tries the remembered file, then the other, and moves
 * what it can't read out of the way. Loading can correct the record and mark paths that must not
 * be written, and saving relies on both, so load before saving with the same instance.
 */
using System.Text;

namespace Game.Foundation;

/// <summary>Two files that take turns: a save never touches the one that was written last.</summary>
public sealed class KDRFileSaveLoad(string defaultDirectory) : KDRSaveLoadChain
{
    private const string FILENAME_A = "KDRPlayerPrefsA.txt";
    private const string FILENAME_B = "KDRPlayerPrefsB.txt";
    private const string LAST_SAVE_FILE_KEY = "KDR_LastSaveFile";
    private const string FILE_SAVE_METHOD_VALUE = "FileSave";
    private const string DamagedEnding = ".damaged";

    private readonly HashSet<string> untouchable = []; // could be neither read nor set aside

    public static IEnumerable<string> FileNames => [FILENAME_A, FILENAME_B];

    /// <summary>Of saves that couldn't be read.</summary>
    public static IEnumerable<string> SetAsideNames => FileNames.Select(name => name + DamagedEnding);

    /// <summary>The last load looked for a save that was written once.</summary>
    public bool IsSaveExpected { get; private set; }

    private static IFiles Files => Stage.Current.Platform.Files;

    private string PathA => Path.Join(defaultDirectory, FILENAME_A);

    private string PathB => Path.Join(defaultDirectory, FILENAME_B);

    public override bool AttemptLoad(KDRPlayerPrefs playerPrefs)
    {
        // Without a record and without files this starts at A, and both reads simply find nothing.
        string newest = GetLastFileSavedPath() ?? PathA, other = GetAlternateFilePath(newest);
        DateTime newestChange = ProgressFiles.Current.LastChangeUtc(newest), otherChange = ProgressFiles.Current.LastChangeUtc(other);
        // More than a minute must lie between them: with the recorded file at 12:00:00, another of
        // 12:01:00 leaves the order alone and one of 12:01:01 swaps it. A recorded file that is
        // gone needs no swap, since the second read below tries the other anyway.
        if (Files.Exists(newest) && otherChange > newestChange.AddMinutes(1))
        {
            // a cloud drive has brought the newer one before the preferences; the dates of a copied folder are closer together
            (newest, other) = (other, newest);
            EnginePreferences.Current.SetString(LAST_SAVE_FILE_KEY, newest);
        }
        // Must be settled before KeepAside renames anything, or damaged files would look as if
        // there had never been a save. KDRPlayerPrefs.LoadPrefs derives hasLoadFailed from it.
        IsSaveExpected = EnginePreferences.Current.HasKey(LAST_SAVE_FILE_KEY) || DoPlayerPrefsFilesExist();
        if (LoadPrefsFromFile(playerPrefs, newest)) return true;
        if (LoadPrefsFromFile(playerPrefs, other))
        {
            KDRPlayerPrefs.LogFailure("FileFoundInAltLocation", $"File not found in [{newest}] but found in [{other}]", null);
            EnginePreferences.Current.SetString(LAST_SAVE_FILE_KEY, other); // the next save replaces the damaged one
            KeepAside(newest);
            return true;
        }
        if (EnginePreferences.Current.HasKey(LAST_SAVE_FILE_KEY))
            KDRPlayerPrefs.LogFailure(
                "SavedFileNotFound", $"File not found but expected. Expected location was: [{newest}]", null);
        // Neither file gave a save. Both leave their names, so that the next save can't overwrite
        // them.
        KeepAside(PathA, isOtherLost: true);
        KeepAside(PathB, isOtherLost: true);
        // Two is the highest possible count, as only these two paths are ever added.
        // SavePrefsToFile then refuses both, and KDRPlayerPrefs turns to its next place.
        if (untouchable.Count == 2) ProgressFiles.Current.WaitForNextStart = true; // a disk or network that fails for a moment: both are whole
        return false;
    }

    public override bool AttemptSave(string saveData)
    {
        // With neither record nor files, B counts as the last one, so the very first save goes to
        // A.
        string path = GetAlternateFilePath(GetLastFileSavedPath() ?? PathB);
        if (!SavePrefsToFile(saveData, path))
        {
            // The second choice is the file of the last save, which is overwritten only because
            // the other one couldn't be written.
            path = GetAlternateFilePath(path);
            if (!SavePrefsToFile(saveData, path)) return false;
        }
        try
        {
            // Recorded only after the write has succeeded, so a failed write never becomes the
            // file to load first.
            EnginePreferences.Current.SetString(LAST_SAVE_FILE_KEY, path);
            EnginePreferences.Current.SetString(LAST_SAVE_METHOD_KEY, FILE_SAVE_METHOD_VALUE);
            KDRPlayerPrefsSaveLoad.ForgetSave();
            EnginePreferences.Current.Flush();
            return true;
        }
        catch (IOException error)
        {
            ReportSaveFailure("FilePlayerPrefsException", "Failed to save to file location in Engine Player Prefs", error);
            // False makes KDRPlayerPrefs offer the same data to its next place, although the file
            // itself was written.
            return !EnginePreferences.Current.IsOnDisk; // without an old record to mislead it, the next start takes the newer file
        }
    }

    /// <summary>For a player who starts over; the preferences go separately.</summary>
    public static void DeleteAllFilesOnDiskInKnownDirectories()
    {
        // Saves are written through SaveWriter; one that ended after the deletion would bring a
        // file back.
        SaveWriter.Current.Finish();
        new KDRFileSaveLoad(KDRUtil.GetPersistentDataPath()).DeleteAllFilesOnDisk();
    }

    /// <summary>Also those that were set aside.</summary>
    public void DeleteAllFilesOnDisk()
    {
        // A record left behind would make the next load expect a save and report it as lost. The
        // removal reaches the disk with the next Flush.
        EnginePreferences.Current.DeleteKey(LAST_SAVE_FILE_KEY);
        foreach (string path in (string[])[PathA, PathB, PathA + DamagedEnding, PathB + DamagedEnding])
        {
            // Caught for each path, so that one file that can't be deleted doesn't keep the rest.
            try
            {
                Files.Delete(path);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                KDRLogger.LogException(error);
            }
        }
    }

    public bool DoPlayerPrefsFilesExist() => Files.Exists(PathA) || Files.Exists(PathB);

    /// <summary>Without a record of it, the file that changed last; null when there is none.</summary>
    private string? GetLastFileSavedPath()
    {
        // A record counts only if it names a file of this directory; an empty or foreign path
        // leaves the choice to the dates.
        string recorded = EnginePreferences.Current.GetString(LAST_SAVE_FILE_KEY);
        if (recorded == PathA || recorded == PathB) return recorded;

        if (!Files.Exists(PathB)) return Files.Exists(PathA) ? PathA : null;
        // On equal dates B wins.
        return Files.Exists(PathA) && Files.LastChangeUtc(PathA) > Files.LastChangeUtc(PathB) ? PathA : PathB;
    }

    private string GetAlternateFilePath(string path) => path == PathA ? PathB : PathA;

    /// <summary>What can't be read may be all that a player has: the game starts anew and must not write over it.</summary>
    private void KeepAside(string path, bool isOtherLost = false)
    {
        if (ProgressFiles.Current.WaitForNextStart) return;
        try
        {
            if (!Files.Exists(path)) return;
            Files.Move(path, path + DamagedEnding, overwrite: true); // needs no right to read it
            // Only when both files are lost can a late one return to its own name, where a later
            // load finds it again.
            if (isOtherLost && ProgressFiles.Current.IsLate(path + DamagedEnding)) Files.Move(path + DamagedEnding, path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Stays listed as long as this instance lives, so none of its saves writes to this
            // path.
            untouchable.Add(path);
            KDRPlayerPrefs.LogFailure("DamagedFileNotKept", $"{path} could not be set aside", error);
        }
    }

    /// <summary>
    /// False on any failure, which is reported but not thrown. The cause is taken from the inner
    /// exception if there is one, and DirectoryNotFoundException is matched before IOException,
    /// from which it derives.
    /// </summary>
    private bool SavePrefsToFile(string saveData, string path)
    {
        if (untouchable.Contains(path)) return false;
        try
        {
            // ASCII loses nothing here, since Encrypt returns Base64.
            ProgressFiles.Current.Write(path, Encoding.ASCII.GetBytes(saveData));
            return true;
        }
        catch (Exception error)
        {
            (string failType, string description) = (error.InnerException ?? error) switch
            {
                UnauthorizedAccessException => ("FileSaveUnauthorizedAccessException",
                    $"Access to the save file path was denied. The save file path attempted to use was '{path}'"),
                System.Security.SecurityException => ("FileSaveSecurityException",
                    $"The user does not have the required permissions. The save file path attempted to use was '{path}'"),
                DirectoryNotFoundException => ("FileSaveDirectoryNotFoundException",
                    $"The given path at '{path}' was not valid. The directory could not be found."),
                IOException => ("FileSaveWriteException", "PlayerPrefs was not able to write the encrypted serialized output."),
                _ => ("FileSaveException", $"KDRPlayerPrefs.SavePrefs: There was an error with the file path provided. (File Path: {path})"),
            };
            ReportSaveFailure(failType, description, error);
            return false;
        }
    }

    private static bool LoadPrefsFromFile(KDRPlayerPrefs playerPrefs, string path)
    {
        if (ReadFile(path) is not { } bytes) return false;
        try
        {
            // A damaged file can fail halfway and leave entries behind. Deserialize adds keys with
            // Dictionary.Add, which throws on a duplicate, so the second file needs an empty
            // state.
            playerPrefs.DeleteAll();
            if (playerPrefs.DecryptAndDeserialize(Encoding.ASCII.GetString(bytes))) return true;
            KDRPlayerPrefs.LogFailure(
                "FileDecryptionFail", $"Failed to decrypt the data stored in the file. File was: {path}", null);
        }
        catch (Exception error)
        {
            KDRPlayerPrefs.LogFailure(
                "FileDecryptionException", $"Exception thrown when decrypting file data. File was: {path}", error);
        }
        return false;
    }

    /// <summary>
    /// Null after any failure, so that the load goes on to the other file.
    /// </summary>
    private static byte[]? ReadFile(string path)
    {
        try
        {
            return ProgressFiles.Current.Read(path);
        }
        catch (DirectoryNotFoundException error)
        {
            KDRPlayerPrefs.LogFailure("DirectoryInaccesible", $"Directory could not be accessed or found. File was: [{path}]", error);
        }
        catch (Exception error)
        {
            KDRPlayerPrefs.LogFailure("DirectoryException", $"Unknown exception thrown when loading from directory. File was: [{path}]", error);
        }
        return null;
    }
}
