namespace Game.Foundation;

public static class BoundsExtensions
{
    /// <summary>In pixels from the window's upper-left corner. Without a camera, as the table is seen.</summary>
    public static Rect ToScreenSpace(this Bounds box, Camera? camera = null)
    {
        Vector2 upperLeft = camera.ToScreenPoint(new(box.Min.X, box.Max.Y)), lowerRight = camera.ToScreenPoint(new(box.Max.X, box.Min.Y));
        return new(upperLeft.X, KDRScreen.height - upperLeft.Y, lowerRight.X - upperLeft.X, upperLeft.Y - lowerRight.Y);
    }

    public static Rect ToScreenSpace(this MeshNode node, Camera? camera = null) => node.WorldBox.ToScreenSpace(camera);

    /// <summary>Grows the box until the origin is its middle.</summary>
    public static Bounds ExpandToZeroCenter(this ref Bounds box)
    {
        Vector3 reach = Vector3.Max(Vector3.Abs(box.Min), Vector3.Abs(box.Max));
        return box = new(-reach, reach);
    }

    private static Vector2 ToScreenPoint(this Camera? camera, Vector2 point) =>
        camera is null ? Stage.Current.WorldToScreen(new(point, 0)) : camera.WorldToScreen(new(point, 0)).AsVector2();
}
