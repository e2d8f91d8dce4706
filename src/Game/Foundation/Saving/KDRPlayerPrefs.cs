namespace Game.Foundation;

/// <summary>The player's whole state. Every save writes all keys anew, so it starts from an empty one.</summary>
public sealed partial class KDRPlayerPrefs(string argDefaultDirectory) : KDRDictionaryStorage
{
    private readonly KDRFileSaveLoad files = new(argDefaultDirectory);
    private readonly KDRPlayerPrefsSaveLoad preferences = new();

    private volatile bool dictionaryChanged;
    private bool isFailing; // a full disk is told once, not with every save

    /// <summary>Takes what the first place gives that has a readable save; without one the state is empty.</summary>
    public void LoadPrefs()
    {
        SaveWriter.Current.Finish();
        foreach (KDRSaveLoadChain place in GetLoadChain())
        {
            DeleteAll();
            if (place.AttemptLoad(this)) return;
        }
        DeleteAll();
        if (KDRPlayerPrefsSaveLoad.DoesPlayerPrefsSaveDataExist())
            LogFailure("FailedToLoadAll", "No file was loaded, and player prefs could not be loaded either.", null);
    }

    /// <summary>Ends with true when everything is on the disk. False means that no place took the data: it then still
    /// counts as changed, and the next call tries again.</summary>
    public Task<bool> SavePrefs()
    {
        if (!dictionaryChanged) return Task.FromResult(true);
        dictionaryChanged = false;
        string text = Serialize();
        return SaveWriter.Current.Start(() => Write(text));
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

    private bool Write(string text)
    {
        try
        {
            if (text.Length == 0) files.DeleteAllFilesOnDisk();
            string storedForm = Encrypt(text);
            if (files.AttemptSave(storedForm) || preferences.AttemptSave(storedForm))
            {
                isFailing = false;
                return true;
            }
            if (!isFailing) KDRLogger.LogError($"All attempts to save has failed! {files.SaveFailure}");
            isFailing = true;
        }
        catch (Exception error)
        {
            LogFailure("SaveSerializationException", "Exception thrown when serializing data", error);
        }
        dictionaryChanged = true;
        return false;
    }

    private KDRSaveLoadChain[] GetLoadChain() =>
        preferences.WasUsedLast ? [preferences, files] : [files, preferences];
}
