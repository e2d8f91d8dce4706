/*
 * Shows the two ways of scrolling: a long vertical list whose rows are made and filled by
 * callbacks, and a sideways strip of real card icons. Build stacks both under a title, and the
 * list takes the height that is left.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

internal static class ListsPage
{
    public static Element Build()
    {
        // MakeRow gets no index, so a row learns what to show only from FillRow, which turns index
        // 0 into "Row 1". Whatever depends on the index belongs there.
        var list = new ListView<TextRow>
        {
            MakeRow = () => new TextRow(), HeightOf = _ => 128, FillRow = (row, index) => row.Text.Text = $"Row {index + 1}",
            Children = [new ScrollFade { Tone = Tones.Surface }, Samples.Bar()],
        };
        list.Load(1000);

        // Holds 4 x 13 = 52 cards. Their height of 285 and the padding of 24 above and below make
        // the 333 that the scroll view asks for.
        var cards = new Row { Spacing = 24, Padding = new(24) };
        foreach (char suit in "shdc")
            for (int rank = 1; rank <= 13; rank++) cards.Add(new Icon { Art = $"cards/classic/{suit}{rank}", Size = new(191, 285) });

        return new Column
        {
            Padding = new(48), Spacing = 32,
            Children =
            [
                new Label { Text = "A thousand rows, and cards that move sideways", Style = Samples.Title, Tone = Tones.AccentText },
                Flexible(list),
                new ScrollView { PreferredHeight = 333, Vertical = false, Horizontal = true, Content = cards },
            ],
        };
    }

    private static Element Flexible(Element element)
    {
        element.FlexibleHeight = 1;
        return element;
    }

    private sealed class TextRow : Button
    {
        public readonly Label Text = new() { Anchor = Anchor.Fill, Inset = new(40, 0), Tone = Tones.Text };

        public TextRow()
        {
            Colors = new() { Normal = Tones.Raised.Now, Highlighted = Tones.Hover.Now, Selected = Tones.Raised.Now, Pressed = Tones.Line.Now };
            Target = Add(new Box { Anchor = Anchor.Fill });
            Add(new Box { Anchor = Anchor.FillBottom, Height = 3, Tone = Tones.Line });
            Add(Text);
        }
    }
}
