namespace Game.Online;

/// <summary>A service of remote values. Each answer comes on the main thread, with the exception of a failure or with null.</summary>
public interface IRemoteConfigClient
{
    /// <summary>The active values, as texts.</summary>
    IReadOnlyDictionary<string, string> AllValues { get; }

    /// <summary>Null unless the service has set the key.</summary>
    string? Find(string key);

    void Configure(TimeSpan fetchTimeout, TimeSpan minimumFetchInterval, Action<Exception?> done);

    /// <param name="immediately">Also when the last fetch is younger than the minimum interval.</param>
    void Fetch(bool immediately, Action<Exception?> done);

    void Activate(Action<Exception?> done);

    void GetInstallationId(Action<string, Exception?> done);

    void GetAuthToken(Action<string, Exception?> done);
}
