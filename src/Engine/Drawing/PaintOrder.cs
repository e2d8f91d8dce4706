using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>One visible thing. Drawing reads their list forwards, the pointer backwards.</summary>
/// <param name="Camera">Null for things on a canvas.</param>
public readonly record struct PaintItem(Node Node, float Opacity, Rect? Clip, bool TakesInput, Camera? Camera);

/// <summary>World nodes that sort by more than their distance: first by draw order, at the same distance by tie.</summary>
public interface ISorted
{
    int DrawOrder { get; }

    int Tie { get; }
}

/// <summary>Finds what is visible and in which order: by canvas or camera, then, in the world, by draw order, the farthest
/// first, by tie; all else by the place in the tree.</summary>
internal sealed class PaintOrder(Stage stage)
{
    private const float Overhang = 100; // pixels that a shadow may reach beyond its element

    private readonly List<PaintItem> found = [], sorted = [];
    private readonly List<ulong> keys = [];
    private readonly List<Eye> eyes = [];
    private int version;

    /// <summary>All visible and all hit things, the last one on top.</summary>
    public ReadOnlySpan<PaintItem> Items
    {
        get
        {
            if (version != stage.LookVersion) Collect();
            return CollectionsMarshal.AsSpan(sorted);
        }
    }

    /// <summary>What the first camera that has one fills the window with.</summary>
    public Color? Background
    {
        get
        {
            Camera? first = null;
            foreach (Eye eye in eyes)
            {
                Camera camera = eye.Camera;
                if (camera.Background is not null && (first is null || camera.Order < first.Order)) first = camera;
            }
            return first?.Background;
        }
    }

    /// <summary>A camera's place and direction, which every node asks for.</summary>
    private readonly record struct Eye(Camera Camera, Vector3 Place, Vector3 Direction)
    {
        public float DistanceTo(Node node) => Vector3.Dot(node.WorldPosition - Place, Direction);
    }

    private readonly record struct Inherited(float Opacity, Rect? Clip, bool BlocksInput, Canvas? Canvas);

    private void Collect()
    {
        version = stage.LookVersion;
        found.Clear();
        keys.Clear();
        eyes.Clear();
        FindCameras(stage.Root);
        Walk(stage.Root, new Inherited(1, null, BlocksInput: true, Canvas: null));

        keys.Sort(static (one, other) => one.CompareTo(other)); // without a comparison, native code makes one at each call
        sorted.Clear();
        foreach (ulong key in keys) sorted.Add(found[(int)(key & 0xFFFF)]);
    }

    private void FindCameras(Node node)
    {
        if (!node.Active) return;
        if (node is Camera camera) eyes.Add(new(camera, camera.WorldPosition, Vector3.Transform(Vector3.UnitZ, camera.WorldRotation)));
        for (int i = 0; i < node.Children.Count; i++) FindCameras(node.Children[i]);
    }

    private void Walk(Node node, in Inherited above)
    {
        if (!node.Active) return;
        Inherited here = above;
        var element = node as Element;
        if (element is not null)
        {
            here = here with
            {
                Opacity = above.Opacity * element.Opacity,
                BlocksInput = above.BlocksInput && element.BlocksInput,
                Canvas = node as Canvas ?? above.Canvas,
            };
        }
        bool takesInput = element is { TakesInput: true } && here.BlocksInput;
        if (node.Draws || takesInput)
        {
            if (here.Canvas is null) AddInWorld(node, here, takesInput);
            else if (IsInSight(element, here.Clip)) Add(new(node, here.Opacity, here.Clip, takesInput, null), Key(here.Canvas.Order, 0, 0, 0));
        }
        if (element is { Clips: true }) here = here with { Clip = here.Clip?.Intersect(element.ScreenBox) ?? element.ScreenBox };
        for (int i = 0; i < node.Children.Count; i++) Walk(node.Children[i], here);
    }

    /// <summary>Most rows of a long list are not.</summary>
    private static bool IsInSight(Element? element, Rect? clip) =>
        element is null || clip is null || clip.Value.Overlaps(element.ScreenBox.Grow(Overhang));

    private void AddInWorld(Node node, in Inherited here, bool takesInput)
    {
        foreach (Eye eye in eyes)
        {
            float distance = eye.DistanceTo(node);
            if (!eye.Camera.Sees(node, distance)) continue;
            var own = node as ISorted;
            Add(new(node, here.Opacity, here.Clip, takesInput, eye.Camera),
                Key(eye.Camera.Order, own?.DrawOrder ?? 0, distance / eye.Camera.Far, own?.Tie ?? 0));
        }
    }

    private void Add(in PaintItem item, ulong key)
    {
        if (found.Count > 0xFFFF) return;
        keys.Add(key | (uint)found.Count);
        found.Add(item);
    }

    // camera or canvas 8 bits, draw order 8, farthest first 24, tie 8, place in the tree 16
    private static ulong Key(int order, int drawOrder, float shareOfFar, int tie) =>
        Byte(order) << 56
        | Byte(drawOrder) << 48
        | (ulong)(0xFFFFFF - (uint)Math.Clamp(shareOfFar * 0xFFFFFF, 0, 0xFFFFFF)) << 24
        | Byte(tie) << 16;

    private static ulong Byte(int value) => (ulong)(Math.Clamp(value, -128, 127) + 128);
}
