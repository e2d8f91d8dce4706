/*
 * Turns a stretch of a path into a triangle mesh. Draw samples the path at 13 evenly spaced
 * fractions and sets four corners across it at each one, clear, solid, solid, clear, which the
 * fixed index table joins into three bands per step.
 */
namespace Game.LevelMap;

/// <summary>Draws a part of a path as a band whose edges fade over one pixel. Its ends lie under nodes or the marker.</summary>
internal sealed class PathStrip(KDRBezierPath path)
{
    private const int Steps = 12, Across = 4;

    /// <summary>
    /// The last corner of each row starts no band. Corner 0 gives the triangles 0, 4, 1 and 1, 4,
    /// 5.
    /// </summary>
    private static readonly int[] Triangles =
    [
        .. Enumerable.Range(0, Steps * Across).Where(corner => corner % Across < Across - 1)
            .SelectMany(corner => (int[])[corner, corner + Across, corner + 1, corner + 1, corner + Across, corner + Across + 1]),
    ];

    public void Draw(Painter painter, float from, float to, float width, Color color)
    {
        float pixels = painter.Pixels.Scale.Y;
        if (to <= from || color.A <= 0 || pixels <= 0) return;
        // With width 20 and 2 pixels per unit these are 9.75 and 10.25: half a unit apart, so one
        // pixel of fading centred on the nominal edge.
        float inner = (width - 1 / pixels) / 2, outer = (width + 1 / pixels) / 2;
        uint solid = color.Fade(painter.Opacity).Packed, clear = color.Fade(0).Packed;
        Span<Vertex> corners = stackalloc Vertex[(Steps + 1) * Across];
        for (int step = 0; step <= Steps; step++)
        {
            path.GetPointAndTanAlongPath(float.Lerp(from, to, (float)step / Steps), out Vector3 point, out Vector3 tangent);
            // The tangent turned by a quarter: a path going up, (0, 1), gives (1, 0).
            Vector3 right = Vector3.Normalize(new(tangent.Y, -tangent.X, 0));
            corners[step * Across] = new(point - right * outer, default, clear);
            corners[step * Across + 1] = new(point - right * inner, default, solid);
            corners[step * Across + 2] = new(point + right * inner, default, solid);
            corners[step * Across + 3] = new(point + right * outer, default, clear);
        }
        painter.Mesh(corners, Triangles, texture: null);
    }
}
