using System.Text;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;
using Engine.Text;

namespace Engine.Widgets;

/// <summary>A text. Without a size of its own it is as large as the text; in a smaller place the text becomes narrower,
/// then smaller, and at last ends with an ellipsis.</summary>
public partial class Label : Graphic, IShowsText
{
    private string text = "";
    private TextStyle style = TextStyle.Default;
    private Anchor align = Anchor.Left;
    private Padding margins;
    private bool wraps, balances, underlined, readsTags = true, visible = true;
    private int mostLines = int.MaxValue;
    private float smallestSize = 32;

    /// <summary>May hold tags: color, size, b, u, link and sprite.</summary>
    public string Text { get => text; set => SetText(ref text, value ?? ""); }

    public TextStyle Style { get => style; set => SetText(ref style, value); }

    /// <summary>Off for what players wrote: tags are text then.</summary>
    public bool ReadsTags { get => readsTags; set => SetText(ref readsTags, value); }

    /// <summary>Where the text lies in the element.</summary>
    public Anchor Align { get => align; set => SetText(ref align, value); }

    /// <summary>Between the element's edges and the text.</summary>
    public Padding Margins { get => margins; set => SetText(ref margins, value); }

    /// <summary>Long lines go on in the next one, at full size as long as the height allows it.</summary>
    public bool Wraps { get => wraps; set => SetText(ref wraps, value); }

    /// <summary>Wrapped lines are about equally long, as those of a centred text always are.</summary>
    public bool Balances { get => balances; set => SetText(ref balances, value); }

    public int MostLines { get => mostLines; set => SetText(ref mostLines, value); }

    /// <summary>The text shrinks down to this size where it doesn't fit; 0 keeps it as it is.</summary>
    public float SmallestSize { get => smallestSize; set => SetText(ref smallestSize, value); }

    public bool Underlined { get => underlined; set => SetText(ref underlined, value); }

    /// <summary>A hidden text keeps its place.</summary>
    public bool Visible { get => visible; set => Set(ref visible, value, Change.Look); }

    /// <summary>Costs nothing while the builder holds the same text.</summary>
    public void SetText(StringBuilder builder)
    {
        if (!builder.Equals(text.AsSpan())) Text = builder.ToString();
    }

    private void SetText<T>(ref T field, T value)
    {
        if (!Set(ref field, value, Change.Size)) return;
        fitter = null;
    }
}
