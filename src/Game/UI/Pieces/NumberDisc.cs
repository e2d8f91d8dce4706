/*
 * Draws a centred label on a box whose corner radius equals its size, which makes it round; the
 * inherited Tone colours the disc, TextTone the number.
 */
namespace Game.UI;

/// <summary>A number on a coloured disc: a level, a goal.</summary>
public class NumberDisc : Box
{
    private readonly Label label;

    public NumberDisc()
    {
        (Size, Radius) = (new(Metrics.Disc), Metrics.Disc);
        this.Tone = ButtonLook.Blue.Normal;
        label = Add(new Label
        {
            Anchor = Anchor.Fill, Margins = new(Metrics.DiscInset), Style = Typography.Value, Tone = Tones.OnAccent, Align = Anchor.Centre,
        });
    }

    public string Text { get => label.Text; set => label.Text = value; }

    public Tone TextTone { set => label.Tone = value; }
}
