namespace Game.Foundation;

/// <summary>A place in which the save can lie. Places are tried in turn until one succeeds.</summary>
public abstract class KDRSaveLoadChain
{
    /// <summary>The preference that names the place used last.</summary>
    protected const string LAST_SAVE_METHOD_KEY = "KDR_LastSaveMethod";

    private readonly HashSet<(string FailType, string Description)> reported = [];

    /// <summary>True when the save data was filled.</summary>
    public abstract bool AttemptLoad(KDRPlayerPrefs playerPrefs);

    /// <summary>True when all of it is on the disk.</summary>
    public abstract bool AttemptSave(string saveData);

    /// <summary>Each cause is reported once: a save follows nearly every move.</summary>
    protected void ReportSaveFailure(string failType, string description, Exception error)
    {
        if (reported.Add((failType, description))) KDRPlayerPrefs.LogFailure(failType, description, error);
    }
}
