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
            Positions = [.. Face(Width / 2), .. Face(-Width / 2)],
            Coordinates = new Vector2[2 * CornersPerFace],
            Triangles = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7],
        };
        mesh.Fill(Color.White);
        mesh.MeasureBox();
        return mesh;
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

    private static Vector3[] Face(float right) =>
        [new(-right, -Height / 2, 0), new(-right, Height / 2, 0), new(right, Height / 2, 0), new(right, -Height / 2, 0)];
}
