namespace Game.Foundation;

/// <summary>A place in which the save can lie. Places are tried in turn until one succeeds; failures are reported here and
/// never thrown.</summary>
public abstract class KDRSaveLoadChain
{
    /// <summary>The preference that names the place used last.</summary>
    protected const string LAST_SAVE_METHOD_KEY = "KDR_LastSaveMethod";

    /// <summary>True when the save data was filled.</summary>
    public abstract bool AttemptLoad(KDRPlayerPrefs argPlayerPrefs);

    /// <summary>True when all of it is on the disk.</summary>
    public abstract bool AttemptSave(string argSaveData);
}
