namespace Game.EngineServices;

/// <summary>Plays an authored clip in step with the tween, so that it can be delayed, eased and cancelled like any other.</summary>
public sealed class KDRClipAnimationTweener : TargetTweener<ClipPlayer>
{
    private readonly AnimationClip? animationClip;

    /// <param name="clip">None stands for the player's default clip.</param>
    /// <param name="duration">None stands for the clip's own length.</param>
    public KDRClipAnimationTweener(ClipPlayer target, AnimationClip? clip = null, float? duration = null, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) : base(target)
    {
        animationClip = clip ?? target.DefaultClip;
        if (animationClip is null) KDRLogger.LogError("KDRClipAnimationTweener - The clip is missing!");
        Init(duration ?? animationClip?.Length ?? 0, delay, easing, onComplete, style, curve);
    }

    /// <summary>Null when there is no clip to play.</summary>
    public static KDRClipAnimationTweener? GetPooledTween(ClipPlayer target, AnimationClip? clip, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null)
    {
        if ((clip ?? target.DefaultClip) is not null)
            return PooledTweenerFetch(new KDRClipAnimationTweener(target, clip, null, delay, easing, onComplete, style, curve));
        KDRLogger.LogError("Failed to create animation tweener. No clip and no default clip on animation");
        return null;
    }

    protected override void Perform(ClipPlayer target, float factor, bool isFinished)
    {
        if (animationClip is not null) target.Pose(animationClip, factor);
    }
}
