/*
 * Turns the linear share of a tween's way into an eased one. SampleTween clamps the factor to 0 to
 * 1 and, unless a custom method is set, calls EaseValue, which hands it to the curve that the enum
 * names. The curves are pure functions without shared state, so they can also be called directly.
 * In the Back, Quad, Cube and Quartic families only the In curve holds a formula: Out is that
 * curve turned round, and InOut joins both at half size, so a change to In reaches all three.
 */
namespace Game.EngineServices;

// Each curve maps 0 to 1 onto 0 to 1. Back and Elastic leave that range on the way.
public abstract partial class KDRTweenerBase
{
    /// <summary>
    /// A name without an arm in EaseValue runs linear and raises no error.
    /// </summary>
    public enum TweenEasing
    {
        Linear,
        BackIn, BackOut, BackInOut,
        CubeIn, CubeOut, CubeInOut,
        ElasticIn, ElasticOut, ElasticInOut,
        ExpoIn, ExpoOut, ExpoInOut,
        QuadIn, QuadOut, QuadInOut,
        SineIn, SineOut, SineInOut,
        IOSEaseIn, IOSEaseOut, IOSEaseInOut,
        QuarticIn, QuarticOut, QuarticInOut,
    }

    public const float TWO_PI = MathF.PI * 2;
    public const float HALF_PI = MathF.PI / 2;

    /// <summary>
    /// Sets how far BackIn dips below 0 before it climbs: to about -0.1 near t = 0.42. BackOut
    /// mirrors that and peaks at about 1.1 near t = 0.58.
    /// </summary>
    private const double BackOvershoot = 1.70158f;

    public static float EaseValue(TweenEasing easing, float factor) => easing switch
    {
        TweenEasing.BackIn => BackIn(factor),
        TweenEasing.BackOut => BackOut(factor),
        TweenEasing.BackInOut => BackInOut(factor),
        TweenEasing.CubeIn => CubeIn(factor),
        TweenEasing.CubeOut => CubeOut(factor),
        TweenEasing.CubeInOut => CubeInOut(factor),
        TweenEasing.ElasticIn => ElasticIn(factor, 1),
        TweenEasing.ElasticOut => ElasticOut(factor, 1),
        TweenEasing.ElasticInOut => ElasticInOut(factor, 1),
        TweenEasing.ExpoIn => ExpoIn(factor),
        TweenEasing.ExpoOut => ExpoOut(factor),
        TweenEasing.ExpoInOut => ExpoInOut(factor),
        TweenEasing.QuadIn => QuadIn(factor),
        TweenEasing.QuadOut => QuadOut(factor),
        TweenEasing.QuadInOut => QuadInOut(factor),
        TweenEasing.SineIn => SineIn(factor),
        TweenEasing.SineOut => SineOut(factor),
        TweenEasing.SineInOut => SineInOut(factor),
        TweenEasing.IOSEaseIn => IOSEaseIn(factor),
        TweenEasing.IOSEaseOut => IOSEaseOut(factor),
        TweenEasing.IOSEaseInOut => IOSEaseInOut(factor),
        TweenEasing.QuarticIn => QuarticIn(factor),
        TweenEasing.QuarticOut => QuarticOut(factor),
        TweenEasing.QuarticInOut => QuarticInOut(factor),
        _ => factor,
    };

    public static float BackIn(float t) => (float)(t * t * ((BackOvershoot + 1) * t - BackOvershoot));
    public static float BackOut(float t) => 1 - BackIn(1 - t);
    public static float BackInOut(float t) => t <= 0.5f ? BackIn(2 * t) / 2 : 0.5f + BackOut(2 * t - 1) / 2;

    public static float QuadIn(float t) => t * t;
    public static float QuadOut(float t) => 1 - QuadIn(1 - t);
    /// <summary>
    /// For t = 0.75 the second half runs QuadOut(0.5) = 0.75, which gives 0.5 + 0.75 / 2 = 0.875.
    /// Both halves give 0.5 at the middle, so the curve has no jump there.
    /// </summary>
    public static float QuadInOut(float t) => t <= 0.5f ? QuadIn(2 * t) / 2 : 0.5f + QuadOut(2 * t - 1) / 2;

    public static float CubeIn(float t) => t * t * t;
    public static float CubeOut(float t) => 1 - CubeIn(1 - t);
    public static float CubeInOut(float t) => t <= 0.5f ? CubeIn(2 * t) / 2 : 0.5f + CubeOut(2 * t - 1) / 2;

    public static float QuarticIn(float t) => t * t * t * t;
    public static float QuarticOut(float t) => 1 - QuarticIn(1 - t);
    public static float QuarticInOut(float t) => t <= 0.5f ? QuarticIn(2 * t) / 2 : 0.5f + QuarticOut(2 * t - 1) / 2;

    public static float SineIn(float t) => 1 - MathF.Cos(t * HALF_PI);
    public static float SineOut(float t) => MathF.Sin(t * HALF_PI);
    public static float SineInOut(float t) => 0.5f - 0.5f * MathF.Cos(t * MathF.PI);

    public static float IOSEaseIn(float t) => SineIn(t);
    public static float IOSEaseOut(float t) => SineOut(t);
    public static float IOSEaseInOut(float t) => SineInOut(t);

    public static float ExpoIn(float t) => MathF.Pow(2, 10 * (t - 1));
    /// <summary>
    /// The power only nears 0: at t = 1 it is still 2^-10, so without the first case the curve
    /// would stop at about 0.999.
    /// </summary>
    public static float ExpoOut(float t) => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t);

    public static float ExpoInOut(float t)
    {
        if (t >= 1) return 1;
        float fromMiddle = 2 * t - 1;
        return t < 0.5f ? 0.5f * MathF.Pow(2, 10 * fromMiddle) : 0.5f * (2 - MathF.Pow(2, -10 * fromMiddle));
    }

    /// <summary>
    /// The curve reaches 1 where t equals elasticity, which also scales the period of the swing.
    /// EaseValue passes 1, for a period of 0.3.
    /// </summary>
    public static float ElasticIn(float t, float elasticity)
    {
        if (t == 0) return 0;
        if (t / elasticity == 1) return 1;
        float left = t / elasticity - 1;
        return -MathF.Pow(2, 10 * left) * Swing(elasticity * left, 0.3f * elasticity);
    }

    public static float ElasticOut(float t, float elasticity)
    {
        if (t == 0) return 0;
        if (t / elasticity == 1) return 1;
        return MathF.Pow(2, -10 * t / elasticity) * Swing(t, 0.3f * elasticity) + 1;
    }

    public static float ElasticInOut(float t, float elasticity)
    {
        if (t == 0) return 0;
        float half = t / (0.5f * elasticity);
        if (half == 2) return 1;
        float fromMiddle = half - 1;
        float swing = Swing(elasticity * fromMiddle, 0.45f * elasticity);
        return half < 1 ? -0.5f * MathF.Pow(2, 10 * fromMiddle) * swing : 0.5f * MathF.Pow(2, -10 * fromMiddle) * swing + 1;
    }

    /// <summary>
    /// A sine held back by a quarter period, so that it is -1 at 0. That lets both halves of
    /// ElasticInOut meet at 0.5: -0.5 * -1 on the left, 0.5 * -1 + 1 on the right.
    /// </summary>
    private static float Swing(float at, float period) => MathF.Sin((at - period / 4) * TWO_PI / period);
}
