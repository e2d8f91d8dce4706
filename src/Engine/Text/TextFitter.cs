namespace Engine.Text;

/// <summary>The place that a text has to fit into.</summary>
/// <param name="Wraps">Long lines go on in the next one; otherwise that is the last resort.</param>
/// <param name="SmallestSize">0 never makes the text narrower or smaller.</param>
/// <param name="Balances">Lines become about equally long: no single word stands alone below a full line.</param>
internal readonly record struct TextRoom(float Width, float Height, bool Wraps, int MostLines, float SmallestSize, bool Balances = false);

/// <summary>Sets a text in lines. Too long for its place, it becomes narrower first, then smaller, then it takes more
/// lines, and only then it ends with an ellipsis.</summary>
internal sealed class TextFitter(MarkedText text, TextStyle style, Fonts fonts)
{
    // a text measured alone must fit into the place that it asked for
    private const float Tolerance = 0.1f;

    private const float BalanceStep = 4;

    private readonly ShapedText?[] shaped = new ShapedText?[3];

    public TextBlock Fit(in TextRoom room)
    {
        TextBlock block = FitInWholeWidth(room);
        return room.Balances && !block.IsShortened ? Balance(block, room.Width + Tolerance) : block;
    }

    public ShapedText Shaped(FontWidth width) => shaped[(int)width] ??= new(text, style, width, fonts);

    /// <summary>As narrow as the number of its lines allows, with Chinese and Japanese lines that end at a pause if they can, or else behind a word.</summary>
    private TextBlock Balance(TextBlock block, float room)
    {
        int lines = block.Lines.Length;
        if (lines == 1) return block;
        LineBreak leastBreak = LineBreak.Allowed;
        TextBlock? atBreaks;
        while ((atBreaks = Narrower(room)) is null && leastBreak > LineBreak.InClause) leastBreak--;
        block = atBreaks ?? block;

        (float tooNarrow, float enough) = (block.Width / lines, block.Width);
        while (enough - tooNarrow > BalanceStep)
        {
            float middle = (tooNarrow + enough) / 2;
            if (Narrower(middle) is { } narrower) (block, enough) = (narrower, middle);
            else tooNarrow = middle;
        }
        return block;

        TextBlock? Narrower(float width)
        {
            TextBlock narrower = new(block.Text, style, block.Scale, width, block.EllipsisFace, leastBreak);
            return narrower.Lines.Length > lines || narrower.HasBrokenWord ? null : narrower;
        }
    }

    private TextBlock FitInWholeWidth(in TextRoom room)
    {
        TextBlock natural = Set(style.Width, 1, room, room.Wraps);
        if (Fits(natural, room)) return natural;

        bool shrinks = room.SmallestSize > 0;
        for (FontWidth width = style.Width + 1; shrinks && width <= FontWidth.Condensed; width++)
        {
            TextBlock narrow = Set(width, 1, room, room.Wraps);
            if (Fits(narrow, room)) return narrow;
        }
        if (shrinks && LargestThatFits(room) is { } smaller) return smaller;

        FontWidth last = shrinks ? FontWidth.Condensed : style.Width;
        float scale = shrinks ? Math.Min(1, room.SmallestSize / style.Size) : 1;
        TextBlock block = Set(last, scale, room, wraps: room.Wraps || shrinks);
        if (block.HasBrokenWord && !room.Wraps) block = Set(last, scale, room, wraps: false);
        if (!Fits(block, room)) block.Shorten(room.Width + Tolerance, room.Height + Tolerance, room.MostLines);
        return block;
    }

    /// <summary>Sizes go down in whole units, so that neighbours don't differ by a hair.</summary>
    private TextBlock? LargestThatFits(in TextRoom room)
    {
        TextBlock? best = null;
        int low = (int)MathF.Ceiling(room.SmallestSize), high = (int)MathF.Ceiling(style.Size) - 1;
        while (low <= high)
        {
            int size = (low + high) / 2;
            TextBlock block = Set(FontWidth.Condensed, size / style.Size, room, room.Wraps);
            if (Fits(block, room)) (best, low) = (block, size + 1);
            else high = size - 1;
        }
        return best;
    }

    private TextBlock Set(FontWidth width, float scale, in TextRoom room, bool wraps) => new(
        Shaped(width), style, scale, wraps ? room.Width + Tolerance : float.PositiveInfinity, OpenSans.Face(style.Weight, width));

    private static bool Fits(TextBlock block, in TextRoom room) => !block.HasBrokenWord
        && block.Width <= room.Width + Tolerance && block.Height <= room.Height + Tolerance && block.Lines.Length <= room.MostLines;
}
