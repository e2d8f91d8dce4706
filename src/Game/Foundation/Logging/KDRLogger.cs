/*
 * Turns errors, warnings and exceptions into text for the platform's log, the crash reports and
 * the subscribed listeners. The LogError and LogException methods run through Error, which serves
 * the three in that order; warnings go through LogToCrashReporter and then to their own listeners.
 * The listeners live in one object shared through the current stage, and run on the thread that
 * logs.
 */
using System.Globalization;

namespace Game.Foundation;

/// <summary>The logger that everything calls, from any thread.</summary>
public static class KDRLogger
{
    private const string ErrorPrefix = "[ZQError] ";

    public static event Action<string>? onErrorLogged
    {
        add => Listeners.Error += value;
        remove => Listeners.Error -= value;
    }

    public static event Action<string>? onWarningLogged
    {
        add => Listeners.Warning += value;
        remove => Listeners.Warning -= value;
    }

    public static event Action<Exception>? onExceptionLogged
    {
        add => Listeners.Exception += value;
        remove => Listeners.Exception -= value;
    }

    public static void LogError(object? message) => Error(message?.ToString() ?? "");

    public static void LogErrorFormat(string format, params object?[] arguments) => Error(Fill(format, arguments));

    /// <summary>An error that the crash reports count by itself, as they do an exception.</summary>
    public static void LogErrorFormatAsException(string format, params object?[] arguments)
    {
        // This call tells the log, the crash reports and the error listeners; the next adds the
        // exception without raising those listeners again.
        LogErrorFormat(format, arguments);
        LogToCrashReporterCustomException(ErrorPrefix + Fill(format, arguments));
    }

    public static void LogWarning(object? message)
    {
        string text = message?.ToString() ?? "";
        LogToCrashReporter("[Warning] " + text);
        Listeners.Warning?.Invoke(text);
    }

    public static void LogException(Exception error) => LogException("", "", error);

    public static void LogException(string name, string reason, Exception error)
    {
        // The prefix needs both parts: "Load" and "bad file" give "Load: bad file. ", while one
        // without the other is left out.
        string prefix = name.Length > 0 && reason.Length > 0 ? $"{name}: {reason}. " : "";
        string message = error.InnerException is { } inner
            ? $"{prefix}{error.GetType().Name}: {error.Message}. {inner.GetType().Name}: {inner.Message}. {error.StackTrace}"
            : $"{prefix}{error.GetType().Name}: {error.Message} {error.StackTrace}";
        Error("[ZQException] " + message);
        // The wrapper carries the composed text and keeps the caught error as its inner exception.
        KDRFirebaseCrashlyticsHandler.LogException(new Exception(message, error));
    }

    public static void LogException(string name, string reason, string stackTrace)
    {
        Error($"[ZQException] {name}:\n{reason}\n{stackTrace}");
        // Only text comes in here, so an exception is made to carry it; the given stack trace
        // stands in its message.
        var report = new Exception($"{name}: {reason} {stackTrace}");
        KDRFirebaseCrashlyticsHandler.LogException(report);
        Listeners.Exception?.Invoke(report);
    }

    /// <summary>A line of what happened before a crash; the log file has it, too.</summary>
    public static void LogToCrashReporter(string text)
    {
        Stage.Current.Platform.Log.Write(LogLevel.Info, text);
        KDRFirebaseCrashlyticsHandler.Log(text);
    }

    public static void LogToCrashReporterCustomException(string text) => KDRFirebaseCrashlyticsHandler.LogException(new Exception(text));

    private static void Error(string text)
    {
        Stage.Current.Platform.Log.Write(LogLevel.Error, text);
        // Crash reports and listeners get the prefix, while the log gets the bare text with its
        // level.
        KDRFirebaseCrashlyticsHandler.Log(ErrorPrefix + text);
        Listeners.Error?.Invoke(ErrorPrefix + text);
    }

    /// <summary>
    /// Without arguments the format is used as it stands, so braces in a finished message can't
    /// make string.Format throw. The invariant culture writes numbers the same on every system.
    /// </summary>
    private static string Fill(string format, object?[] arguments) =>
        arguments.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, arguments);

    private static LogListeners Listeners => Stage.Current.Shared<LogListeners>();

    private sealed class LogListeners
    {
        public Action<string>? Error;
        public Action<string>? Warning;
        public Action<Exception>? Exception;
    }
}
