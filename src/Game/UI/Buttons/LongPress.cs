namespace Game.UI;

/// <summary>Tells a long press from a click: a button that is held long enough calls back once and takes no click.
/// Where nobody listens, a slow click is a click like any other.</summary>
/// <param name="longPressTime">Seconds of holding.</param>
public sealed class LongPress(float longPressTime, KDREvent onLongPress)
{
    public const float UsualSeconds = 0.75f;

    // seconds after a long press in which no other press counts
    private const float LongPressTimeout = 0.1f;

    private KDRCountdownTimer? timer;
    private bool timedOut;

    /// <summary>The present or last press was a long one: letting go is no click.</summary>
    internal bool TakesClick { get; private set; }

    internal void Begin()
    {
        if (timedOut) return;
        TakesClick = false;
        CancelTimer();
        Start(longPressTime, End);
    }

    internal void CancelTimer()
    {
        if (!timedOut) timer?.Stop();
    }

    private void End()
    {
        if (!onLongPress.HasListeners) return;
        timedOut = TakesClick = true;
        Start(LongPressTimeout, () => timedOut = false);
        onLongPress.Trigger();
    }

    private void Start(float seconds, Action onComplete)
    {
        timer = new(seconds, _ => onComplete());
        timer.Start();
    }
}
