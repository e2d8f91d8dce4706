namespace Game.EngineServices;

/// <summary>The timing of one animation step, kept with the screen that plays it.</summary>
public sealed record KDRTweenerParams(
    float duration = 1, float delay = 0, KDRTweenerBase.TweenEasing easing = KDRTweenerBase.TweenEasing.Linear);
