namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public KDRFrameRateLimiter frameRateLimiter { get; } = new();

    /// <summary>Keeps the full frame rate for at least so many seconds.</summary>
    public void ResetFrameRateLimiterTimer(float seconds) => frameRateLimiter.ResetTimer(seconds);

    public void AddFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiter.AddFrameRateLimiterBlocker(test);

    public void RemoveFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiter.RemoveFrameRateLimiterBlocker(test);
}
