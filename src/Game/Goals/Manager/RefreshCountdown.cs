namespace Game.Goals;

/// <summary>The seconds until a moment. It counts frames, and asks the clock only now and then and when it has run out.</summary>
internal sealed class RefreshCountdown
{
    private const float SecondsBetweenSyncs = 10;

    private float secondsSinceLastTimeSync = float.MaxValue;
    private double approxSecondsLeft;

    public double Advance(float realSeconds, DateTime until)
    {
        secondsSinceLastTimeSync += realSeconds;
        approxSecondsLeft -= realSeconds;
        if (secondsSinceLastTimeSync > SecondsBetweenSyncs || approxSecondsLeft <= 0)
            (approxSecondsLeft, secondsSinceLastTimeSync) = ((until - KDRDateTime.Now).TotalSeconds, 0);
        return approxSecondsLeft;
    }
}
