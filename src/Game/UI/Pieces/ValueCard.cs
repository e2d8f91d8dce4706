/*
 * Shows a number over its caption in a bordered card. Text splits one string into Value and
 * Caption, which can also be set singly, and an empty Value switches the number's label off.
 */
namespace Game.UI;

/// <summary>A large number with its meaning below.</summary>
public sealed class ValueCard : Box
{
    private readonly Label number, caption;

    /// <summary>
    /// With a preferred width of 0 and a flexible one of 1, the card asks for a share of the free
    /// width rather than for the width of its text.
    /// </summary>
    public ValueCard()
    {
        (Radius, BorderWidth, FlexibleWidth, PreferredWidth) = (Metrics.GroupCorner, Metrics.LineWidth, 1, 0);
        this.Tone = Tones.Raised;
        this.BorderTone = Tones.Line;
        Add(new Column
        {
            Anchor = Anchor.Fill, Padding = new(Metrics.IconGap, Metrics.RowGap),
            Children =
            [
                number = new Label { Style = Typography.BigValue, Tone = Tones.Text, Align = Anchor.Centre },
                caption = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre },
            ],
        });
    }

    /// <summary>One of several on a panel: smaller, and without a border.</summary>
    public bool IsQuiet
    {
        // Runs after the constructor, so these values replace the border, tone and styles set
        // there.
        init
        {
            (BorderWidth, this.Tone) = (0, Tones.Sunk);
            (number.Style, caption.Style, caption.Wraps) = (Typography.ScreenTitle, Typography.Caption, true);
        }
    }

    /// <summary>The value, a line break, and its meaning.</summary>
    public string Text
    {
        set
        {
            // Splits at the first line break only: "12\nGames\nwon" gives "12" and "Games\nwon".
            string[] lines = value.Split('\n', 2);
            (Value, Caption) = (lines[0], lines[^1]);
        }
    }

    public string Value
    {
        get => number.Text;
        set
        {
            number.Text = value;
            number.Active = value.Length > 0;
        }
    }

    public string Caption { get => caption.Text; set => caption.Text = value; }
}
