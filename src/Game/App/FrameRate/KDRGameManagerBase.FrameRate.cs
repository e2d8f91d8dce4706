namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private const float FRAME_RATE_LIMITER_RESET_AMOUNT_ON_SCROLL = 0.1f;

    public KDRFrameRateLimiter frameRateLimiter { get; } = new();

    /// <summary>Keeps the full frame rate for at least so many seconds.</summary>
    public void ResetFrameRateLimiterTimer(float seconds) => frameRateLimiter.ResetTimer(seconds);

    public void AddFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiter.AddFrameRateLimiterBlocker(test);

    public void RemoveFrameRateLimiterBlocker(Func<bool> test) => frameRateLimiter.RemoveFrameRateLimiterBlocker(test);

    /// <summary>Keeps the full frame rate while a content moves, also when it glides on by itself.</summary>
    public void FrameRateLimiterObserveScrollRect(ScrollView view) =>
        view.Scrolled += _ => ResetFrameRateLimiterTimer(FRAME_RATE_LIMITER_RESET_AMOUNT_ON_SCROLL);
}
