using System.Globalization;

namespace Game.Foundation;

/// <summary>The logger that everything calls, from any thread.</summary>
public static class KDRLogger
{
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

    /// <summary>An error of which the crash reporter keeps a record of its own.</summary>
    public static void LogErrorFormatAsException(string format, params object?[] arguments)
    {
        LogErrorFormat(format, arguments);
        Listeners.Exception?.Invoke(new Exception("[ZQError] " + Fill(format, arguments)));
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
        string prefix = name.Length > 0 && reason.Length > 0 ? $"{name}: {reason}. " : "";
        string message = error.InnerException is { } inner
            ? $"{prefix}{error.GetType().Name}: {error.Message}. {inner.GetType().Name}: {inner.Message}. {error.StackTrace}"
            : $"{prefix}{error.GetType().Name}: {error.Message} {error.StackTrace}";
        Error("[ZQException] " + message);
    }

    public static void LogException(string name, string reason, string stackTrace)
    {
        Error($"[ZQException] {name}:\n{reason}\n{stackTrace}");
        Listeners.Exception?.Invoke(new Exception($"{name}: {reason} {stackTrace}"));
    }

    public static void LogToCrashReporter(string text) => Stage.Current.Platform.Log.Write(LogLevel.Info, text);

    private static void Error(string text)
    {
        Stage.Current.Platform.Log.Write(LogLevel.Error, text);
        Listeners.Error?.Invoke("[ZQError] " + text);
    }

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
