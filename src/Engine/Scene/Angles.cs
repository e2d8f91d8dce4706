using System.Numerics;

namespace Engine.Scene;

/// <summary>Degrees about three axes: z turns first, then x, then y. Positive angles turn x towards y,
/// y towards z and z towards x.</summary>
public static class Angles
{
    public static Quaternion FromEuler(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>Each angle lies from 0 to below 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        float sinX = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // looking straight up or down, y and z turn about the same axis: all goes to y
            float y = 2 * MathF.Atan2(q.Y, q.W);
            return new(Wrap(MathF.CopySign(90, sinX)), Wrap(float.RadiansToDegrees(y)), 0);
        }
        return new(
            Wrap(float.RadiansToDegrees(MathF.Asin(sinX))),
            Wrap(float.RadiansToDegrees(MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)))),
            Wrap(float.RadiansToDegrees(MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)))));
    }

    /// <summary>The shortest turn that takes one direction onto another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        Vector3 a = Vector3.Normalize(from), b = Vector3.Normalize(to);
        float cosine = Vector3.Dot(a, b);
        if (cosine < -0.99999f)
        {
            Vector3 side = MathF.Abs(a.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY;
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(a, side)), MathF.PI);
        }
        return Quaternion.Normalize(new(Vector3.Cross(a, b), 1 + cosine));
    }

    private static float Wrap(float degrees)
    {
        float wrapped = degrees % 360;
        if (wrapped < 0) wrapped += 360;
        return wrapped is >= 360 or < 0.0001f ? 0 : wrapped;
    }
}
