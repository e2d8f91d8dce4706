namespace Game.UI;

/// <summary>Tells a long press from a click: a button that is held long enough calls back once and takes no click.</summary>
public sealed class LongPress
{
    private KDRCountdownTimer? timer;

    public KDREvent onLongPress { get; } = new();

    /// <summary>Seconds of holding.</summary>
    public float longPressTime { get; set; } = 0.75f;

    /// <summary>Seconds after a long press in which no other press counts.</summary>
    public float longPressTimeout { get; set; } = 0.1f;

    public bool timedOut { get; private set; }

    /// <summary>The present or last press was a long one: letting go is no click.</summary>
    internal bool TakesClick { get; private set; }

    internal void Begin()
    {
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
        timedOut = TakesClick = true;
        Start(longPressTimeout, () => timedOut = false);
        onLongPress.Trigger();
    }

    private void Start(float seconds, Action onComplete)
    {
        timer = new(seconds, _ => onComplete());
        timer.Start();
    }
}
