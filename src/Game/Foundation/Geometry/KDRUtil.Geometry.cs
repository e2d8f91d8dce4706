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
}
