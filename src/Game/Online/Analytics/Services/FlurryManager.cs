/*
 * Opens the event analytics session when the node starts and sends events once that session is
 * active. The client isn't asked to report this; Update looks for it and empties the queue the
 * first time.
 */
namespace Game.Online;

/// <summary>Events wait here until the session of the event analytics is active.</summary>
public sealed class FlurryManager(IEventAnalyticsClient client) : QueuedService
{
    private bool sessionWasActivated;

    public string FlurryAndroidKey { get; set; } = "";

    public bool IsSessionActive => client.IsSessionActive;

    protected override bool IsReady => IsSessionActive;

    public void SetDataSaleOptOut(bool hasOptedOut) => client.SetDataSaleOptOut(hasOptedOut);

    protected override void Started() => client.StartSession(FlurryAndroidKey);

    protected override void Update(float seconds)
    {
        if (sessionWasActivated || !IsSessionActive) return;
        sessionWasActivated = true;
        SendQueuedEvents();
    }

    /// <summary>
    /// The client's answer goes back to the queue: on false the event stays first and is tried
    /// again at the next flush.
    /// </summary>
    protected override bool Send(string name, EventParameters? parameters) => client.LogEvent(name, parameters is { Count: > 0 } ? parameters : null);
}
