namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private const float FRAME_RATE_LIMITER_RESET_AMOUNT_ON_SCROLL = 0.1f;
    private const int FPS_TARGET_MIN = 10, FPS_TARGET_MAX = 60;

    /// <summary>The limiter's own table: a change here counts at once.</summary>
    public KDRIntTuple[] FramerateLimiterSteps { get; init; } = KDRFrameRateLimiter.CreateDefaultSteps();

    public KDRFrameRateLimiter frameRateLimiter => field ??= new(FramerateLimiterSteps);

    /// <summary>Keeps the full frame rate for at least so many seconds.</summary>
    public void ResetFrameRateLimiterTimer(float seconds) => frameRateLimiter.ResetTimer(seconds);

    public void ResetAndPauseFrameRateLimiter() => frameRateLimiter.ResetAndPause();

    public void PauseFrameRateLimiter() => frameRateLimiter.Pause();

    public void ResumeFrameRateLimiter() => frameRateLimiter.Resume();

    public void AddFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiter.AddFrameRateLimiterBlocker(test);

    public void RemoveFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiter.RemoveFrameRateLimiterBlocker(test);

    /// <summary>Keeps the full frame rate while a content moves, also when it glides on by itself.</summary>
    public void FrameRateLimiterObserveScrollRect(ScrollView view) =>
        view.Scrolled += _ => ResetFrameRateLimiterTimer(FRAME_RATE_LIMITER_RESET_AMOUNT_ON_SCROLL);

    protected virtual void UpdateFrameRateLimiter(KDRTimeVals timeVals) => frameRateLimiter.DoUpdate(timeVals);

    private void ReadIdleFrameRate()
    {
        if (FramerateLimiterSteps is not [_, var idle, ..]) return;
        int rate = KDRAdManager.GetAdParamInt("minFpsTarget", idle.item2);
        if (rate is >= FPS_TARGET_MIN and <= FPS_TARGET_MAX) idle.item2 = rate;
    }
}
