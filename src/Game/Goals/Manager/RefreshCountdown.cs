namespace Game.Goals;

/// <summary>The seconds until a moment. It counts frames, and asks the clock whenever a second is over: the computer may have slept.</summary>
internal sealed class RefreshCountdown
{
    private double approxSecondsLeft;

    public double Advance(float realSeconds, DateTime until)
    {
        double second = Math.Floor(approxSecondsLeft);
        approxSecondsLeft -= realSeconds;
        if (approxSecondsLeft <= 0 || Math.Floor(approxSecondsLeft) != second) approxSecondsLeft = KDRDateTime.Until(until).TotalSeconds;
        return approxSecondsLeft;
    }
}
