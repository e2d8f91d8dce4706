using System.Numerics;
using Engine.Layout;
using Engine.Text;

namespace Engine.Widgets;

// lines are set when somebody asks for a size or draws, and only after the text or its place changed
public partial class Label
{
    private Fonts? fonts;
    private TextTags? tags;
    private TextFitter? fitter;
    private TextStyle shownStyle = TextStyle.Default;
    private int shownVersion;
    private TextBlock? block, freeBlock; // in the place that it has, and in as much as it wants
    private TextRoom blockRoom, freeRoom;

    /// <summary>The text's rectangle within the element, in the element's coordinates.</summary>
    public Rect TextBox
    {
        get
        {
            TextBlock shown = Block;
            Rect inner = Inner;
            Vector2 size = new(shown.Width, shown.Height);
            return new(inner.Min + (inner.Size - size) * align.Middle, size);
        }
    }

    /// <summary>Its place is too small: the text ends with an ellipsis, or a word is torn between two lines.</summary>
    public bool IsCut => Block.IsShortened || Block.HasBrokenWord;

    /// <summary>No font knows one of its characters.</summary>
    public bool LacksGlyph => Block.Text.Glyphs.Exists(glyph => glyph is { Face: not null, Id: 0 });

    /// <summary>The link under a point of the screen, where the text is seen.</summary>
    public string? LinkAt(Vector2 screenPoint)
    {
        for (Element? above = Parent?.FindAbove<Element>(); above is not null; above = above.Parent?.FindAbove<Element>())
            if (above.Clips && !above.ContainsScreenPoint(screenPoint)) return null;
        Rect inner = Inner;
        return Block.LookAt(ScreenToLocal(screenPoint) - new Vector2(inner.Left, inner.Top), inner.Size, align)?.Link;
    }

    /// <summary>The element without its margins.</summary>
    private Rect Inner
    {
        get
        {
            Rect rect = Rect;
            return Rect.FromEdges(
                rect.Left + margins.Left, rect.Bottom + margins.Bottom, rect.Right - margins.Right, rect.Top - margins.Top);
        }
    }

    private TextFitter Fitter
    {
        get
        {
            fonts ??= Stage.Shared<Fonts>();
            tags ??= Stage.Shared<TextTags>();
            int version = fonts.Version + tags.Version;
            float larger = FindAbove<Canvas>() is null ? 1 : fonts.Enlargement;
            if (fitter is not null && shownVersion == version && shownStyle.Size == style.Size * larger) return fitter;
            shownVersion = version;
            block = freeBlock = null;
            shownStyle = larger == 1 ? style : style with { Size = style.Size * larger, LineHeight = style.LineHeight * larger };
            return fitter = new(new MarkedText(text, readsTags, tags), shownStyle, fonts);
        }
    }

    /// <summary>The text as it is set in the element's present size.</summary>
    private TextBlock Block
    {
        get
        {
            TextFitter current = Fitter;
            TextRoom room = Room(SizeOn(0) - margins.Left - margins.Right, SizeOn(1) - margins.Bottom - margins.Top);
            if (block is not null && room == blockRoom) return block;
            blockRoom = room;
            return block = current.Fit(room);
        }
    }

    protected override bool FitsContent(int axis) => base.FitsContent(axis) || !HasOwnSize(axis) && !Stretches(axis);

    protected override Wish Measure(int axis)
    {
        if (HasOwnSize(axis) && !base.FitsContent(axis)) return base.Measure(axis);
        TextFitter current = Fitter;
        if (axis == 0) return new(0, current.Shaped(style.Width).LongestLine + margins.Left + margins.Right);

        TextRoom room = Room(wraps ? SizeOn(0) - margins.Left - margins.Right : float.PositiveInfinity, float.PositiveInfinity);
        if (freeBlock is null || freeRoom != room) (freeBlock, freeRoom) = (current.Fit(room), room);
        float edges = margins.Bottom + margins.Top;
        return new(freeBlock.Lines[0].Height + edges, freeBlock.Height + edges);
    }

    private TextRoom Room(float width, float height) =>
        new(width, height, wraps, Math.Max(1, mostLines), Math.Min(smallestSize, shownStyle.Size),
            Balances: wraps && (balances || align.Middle.X == Anchor.Centre.Middle.X));
}
