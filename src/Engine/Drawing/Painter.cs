using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>One visible thing in the sorted list. Drawing reads the list forwards, the pointer backwards.</summary>
public readonly record struct PaintItem(Node Node, float Opacity, Rect? Clip, bool TakesInput, Camera? Camera);

/// <summary>Turns the tree into one list of triangles.</summary>
public sealed class Painter
{
    private readonly Stage stage;
    private readonly DrawList list = new();
    private readonly List<PaintItem> items = [];
    private readonly List<ulong> keys = [];
    private readonly List<Camera> cameras = [];
    private readonly Texture white = new(1, 1, [255, 255, 255, 255]) { Name = "white" };
    private int collectedVersion;

    private PaintItem current;
    private Matrix4x4 world, view;
    private Atlas? atlas;

    internal Painter(Stage stage) => this.stage = stage;

    /// <summary>Opacity of the element that draws, with all its parents.</summary>
    public float Opacity => current.Opacity;

    /// <summary>Takes the drawing node's coordinates to the world.</summary>
    public ref readonly Matrix4x4 World => ref world;

    /// <summary>Where the drawing node's coordinates fall on the pixels of the picture.</summary>
    public PixelGrid Pixels => PixelGrid.From(world * view, stage.WindowSize);

    /// <summary>Small pictures that are drawn from one texture, letters among them.</summary>
    public Atlas Atlas => atlas ??= stage.Shared<Atlas>();

    /// <summary>Used until the node has finished drawing.</summary>
    public Material? Material { get; set; }

    /// <summary>All visible and all hit things, the last one on top.</summary>
    public ReadOnlySpan<PaintItem> Collect()
    {
        if (collectedVersion == stage.LookVersion) return CollectionsMarshal.AsSpan(items);
        items.Clear();
        keys.Clear();
        cameras.Clear();
        FindCameras(stage.Root);
        Walk(stage.Root, new Inherited(1, null, BlocksInput: true, Canvas: null));
        CollectionsMarshal.AsSpan(keys).Sort(CollectionsMarshal.AsSpan(items));
        collectedVersion = stage.LookVersion;
        return CollectionsMarshal.AsSpan(items);
    }

    /// <summary>A quad in the node's coordinates with a part of a texture, given from 0 to 1; plain without a texture.</summary>
    public void Quad(Rect area, Texture? texture, Rect coordinates, Color color)
    {
        if (texture is null) (texture, coordinates) = (Atlas.White.Texture, Atlas.White.Coordinates);
        uint packed = color.Fade(current.Opacity).Packed;
        Span<Vertex> corners = list.AddQuad(texture, Material, current.Clip, view);
        corners[0] = new(Transform(area.Left, area.Bottom), new(coordinates.Left, coordinates.Bottom), packed);
        corners[1] = new(Transform(area.Left, area.Top), new(coordinates.Left, coordinates.Top), packed);
        corners[2] = new(Transform(area.Right, area.Bottom), new(coordinates.Right, coordinates.Bottom), packed);
        corners[3] = new(Transform(area.Right, area.Top), new(coordinates.Right, coordinates.Top), packed);
    }

    public void Quad(Rect area, Color color) => Quad(area, null, default, color);

    /// <summary>The whole sprite stretched over the area; its border parts keep their size times the given scale.</summary>
    public void Sprite(Rect area, Sprite sprite, Color color, float borderScale = 1)
    {
        Rect coordinates = sprite.Coordinates;
        if (sprite.Border == default)
        {
            Quad(area, sprite.Texture, coordinates, color);
            return;
        }
        var border = sprite.Border;
        float shrink = Math.Min(1, Math.Min(
            area.Width / Math.Max(0.001f, (border.Left + border.Right) * borderScale),
            area.Height / Math.Max(0.001f, (border.Bottom + border.Top) * borderScale)));
        float scale = borderScale * shrink;
        Span<float> x = [area.Left, area.Left + border.Left * scale, area.Right - border.Right * scale, area.Right];
        Span<float> y = [area.Bottom, area.Bottom + border.Bottom * scale, area.Top - border.Top * scale, area.Top];
        float perX = 1f / sprite.Texture.Width, perY = 1f / sprite.Texture.Height;
        Span<float> u = [coordinates.Left, coordinates.Left + border.Left * perX, coordinates.Right - border.Right * perX, coordinates.Right];
        Span<float> v = [coordinates.Bottom, coordinates.Bottom + border.Bottom * perY, coordinates.Top - border.Top * perY, coordinates.Top];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Quad(Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]), sprite.Texture,
                        Rect.FromEdges(u[column], v[row], u[column + 1], v[row + 1]), color);
    }

    /// <summary>A quad of any form in the node's coordinates: bottom left, top left, bottom right, top right.</summary>
    public void Quad(ReadOnlySpan<Vertex> corners, Texture texture)
    {
        Span<Vertex> target = list.AddQuad(texture, Material, current.Clip, view);
        for (int i = 0; i < 4; i++) target[i] = corners[i] with { Position = Vector3.Transform(corners[i].Position, world) };
    }

    /// <summary>Vertices and triangles in the node's coordinates.</summary>
    public void Mesh(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> triangles, Texture? texture)
    {
        Span<Vertex> target = list.Add(
            vertices.Length, triangles.Length, texture ?? white, Material, current.Clip, view, out Span<uint> indices, out uint first);
        for (int i = 0; i < vertices.Length; i++)
            target[i] = vertices[i] with { Position = Vector3.Transform(vertices[i].Position, world) };
        for (int i = 0; i < triangles.Length; i++) indices[i] = first + (uint)triangles[i];
    }

    /// <summary>What the window shows now, as a texture.</summary>
    /// <param name="scale">2 draws it twice as large as the window.</param>
    public Texture TakePicture(float scale = 1)
    {
        Vector2 size = stage.WindowSize * scale;
        var target = new RenderTarget((int)MathF.Round(size.X), (int)MathF.Round(size.Y), hasDepth: true);
        stage.Platform.Graphics.Draw(Paint(), target);
        byte[] pixels = stage.Platform.Graphics.Read(target);
        target.Destroy();
        return new(target.Width, target.Height, pixels);
    }

    internal DrawList Paint()
    {
        list.Clear();
        list.Size = stage.WindowSize;
        Vector2 half = stage.WindowSize / 2;
        Matrix4x4 canvasView = Matrix4x4.CreateScale(1 / half.X, 1 / half.Y, 0);
        foreach (PaintItem item in Collect())
        {
            if (!item.Node.Draws || item.Opacity <= 0) continue;
            current = item;
            world = item.Node.WorldMatrix;
            view = item.Camera?.View ?? canvasView;
            Material = null;
            try
            {
                item.Node.CallDraw(this);
            }
            catch (Exception error)
            {
                stage.Report(error, item.Node);
            }
        }
        return list;
    }

    private Vector3 Transform(float x, float y) => Vector3.Transform(new Vector3(x, y, 0), world);

    private readonly record struct Inherited(float Opacity, Rect? Clip, bool BlocksInput, Canvas? Canvas);

    private void FindCameras(Node node)
    {
        if (!node.Active) return;
        if (node is Camera camera) cameras.Add(camera);
        for (int i = 0; i < node.Children.Count; i++) FindCameras(node.Children[i]);
    }

    private void Walk(Node node, in Inherited above)
    {
        if (!node.Active) return;
        Inherited here = above;
        if (node is Element element)
        {
            here = here with
            {
                Opacity = above.Opacity * element.Opacity,
                BlocksInput = above.BlocksInput && element.BlocksInput,
                Canvas = node as Canvas ?? above.Canvas,
            };
            if (element.TakesInput || node.Draws) AddElement(element, here);
            if (element.Clips) here = here with { Clip = here.Clip is { } clip ? clip.Intersect(element.ScreenBox) : element.ScreenBox };
        }
        else if (node.Draws)
        {
            if (above.Canvas is null) AddInWorld(node);
            else Add(node, here, false, null, Key(above.Canvas.Order, 0, 0, 0));
        }
        for (int i = 0; i < node.Children.Count; i++) Walk(node.Children[i], here);
    }

    private void AddElement(Element element, in Inherited here) =>
        Add(element, here, element.TakesInput && here.BlocksInput, null, Key(here.Canvas?.Order ?? 0, 0, 0, 0));

    private void AddInWorld(Node node)
    {
        foreach (Camera camera in cameras)
        {
            if (!camera.Sees(node)) continue;
            var sorted = node as ISorted;
            float distance = node.WorldPosition.Z - camera.WorldPosition.Z;
            Add(node, new(1, null, false, null), false, camera, Key(camera.Order, sorted?.DrawOrder ?? 0, distance, sorted?.Tie ?? 0));
        }
    }

    private void Add(Node node, in Inherited here, bool takesInput, Camera? camera, ulong key)
    {
        keys.Add(key | (uint)items.Count & 0xFFFF);
        items.Add(new(node, here.Opacity, here.Clip, takesInput, camera));
    }

    // camera or canvas 8 bits, draw order 8, farthest first 24, tie 8, place in the tree 16
    private static ulong Key(int order, int drawOrder, float distance, int tie) =>
        (ulong)(byte)(order + 128) << 56
        | (ulong)(byte)(drawOrder + 128) << 48
        | (ulong)(0xFFFFFF - (uint)Math.Clamp(distance * 8192, 0, 0xFFFFFF)) << 24
        | (ulong)(byte)(tie + 128) << 16;
}

/// <summary>World nodes that sort by more than their distance: first by draw order, at the same distance by tie.</summary>
public interface ISorted
{
    int DrawOrder { get; }

    int Tie { get; }
}
