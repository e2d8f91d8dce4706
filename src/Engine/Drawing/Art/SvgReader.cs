/*
 * Walks the XML once, forwards, and paints shapes onto the canvas as it meets them, so later ones
 * cover earlier ones. Draw sets up the view box and the starting style; ReadChildren and
 * ReadElement then call each other down the tree, handing the inherited style along as a value
 * while transforms and layers live on the canvas's save stack. Gradients are kept by name when
 * they are read, so one has to stand before the shapes that use it. Unreadable input ends in an
 * exception, which VectorArt.TryRead turns into false.
 */
using System.Globalization;
using System.Xml;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>Draws rect, circle, path and g with fill, stroke, opacity and transform, and fills with radial gradients.
/// That is all our art uses, and it is read in a tenth of the time that a complete reader needs to get going.</summary>
internal sealed class SvgReader(XmlReader xml, SKCanvas canvas)
{
    /// <summary>
    /// What children inherit. Opacity is missing on purpose: a group applies it once to its
    /// finished layer, and handing it down as well would count it twice.
    /// </summary>
    private readonly record struct Style(string Fill, string Stroke, float StrokeWidth, SKStrokeCap Cap, SKStrokeJoin Join);

    private readonly Dictionary<string, SKShader> gradients = [];

    /// <summary>Answers the size of the drawing.</summary>
    public SKSize Draw()
    {
        if (xml.MoveToContent() != XmlNodeType.Element || xml.LocalName != "svg") throw new FormatException("Not a drawing");
        // Without a viewBox the drawing starts at (0, 0) and takes its size from width and height,
        // which have to be plain numbers: "24px" throws.
        float[] box = xml.GetAttribute("viewBox") is { } view ? Numbers(view) : [0, 0, Number("width"), Number("height")];
        // Written as a negated test so that NaN is refused too, which "box[2] <= 0" would let
        // pass.
        if (box.Length != 4 || !(box[2] > 0 && box[3] > 0)) throw new FormatException("A drawing without a size");
        // Brings the corner of the view box to the canvas origin. The clip comes after it and is
        // therefore given in the drawing's own coordinates.
        canvas.Translate(-box[0], -box[1]);
        canvas.ClipRect(SKRect.Create(box[0], box[1], box[2], box[3]));
        ReadChildren(new("#000000", "none", 1, SKStrokeCap.Butt, SKStrokeJoin.Miter));
        return new(box[2], box[3]);
    }

    private void ReadChildren(in Style above)
    {
        if (xml.IsEmptyElement) return;
        int depth = xml.Depth;
        // An end tag has the same depth as its start tag, so the loop stops on the end tag of the
        // element it began with, and the caller's next Read goes on behind it.
        while (xml.Read() && xml.Depth > depth)
            if (xml.NodeType == XmlNodeType.Element) ReadElement(above);
    }

    private void ReadElement(in Style above)
    {
        switch (xml.LocalName)
        {
            case "defs": ReadChildren(above); return;
            case "radialGradient": ReadGradient(); return;
        }
        // Style and opacity must be taken before any children are read, because the reader then
        // moves on and its attributes are gone.
        Style style = ReadStyle(above);
        float opacity = Number("opacity", 1);
        // Save answers the count from before it, so the restore at the end drops this state
        // together with any layer that "g" or Paint has opened above it. That restore is also what
        // blends the layer into the picture.
        int saved = canvas.Save();
        Transform(xml.GetAttribute("transform") ?? "");
        switch (xml.LocalName)
        {
            case "g":
                if (opacity < 1) SaveLayer(opacity);
                ReadChildren(style);
                break;
            case "path" when IsTooFaint(style, opacity): break;
            case "path":
                using (SKPath path = SKPath.ParseSvgPathData(xml.GetAttribute("d") ?? "") ?? throw new FormatException("A broken path"))
                    Paint(style, opacity, paint => canvas.DrawPath(path, paint));
                break;
            case "rect":
                SKRect area = SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height"));
                // Either radius stands in for the other: rx="4" alone gives 4 and 4, ry="3" alone
                // gives 3 and 3, and neither gives square corners.
                float across = Number("rx", Number("ry")), up = Number("ry", across);
                Paint(style, opacity, paint => canvas.DrawRoundRect(area, across, up, paint));
                break;
            case "circle":
                (float x, float y, float radius) = (Number("cx"), Number("cy"), Number("r"));
                Paint(style, opacity, paint => canvas.DrawCircle(x, y, radius, paint));
                break;
        }
        canvas.RestoreToCount(saved);
    }

    private Style ReadStyle(in Style above) => new(
        xml.GetAttribute("fill") ?? above.Fill,
        xml.GetAttribute("stroke") ?? above.Stroke,
        Number("stroke-width", above.StrokeWidth),
        xml.GetAttribute("stroke-linecap") switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, null => above.Cap, _ => SKStrokeCap.Butt },
        xml.GetAttribute("stroke-linejoin") switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, null => above.Join, _ => SKStrokeJoin.Miter });

    /// <summary>
    /// Calls draw once for the fill and then once for the line, with the same paint. A layer opened
    /// here stays open until ReadElement restores the canvas.
    /// </summary>
    private void Paint(in Style style, float opacity, Action<SKPaint> draw)
    {
        bool fills = style.Fill != "none", strokes = style.Stroke != "none";
        bool together = opacity < 1 && fills && strokes; // or the fill would show through the line
        if (together) SaveLayer(opacity);
        using var paint = new SKPaint { IsAntialias = true };
        if (fills)
        {
            // With a layer both parts are painted at full strength, as the layer brings the
            // opacity.
            Colour(paint, style.Fill, together ? 1 : opacity);
            draw(paint);
        }
        if (!strokes) return;
        Colour(paint, style.Stroke, together ? 1 : opacity);
        (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, style.StrokeWidth, style.Cap, style.Join);
        draw(paint);
    }

    private void Colour(SKPaint paint, string color, float opacity)
    {
        // Cuts the name out of "url(#sun)", giving "sun". Plain colours set null, which also
        // removes the fill's gradient before the line is painted. An unknown name gives null as
        // well, and SKColor.Parse then throws on the "url" text.
        paint.Shader = color.StartsWith("url(#", StringComparison.Ordinal) ? gradients.GetValueOrDefault(color[5..^1]) : null;
        paint.IsDither = paint.Shader is not null; // or wide gradients show their steps
        // Under a gradient only the alpha of this colour matters; black is opaque, so the opacity
        // alone scales the gradient.
        SKColor plain = paint.Shader is null ? SKColor.Parse(color) : SKColors.Black;
        paint.ColorF = new(plain.Red / 255f, plain.Green / 255f, plain.Blue / 255f, plain.Alpha / 255f * opacity);
    }

    /// <summary>Fine hairs, of which a small picture of a large drawing shows nothing.</summary>
    private bool IsTooFaint(in Style style, float opacity) =>
        style.Fill == "none" && style.StrokeWidth * canvas.TotalMatrix.ScaleX < 0.25f && opacity < 0.1f;

    private void SaveLayer(float opacity)
    {
        // When the layer is blended back, the paint's alpha scales all that was drawn in it.
        using var paint = new SKPaint { ColorF = new(0, 0, 0, opacity) };
        canvas.SaveLayer(paint);
    }

    private void ReadGradient()
    {
        string name = xml.GetAttribute("id") ?? "";
        var (middle, radius) = (new SKPoint(Number("cx"), Number("cy")), Number("r"));
        List<SKColor> colors = [];
        List<float> places = [];
        // An empty element has no end tag to stop on: reading on would swallow the next sibling,
        // which ReadChildren would then miss.
        bool hasStops = !xml.IsEmptyElement;
        int depth = xml.Depth;
        while (hasStops && xml.Read() && xml.Depth > depth)
        {
            if (xml.LocalName != "stop") continue;
            colors.Add(SKColor.Parse(xml.GetAttribute("stop-color")));
            // Offsets are shares such as 0.5; "50%" throws.
            places.Add(Number("offset"));
        }
        gradients[name] = SKShader.CreateRadialGradient(middle, radius, [.. colors], [.. places], SKShaderTileMode.Clamp);
    }

    private void Transform(string steps)
    {
        // Cutting at the closing brackets turns "translate(3 4) scale(2)" into "translate(3 4" and
        // "scale(2". They go onto the canvas from left to right, so a shape is scaled first and
        // moved afterwards.
        foreach (string step in steps.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            int open = step.IndexOf('(');
            float[] by = open < 0 ? [] : Numbers(step[(open + 1)..]);
            switch (open < 0 ? step : step[..open])
            {
                case "translate" when by.Length > 0: canvas.Translate(by[0], by.Length > 1 ? by[1] : 0); break;
                // The last number serves as the vertical scale: scale(2) stretches both axes by 2,
                // scale(2 3) by 2 and 3.
                case "scale" when by.Length > 0: canvas.Scale(by[0], by[^1]); break;
                default: throw new FormatException($"Unknown transform '{step}'");
            }
        }
    }

    private float Number(string attribute, float otherwise = 0) =>
        xml.GetAttribute(attribute) is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>
    /// Accepts "0 0 24 24" as well as "0,0,24,24"; empty pieces between separators are dropped, so
    /// ", " counts as one.
    /// </summary>
    private static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
}
