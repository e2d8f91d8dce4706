/*
 * Checks how text is marked up, broken into lines, fitted into its place and drawn. The tests of
 * Label put it on the canvas of a headless game, where its size can be read at once, while those
 * that look at the picture run a frame first. Others use the steps underneath directly: MarkedText
 * splits a text into plain letters and looks, LineBreaks judges the places between letters, and
 * TextFitter chooses width, size and lines. Tags and fonts are shared by the whole stage, so a
 * changed tag reaches labels that already exist.
 */
using System.Numerics;
using System.Text;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Engine.Text;
using Engine.Widgets;

namespace Engine.Tests.Text;

public sealed class LabelTests : IDisposable
{
    private static readonly TextStyle Style = new(40, 50);

    private readonly HeadlessGame game = new(2048, 2048); // one unit is one pixel
    private readonly Canvas canvas;

    private TextTags Tags => game.Stage.Shared<TextTags>();

    public LabelTests() => canvas = game.Add(new Canvas());

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_label_is_as_large_as_its_text_as_soon_as_that_is_set()
    {
        Label label = canvas.Add(new Label { Style = Style, Text = "Deal" });
        float width = label.Width;
        Assert.InRange(width, 60, 100);
        Assert.Equal(50, label.Height);

        label.Text = "Deal Deal";
        Assert.InRange(label.Width, width * 2, width * 2.2f);
        // The break at the end opens a third, empty line, hence 3 * 50 = 150. An empty text still
        // keeps the height of one line.
        label.Text = "Deal\nDeal\n";
        Assert.Equal(new Vector2(width, 150), label.Size);
        label.Text = "";
        Assert.Equal(new Vector2(0, 50), label.Size);
    }

    [Theory]
    [InlineData(2048, 192, 1)]
    [InlineData(600, 96, 1.16f)]
    [InlineData(1200, 96, 1)]
    [InlineData(1200, 192, 1.16f)]
    [InlineData(600, 192, 1.35f)]
    public void Texts_grow_where_the_window_or_the_displays_pixels_are_small(int windowSize, float dotsPerInch, float expected)
    {
        Label label = canvas.Add(new Label { Style = Style, Text = "Deal" });
        // Measured before the window changes, so the quotient holds the growth alone, whatever the
        // font. 1200 pixels at 192 dots per inch are as wide as 600 at 96, 6.25 inches, and both
        // give 1.16.
        float usual = label.Width;
        game.Window.DotsPerInch = dotsPerInch; // as on a display to which the player has moved the window
        game.Resize(windowSize, windowSize);
        Assert.Equal(expected, label.Width / usual, tolerance: 0.01f);
    }

    [Fact]
    public void Wrapped_lines_stay_within_the_width_and_make_the_label_higher()
    {
        var label = new Label { Style = Style, Wraps = true, Text = "Nobody knows yet who will win this game of patience" };
        Label next;
        canvas.Add(new Column { Width = 400, Height = 1000, Children = [label, next = new Label { Style = Style, Text = "Next" }] });
        Assert.Equal(400, label.Width);
        Assert.Equal(150, label.Height);
        Assert.InRange(label.TextBox.Width, 300, 400);
        // The next label begins where this one ends, so the column has used the height after
        // wrapping.
        Assert.Equal(label.ScreenBox.Bottom, next.ScreenBox.Top, 2);
    }

    [Fact]
    public void Centred_and_balanced_lines_are_about_equally_long()
    {
        const string text = "Play the levels of an event to earn your first badge.";
        var free = new Label { Style = Style, Text = text };
        float whole = canvas.Add(free).Width;
        // Each label is 5% too narrow for a single line. Aligned left, the first line takes all it
        // can; centred or balanced, both lines get about half.
        Label left = Set(Anchor.Left), centred = Set(Anchor.Centre), balanced = Set(Anchor.Left, balances: true);
        Assert.True(left.TextBox.Width > 0.8f * whole); // the last word stands alone
        Assert.InRange(centred.TextBox.Width, 0.48f * whole, 0.6f * whole);
        Assert.Equal(centred.TextBox.Width, balanced.TextBox.Width);
        Assert.Equal(left.Height, centred.Height);

        Label Set(Anchor align, bool balances = false) => canvas.Add(new Label
        {
            Style = Style, Wraps = true, Balances = balances, Align = align, Width = 0.95f * whole, FitsHeight = true, Text = text,
        });
    }

    [Theory]
    [InlineData("一二三，四五。", "一'二'三，|四'五。")]
    [InlineData("「塔」の山札をクリックしましょう。10枚", "「塔」の^山'札を^クリックしましょう。|10枚")]
    [InlineData("赢得 10 顶 K 牌，2 步 三月 6日 周三", "赢'得 '10 顶 'K '牌，|2 步 |三'月 '6日 |周'三")]
    [InlineData("Voulez-vous un e-mail de Spider-Partie ?", "Voulez-vous |un |e-mail |de |Spider-|Partie ?")]
    [InlineData("Каждая победа — шоу", "Каждая |победа — |шоу")]
    public void Lines_break_where_a_word_may_begin(string text, string parts)
    {
        // Puts a sign before each letter for the break allowed there: | for a free one, ^ behind
        // kana, ' inside a clause and nothing where none may be. In the first row no line may
        // begin with the comma, but one may begin right behind it.
        Assert.Equal(parts, string.Concat(text.Select((letter, i) => LineBreaks.Before(text, i) switch
        {
            LineBreak.Allowed => $"|{letter}",
            LineBreak.BehindKana => $"^{letter}",
            LineBreak.InClause => $"'{letter}",
            _ => $"{letter}",
        })));
    }

    [Theory]
    [InlineData("一二三四五六七。八九十", 8)]
    [InlineData("一二三四五六七八九十一二三", 7)] // without a pause about equally long
    [InlineData("一，二三四五六七八九十一二", 7)] // the rest wouldn't fit below the pause
    [InlineData("一二三四五六七八の九十一", 9)] // Japanese ends a line behind a word
    public void Centred_Chinese_and_Japanese_lines_end_at_a_pause_or_a_word(string text, int longest)
    {
        Label Set(string words, float width) => canvas.Add(new Label { Style = Style, Wraps = true, Align = Anchor.Centre, Width = width, Text = words });
        // The width of one letter is the measure, and a line has room for 10.5 of them. Of 11
        // letters, the first 8 end with the full stop; 13 without a pause become 7 and 6. A comma
        // after the first letter would leave 11 for the second line, too many, so that text is
        // split 7 and 6 as well.
        float letter = Set("一", 400).TextBox.Width;
        Assert.Equal(longest, Set(text, 10.5f * letter).TextBox.Width / letter, 0.3f);
    }

    [Theory]
    [InlineData(1f, FontWidth.Normal, 40, 40)]
    [InlineData(0.95f, FontWidth.SemiCondensed, 40, 40)]
    [InlineData(0.86f, FontWidth.Condensed, 40, 40)]
    [InlineData(0.68f, FontWidth.Condensed, 33, 39)]
    public void A_text_too_long_for_its_place_becomes_narrower_and_then_smaller(float share, FontWidth width, float least, float most)
    {
        var fonts = game.Stage.Shared<Fonts>();
        var fitter = new TextFitter(new MarkedText("New winning deal", true, Tags), Style, fonts);
        float natural = fitter.Shaped(FontWidth.Normal).LongestLine;
        TextBlock block = fitter.Fit(new(natural * share, 50, false, 9, 32));
        // The fitter keeps one shaped text for each font width, so the chosen width shows in which
        // object the block holds.
        Assert.Same(fitter.Shaped(width), block.Text);
        Assert.InRange(block.Scale * Style.Size, least, most);
        Assert.InRange(block.Width, 0, natural * share + 0.2f);
        Assert.False(block.Lines[0].Shortened);
    }

    [Fact]
    public void What_fits_in_no_way_ends_with_an_ellipsis_inside_its_place()
    {
        var fitter = new TextFitter(new MarkedText("New winning deal of the day", true, Tags), Style, game.Stage.Shared<Fonts>());
        TextBlock two = fitter.Fit(new(300, 90, false, 9, 32));
        Assert.Equal(2, two.Lines.Length);
        Assert.False(two.Lines[1].Shortened);

        // The height would do for many lines, but a word is wider than 60, so a single shortened
        // line remains.
        TextBlock words = fitter.Fit(new(60, 500, false, 9, 32)); // no word is torn apart
        Assert.Equal(1, words.Lines.Length);
        Assert.True(words.Lines[0].Shortened);

        TextBlock one = fitter.Fit(new(200, 50, false, 9, 32));
        Assert.Equal(1, one.Lines.Length);
        Assert.True(one.Lines[0].Shortened);
        Assert.InRange(one.Width, 120, 200.2f);
    }

    [Fact]
    public void Tags_change_the_look_and_what_is_no_tag_stays_text()
    {
        var marked = new MarkedText("a<COLOR=#FF0000>b<size=80>c</size></color><b><u>d</u> 1 < 2 <3 <nope> <link=\"terms\">f", true, Tags);
        Assert.Equal("abcd 1 < 2 <3 <nope> f", marked.Plain);
        // The look of a letter is the last one that starts at or before it, which needs the looks
        // in the order of their start.
        Look At(char letter) => marked.Looks.Last(look => look.Start <= marked.Plain.IndexOf(letter)).Look;
        Assert.Equal((Color.Hex("#FF0000"), 0), (At('b').Color, At('b').Size));
        Assert.Equal((Color.Hex("#FF0000"), 80), (At('c').Color, At('c').Size));
        Assert.Equal((null, true, true), (At('d').Color, At('d').Bold, At('d').Underlined));
        // The bold tag is never closed, so it holds to the end of the text.
        Assert.Equal(("terms", true), (At('f').Link, At('f').Bold));
        Assert.Equal("a<b>", new MarkedText("a<b>", false, Tags).Plain);
    }

    [Fact]
    public void Links_are_found_where_they_are_seen()
    {
        Label label;
        Element frame = canvas.Add(new Element
        {
            Size = new(400, 60), Clips = true,
            Children = [label = new Label { Style = Style, SmallestSize = 0, Text = "Read <link=\"terms\">these terms</link>", Anchor = Anchor.Left }],
        });
        Vector2 Point(float x) => frame.ScreenBox.Min + new Vector2(x, 30);
        Assert.Null(label.LinkAt(Point(40)));
        Assert.Equal("terms", label.LinkAt(Point(200)));
        // The link now lies outside the frame, which clips it, and may no longer be found there.
        frame.Width = 150;
        Assert.Null(label.LinkAt(Point(200)));
    }

    [Fact]
    public void A_reused_builder_with_the_same_text_changes_nothing()
    {
        var builder = new StringBuilder("12:30");
        Label label = canvas.Add(new Label { Style = Style });
        label.SetText(builder);
        // Lets the picture settle, so that the count taken next grows only through what follows.
        game.RunFrame();
        game.RunFrame();
        int drawn = game.Graphics.PicturesDrawn;
        label.SetText(builder);
        game.RunFrame();
        Assert.Equal(drawn, game.Graphics.PicturesDrawn);
        // The builder is the same object as before, so the label has to compare letters and not
        // references to notice the change.
        builder[4] = '1';
        label.SetText(builder);
        game.RunFrame();
        Assert.Equal(drawn + 1, game.Graphics.PicturesDrawn);
        Assert.Equal("12:31", label.Text);
    }

    [Fact]
    public void Pictures_stand_in_the_text_and_colours_of_a_name_can_change()
    {
        Tags.SetPicture("Hearts", new("cards/suits/h"));
        var marked = new MarkedText("10<sprite name=\"Hearts\" color=Red> <sprite name=\"Nobody\">", true, Tags);
        // A known picture takes the place of one letter, U+FFFC; a tag with an unknown name stays
        // as text.
        Assert.Equal("10\uFFFC <sprite name=\"Nobody\">", marked.Plain);
        Assert.Equal("cards/suits/h", marked.Looks[1].Look.Picture?.Art);
        Tags.TryColor("red", out Color red);
        Assert.Equal(red, marked.Looks[1].Look.Color);

        Label label = canvas.Add(new Label { Text = "<color=red>x" });
        game.RunFrame();
        Assert.Equal(red.Packed, game.Graphics.Shown!.Vertices[0].Color);
        // The label's text isn't set again: the next frame alone must show the new colour.
        Tags.SetColor("red", Color.White);
        game.RunFrame();
        Assert.Equal(Color.White.Packed, game.Graphics.Shown!.Vertices[0].Color);
    }

    [Fact]
    public void A_character_that_the_main_font_lacks_comes_from_a_font_of_the_system()
    {
        var fonts = game.Stage.Shared<Fonts>();
        // Works only where the system has a font with this star.
        FontFace main = fonts.FaceFor('a', FontWeight.Regular, FontWidth.Normal), other = fonts.FaceFor('\u2605', FontWeight.Regular, FontWidth.Normal);
        Assert.False(main.Has('\u2605'));
        Assert.True(other.Has('\u2605'));
        var shaped = new ShapedText(new MarkedText("a \u2605 a", true, Tags), Style, FontWidth.Normal, fonts);
        // One glyph for each letter: the spaces beside the star stay with the main font.
        Assert.Equal([main, main, other, main, main], shaped.Glyphs.Select(glyph => glyph.Face));
    }

    [Fact]
    public void Figures_are_equally_wide()
    {
        Label label = canvas.Add(new Label { Style = new(40, 50, FontWeight.Bold), Text = "1111" });
        float width = label.Width;
        label.Text = "0840";
        // The widths must match exactly, so a label that counts doesn't change its size with its
        // figures.
        Assert.Equal(width, label.Width);
    }
}
