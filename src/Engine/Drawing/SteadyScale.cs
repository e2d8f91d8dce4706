using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Letters, icons and shapes are made at the size of the screen's pixels, but not at every size that an animation
/// passes through: while a scale changes from picture to picture they are only stretched.</summary>
public sealed class SteadyScale(Node node)
{
    // stretched further than this they would look poor even in motion
    private const float Least = 0.6f, Most = 1.6f;

    private const float MostPixels = 600;

    private readonly Action drawAgain = () => node.Stage.Mark();
    private float made, before;

    /// <summary>The pixels per unit for which to make a picture now.</summary>
    /// <param name="scale">The pixels per unit at which it will be seen.</param>
    /// <param name="largest">The longest side of a picture, in units: seen from very near, it is only stretched.</param>
    public float For(float scale, float largest)
    {
        scale = Math.Min(scale, MostPixels / Math.Max(1, largest));
        if (made == 0) made = node.FindAbove<Canvas>()?.PixelsPerUnit ?? scale;
        float last = before;
        before = scale;
        if (AreSame(scale, made)) return made;
        if (AreSame(scale, last)) return made = scale;
        node.Stage.Post(drawAgain); // the next picture shows whether it has come to rest
        return scale / made is >= Least and <= Most ? made : made = scale;
    }

    public static bool AreSame(float scale, float other) => Math.Abs(scale - other) <= 1e-4f * other;
}
