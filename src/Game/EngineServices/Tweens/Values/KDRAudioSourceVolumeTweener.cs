/*
 * Puts the number that FloatTweener computes into a sound's Volume each time the tween is
 * performed.
 */
using Engine.Sound;

namespace Game.EngineServices;

/// <summary>Fades a sound. Nobody sees it, so it doesn't keep the frame rate up.</summary>
public sealed class KDRAudioSourceVolumeTweener : FloatTweener<SoundSource>
{
    /// <summary>
    /// The base constructor, with its call of Init, has finished before this body runs, so false is
    /// the value that stands after construction.
    /// </summary>
    public KDRAudioSourceVolumeTweener(float from, float to, SoundSource target, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null)
        : base(from, to, target, duration, delay, easing, onComplete, style, curve) => blockFrameRateLimiter = false;

    public static KDRAudioSourceVolumeTweener GetPooledTween(float from, float to, SoundSource target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRAudioSourceVolumeTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// Perform clamps the factor before it calls this: from 1 to 0, a factor of 0.25 writes 0.75.
    /// </summary>
    protected override void Write(SoundSource target, float value) => target.Volume = value;
}
