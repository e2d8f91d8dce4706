/*
 * Draws the band as thin level strips, one for each row of pixels, and cuts each strip to the
 * card's rounded outline.
 */
namespace Game.Goals;

/// <summary>A slanted band of light that passes over a card and ends at its round corners.</summary>
public sealed class PassingLight : Graphic
{
    private const float BandWidth = 200, SlantDegrees = 20;

    private static readonly (float Sin, float Cos) Slant = MathF.SinCos(float.DegreesToRadians(SlantDegrees));

    private float shift, corner;

    /// <summary>From the card's middle to the band's.</summary>
    public float Shift { get => shift; set => Set(ref shift, value, Change.Look); }

    /// <summary>Of the card.</summary>
    public float Corner { get => corner; set => Set(ref corner, value, Change.Look); }

    protected override void Draw(Painter painter, Color color)
    {
        Rect card = painter.Pixels.Snap(Rect);
        int rows = (int)MathF.Round(card.Height * painter.Pixels.Scale.Y);
        // The width is measured across the slanted band, so a level cut is wider: 100 / cos 20° is
        // about 106 to each side.
        float height = card.Height / Math.Max(1, rows), half = BandWidth / 2 / Slant.Cos;
        for (int i = 0; i < rows; i++)
        {
            float y = card.Y + (i + 0.5f) * height, intoCorner = Math.Max(0, corner - Math.Min(y - card.Y, card.Top - y));
            // How far the round corner cuts into this row. With a corner of 40 and a row 10 from
            // the edge, intoCorner is 30 and the inset 40 - √700, about 13.5.
            float inset = corner - MathF.Sqrt(corner * corner - intoCorner * intoCorner);
            float middle = card.Centre.X + shift + (y - card.Centre.Y) * Slant.Sin / Slant.Cos;
            float left = Math.Max(card.Left + inset, middle - half), right = Math.Min(card.Right - inset, middle + half);
            if (left < right) painter.Quad(new Rect(left, y - height / 2, right - left, height), color);
        }
    }
}
