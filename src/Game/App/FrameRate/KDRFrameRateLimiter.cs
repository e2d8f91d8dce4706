namespace Game.App;

/// <summary>Lowers the frame rate while the player thinks, and is at the full rate as soon as anything happens.</summary>
public sealed class KDRFrameRateLimiter
{
    private const int FullRate = 60, DefaultIdleRate = 30;

    private int idleRate = DefaultIdleRate;
    private readonly List<Func<bool>> frameRateLimiterBlockers = [];
    private float timerCount; // seconds for which the full rate is promised

    /// <summary>Something asked for the full rate in the last frame.</summary>
    public bool IsBlocked { get; private set; }

    public void ReadIdleRate() =>
        idleRate = KDRAdManager.GetAdParamInt("minFpsTarget", DefaultIdleRate) is >= 10 and <= FullRate and var rate ? rate : DefaultIdleRate;

    /// <summary>Keeps the full rate for at least so many seconds from now.</summary>
    public void ResetTimer(float seconds)
    {
        timerCount = Math.Max(timerCount, seconds);
        SetFrameRate(FullRate);
    }

    /// <summary>While the test answers true, the rate stays full.</summary>
    public void AddFrameRateLimiterBlocker(Func<bool> test)
    {
        if (!frameRateLimiterBlockers.Contains(test)) frameRateLimiterBlockers.Add(test);
    }

    public void RemoveFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiterBlockers.Remove(test);

    /// <summary>Once a frame, after everything else.</summary>
    public void DoUpdate(KDRTimeVals timeVals)
    {
        IsBlocked = AreFrameRateBlockersEnabled();
        if (!IsBlocked) timerCount = Math.Max(0, timerCount - timeVals.deltaGameTime);
        SetFrameRate(IsBlocked || timerCount > 0 ? FullRate : idleRate);
    }

    private bool AreFrameRateBlockersEnabled()
    {
        foreach (Func<bool> test in frameRateLimiterBlockers)
            if (test()) return true;
        return false;
    }

    private static void SetFrameRate(int rate) => Stage.Current.TargetFrameRate = rate;
}
