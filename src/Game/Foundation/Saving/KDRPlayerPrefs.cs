namespace Game.Foundation;

/// <summary>The player's whole state. Every save writes all keys anew, so it starts from an empty one.</summary>
public sealed partial class KDRPlayerPrefs(string defaultDirectory) : KDRDictionaryStorage
{
    private readonly KDRFileSaveLoad files = new(defaultDirectory);
    private readonly KDRPlayerPrefsSaveLoad preferences = new();
    private readonly KDRSaveLoadFailed failed = new();

    private volatile bool dictionaryChanged;

    /// <summary>With the kind of failure and its description; on the game's own thread, in the frame after it.</summary>
    public static event Action<string, string>? onFailureLogged
    {
        add => Stage.Current.Shared<Listeners>().Failure += value;
        remove => Stage.Current.Shared<Listeners>().Failure -= value;
    }

    /// <summary>There was a save, and none of its copies could be read.</summary>
    public bool hasLoadFailed { get; private set; }

    public static bool DoesPlayerPrefsDataExist(string directory) =>
        new KDRFileSaveLoad(directory).DoPlayerPrefsFilesExist() || KDRPlayerPrefsSaveLoad.DoesPlayerPrefsSaveDataExist();

    /// <summary>The files, and all preferences with them.</summary>
    public static void ClearAllPlayerPrefsSaveData(string directory)
    {
        SaveWriter.Current.Finish();
        new KDRFileSaveLoad(directory).DeleteAllFilesOnDisk();
        KDRPlayerPrefsSaveLoad.DeleteKnownPlayerDataFromPlayerPrefs();
    }

    /// <summary>Takes what the first place gives that has a readable save; without one the state is empty.</summary>
    public void LoadPrefs()
    {
        SaveWriter.Current.Finish();
        hasLoadFailed = false;
        if (GetLoadChain().Any(TryLoad)) return;
        hasLoadFailed = KDRPlayerPrefsSaveLoad.DoesPlayerPrefsSaveDataExist() || files.IsSaveExpected;
    }

    /// <summary>Ends with true when everything is on the disk. False means that no place took the data: it then still
    /// counts as changed, and the next call tries again.</summary>
    public Task<bool> SavePrefs()
    {
        if (!dictionaryChanged) return Task.FromResult(true);
        dictionaryChanged = false;
        KeyValuePair<string, object>[] entries = dictionary.ToArray(); // the next save may begin while these are written
        return SaveWriter.Current.Start(() => Write(entries));
    }

    /// <summary>Reports a save that can't be read or written. What is in it stays out of the description.</summary>
    public static void LogFailure(string failType, string description, Exception? exception)
    {
        if (exception is null) KDRLogger.LogException(failType, description, "");
        else KDRLogger.LogException(failType, description, exception);
        Stage.Current.Post(() => Stage.Current.Shared<Listeners>().Failure?.Invoke(failType, description));
    }

    public override void DeleteKey(string key)
    {
        dictionaryChanged |= dictionary.ContainsKey(key);
        base.DeleteKey(key);
    }

    public override void DeleteAll()
    {
        dictionaryChanged |= dictionary.Count > 0;
        base.DeleteAll();
    }

    protected override void SetValue(string key, object value)
    {
        dictionaryChanged = true;
        base.SetValue(key, value);
    }

    private bool Write(KeyValuePair<string, object>[] entries)
    {
        try
        {
            string text = Serialize(entries);
            if (text.Length == 0) files.DeleteAllFilesOnDisk();
            string storedForm = Encrypt(WithChecksum(text));
            if (TrySave(files, storedForm) || TrySave(preferences, storedForm) || TrySave(failed, storedForm))
            {
                failed.NoteSuccess();
                return true;
            }
        }
        catch (Exception error)
        {
            LogFailure("SaveSerializationException", "Exception thrown when serializing data", error);
        }
        dictionaryChanged = true;
        return false;
    }

    private static bool TrySave(KDRSaveLoadChain place, string storedForm)
    {
        try
        {
            return place.AttemptSave(storedForm);
        }
        catch (Exception error)
        {
            KDRLogger.LogError("Failed to save data! Moving to next chain!\n" + error);
            return false;
        }
    }

    private bool TryLoad(KDRSaveLoadChain place)
    {
        DeleteAll();
        try
        {
            return place.AttemptLoad(this);
        }
        catch (Exception error)
        {
            KDRLogger.LogError("Exception raised during loading process! Moving to next chain!\n" + error);
            return false;
        }
    }

    private KDRSaveLoadChain[] GetLoadChain() =>
        preferences.WasUsedLast ? [preferences, files, failed] : [files, preferences, failed];

    private sealed class Listeners
    {
        public Action<string, string>? Failure;
    }
}
