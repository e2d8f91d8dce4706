namespace Game.Online;

/// <summary>The platform to which remote configuration, app analytics and crash reports belong.</summary>
public interface IAppServices
{
    /// <summary>Answers on any thread: with null when the platform can be used, otherwise with the name of what is wrong.</summary>
    void CheckDependencies(Action<string?> answer);

    IRemoteConfigClient? RemoteConfig { get; }

    ICrashReporter CrashReporter { get; }
}
