namespace Game.Foundation;

/// <summary>Owns the player's save data.</summary>
public sealed class KDRStorageManager : KDRSingletonManagerBehaviour<KDRStorageManager>
{
    private KDRPlayerPrefs? thePlayerPrefs;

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

    protected override void Destroying() => SaveWriter.Current.Finish();

    private KDRPlayerPrefs Initialize(string directory) => thePlayerPrefs ??= new(directory);
}
