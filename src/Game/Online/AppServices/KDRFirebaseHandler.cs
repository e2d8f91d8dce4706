namespace Game.Online;

/// <summary>Starts the app services, once, and tells who waits for them.</summary>
public static class KDRFirebaseHandler
{
    /// <summary>Null until the start has succeeded.</summary>
    public static IAppServices? firebaseApp => State.App;

    public static bool isFirebaseInitialized => firebaseApp is not null;

    private static StartState State => Stage.Current.Shared<StartState>();

    public static void Initialize(IAppServices? services = null)
    {
        StartState state = State;
        if (state.HasBegun) return;
        state.HasBegun = true;
        services ??= new LocalAppServices();
        state.Listeners = (() => KDRFirebaseCrashlyticsHandler.OnFirebaseInitialized(services.CrashReporter)) + state.Listeners;
        services.CheckDependencies(failure =>
        {
            if (failure is not null)
            {
                KDRLogger.LogError($"Could not resolve all Firebase dependencies: {failure}");
                return;
            }
            state.App = services;
            KDRThreadManager.ExecuteOnMainThreadThroughEngineUpdateLoop(() => state.Listeners?.Invoke());
        });
    }

    /// <summary>A listener that comes after the start is never called.</summary>
    public static void AddOnFirebaseInitializedListener(Action listener) => State.Listeners += listener;

    /// <summary>Now if the services are up, otherwise when they are.</summary>
    public static void WhenInitialized(Action action)
    {
        if (isFirebaseInitialized) action();
        else AddOnFirebaseInitializedListener(action);
    }

    private sealed class StartState
    {
        public bool HasBegun;
        public volatile IAppServices? App;
        public Action? Listeners;
    }
}
