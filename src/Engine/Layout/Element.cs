using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>A node with a rectangle. Its origin is its pivot. Along axis 0 lies the width, along axis 1 the height;
/// heights may depend on widths, never the other way round.</summary>
public partial class Element : Node
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    private Vector2 anchoredPosition, sizeDelta, askedSize;
    private float depth;
    private Vector2 size;
    private int widthVersion, heightVersion;

    /// <summary>Pins the element: anchors and pivot at once.</summary>
    public Anchor Anchor
    {
        get => new(anchorMin, anchorMax);
        set
        {
            AnchorMin = value.Min;
            AnchorMax = value.Max;
            Pivot = value.Middle;
        }
    }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value, Change.Size); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value, Change.Size); }

    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value, Change.Size); }

    /// <summary>The pivot's distance from its place among the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            BringUpToDate(0);
            BringUpToDate(1);
            return anchoredPosition;
        }
        set
        {
            BringUpToDate(0);
            BringUpToDate(1);
            Set(ref anchoredPosition, value, Change.Place);
        }
    }

    /// <summary>How much larger the element is than the part of the parent between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            Set(ref askedSize, value, Change.Size);
            Set(ref sizeDelta, value, Change.Size);
        }
    }

    public float Width { get => SizeOn(0); set => SetSize(0, value); }

    public float Height { get => SizeOn(1); set => SetSize(1, value); }

    public Vector2 Size
    {
        get => new(SizeOn(0), SizeOn(1));
        set
        {
            Width = value.X;
            Height = value.Y;
        }
    }

    /// <summary>The lower-left corner's distance from the lower-left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper-right corner's distance from the upper-right anchor: negative lies inside.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Both offsets at once, as distances to the inside: (48, 0) keeps 48 free at the left and at the right.</summary>
    public Padding Inset
    {
        get => new(OffsetMin.X, OffsetMin.Y, -OffsetMax.X, -OffsetMax.Y);
        set => SetOffsets(new(value.Left, value.Bottom), new(-value.Right, -value.Top));
    }

    /// <summary>In the element's own coordinates: the pivot is (0, 0).</summary>
    public Rect Rect => new(-pivot * Size, Size);

    public override Vector3 LocalPosition
    {
        get => new(Reference + AnchoredPosition, depth);
        set
        {
            AnchoredPosition = new Vector2(value.X, value.Y) - Reference;
            Set(ref depth, value.Z, Change.Place);
        }
    }

    /// <summary>Where the pivot lies when <see cref="AnchoredPosition"/> is 0, in the parent's coordinates.</summary>
    private Vector2 Reference
    {
        get
        {
            if (Parent is not Element above) return Vector2.Zero;
            BringUpToDate(0); // a group may change the anchors
            BringUpToDate(1);
            return (anchorMin * (Vector2.One - pivot) + anchorMax * pivot - above.pivot) * above.Size;
        }
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Rect rect = Rect;
        corners[0] = ToWorld(new(rect.Left, rect.Bottom, 0));
        corners[1] = ToWorld(new(rect.Left, rect.Top, 0));
        corners[2] = ToWorld(new(rect.Right, rect.Top, 0));
        corners[3] = ToWorld(new(rect.Right, rect.Bottom, 0));
    }

    /// <summary>Screen points are pixels from the window's bottom-left corner.</summary>
    public Vector2 ScreenToLocal(Vector2 point)
    {
        Vector3 local = ToLocal(new(Stage.ScreenToWorld(point), 0));
        return new(local.X, local.Y);
    }

    public bool ContainsScreenPoint(Vector2 point) => Rect.Contains(ScreenToLocal(point));

    /// <summary>The smallest upright rectangle around the element in the window's pixels.</summary>
    public Rect ScreenBox
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetWorldCorners(corners);
            Vector3 min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
            Vector3 max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
            Vector2 corner = Stage.WorldToScreen(min);
            return new(corner, Stage.WorldToScreen(max) - corner);
        }
    }

    /// <summary>The smallest upright rectangle, in another element's coordinates, around this element and all active
    /// ones below it.</summary>
    public Rect BoxIn(Element other)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        Matrix4x4.Invert(other.WorldMatrix, out Matrix4x4 toOther);
        GrowBox(this, toOther, ref min, ref max);
        return Rect.FromEdges(min.X, min.Y, max.X, max.Y);
    }

    private static void GrowBox(Node node, in Matrix4x4 toOther, ref Vector3 min, ref Vector3 max)
    {
        if (node is Element element)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            element.GetWorldCorners(corners);
            foreach (Vector3 corner in corners)
            {
                Vector3 point = Vector3.Transform(corner, toOther);
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            }
        }
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Active) GrowBox(node.Children[i], toOther, ref min, ref max);
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + sizeDelta * pivot;
    }

    private void SetSize(int axis, float value)
    {
        float stretch = anchorMax[axis] - anchorMin[axis];
        float span = stretch == 0 || Parent is not Element above ? 0 : stretch * above.SizeOn(axis);
        Vector2 asked = askedSize, delta = sizeDelta;
        asked[axis] = value;
        delta[axis] = value - span;
        Set(ref askedSize, asked, Change.Size);
        Set(ref sizeDelta, delta, Change.Size);
    }
}
