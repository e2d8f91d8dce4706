using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Draws the nodes of its layers that are on no canvas. It looks along its own z axis.</summary>
public class Camera : Node
{
    private int order;
    private uint layers = 1;
    private float? halfHeight, fieldOfView;
    private float near = 0.3f, far = 1000;
    private Color? background;

    /// <summary>-128 to 127: canvases and cameras are drawn from the lowest to the highest order.</summary>
    public int Order { get => order; set => Set(ref order, value, Change.Look); }

    /// <summary>One bit for each layer.</summary>
    public uint Layers { get => layers; set => Set(ref layers, value, Change.Look); }

    /// <summary>Half of the height that fills the picture; null shows one unit as one pixel of the window.</summary>
    public float? HalfHeight { get => halfHeight; set => Set(ref halfHeight, value, Change.Look); }

    /// <summary>Degrees from the lower to the upper edge; null draws without perspective.</summary>
    public float? FieldOfView { get => fieldOfView; set => Set(ref fieldOfView, value, Change.Look); }

    /// <summary>Moves the view without turning the camera, in widths and heights of the picture.</summary>
    public Vector2 LensShift { get; set => Set(ref field, value, Change.Look); }

    /// <summary>Distances between which nodes are seen.</summary>
    public float Near { get => near; set => Set(ref near, value, Change.Look); }

    public float Far { get => far; set => Set(ref far, value, Change.Look); }

    /// <summary>Fills the window before all else; null leaves what is there. The lowest camera that has one decides.</summary>
    public Color? Background { get => background; set => Set(ref background, value, Change.Look); }

    /// <summary>Of its picture, in pixels.</summary>
    public Vector2 PixelSize => Stage.WindowSize;

    /// <summary>Takes world points to the picture: -1 to 1 on both axes.</summary>
    public Matrix4x4 View => ViewFor(Stage.WindowSize);

    /// <summary>Draws what the camera sees now into a target. Where nothing is, it stays transparent or gets the background.</summary>
    public void DrawInto(RenderTarget target) =>
        Stage.Platform.Graphics.Draw(Stage.Painter.Paint(this, new(target.Width, target.Height)), target);

    /// <summary>Draws what the camera sees now over what the target holds already.</summary>
    public void DrawOver(RenderTarget target)
    {
        DrawList list = Stage.Painter.Paint(this, new(target.Width, target.Height));
        list.Background = null;
        Stage.Platform.Graphics.Draw(list, target);
    }

    /// <param name="distance">From the camera's plane.</param>
    internal bool Sees(Node node, float distance) => (layers & 1u << node.Layer) != 0 && distance >= near && distance <= far;

    /// <summary>The pixel from the window's bottom-left corner, and the distance from the camera's plane.</summary>
    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(Stage.WindowSize, 1);

    /// <summary>As <see cref="WorldToScreen"/>, from (0, 0) at the bottom left to (1, 1).</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 own = ToOwn(point);
        Vector2 half = HalfSizeAt(own.Z);
        Vector2 place = (new Vector2(own.X, own.Y) / half + Vector2.One) / 2 - ShiftOf(Stage.WindowSize);
        return new(place, own.Z);
    }

    /// <param name="point">The pixel from the window's bottom-left corner, and the distance from the camera's plane.</param>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        Vector2 place = (new Vector2(point.X, point.Y) / Stage.WindowSize + ShiftOf(Stage.WindowSize)) * 2 - Vector2.One;
        return WorldPosition + Vector3.Transform(new(place * HalfSizeAt(point.Z), point.Z), WorldRotation);
    }

    internal Matrix4x4 ViewFor(Vector2 picture)
    {
        float aspect = picture.X / picture.Y;
        Matrix4x4 lens = fieldOfView is { } angle
            ? Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(angle), aspect, near, far)
            : Matrix4x4.CreateOrthographicLeftHanded(2 * FlatHalfHeight * aspect, 2 * FlatHalfHeight, near, far);
        Vector2 shift = ShiftOf(picture) * 2;
        return Matrix4x4.CreateTranslation(-WorldPosition) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(WorldRotation))
            * lens * Matrix4x4.CreateTranslation(-shift.X, -shift.Y, 0);
    }

    private float FlatHalfHeight => halfHeight ?? Stage.WindowSize.Y / 2;

    private Vector2 ShiftOf(Vector2 picture) => LensShift + OddHalf(picture);

    /// <summary>In a picture with an odd number of pixels the middle lies within one: whatever stands at whole places would be
    /// blurred. So the picture moves by half a pixel. The answer is a share of its size.</summary>
    private Vector2 OddHalf(Vector2 picture) =>
        fieldOfView is null ? new Vector2(picture.X % 2, picture.Y % 2) / 2 / picture : Vector2.Zero;

    private Vector3 ToOwn(Vector3 point) => Vector3.Transform(point - WorldPosition, Quaternion.Inverse(WorldRotation));

    private Vector2 HalfSizeAt(float distance)
    {
        float height = fieldOfView is { } angle ? distance * MathF.Tan(float.DegreesToRadians(angle) / 2) : FlatHalfHeight;
        return new(height * Stage.WindowSize.X / Stage.WindowSize.Y, height);
    }
}
