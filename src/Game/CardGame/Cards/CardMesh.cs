namespace Game.CardGame;

/// <summary>A quad with two faces, 1 unit high. Corners 0 to 3 are the front, 4 to 7 the back, which is mirrored so that it
/// reads correctly from behind.</summary>
internal static class CardMesh
{
    public const float Height = 1, Width = 100f / 149;

    private const int VERTS_PER_FACE = 4;

    public static Mesh CreateCardMesh()
    {
        var mesh = new Mesh
        {
            Positions = new Vector3[2 * VERTS_PER_FACE],
            Coordinates = new Vector2[2 * VERTS_PER_FACE],
            Triangles = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7],
        };
        SetPicture(mesh, KDRCard.Side.Front, new(Width, Height), default);
        SetPicture(mesh, KDRCard.Side.Back, new(Width, Height), default);
        mesh.Fill(Color.White);
        return mesh;
    }

    /// <param name="size">In heights of a card.</param>
    /// <param name="area">Of the texture, from 0 to 1.</param>
    public static void SetPicture(Mesh mesh, KDRCard.Side side, Vector2 size, Rect area)
    {
        int first = (int)side * VERTS_PER_FACE;
        (float right, float top) = (side == KDRCard.Side.Front ? size.X / 2 : -size.X / 2, size.Y / 2);
        ReadOnlySpan<Vector3> corners = [new(-right, -top, 0), new(-right, top, 0), new(right, top, 0), new(right, -top, 0)];
        ReadOnlySpan<Vector2> coordinates = [area.Min, new(area.Left, area.Top), area.Max, new(area.Right, area.Bottom)];
        corners.CopyTo(mesh.Positions.AsSpan(first));
        coordinates.CopyTo(mesh.Coordinates.AsSpan(first));
        mesh.MeasureBox();
        mesh.Touch();
    }

    /// <summary>Makes a mesh that shows a picture from both sides, except for its middle: what is hidden needn't be drawn.</summary>
    /// <param name="frame">In heights of a card, from its middle.</param>
    /// <param name="area">Of the texture, from 0 to 1.</param>
    /// <param name="emptyMiddle">Of the picture, from 0 to 1.</param>
    public static void ShapeFrame(Mesh mesh, Rect frame, Rect area, Rect emptyMiddle)
    {
        // the outer corner and the inner one, for each corner of the picture
        ReadOnlySpan<Vector2> places =
        [
            new(0, 1), new(emptyMiddle.Left, emptyMiddle.Top), new(0, 0), emptyMiddle.Min,
            new(1, 0), new(emptyMiddle.Right, emptyMiddle.Bottom), new(1, 1), emptyMiddle.Max,
        ];
        var positions = new Vector3[places.Length];
        var coordinates = new Vector2[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            positions[i] = new(frame.Min + places[i] * frame.Size, 0);
            coordinates[i] = area.Min + places[i] * area.Size;
        }
        (mesh.Positions, mesh.Coordinates) = (positions, coordinates);
        mesh.Triangles =
        [
            0, 1, 2, 1, 3, 2, 2, 3, 5, 2, 5, 4, 4, 5, 7, 4, 7, 6, 0, 6, 1, 7, 1, 6,
            0, 2, 1, 1, 2, 3, 5, 3, 2, 5, 2, 4, 7, 5, 6, 6, 5, 4, 0, 7, 6, 0, 1, 7,
        ];
        mesh.Fill(Color.White);
        mesh.MeasureBox();
    }
}
