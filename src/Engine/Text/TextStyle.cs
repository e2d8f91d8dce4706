using Engine.Drawing;

namespace Engine.Text;

public enum FontWeight { Regular, SemiBold, Bold, ExtraBold }

public enum FontWidth { Normal, SemiCondensed, Condensed }

/// <summary>How a text looks. Lengths are units of the canvas or the world.</summary>
/// <param name="LineHeight">From one line to the next.</param>
public sealed record TextStyle(float Size, float LineHeight, FontWeight Weight = FontWeight.Regular)
{
    public static readonly TextStyle Default = new(44, 58);

    public FontWidth Width { get; init; }

    /// <summary>The same letters again, this far below and behind the text.</summary>
    public float ShadowBelow { get; init; }

    public Color ShadowColor { get; init; } = Color.Black;
}
