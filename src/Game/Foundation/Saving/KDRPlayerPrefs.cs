namespace Game.Foundation;

/// <summary>The player's whole state. Every save writes all keys anew, so it starts from an empty one.</summary>
public sealed partial class KDRPlayerPrefs(string argDefaultDirectory) : KDRDictionaryStorage
{
    private readonly KDRFileSaveLoad files = new(argDefaultDirectory);
    private readonly KDRPlayerPrefsSaveLoad preferences = new();

    /// <summary>Something changed that isn't on the disk yet.</summary>
    public bool dictionaryChanged { get; private set; }

    /// <summary>Takes what the first place gives that has a readable save; without one the state is empty.</summary>
    public void LoadPrefs()
    {
        foreach (KDRSaveLoadChain place in GetLoadChain())
        {
            DeleteAll();
            if (place.AttemptLoad(this)) return;
        }
        DeleteAll();
        if (preferences.HasData)
            LogFailure("FailedToLoadAll", "No file was loaded, and player prefs could not be loaded either.", null);
    }

    /// <summary>False when no place took the data; it then still counts as changed, and the next call tries again.</summary>
    public bool SavePrefs()
    {
        if (!dictionaryChanged) return true;
        if (dictionary.Count == 0) files.DeleteAllFilesOnDisk();

        string storedForm = SerializeAndEncrypt();
        if (files.AttemptSave(storedForm) || preferences.AttemptSave(storedForm))
        {
            dictionaryChanged = false;
            return true;
        }
        KDRLogger.LogError("All attempts to save has failed!");
        return false;
    }

    /// <summary>Reports a save that can't be read or written. What is in it stays out of the description.</summary>
    public static void LogFailure(string failType, string description, Exception? exception)
    {
        if (exception is null) KDRLogger.LogException(failType, description, "");
        else KDRLogger.LogException(failType, description, exception);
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

    private KDRSaveLoadChain[] GetLoadChain() =>
        preferences.WasUsedLast ? [preferences, files] : [files, preferences];
}
