namespace Game.Foundation;

/// <summary>Owns the player's save data.</summary>
public sealed class KDRStorageManager : KDRSingletonManagerBehaviour<KDRStorageManager>
{
    private KDRPlayerPrefs? thePlayerPrefs;

    /// <summary>There was a save, and none of its copies could be read.</summary>
    public bool hasLoadFailed => thePlayerPrefs is { hasLoadFailed: true };

    /// <summary>Begins a save: every object writes all its keys, then comes <see cref="WriteStorageValues"/>.</summary>
    public KDRIStorageWriter GetAndResetStorageWriter(string directory)
    {
        KDRPlayerPrefs prefs = Initialize(directory);
        prefs.DeleteAll();
        return prefs;
    }

    /// <summary>Writes in the background. The result is false when nothing could be written: what was saved before is
    /// still there, and the next save tries again.</summary>
    public Task<bool> WriteStorageValues(string directory) => Initialize(directory).SavePrefs();

    public KDRIStorageReader GetAndReloadStorageReader(string directory)
    {
        KDRPlayerPrefs prefs = Initialize(directory);
        prefs.LoadPrefs();
        return prefs;
    }

    /// <summary>As it is in memory, neither emptied nor loaded.</summary>
    public KDRIStorageWriter GetStorageWriter(string directory) => Initialize(directory);

    public KDRIStorageReader GetStorageReader(string directory) => Initialize(directory);

    /// <summary>Forgets what is in memory; the disk stays as it is.</summary>
    public void ClearAndDeleteCurrPlayerPrefs()
    {
        thePlayerPrefs?.DeleteAll();
        thePlayerPrefs = null;
    }

    protected override void Destroying() => SaveWriter.Current.Finish();

    private KDRPlayerPrefs Initialize(string directory) => thePlayerPrefs ??= new(directory);
}
