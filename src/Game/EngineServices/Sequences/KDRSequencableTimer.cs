/*
 * Waits by means of a countdown in KDRTimerManager, whose instance must exist when the step
 * starts, and calls the given action when the time is up.
 */
namespace Game.EngineServices;

/// <summary>A pause in real time as a step of a queue.</summary>
public sealed class KDRSequencableTimer(float duration, bool canBeSkipped, bool canBeAutoSkipped) : KDRIWinningSequence
{
    private Action? onCompleteCallback;
    private KDRTimerBase? timer;

    public bool canBeSkipped { get; } = canBeSkipped;
    public bool canBeAutoSkipped { get; } = canBeAutoSkipped;

    public void StartSequence(Action? onComplete)
    {
        onCompleteCallback = onComplete;
        timer = KDRTimerManager.instance!.StartCountdownTimer(duration, _ => onCompleteCallback?.Invoke());
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        // Stopped before the callback, or the timer could call it a second time. The value of
        // immediate makes no difference here.
        timer?.Stop();
        if (performCallback) onCompleteCallback?.Invoke();
    }

    public void SkipSequence() { }

    public float GetDuration() => duration;
}
