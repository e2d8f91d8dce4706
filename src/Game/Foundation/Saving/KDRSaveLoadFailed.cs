namespace Game.Foundation;

/// <summary>The end of the chain: it holds nothing, and tells that every place before it has failed.</summary>
public sealed class KDRSaveLoadFailed : KDRSaveLoadChain
{
    private bool isTold; // a full disk is told once, not with every save

    /// <summary>A new player has no save, which is no failure.</summary>
    public override bool AttemptLoad(KDRPlayerPrefs playerPrefs)
    {
        if (KDRPlayerPrefsSaveLoad.DoesPlayerPrefsSaveDataExist())
            KDRPlayerPrefs.LogFailure("FailedToLoadAll", "No file was loaded, and player prefs could not be loaded either.", null);
        return false;
    }

    public override bool AttemptSave(string saveData)
    {
        if (!isTold) KDRLogger.LogError("All attempts to save has failed!");
        isTold = true;
        return false;
    }

    /// <summary>The next failure is told again.</summary>
    public void NoteSuccess() => isTold = false;
}
