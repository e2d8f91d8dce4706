namespace Game.UI;

/// <summary>A rectangle with round corners, from which every panel, button and knob is made: with a shadow, a border
/// or a glow where it needs one.</summary>
public class Box : Graphic
{
    private const float GlowRing = 8, GlowBlur = 34, GlowRingStrength = 0.22f, GlowStrength = 0.6f;

    private float corner, border, glow;
    private Tone borderTone = Tones.Line;
    private Shadow? shadow;

    /// <summary>The radius; a large one makes the ends round.</summary>
    public float Corner { get => corner; set => Set(ref corner, value, Change.Look); }

    /// <summary>Its width; it lies inside the rectangle.</summary>
    public float Border { get => border; set => Set(ref border, value, Change.Look); }

    public Tone BorderTone { get => borderTone; set => Set(ref borderTone, value, Change.Look); }

    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value, Change.Look); }

    /// <summary>From 0 to 1: a light around the box in its own colour.</summary>
    public float Glow { get => glow; set => Set(ref glow, value, Change.Look); }

    protected override void Draw(Painter painter, Color color)
    {
        Rect area = Rect;
        var shape = new RoundedShape(painter, area, corner);
        if (shadow is { } cast)
        {
            var below = new RoundedShape(painter, area with { Y = area.Y - cast.Down }, corner);
            below.FillSoftly(Color.Black.Fade(cast.Strength * color.A), cast.Blur);
        }
        if (glow > 0)
        {
            shape.FillSoftly(color.Fade(GlowStrength * glow), GlowBlur);
            shape.Stroke(color.Fade(GlowRingStrength * glow), from: 0, to: GlowRing);
        }
        // the fill ends below the middle of the border, so that it never shines through at the edge
        if (color.A > 0) shape.Fill(color, border > 0 ? -border / 2 : 0);
        if (border > 0) shape.Stroke(borderTone.Now * Tint, from: -border, to: 0);
    }
}
