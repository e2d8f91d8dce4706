namespace Game.App;

/// <summary>Lowers the frame rate step by step while the player thinks, and is at the full rate as soon as anything happens.</summary>
public partial class KDRFrameRateLimiter : KDRIManager
{
    public const int FullRate = 60, DefaultIdleRate = 30;

    private readonly KDRIntTuple[] timeFramerateSteps;
    private readonly List<Func<bool>> frameRateLimiterBlockers = [];
    private int currentFramerateIndex;
    private float timerCount; // seconds for which the full rate is promised; below 0, how long that is over
    private bool isPaused;

    /// <param name="steps">Seconds of rest and frames a second: the full rate, the idle rate, then any lower ones.</param>
    public KDRFrameRateLimiter(KDRIntTuple[]? steps = null)
    {
        timeFramerateSteps = steps is { Length: >= 2 } ? steps : CreateDefaultSteps();
        ResetTimer(0);
    }

    /// <summary>The rate falls below the full one: there is time for other work.</summary>
    public static KDREvent OnFrameRateLimiterStarted => Stage.Current.Shared<Events>().Started;

    public static KDREvent OnFrameRateLimiterStopped => Stage.Current.Shared<Events>().Stopped;

    /// <summary>Something asked for the full rate in the last frame.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>Something asks for it now.</summary>
    public bool ShouldBeBlocked => frameRateLimiterBlockers.Exists(static test => test());

    public static KDRIntTuple[] CreateDefaultSteps() => [new(0, FullRate), new(0, DefaultIdleRate)];

    public static void SetFrameRate(int rate)
    {
        if (rate == Stage.Current.TargetFrameRate) return;
        (rate is > 0 and < FullRate ? OnFrameRateLimiterStarted : OnFrameRateLimiterStopped).Trigger();
        Stage.Current.TargetFrameRate = rate;
    }

    /// <summary>Keeps the full rate for at least so many seconds from now.</summary>
    public void ResetTimer(float seconds)
    {
        GoToStep(0);
        timerCount = Math.Max(timerCount, seconds);
    }

    /// <summary>The rate stays as it is, unless somebody asks for the full one.</summary>
    public void Pause() => isPaused = true;

    public void Resume() => isPaused = false;

    public void ResetAndPause()
    {
        ResetTimer(0);
        Pause();
    }

    /// <summary>While the test answers true, the rate stays full.</summary>
    public void AddFrameRateLimiterBlocker(Func<bool> test)
    {
        if (!frameRateLimiterBlockers.Contains(test)) frameRateLimiterBlockers.Add(test);
    }

    public void RemoveFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiterBlockers.Remove(test);

    /// <summary>Once a frame, after everything else.</summary>
    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        IsBlocked = ShouldBeBlocked;
        if (IsBlocked) GoToStep(0);
        if (IsBlocked || isPaused) return;

        timerCount -= timeVals.deltaGameTime;
        WatchDevicePerformance(timeVals);
        if (timerCount > 0) return;
        if (currentFramerateIndex == 0)
        {
            GoToStep(1);
            framesLeftToSkip = NUM_FRAMES_TO_SKIP;
            return;
        }
        int step = currentFramerateIndex;
        while (step + 1 < timeFramerateSteps.Length && -timerCount >= timeFramerateSteps[step + 1].item1) step++;
        GoToStep(step);
    }

    private void GoToStep(int index)
    {
        currentFramerateIndex = index;
        SetFrameRate(timeFramerateSteps[index].item2);
    }

    private sealed class Events
    {
        public KDREvent Started { get; } = new();

        public KDREvent Stopped { get; } = new();
    }
}
