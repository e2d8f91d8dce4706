using Engine.Machine;

namespace Engine.Desktop;

/// <summary>Writes one line for each message to the console.</summary>
public sealed class ConsoleLog : ILog
{
    private int errors;

    public int Errors => errors;

    public void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Interlocked.Increment(ref errors);
        Console.Error.WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");
    }
}
