namespace Game.Foundation;

/// <summary>Curves that follow each other. Time runs from 0 to 1 over the whole path and is shared out by length.</summary>
public sealed class KDRBezierPath
{
    private readonly List<KDRBezierCurve> bezierCurves = [];

    public KDRBezierPath() { }

    public KDRBezierPath(IEnumerable<KDRBezierCurve> curves)
    {
        foreach (KDRBezierCurve curve in curves) AddBezierCurve(curve);
    }

    public int totalCurves => bezierCurves.Count;

    public float totalCurveLength { get; private set; }

    /// <summary>The curve should begin where the one before it ends.</summary>
    public void AddBezierCurve(KDRBezierCurve curve)
    {
        bezierCurves.Add(curve);
        totalCurveLength += curve.Length;
    }

    public Vector3 GetPointOnPath(float normalizedTime)
    {
        GetPointAndTanAlongPath(normalizedTime, out Vector3 point, out _);
        return point;
    }

    public Vector3 GetTangentAlongPath(float normalizedTime)
    {
        GetPointAndTanAlongPath(normalizedTime, out _, out Vector3 tangent);
        return tangent;
    }

    /// <summary>At even times from the start on; the end is not among them.</summary>
    public Vector2[] GetPointsAlongPath(int count) => [.. Enumerable.Range(0, count).Select(i => GetPointOnPath((float)i / count).AsVector2())];

    /// <summary>Both are zero on an empty path.</summary>
    public void GetPointAndTanAlongPath(float normalizedTime, out Vector3 point, out Vector3 tangent)
    {
        point = tangent = default;
        if (bezierCurves.Count == 0) return;

        float left = Math.Clamp(normalizedTime, 0, 1) * totalCurveLength;
        int i = 0;
        for (; i < bezierCurves.Count - 1 && left > bezierCurves[i].Length; i++) left -= bezierCurves[i].Length;

        KDRBezierCurve curve = bezierCurves[i];
        float time = curve.Length == 0 ? 0 : Math.Min(1, left / curve.Length);
        point = curve.GetPointAlongCurve(time);
        tangent = curve.GetTangentAlongCurve(time);
    }
}
