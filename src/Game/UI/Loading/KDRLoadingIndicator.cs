namespace Game.UI;

/// <summary>Covers the screen while the player must wait. It counts the running operations: taps are kept away at once,
/// the spinner shows after a delay and stays until the last operation has ended.</summary>
public sealed class KDRLoadingIndicator : Element, KDRIPresentableUIView
{
    public const float DEFAULT_DISPLAY_DELAY = 0.5f;
    public const uint OPERATION_ID_START_INDEX = 1;

    /// <summary>The running operations in the order of their start, each with what its caller wants to hear.</summary>
    private readonly SortedDictionary<uint, OnLoadingCancelled?> cancellationCallbacks = [];

    private readonly HashSet<uint> cancelDisabledOperationIds = [];
    private readonly LoadingVisuals visuals;
    private readonly Element inputBlocker;
    private KDRCountdownTimer? showDelayTimer;
    private uint operationId = OPERATION_ID_START_INDEX;

    /// <summary>Tells a caller, once, that its operation is over: it ended, or the player gave up.</summary>
    public delegate void OnLoadingCancelled();

    public KDRLoadingIndicator()
    {
        Anchor = Anchor.Fill;
        inputBlocker = Add(new Element { Name = "Input blocker", Anchor = Anchor.Fill, TakesInput = true, Active = false });
        visuals = Add(new LoadingVisuals { Active = false, Cancelled = CancelLoading });
    }

    /// <summary>Shows or dismisses the indicator as a view.</summary>
    public Action<bool>? setVisibilityDelegate { get; set; }

    public bool BlocksTheScreen => inputBlocker.ActiveInTree;

    private int numLoadingOperations => cancellationCallbacks.Count;

    private bool cancelable => cancelDisabledOperationIds.Count == 0;

    /// <summary>While something loads, the frame rate must stay up.</summary>
    public bool LoadingFrameRateBlocker() => numLoadingOperations > 0;

    /// <summary>Answers the operation's id, by which it must be stopped exactly once.</summary>
    /// <param name="isAdPlacement">The spinner shows without a delay.</param>
    public uint StartLoading(OnLoadingCancelled? cancellationCallback = null, float showDelay = DEFAULT_DISPLAY_DELAY,
        bool cancelable = true, bool isAdPlacement = true)
    {
        Active = true;
        MoveToFront();
        if (numLoadingOperations == 0)
        {
            inputBlocker.Active = true;
            showDelayTimer = new(isAdPlacement ? 0 : showDelay, OnShowTimerFinished);
            showDelayTimer.Start();
        }
        cancellationCallbacks[operationId] = cancellationCallback;
        if (!cancelable) cancelDisabledOperationIds.Add(operationId);
        visuals.IsCancelable = this.cancelable;
        return operationId++;
    }

    public void StopLoading(uint operationId)
    {
        if (!cancellationCallbacks.Remove(operationId, out OnLoadingCancelled? callback)) return;
        if (numLoadingOperations == 0) Hide();
        cancelDisabledOperationIds.Remove(operationId);
        visuals.IsCancelable = cancelable;
        callback?.Invoke();
    }

    /// <summary>Ends all operations, unless one of them can't be cancelled.</summary>
    public void CancelLoading()
    {
        if (!cancelable) return;
        OnLoadingCancelled?[] callbacks = [.. cancellationCallbacks.Values];
        cancellationCallbacks.Clear();
        Hide();
        foreach (OnLoadingCancelled? callback in callbacks) callback?.Invoke();
    }

    public void SetVisualsActive(bool active) => visuals.Active = active;

    public void SetInputBlockerActive(bool active) => inputBlocker.Active = active;

    public void ViewWillBeShown()
    {
        KDRUtil.UpdateFullscreenRectTransformToSafeAreaSize(visuals);
        visuals.Active = true;
    }

    public void ViewWasShown() { }

    public void ViewWillBeDismissed()
    {
        visuals.Active = false;
        inputBlocker.Active = false;
    }

    public void ViewWasDismissed() { }

    public KDRPresentationParams? GetPresentationParams() => null;

    public Element? GetPresentationTarget() => null;

    private void OnShowTimerFinished(KDRTimerBase timer)
    {
        showDelayTimer = null;
        if (numLoadingOperations > 0) setVisibilityDelegate?.Invoke(true);
    }

    private void Hide()
    {
        showDelayTimer?.Stop();
        showDelayTimer = null;
        inputBlocker.Active = false;
        setVisibilityDelegate?.Invoke(false);
    }
}
