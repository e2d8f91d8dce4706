namespace Game.EngineServices;

/// <summary>Any piece of work as a step of a queue.</summary>
/// <param name="sequencedAction">Does the work, and calls the action it is given when that is done.</param>
/// <param name="cleanupAction">Runs once, whichever way the step ends; with true when it was cut short.</param>
public sealed class KDRSequenceableAction(
    Action<Action>? sequencedAction, Action<bool>? cleanupAction, bool canBeSkipped, bool canBeAutoSkipped) : KDRIWinningSequence
{
    private Action<bool>? cleanupAction = cleanupAction;
    private Action? onCompleteCallback;
    private bool _isInterrupted;

    public bool canBeSkipped { get; } = canBeSkipped;
    public bool canBeAutoSkipped { get; } = canBeAutoSkipped;

    public void StartSequence(Action? onComplete)
    {
        onCompleteCallback = onComplete;
        sequencedAction?.Invoke(Complete);
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        _isInterrupted = true;
        if (performCallback) Complete();
        else CleanUp();
    }

    public void SkipSequence()
    {
        _isInterrupted = true;
        CleanUp();
    }

    public float GetDuration() => 0;

    private void Complete()
    {
        CleanUp();
        Action? callback = onCompleteCallback;
        onCompleteCallback = null;
        callback?.Invoke();
    }

    private void CleanUp()
    {
        Action<bool>? cleanup = cleanupAction;
        cleanupAction = null;
        cleanup?.Invoke(_isInterrupted);
    }
}
