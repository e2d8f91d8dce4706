namespace Game.Foundation;

/// <summary>A curve from one point to another that leaves and arrives in the directions of its control points.</summary>
public sealed class KDRBezierCurve
{
    private const int LENGTH_CALCULATION_STEPS = 10;

    private readonly Vector3 start, controlPointOne, controlPointTwo, end;

    /// <summary>A straight line.</summary>
    public KDRBezierCurve(Vector3 start, Vector3 end)
        : this(start, Vector3.Lerp(start, end, 1 / 3f), Vector3.Lerp(start, end, 2 / 3f), end) { }

    /// <summary>Quadratic: one point bends both ends.</summary>
    public KDRBezierCurve(Vector3 start, Vector3 control, Vector3 end)
        : this(start, Vector3.Lerp(start, control, 2 / 3f), Vector3.Lerp(end, control, 2 / 3f), end) { }

    public KDRBezierCurve(Vector3 start, Vector3 controlPointOne, Vector3 controlPointTwo, Vector3 end)
    {
        (this.start, this.controlPointOne, this.controlPointTwo, this.end) = (start, controlPointOne, controlPointTwo, end);
        for (int i = 1; i <= LENGTH_CALCULATION_STEPS; i++)
            Length += Vector3.Distance(
                GetPointAlongCurve((i - 1f) / LENGTH_CALCULATION_STEPS), GetPointAlongCurve((float)i / LENGTH_CALCULATION_STEPS));
    }

    /// <summary>Of ten straight pieces that follow the curve.</summary>
    public float Length { get; }

    /// <summary>The point at a time from 0 to 1; earlier and later times give the ends.</summary>
    public Vector3 this[float normalizedTime] => GetPointAlongCurve(Math.Clamp(normalizedTime, 0, 1));

    public Vector3 GetStartPoint() => start;

    public Vector3 GetEndPoint() => end;

    /// <summary>Times outside 0 to 1 give points beyond the ends.</summary>
    public Vector3 GetPointAlongCurve(float t)
    {
        float u = 1 - t;
        return u * u * u * start + 3 * u * u * t * controlPointOne + 3 * u * t * t * controlPointTwo + t * t * t * end;
    }

    /// <summary>The direction there, as long as the curve is fast.</summary>
    public Vector3 GetTangentAlongCurve(float t)
    {
        float u = 1 - t;
        return 3 * u * u * (controlPointOne - start)
            + 6 * u * t * (controlPointTwo - controlPointOne)
            + 3 * t * t * (end - controlPointTwo);
    }
}
