namespace Game.Goals;

/// <summary>One animation at a time, written as a pose for each of its moments, so that it can be ended at any of them.
/// It falls silent when its owner is gone.</summary>
internal sealed class Timeline(Node owner)
{
    private KDRTweenerBase? tweener;

    public bool IsPlaying => tweener is { tweenRunning: true };

    /// <summary>From 0 to 1: how far a part of the animation has come.</summary>
    public static float Share(float seconds, float delay, float duration) => Math.Clamp((seconds - delay) / duration, 0, 1);

    public static float EasedShare(float seconds, float delay, float duration) => Motion.InOut(Share(seconds, delay, duration));

    /// <summary>The one that still plays is finished first.</summary>
    /// <param name="pose">Gets the seconds since the start.</param>
    public void Play(float duration, Action<float>? pose, Action? onComplete = null)
    {
        Finish();
        tweener = new KDRGenericTweener(Pose, duration, onComplete: Complete);
        tweener.Start();

        void Pose(float share)
        {
            if (owner.Live()) pose?.Invoke(share * duration);
        }

        void Complete()
        {
            if (owner.Live()) onComplete?.Invoke();
        }
    }

    /// <summary>Takes the last pose at once.</summary>
    public void Finish(bool callOnComplete = false)
    {
        if (IsPlaying) tweener!.Remove(tweenValueToEnd: true, callOnComplete);
    }
}
