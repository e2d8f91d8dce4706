namespace Game.Foundation;

/// <summary>Brings work from other threads to the game's own thread.</summary>
public sealed class KDRThreadManager : KDRSingletonManagerBehaviour<KDRThreadManager>
{
    /// <summary>Runs the action at once on the main thread; from elsewhere in the manager's next update, which comes
    /// only after the game's first update has succeeded.</summary>
    public static void ExecuteOnMainThread(Action? action) => Execute(action, Queues.onKdrUpdateExecutionQueue);

    /// <summary>The same, but the work also runs while the game's first update has not succeeded yet.</summary>
    public static void ExecuteOnMainThreadThroughEngineUpdateLoop(Action? action) =>
        Execute(action, Queues.onEngineUpdateExecutionQueue);

    public override void DoUpdate(KDRTimeVals timeVals) =>
        Drain(Queues.onKdrUpdateExecutionQueue, "Error when executing KDR.DoUpdate callback. Reason:\n{0}");

    protected override void Created()
    {
        base.Created();
        Queues.Ready = true;
    }

    protected override void Update(float seconds) =>
        Drain(Queues.onEngineUpdateExecutionQueue, "Error when executing Engine.Update callback. Reason:\n{0}");

    private static WorkQueues Queues => Stage.Current.Shared<WorkQueues>();

    private static void Execute(Action? action, Queue<Action> queue)
    {
        if (action is null) return;
        if (Queues.Ready && Stage.Current.OnMainThread)
        {
            action();
            return;
        }
        lock (queue) queue.Enqueue(action);
    }

    private static void Drain(Queue<Action> queue, string errorFormat)
    {
        lock (queue)
        {
            while (queue.TryDequeue(out Action? action))
            {
                try
                {
                    action();
                }
                catch (Exception error)
                {
                    KDRLogger.LogErrorFormat(errorFormat, error);
                }
            }
        }
    }

    private sealed class WorkQueues
    {
        public readonly Queue<Action> onKdrUpdateExecutionQueue = new();
        public readonly Queue<Action> onEngineUpdateExecutionQueue = new();
        public volatile bool Ready;
    }
}
