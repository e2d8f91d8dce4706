/*
 * Shows what the drawing code can do with boxes, icons, images, clipping and turning, as sections
 * of named samples. Build lists the samples, and small helpers give each its common settings so
 * that an entry states only what is special about it. The images use a texture computed in Sample,
 * whose frame and off-centre light make stretching, slicing and tiling easy to tell apart.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

internal static class DrawingPage
{
    private static readonly Vector2 Cell = new(300, 200);

    public static Element Build() => Samples.Sheet(
        Samples.Section("Boxes", Cell,
            ("plain", Filled(new Box())),
            ("round corners", Filled(new Box { Radius = 36 })),
            ("round ends", Filled(new Box { Radius = 999 })),
            ("border", Filled(new Box { Radius = 36, BorderWidth = 3, BorderColor = Tones.TextSoft.Now })),
            ("hair line", Filled(new Box { BorderWidth = 1, BorderColor = Tones.TextSoft.Now })),
            ("shadow", Filled(new Box { Radius = 36, Shadow = new(6, 14, Color.Black.Fade(0.2f)) })),
            ("panel's shadow", Filled(new Box { Radius = 56, Shadow = new(24, 80, Color.Black.Fade(0.45f)) })),
            ("half transparent", Filled(new Box { Radius = 36, Opacity = 0.5f }))),
        Samples.Section("Drawings", new(160, 220),
            ("card", Art("cards/classic/s1")), ("turned", Art("cards/classic/h12", angle: 15)), ("back", Art("cards/backs/web")),
            ("spot", Art("cards/spot_dark")), ("icon", Art("icons/undo", Tones.Text)), ("tinted", Art("icons/trophy", Tones.AccentText)),
            ("small", Art("icons/settings", Tones.Text, 60)), ("tiny", Art("icons/settings", Tones.Text, 32))),
        Samples.Section("Images", Cell,
            ("simple", Checked(ImageMode.Simple)),
            ("keeps its aspect", Checked(ImageMode.Simple, keepsAspect: true)),
            ("sliced", Checked(ImageMode.Sliced)),
            ("tiled", Checked(ImageMode.Tiled)),
            ("60 % from the left", Checked(ImageMode.Filled, Side.Left)),
            ("60 % from the right", Checked(ImageMode.Filled, Side.Right)),
            ("60 % from below", Checked(ImageMode.Filled, Side.Bottom)),
            ("60 % from above", Checked(ImageMode.Filled, Side.Top))),
        Samples.Section("Clipping and turning", Cell,
            ("clipped", Clipped(0)), ("content turned", Clipped(20)),
            ("turned box", Filled(new Box { Radius = 36, LocalEuler = new(0, 0, 10), Scale = 0.8f })),
            ("mirrored", Filled(new Box { Radius = 36, RoundedCorners = Engine.Drawing.Art.Corners.Left, LocalScale = new(-1, 1, 1) }))));

    /// <summary>
    /// Changes the given box and returns it. Anchor, Inset and Tone are overwritten, so setting
    /// them in a sample has no effect; radius, border, shadow and turn are kept.
    /// </summary>
    private static Element Filled(Box box)
    {
        (box.Anchor, box.Inset, box.Tone) = (Anchor.Fill, new(20), Tones.Accent);
        return box;
    }

    /// <summary>
    /// Without a tone the icon keeps its default one. Inside this class the name Art means this
    /// method, which is why Build writes Engine.Drawing.Art in full for the corners.
    /// </summary>
    private static Element Art(string name, Tone? tone = null, float height = 200, float angle = 0)
    {
        var icon = new Icon { Art = name, Size = new(height), LocalEuler = new(0, 0, angle) };
        if (tone is not null) icon.Tone = tone;
        return icon;
    }

    /// <summary>
    /// FillFrom and FillAmount are set whatever the mode; the 60 % samples are the ones that use
    /// ImageMode.Filled.
    /// </summary>
    private static Element Checked(ImageMode mode, Side side = Side.Left, bool keepsAspect = false) => new Image
    {
        Anchor = Anchor.Fill, Inset = new(10), Sprite = Sample(), Mode = mode, KeepsAspect = keepsAspect, FillFrom = side, FillAmount = 0.6f,
    };

    /// <summary>60 x 40 pixels with a frame of 8 and a light in one corner.</summary>
    private static Sprite Sample()
    {
        const int width = 60, height = 40, frame = 8;
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // The frame takes x 0 to 7 and 52 to 59, y 0 to 7 and 32 to 39, which leaves 44 x
                // 24 pixels inside.
                bool inFrame = x < frame || y < frame || x >= width - frame || y >= height - frame;
                // The light is 12 x 12 pixels, x 8 to 19 and y 20 to 31. The frame is tested
                // first, so the light can't spill into it.
                Color color = inFrame ? Color.Hex("#205B47") : x - frame < 12 && height - frame - y <= 12 ? Color.Hex("#E6B450") : Color.Hex("#8FD0B0");
                // Pixels lie row by row with four bytes each: x 1, y 2 starts at (2 * 60 + 1) * 4
                // = 484.
                BitConverter.TryWriteBytes(pixels.AsSpan((y * width + x) * 4), color.Packed);
            }
        // The border equals the drawn frame, so the cuts for slicing fall where the colours
        // change.
        return new Sprite(new Texture(width, height, pixels)) { Border = new(frame, frame, frame, frame) };
    }

    /// <summary>
    /// The box is 400 wide, more than the 300 of Cell, so there is something to clip even at angle
    /// 0.
    /// </summary>
    private static Element Clipped(float angle) => new Element
    {
        Anchor = Anchor.Fill, Inset = new(40, 30), Clips = true,
        Children = [new Box { Size = new(400, 120), Radius = 36, LocalEuler = new(0, 0, angle), Tone = Tones.Accent }],
    };
}
