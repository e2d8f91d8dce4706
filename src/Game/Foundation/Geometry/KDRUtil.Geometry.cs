namespace Game.Foundation;

public static partial class KDRUtil
{
    public static bool Approximately(float a, float b, float epsilon) => Math.Abs(a - b) < epsilon;

    public static bool Approximately(Vector3 a, Vector3 b, float epsilon) =>
        Approximately(a.X, b.X, epsilon) && Approximately(a.Y, b.Y, epsilon) && Approximately(a.Z, b.Z, epsilon);

    /// <summary>Grows the first rectangle until it contains the other one.</summary>
    public static void ExpandRectToContainRect(ref Rect rect, Rect other)
    {
        Vector2 min = Vector2.Min(rect.Min, other.Min);
        rect = new(min, Vector2.Max(rect.Max, other.Max) - min);
    }

    /// <summary>How far away a plane of this height fills the vertical field of view, given in degrees.</summary>
    public static float CalculateCameraDistance(float vFov, float planeHeight) =>
        planeHeight / (2 * MathF.Tan(float.DegreesToRadians(vFov / 2)));

    /// <summary>The field of view, in degrees, that a plane of this height fills from this distance.</summary>
    public static float CalculateCameraVerticalFieldOfView(float distance, float planeHeight) =>
        float.RadiansToDegrees(2 * MathF.Atan(planeHeight / (2 * distance)));

    /// <summary>0 inside.</summary>
    public static float DistPointRect(Vector2 point, Rect rect) => Vector2.Distance(point, Vector2.Clamp(point, rect.Min, rect.Max));

    /// <summary>The same place in another range, also beyond its ends.</summary>
    public static float TranslateRange(float value, float fromMin, float fromMax, float toMin, float toMax) =>
        fromMax == fromMin ? toMin : (value - fromMin) * (toMax - toMin) / (fromMax - fromMin) + toMin;
}
