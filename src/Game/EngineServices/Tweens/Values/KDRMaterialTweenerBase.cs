namespace Game.EngineServices;

/// <summary>Moves one of a material's colours.</summary>
public abstract class KDRMaterialTweenerBase(
    Color from, Color to, Material target, float duration, float delay, TweenEasing easing,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete, PlayStyle style, Curve? curve)
    : ColorTargetTweener<Material>(from, to, target, duration, delay, easing, onComplete, style, curve);
