namespace Engine.Machine;

public interface IClock
{
    /// <summary>Seconds since the program started; never goes back.</summary>
    double Seconds { get; }

    /// <summary>The player's wall clock.</summary>
    DateTimeOffset Now { get; }
}

public interface ILog
{
    /// <summary>May be called from any thread.</summary>
    void Write(LogLevel level, string text);
}

public enum LogLevel { Info, Warning, Error }
