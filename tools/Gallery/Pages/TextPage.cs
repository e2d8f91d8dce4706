/*
 * Shows what labels can do with text: sizes, scripts, inline tags, and texts that do not fit their
 * place. Build puts four sections into a scrolling sheet from Samples. The first three stack
 * labels made by Line, while the last passes labels with different settings through Framed, so
 * that each sits in a visible box of the same size.
 */
using Engine.Layout;
using Engine.Text;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

internal static class TextPage
{
    /// <summary>
    /// Four of the framed samples share this text, so what differs between them comes from
    /// wrapping, alignment and line limit alone.
    /// </summary>
    private const string Long =
        "A completed run from king to ace leaves the table by itself. Empty columns take any card, and the stock deals one card to each column.";

    public static Element Build() => Samples.Sheet(
        Samples.Section("Sizes", new Column
        {
            Children =
            [
                Line("Victory", new(100, 124, FontWeight.ExtraBold)), Line("Title of a panel", new(68, 84, FontWeight.Bold)),
                Line("Row and text", new(44, 58, FontWeight.SemiBold)), Line("Longer texts are set like this one", new(44, 58)),
                Line("Second line, caption", new(37, 48, FontWeight.SemiBold)), Line("The smallest there is 0123456789", new(32, 40, FontWeight.Bold)),
            ],
        }),
        Samples.Section("Scripts", new Column
        {
            Children =
            [
                Line("Spider Solitär: Größe, café, señal, İstanbul, Đặng"), Line("Паук: 104 карты, десять столбцов"),
                Line("Αράχνη: δέκα στήλες"), Line("スパイダー：百四枚のカード"), Line("蜘蛛纸牌：一百零四张牌　蜘蛛紙牌"), Line("스파이더 카드놀이"),
            ],
        }),
        Samples.Section("Tags", new Column
        {
            Children =
            [
                Line("Plain, <b>bold</b>, <u>underlined</u>, <color=#B5333A>red</color>, <color=blue>blue</color>, <size=60>large</size> and <size=32>small</size>"),
                Line("A <link=\"rules\"><u><color=#2B63A6>link to the rules</color></u></link>, 3 < 4, and <what> is no tag"),
            ],
        }),
        Samples.Section("Too long for its place", new(700, 240),
            ("wraps", Framed(new() { Text = Long, Wraps = true })),
            ("centred", Framed(new() { Text = Long, Wraps = true, Align = Anchor.Centre })),
            ("in two lines", Framed(new() { Text = Long, Wraps = true, MostLines = 2 })),
            ("one line shrinks", Framed(new() { Text = "Donaudampfschifffahrtsgesellschaft" })),
            ("one line too long", Framed(new() { Text = Long, MostLines = 1 })),
            ("lower right", Framed(new() { Text = "12,345", Align = Anchor.BottomRight }))));

    /// <summary>
    /// A default argument must be a compile-time constant, which a style is not, so null stands for
    /// Samples.Plain.
    /// </summary>
    private static Label Line(string text, TextStyle? style = null) => new() { Text = text, Style = style ?? Samples.Plain, Tone = Tones.Text };

    /// <summary>
    /// Changes the label it is given: anchor, inset and tone set by a caller would be overwritten.
    /// Callers choose only text, wrapping, alignment and line limit.
    /// </summary>
    private static Element Framed(Label label)
    {
        (label.Anchor, label.Inset, label.Tone) = (Anchor.Fill, new(24), Tones.Text);
        // The label fills the box less its inset of 24, so in a cell of 700 by 240 it has 652 by
        // 192 for its text.
        return new Box { Anchor = Anchor.Fill, Radius = 20, Tone = Tones.Sunk, Children = [label] };
    }
}
