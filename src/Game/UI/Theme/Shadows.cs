/*
 * Shared shadow presets, where the fade of black sets the strength.
 */
namespace Game.UI;

/// <summary>Every shadow of the interface: black, straight below.</summary>
public static class Shadows
{
    /// <summary>
    /// A zero value, not null: in a nullable Shadow it still matches a test like "is { }".
    /// </summary>
    public static readonly Shadow None = default;
    public static readonly Shadow Button = new(6, 14, Color.Black.Fade(0.2f));
    public static readonly Shadow Toast = new(8, 24, Color.Black.Fade(0.3f));
    public static readonly Shadow Panel = new(24, 80, Color.Black.Fade(0.45f));
    public static readonly Shadow Knob = new(3, 10, Color.Black.Fade(0.3f));
}
