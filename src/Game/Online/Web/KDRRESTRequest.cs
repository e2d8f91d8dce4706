namespace Game.Online;

/// <summary>A request on its way. Its end is told on the main thread, in a later frame.</summary>
public sealed class KDRRESTRequest
{
    private readonly CancellationTokenSource abort = new();

    private KDRRESTRequest() { }

    public bool IsPending { get; private set; } = true;

    /// <summary>Of a download into a file, from 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>For whoever keeps account of requests that others may cancel.</summary>
    internal Action? OnCancelled { get; set; }

    /// <summary>Nobody else is called any more.</summary>
    public void Cancel()
    {
        if (!IsPending) return;
        Stop();
        OnCancelled?.Invoke();
    }

    public void CleanUp() => Cancel();

    /// <param name="timeOutSeconds">0 or less waits for ever.</param>
    /// <param name="onEnded">Gets null when the time has run out.</param>
    internal static KDRRESTRequest Start<T>(Func<CancellationToken, Task<T>> work, int timeOutSeconds, Action<T?> onEnded) where T : class?
    {
        var request = new KDRRESTRequest();
        if (KDRNetworkingManager.instance is { IsSilent: true }) return request;
        Stage.Current.Root.Run(request.Await(work(request.abort.Token), timeOutSeconds, onEnded));
        return request;
    }

    // a routine, since those also run before the game's first update has succeeded
    private IEnumerator<Wait?> Await<T>(Task<T> work, int timeOutSeconds, Action<T?> onEnded) where T : class?
    {
        StageTime time = Stage.Current.Time;
        double end = timeOutSeconds > 0 ? time.RealSeconds + timeOutSeconds : double.PositiveInfinity;
        yield return Wait.Until(() => work.IsCompleted || !IsPending || time.RealSeconds >= end);
        if (!IsPending) yield break;
        if (work.Exception is { } failure) KDRLogger.LogException(failure.GetBaseException());
        T? result = work.IsCompletedSuccessfully ? work.Result : null;
        Stop();
        onEnded(result);
    }

    private void Stop()
    {
        IsPending = false;
        abort.Cancel();
    }
}
