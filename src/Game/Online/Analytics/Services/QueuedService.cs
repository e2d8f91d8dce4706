namespace Game.Online;

/// <summary>Holds events, in their order, until its service takes them.</summary>
public abstract class QueuedService : Node
{
    private const int MostWaiting = 1000; // the service may never be ready

    private readonly Queue<(string Name, EventParameters? Parameters)> waiting = new();

    protected abstract bool IsReady { get; }

    public void LogEvent(string name, EventParameters? parameters = null)
    {
        if (waiting.Count < MostWaiting) waiting.Enqueue((name, parameters?.ToDictionary())); // the caller may change its own
        SendQueuedEvents();
    }

    /// <summary>Stops at an event that is refused, which stays the first.</summary>
    public void SendQueuedEvents()
    {
        while (IsReady && waiting.TryPeek(out var next))
        {
            bool isDone = true; // one that throws would throw again
            try
            {
                isDone = Send(next.Name, next.Parameters);
            }
            finally
            {
                if (isDone) waiting.Dequeue();
            }
            if (!isDone) return;
        }
    }

    /// <summary>The player has taken the consent back.</summary>
    public virtual void Stop() => waiting.Clear();

    protected abstract bool Send(string name, EventParameters? parameters);
}
