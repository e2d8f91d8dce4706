namespace Game.Foundation;

/// <summary>A place in which the save can lie. Places are tried in turn until one succeeds; failures are never thrown.</summary>
public abstract class KDRSaveLoadChain
{
    /// <summary>The preference that names the place used last.</summary>
    protected const string LAST_SAVE_METHOD_KEY = "KDR_LastSaveMethod";

    /// <summary>Why the last <see cref="AttemptSave"/> gave false.</summary>
    public string SaveFailure { get; protected set; } = "";

    /// <summary>True when the save data was filled. A failure is reported at once.</summary>
    public abstract bool AttemptLoad(KDRPlayerPrefs argPlayerPrefs);

    /// <summary>True when all of it is on the disk.</summary>
    public abstract bool AttemptSave(string argSaveData);
}
