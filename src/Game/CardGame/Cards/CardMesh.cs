namespace Game.CardGame;

/// <summary>A quad with two faces, 1 unit high. Corners 0 to 3 are the front, 4 to 7 the back, which is mirrored so that it
/// reads correctly from behind.</summary>
internal static class CardMesh
{
    public const float Height = 1, Width = 100f / 149;

    private const int CornersPerFace = 4;

    public static Mesh Create()
    {
        var mesh = new Mesh
        {
            Coordinates = new Vector2[2 * CornersPerFace],
            Triangles = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7],
        };
        Resize(mesh, Vector2.One);
        mesh.Fill(Color.White);
        return mesh;
    }

    /// <param name="size">Relative to a card.</param>
    public static void Resize(Mesh mesh, Vector2 size)
    {
        (float right, float top) = (Width / 2 * size.X, Height / 2 * size.Y);
        mesh.Positions = [.. Face(right, top), .. Face(-right, top)];
        mesh.MeasureBox();
    }

    /// <param name="area">Of the texture, from 0 to 1.</param>
    public static void SetPicture(Mesh mesh, KDRCard.Side side, Rect area)
    {
        Span<Vector2> face = mesh.Coordinates.AsSpan((int)side * CornersPerFace, CornersPerFace);
        face[0] = area.Min;
        face[1] = new(area.Left, area.Top);
        face[2] = area.Max;
        face[3] = new(area.Right, area.Bottom);
        mesh.Touch();
    }

    private static Vector3[] Face(float right, float top) => [new(-right, -top, 0), new(-right, top, 0), new(right, top, 0), new(right, -top, 0)];
}
