namespace Game.LevelMap;

/// <summary>A smooth line through some points.</summary>
public sealed class KDRSplinePath
{
    public List<Vector3> points { get; init; } = [];

    /// <summary>0.5 gives the tangents of Catmull and Rom.</summary>
    public float curvature { get; init; } = 0.5f;

    public static KDRBezierCurve HermiteSplineToCubicBezierCurve(Vector3 start, Vector3 startTangent, Vector3 endTangent, Vector3 end) =>
        new(start, start + startTangent / 3, end - endTangent / 3, end);

    /// <summary>A new one; null with fewer than two points.</summary>
    public KDRBezierPath? GetBezierSplinePath()
    {
        if (CalculateHermiteTangents() is not { } tangents) return null;
        var path = new KDRBezierPath();
        for (int i = 0; i + 1 < points.Count; i++)
            path.AddBezierCurve(points.Count == 2
                ? new(points[0], points[1])
                : HermiteSplineToCubicBezierCurve(points[i], tangents[i], tangents[i + 1], points[i + 1]));
        return path;
    }

    public Vector3[]? CalculateHermiteTangents() => points.Count < 2 ? null
        : [.. points.Select((_, i) => curvature * (points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)]))];
}
