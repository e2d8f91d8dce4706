/*
 * Starts the map's tweens and delayed calls in one line each; what these methods return or create
 * has already been started.
 */
namespace Game.LevelMap;

/// <summary>Short forms for the map's many small movements.</summary>
internal static class MapTweens
{
    public static KDRTweenerBase Play(Action<float> pose, float seconds, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, Action? onBegan = null, Action? onComplete = null)
    {
        var tweener = new KDRGenericTweener(pose, seconds, delay, easing, () => onComplete?.Invoke());
        // Attached before Start, so that a beginning reported during Start is not missed.
        tweener.onTweenBegan += () => onBegan?.Invoke();
        tweener.Start();
        return tweener;
    }

    /// <summary>From the scale that the node has now.</summary>
    public static KDRTweenerBase ScaleTo(this Node node, float scale, float seconds, TweenEasing easing, Action? onComplete = null)
    {
        // Read once, before the tween runs; inside the lambda it would pick up the values that the
        // tween itself writes.
        float from = node.Scale;
        return Play(share => node.Scale = float.Lerp(from, scale, share), seconds, easing: easing, onComplete: onComplete);
    }

    /// <summary>On real time.</summary>
    public static void After(float seconds, Action? action) => new KDRCountdownTimer(seconds, _ => action?.Invoke()).Start();
}
