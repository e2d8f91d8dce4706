/*
 * Passes log lines, exceptions and custom keys to a crash reporter, or holds them until there is
 * one. The state sits in one Reports object shared through the current stage, and that object is
 * also the lock. OnFirebaseInitialized sets the reporter and sends what waited; from then on calls
 * go straight through.
 */
namespace Game.Foundation;

public interface ICrashReporter
{
    void EnableCollection();

    void Log(string message);

    void LogException(Exception error);

    void SetCustomKey(string key, string value);
}

/// <summary>The one entry to the crash reports, for any thread. What comes before the services are up waits for them.</summary>
public static class KDRFirebaseCrashlyticsHandler
{
    private const int MostPending = 1000; // the services may never come up

    private static Reports State => Stage.Current.Shared<Reports>();

    public static void Log(string message)
    {
        Reports state = State;
        lock (state)
        {
            // Once the list is full, later messages are dropped and the first 1000 stay.
            if (state.Reporter is { } reporter) reporter.Log(message);
            else if (state.pendingLogMessages.Count < MostPending) state.pendingLogMessages.Add(message);
        }
    }

    public static void LogException(Exception error)
    {
        Reports state = State;
        lock (state)
        {
            if (state.Reporter is { } reporter) reporter.LogException(error);
            else if (state.pendingExceptions.Count < MostPending) state.pendingExceptions.Add(error);
        }
    }

    public static void SetCustomKey(string key, string value)
    {
        Reports state = State;
        lock (state)
        {
            // A key that is set twice while waiting keeps only its last value.
            if (state.Reporter is { } reporter) reporter.SetCustomKey(key, value);
            else state.pendingCustomKVPs[key] = value;
        }
    }

    internal static void OnFirebaseInitialized(ICrashReporter reporter)
    {
        Reports state = State;
        reporter.EnableCollection();
        lock (state)
        {
            // The reporter must be set before the sending, which goes through Log, LogException
            // and SetCustomKey: without it they would add to the very collections being walked.
            // The lock keeps calls from other threads behind what waited, and the thread that
            // holds it may enter again.
            state.Reporter = reporter;
            SendAnyPendingData(state);
        }
    }

    private static void SendAnyPendingData(Reports state)
    {
        state.pendingLogMessages.ForEach(Log);
        state.pendingLogMessages.Clear();
        state.pendingExceptions.ForEach(LogException);
        state.pendingExceptions.Clear();
        foreach ((string key, string value) in state.pendingCustomKVPs) SetCustomKey(key, value);
        state.pendingCustomKVPs.Clear();
    }

    private sealed class Reports
    {
        public readonly List<string> pendingLogMessages = [];
        public readonly List<Exception> pendingExceptions = [];
        public readonly Dictionary<string, string> pendingCustomKVPs = [];
        public ICrashReporter? Reporter;
    }
}
