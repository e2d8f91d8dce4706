/*
 * Stands in for a remote service by answering from SettingsFile. Until Activate has delivered,
 * AllValues is empty and Find gives null; only that step can be delayed, the others answer before
 * they return.
 */
namespace Game.Online;

/// <summary>Serves the remote values from the settings, which count as fetched, with or without a network.</summary>
public sealed class SettingsRemoteConfigClient : IRemoteConfigClient
{
    private SettingsFile? active;

    public IReadOnlyDictionary<string, string> AllValues =>
        active?.RemoteNames.ToDictionary(name => name, name => active.GetString(name)) ?? [];

    /// <summary>
    /// Looks through all settings, also those outside the remote group that AllValues is limited
    /// to.
    /// </summary>
    public string? Find(string key) => active?.Find(key);

    public void Configure(TimeSpan fetchTimeout, TimeSpan minimumFetchInterval, Action<Exception?> done) => done(null);

    public void Fetch(bool immediately, Action<Exception?> done) => done(null);

    public void Activate(Action<Exception?> done) => SettingsDelay.Deliver(() =>
    {
        // Set before done runs, so that the callback can already read the values.
        active = SettingsFile.Current;
        done(null);
    });

    public void GetInstallationId(Action<string, Exception?> done) => done(Stage.Current.Platform.Facts.InstallationId, null);

    public void GetAuthToken(Action<string, Exception?> done) => done(Guid.NewGuid().ToString("N"), null);
}
