using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Draws the nodes of its layers that are on no canvas. It looks along z, without perspective.</summary>
public class Camera : Node
{
    private int order;
    private uint layers = 1;
    private float? halfHeight;

    /// <summary>Canvases and cameras are drawn from the lowest to the highest order.</summary>
    public int Order { get => order; set => Set(ref order, value, Change.Look); }

    /// <summary>One bit for each layer.</summary>
    public uint Layers { get => layers; set => Set(ref layers, value, Change.Look); }

    /// <summary>Half of the height that fills the window; null shows one unit as one pixel.</summary>
    public float? HalfHeight { get => halfHeight; set => Set(ref halfHeight, value, Change.Look); }

    /// <summary>Distances from the camera between which things are seen.</summary>
    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    /// <summary>Takes world points to the picture: -1 to 1 on both axes.</summary>
    public Matrix4x4 View
    {
        get
        {
            Vector2 window = Stage.WindowSize;
            float height = HalfHeight ?? window.Y / 2, width = height * window.X / window.Y;
            return Matrix4x4.CreateTranslation(-WorldPosition) * Matrix4x4.CreateScale(1 / width, 1 / height, 0);
        }
    }

    public bool Sees(Node node)
    {
        float distance = node.WorldPosition.Z - WorldPosition.Z;
        return (layers & 1u << node.Layer) != 0 && distance >= Near && distance <= Far;
    }
}
