using System.Numerics;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Turns the tree into one list of triangles.</summary>
public sealed class Painter
{
    private readonly Stage stage;
    private readonly PaintOrder order;
    private readonly DrawList shown = new(), aside = new();
    private readonly Texture white = new(1, 1, [255, 255, 255, 255]) { Name = "white" };
    private readonly List<Texture> destroyed = [];
    private DrawList list;

    private PaintItem current;
    private Matrix4x4 world, view;
    private Vector3 origin, right, up; // of the drawing node, in the world
    private Atlas? atlas;

    internal Painter(Stage stage)
    {
        this.stage = stage;
        order = new(stage);
        list = shown;
    }

    /// <summary>Somebody wants the final picture, without waiting: what other threads still draw must be finished now.</summary>
    public event Action? FinishingPictures;

    /// <summary>Opacity of the element that draws, with all its parents.</summary>
    public float Opacity => current.Opacity;

    /// <summary>Where the drawing node's coordinates fall on the pixels of the picture.</summary>
    public PixelGrid Pixels => PixelGrid.From(world * view, stage.WindowSize);

    /// <summary>Small pictures that are drawn from one texture, letters among them.</summary>
    public Atlas Atlas => atlas ??= stage.Shared<Atlas>();

    /// <summary>Used until the node has finished drawing.</summary>
    public Material? Material { get; set; }

    /// <summary>All visible and all hit things, the last one on top.</summary>
    public ReadOnlySpan<PaintItem> Collect() => order.Items;

    /// <summary>A quad in the node's coordinates with a part of a texture, given from 0 to 1; plain without a texture.</summary>
    public void Quad(Rect area, Texture? texture, Rect coordinates, Color color)
    {
        if (texture is null) (texture, coordinates) = (Atlas.White.Texture, Atlas.White.Coordinates);
        uint packed = color.Fade(current.Opacity).Packed;
        Span<Vertex> corners = list.AddQuad(texture, Material, current.Clip, view, IsTurnedInsideOut());
        Vector3 lower = origin + up * area.Bottom, upper = origin + up * area.Top;
        Vector3 toLeft = right * area.Left, toRight = right * area.Right;
        corners[0] = new(lower + toLeft, new(coordinates.Left, coordinates.Bottom), packed);
        corners[1] = new(upper + toLeft, new(coordinates.Left, coordinates.Top), packed);
        corners[2] = new(lower + toRight, new(coordinates.Right, coordinates.Bottom), packed);
        corners[3] = new(upper + toRight, new(coordinates.Right, coordinates.Top), packed);
    }

    public void Quad(Rect area, Color color) => Quad(area, null, default, color);

    /// <summary>A quad of any form in the node's coordinates: bottom left, top left, bottom right, top right.</summary>
    public void Quad(ReadOnlySpan<Vertex> corners, Texture texture)
    {
        Span<Vertex> target = list.AddQuad(texture, Material, current.Clip, view, IsTurnedInsideOut());
        for (int i = 0; i < 4; i++) target[i] = corners[i] with { Position = Vector3.Transform(corners[i].Position, world) };
    }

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
        float perX = 1f / sprite.Texture.Width, perY = 1f / sprite.Texture.Height;
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Slice(x, area.Left, border.Left * scale, border.Right * scale, area.Right);
        Slice(y, area.Bottom, border.Bottom * scale, border.Top * scale, area.Top);
        Slice(u, coordinates.Left, border.Left * perX, border.Right * perX, coordinates.Right);
        Slice(v, coordinates.Bottom, border.Bottom * perY, border.Top * perY, coordinates.Top);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Quad(Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]), sprite.Texture,
                        Rect.FromEdges(u[column], v[row], u[column + 1], v[row + 1]), color);
    }

    /// <summary>A mesh in the node's coordinates, with the texture of the material.</summary>
    public void Mesh(Mesh mesh)
    {
        Span<Vertex> target = list.Add(mesh.Positions.Length, mesh.Triangles.Length,
            Material?.Texture ?? white, Material, current.Clip, view, out Span<uint> indices, out uint first);
        for (int i = 0; i < target.Length; i++)
            target[i] = new(Vector3.Transform(mesh.Positions[i], world), mesh.Coordinates[i], mesh.Colors[i].Fade(current.Opacity).Packed);
        for (int i = 0; i < indices.Length; i++) indices[i] = first + (uint)mesh.Triangles[i];
        if (IsTurnedInsideOut()) DrawList.TurnAround(indices);
    }

    /// <summary>Vertices and triangles in the node's coordinates.</summary>
    public void Mesh(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> triangles, Texture? texture)
    {
        Span<Vertex> target = list.Add(
            vertices.Length, triangles.Length, texture ?? white, Material, current.Clip, view, out Span<uint> indices, out uint first);
        for (int i = 0; i < vertices.Length; i++)
            target[i] = vertices[i] with { Position = Vector3.Transform(vertices[i].Position, world) };
        for (int i = 0; i < triangles.Length; i++) indices[i] = first + (uint)triangles[i];
        if (IsTurnedInsideOut()) DrawList.TurnAround(indices);
    }

    public void FinishPictures() => FinishingPictures?.Invoke();

    /// <summary>What the window shows now, as a texture.</summary>
    /// <param name="scale">2 draws it twice as large as the window.</param>
    public Texture TakePicture(float scale = 1)
    {
        Vector2 size = stage.WindowSize * scale;
        var target = new RenderTarget((int)MathF.Round(size.X), (int)MathF.Round(size.Y), hasDepth: true);
        stage.Platform.Graphics.Draw(Paint(), target);
        Texture picture = target.Read();
        target.Destroy();
        return picture;
    }

    /// <summary>What the window shows, as it was painted last. It stays on the graphics device, which makes it cheap; who keeps it
    /// destroys it.</summary>
    public RenderTarget KeepPicture()
    {
        Vector2 size = shown.Size == default ? stage.WindowSize : shown.Size;
        var target = new RenderTarget((int)size.X, (int)size.Y, hasDepth: true);
        stage.Platform.Graphics.Draw(shown, target);
        return target;
    }

    /// <summary>The picture that was painted last.</summary>
    internal DrawList Shown => shown;

    /// <summary>With the next picture: the last one, which shows it, may still be kept.</summary>
    internal void Forget(Texture texture) => destroyed.Add(texture);

    /// <summary>All that the window shows.</summary>
    internal DrawList Paint()
    {
        foreach (Texture texture in destroyed) stage.Platform.Graphics.Forget(texture);
        destroyed.Clear();
        Begin(shown);
        Camera? camera = null;
        Matrix4x4 seenFrom = CanvasView;
        foreach (PaintItem item in order.Items)
        {
            if (item.Camera != camera) seenFrom = (camera = item.Camera)?.View ?? CanvasView;
            if (item.Node.Draws && item.Opacity > 0) Draw(item, seenFrom);
        }
        shown.Background = order.Background ?? Color.Black;
        return shown;
    }

    /// <summary>All that one camera sees, with the proportions of another picture than the window.</summary>
    internal DrawList Paint(Camera camera, Vector2 size)
    {
        Begin(aside);
        Matrix4x4 seenFrom = camera.ViewFor(size);
        foreach (PaintItem item in order.Items)
            if (item.Camera == camera && item.Node.Draws && item.Opacity > 0) Draw(item, seenFrom);
        aside.Background = camera.Background ?? Color.Clear;
        return aside;
    }

    private static void Slice(Span<float> edges, float start, float first, float last, float end) =>
        (edges[0], edges[1], edges[2], edges[3]) = (start, start + first, end - last, end);

    private Matrix4x4 CanvasView => Matrix4x4.CreateScale(2 / stage.WindowSize.X, 2 / stage.WindowSize.Y, 0);

    private void Begin(DrawList next)
    {
        list = next;
        list.Clear();
        list.Size = stage.WindowSize;
    }

    private void Draw(in PaintItem item, in Matrix4x4 seenFrom)
    {
        current = item;
        view = seenFrom;
        world = item.Node.WorldMatrix;
        origin = world.Translation;
        right = new(world.M11, world.M12, world.M13);
        up = new(world.M21, world.M22, world.M23);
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

    /// <summary>A mirrored thing still shows the same face, though the corners run the other way round.</summary>
    private bool IsTurnedInsideOut() => Material is { CullsBack: true } && world.GetDeterminant() < 0;
}
