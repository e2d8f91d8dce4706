namespace Game.UI;

/// <summary>Draws a rectangle with round corners as rings of triangles around its edge. Sharp edges fade over one pixel
/// of the screen, soft ones over their blur.</summary>
internal readonly ref struct RoundedShape
{
    private const int MaxSteps = 12, MaxPoints = 4 * (MaxSteps + 1), MaxRings = 9;

    private readonly Painter painter;
    private readonly Rect area;
    private readonly float corner, pixel;
    private readonly Vector2 white;

    public RoundedShape(Painter painter, Rect area, float corner)
    {
        PixelGrid grid = painter.Pixels;
        this.painter = painter;
        white = painter.Atlas.White.Coordinates.Min;
        this.area = area = grid.Snap(area);
        pixel = 1 / Math.Max(0.001f, grid.Scale.X);
        this.corner = Math.Clamp(corner, 0, Math.Min(area.Width, area.Height) / 2);
    }

    /// <param name="grow">How far beyond the edge it reaches; negative ends inside.</param>
    public void Fill(Color color, float grow = 0) =>
        Draw([new(grow - pixel / 2, 1), new(grow + pixel / 2, 0)], color, corner, isFilled: true);

    /// <summary>A band along the edge; distances are counted outwards.</summary>
    public void Stroke(Color color, float from, float to) =>
        Draw([new(from - pixel / 2, 0), new(from + pixel / 2, 1), new(to - pixel / 2, 1), new(to + pixel / 2, 0)], color, corner, isFilled: false);

    /// <summary>Like a blurred picture of the shape.</summary>
    public void FillSoftly(Color color, float blur)
    {
        Span<Ring> rings = stackalloc Ring[MaxRings];
        for (int i = 0; i < MaxRings; i++)
        {
            float share = i / (MaxRings - 1f);
            float eased = share * share * (3 - 2 * share);
            rings[i] = new((share * 2 - 1) * blur, 1 - eased);
        }
        Draw(rings, color, Math.Min(Math.Max(corner, blur), Math.Min(area.Width, area.Height) / 2), isFilled: true);
    }

    /// <summary>The outline at a distance from the edge, with its share of the colour.</summary>
    private readonly record struct Ring(float Distance, float Strength);

    private void Draw(ReadOnlySpan<Ring> rings, Color color, float radius, bool isFilled)
    {
        int steps = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(radius / pixel) * 1.3f), 1, MaxSteps);
        int points = 4 * (steps + 1);
        Span<Vertex> vertices = stackalloc Vertex[MaxPoints * MaxRings];
        for (int ring = 0; ring < rings.Length; ring++)
            Outline(vertices.Slice(ring * points, points), steps, radius, rings[ring].Distance,
                color.Fade(rings[ring].Strength * painter.Opacity).Packed);

        Span<int> triangles = stackalloc int[MaxPoints * MaxRings * 6];
        int count = 0;
        for (int i = 1; isFilled && i < points - 1; i++) Add(triangles, ref count, 0, i, i + 1);
        for (int ring = 0; ring < rings.Length - 1; ring++)
            for (int i = 0; i < points; i++)
            {
                int inner = ring * points + i, next = ring * points + (i + 1) % points;
                Add(triangles, ref count, inner, inner + points, next);
                Add(triangles, ref count, next, inner + points, next + points);
            }
        painter.Mesh(vertices[..(rings.Length * points)], triangles[..count], painter.Atlas.White.Texture);
    }

    /// <summary>Clockwise from the left end of the upper left corner.</summary>
    private void Outline(Span<Vertex> target, int steps, float radius, float distance, uint color)
    {
        // a ring that lies deeper than the corner's middle has sharp corners
        float arc = Math.Max(0, radius + distance), inset = radius + Math.Max(0, -distance - radius);
        Vector2 half = Vector2.Max(Vector2.Zero, area.Size / 2 - new Vector2(inset)), centre = area.Centre;
        for (int quarter = 0, i = 0; quarter < 4; quarter++)
        {
            Vector2 middle = centre + half * new Vector2(quarter is 0 or 3 ? -1 : 1, quarter < 2 ? 1 : -1);
            for (int step = 0; step <= steps; step++, i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI - (quarter + (float)step / steps) * MathF.PI / 2);
                target[i] = new(new(middle + arc * new Vector2(cos, sin), 0), white, color);
            }
        }
    }

    private static void Add(Span<int> triangles, ref int count, int a, int b, int c)
    {
        triangles[count++] = a;
        triangles[count++] = b;
        triangles[count++] = c;
    }
}
