/*
 * Defines a service of sessions and flat events, with a local implementation that appends each
 * event to a file.
 */
namespace Game.Online;

/// <summary>The service of sessions and flat events.</summary>
public interface IEventAnalyticsClient
{
    bool IsSessionActive { get; }

    void SetDataSaleOptOut(bool hasOptedOut);

    void StartSession(string key);

    /// <summary>False when the event wasn't taken.</summary>
    bool LogEvent(string name, EventParameters? parameters);
}

public sealed class LocalEventAnalyticsClient : IEventAnalyticsClient
{
    private readonly EventFile file = new("events");
    private bool dataSaleOptOut;

    /// <summary>
    /// Once started, a session stays active for the life of this object.
    /// </summary>
    public bool IsSessionActive { get; private set; }

    public void SetDataSaleOptOut(bool hasOptedOut) => dataSaleOptOut = hasOptedOut;

    public void StartSession(string key) => IsSessionActive = true;

    /// <summary>
    /// The opt-out is written with the event and doesn't hold it back. The answer is false when the
    /// disk refuses the line.
    /// </summary>
    public bool LogEvent(string name, EventParameters? parameters) =>
        file.Write(("name", name), ("parameters", parameters), ("time", KDRDateTime.UtcNow), ("dataSaleOptOut", dataSaleOptOut));
}
