using System.Numerics;
using Engine.Layout;

namespace Engine.Widgets;

public enum ScrollMovement
{
    /// <summary>The content may be moved anywhere.</summary>
    Free,

    /// <summary>Can be pulled beyond its ends and springs back.</summary>
    Elastic,

    /// <summary>Stops at its ends.</summary>
    Clamped,
}

/// <summary>A window onto a larger content, which is moved by dragging, by the wheel, by a scroll bar or by code.</summary>
public partial class ScrollView : Element
{
    private Element? content;
    private bool horizontal, vertical = true;

    public ScrollView()
    {
        Clips = true;
        TakesInput = true;
    }

    /// <summary>Becomes a child, pinned to the upper left. It is as wide or high as it wishes to be where it scrolls,
    /// and as the view where it doesn't.</summary>
    public Element? Content
    {
        get => content;
        set
        {
            if (content is not null && content != value) content.SetParent(null);
            content = value;
            content?.SetParent(this);
            content?.MoveToBack();
            Pin();
        }
    }

    public bool Horizontal
    {
        get => horizontal;
        set
        {
            horizontal = value;
            Pin();
        }
    }

    public bool Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            Pin();
        }
    }

    /// <summary>How far the content has moved to the left and upwards: (0, 0) shows its beginning.</summary>
    public Vector2 Offset
    {
        get => content is null ? Vector2.Zero : new(-content.AnchoredPosition.X, content.AnchoredPosition.Y);
        set
        {
            if (content is not null) content.AnchoredPosition = new(-value.X, value.Y);
        }
    }

    /// <summary>How much larger the content is than the view.</summary>
    public Vector2 Hidden => content is null ? Vector2.Zero
        : Vector2.Max(Vector2.Zero, new(horizontal ? content.Width - Width : 0, vertical ? content.Height - Height : 0));

    /// <summary>From 0 to 1: horizontally 0 is the left end, vertically 1 is the top. A content that fits reads (0, 1)
    /// and stays where it is.</summary>
    public Vector2 Position
    {
        get
        {
            Vector2 hidden = Hidden, offset = Offset;
            return new(hidden.X > 0 ? offset.X / hidden.X : 0, hidden.Y > 0 ? 1 - offset.Y / hidden.Y : 1);
        }
        set
        {
            Stop();
            Offset = new Vector2(value.X, 1 - value.Y) * Hidden;
        }
    }

    /// <summary>After every frame in which <see cref="Position"/> changed, whoever changed it.</summary>
    public Action<Vector2>? Scrolled { get; set; }

    private void Pin()
    {
        if (content is null) return;
        content.AnchorMin = new(0, vertical ? 1 : 0);
        content.AnchorMax = new(horizontal ? 0 : 1, 1);
        content.Pivot = new(0, 1);
        content.SizeDelta = new(horizontal ? content.SizeDelta.X : 0, vertical ? content.SizeDelta.Y : 0);
        content.FitsWidth = horizontal;
        content.FitsHeight = vertical;
    }
}
