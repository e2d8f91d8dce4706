namespace Game.Online;

/// <summary>Needs no network: remote values come from the settings, and crash reports stay in the player's folder.</summary>
public sealed class LocalAppServices : IAppServices
{
    public IRemoteConfigClient? RemoteConfig { get; } = new SettingsRemoteConfigClient();

    public ICrashReporter CrashReporter { get; } = new LocalCrashReporter();

    public void CheckDependencies(Action<string?> answer) => answer(null);

    /// <summary>Writes a report for each exception, with the lines before it and all custom keys; only when there is a key.</summary>
    private sealed class LocalCrashReporter : ICrashReporter
    {
        private const int KeptLines = 64;

        private readonly Queue<string> lines = new();
        private readonly Dictionary<string, string> keys = [];
        private EventFile? file;

        public void EnableCollection()
        {
            if (new KDRPlatformSchemeStrings("CrashReportKey").IsSet) file = new("crashes");
        }

        public void Log(string message)
        {
            if (lines.Count == KeptLines) lines.Dequeue();
            lines.Enqueue(message);
        }

        public void LogException(Exception error) => file?.Write(("exception", error.ToString()), ("keys", keys), ("lines", lines));

        public void SetCustomKey(string key, string value) => keys[key] = value;
    }
}
