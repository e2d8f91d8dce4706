namespace Engine.Scene.Animation;

/// <summary>A point of a curve and the slopes with which the curve comes in and goes out.</summary>
public readonly record struct CurveKey(float Time, float Value, float TangentIn = 0, float TangentOut = 0);

/// <summary>A smooth line through keys in the order of their times. Before the first and after the last key it is constant.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>0 without keys.</summary>
    public float Evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
            if (time < keys[i].Time) return Between(keys[i - 1], keys[i], time);
        return keys[^1].Value;
    }

    /// <summary>Cubic Hermite interpolation.</summary>
    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        float length = to.Time - from.Time;
        float t = (time - from.Time) / length, square = t * t, cube = square * t;
        return (2 * cube - 3 * square + 1) * from.Value + (cube - 2 * square + t) * length * from.TangentOut
             + (3 * square - 2 * cube) * to.Value + (cube - square) * length * to.TangentIn;
    }
}
