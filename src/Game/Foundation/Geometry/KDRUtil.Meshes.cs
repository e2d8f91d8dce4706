namespace Game.Foundation;

// The corners of a quad are lower left, upper left, lower right, upper right.
public static partial class KDRUtil
{
    /// <summary>A rectangle around the origin that shows a whole texture.</summary>
    public static Mesh CreateSimpleQuadMesh(float width, float height)
    {
        var mesh = new Mesh();
        CreateSimpleQuadMesh(mesh, width, height, Rect.Unit);
        return mesh;
    }

    public static void CreateSimpleQuadMesh(Mesh mesh, float width, float height, Rect uvRect)
    {
        SetQuadMeshSize(mesh, width, height);
        SetQuadMeshUVs(mesh, uvRect, 0);
        mesh.Triangles = [0, 1, 2, 3, 2, 1];
        mesh.Normals = [.. Enumerable.Repeat(-Vector3.UnitZ, 4)];
    }

    public static void SetQuadMeshSize(Mesh mesh, float width, float height)
    {
        mesh.Positions = [.. QuadCorners(Rect.Centred(Vector2.Zero, new(width, height))).Select(corner => new Vector3(corner, 0))];
        mesh.MeasureBox();
    }

    /// <param name="uvIndex">0 for the first set of coordinates, 2 to 4 for the second to the fourth.</param>
    public static void SetQuadMeshUVs(Mesh mesh, Rect uvRect, int uvIndex = 0)
    {
        if (uvIndex == 0) mesh.Coordinates = QuadCorners(uvRect);
        else if (uvIndex is >= 2 and <= 4) mesh.MoreCoordinates[uvIndex - 2] = QuadCorners(uvRect);
        else KDRLogger.LogError("Unsupported uvIndex supplied to SetQuadMeshUVs(): " + uvIndex);
        mesh.Touch();
    }

    private static Vector2[] QuadCorners(Rect rect) => [rect.Min, new(rect.Left, rect.Top), new(rect.Right, rect.Bottom), rect.Max];
}
