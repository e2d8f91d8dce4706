/*
 * Box.Draw lowers the shape by Down, softens its edge over Blur and multiplies Strength by the
 * fill's alpha.
 */
namespace Game.UI;

/// <summary>A soft shadow, straight below its box.</summary>
public readonly record struct Shadow(float Down, float Blur, float Strength)
{
    public static readonly Shadow Button = new(6, 14, 0.2f);
    public static readonly Shadow Toast = new(8, 24, 0.3f);
    public static readonly Shadow Panel = new(24, 80, 0.45f);
    public static readonly Shadow Knob = new(3, 10, 0.3f);
}
