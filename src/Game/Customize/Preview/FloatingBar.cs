/*
 * Stacks a note and a row of buttons on a half-clear panel at the bottom of whatever it is added
 * to. The caller makes the note, for which Note gives the matching style, and the buttons, and
 * keeps its own references to them.
 */
namespace Game.Customize;

/// <summary>Buttons below a note, over a picture that fills the window.</summary>
internal sealed class FloatingBar : Element
{
    public FloatingBar(Label note, params KDRTMPButton[] buttons)
    {
        Anchor = Anchor.Fill;
        var bar = new TextColumn
        {
            BestWidth = Metrics.QuestionWidth, Padding = new(Metrics.ButtonGap), Spacing = Metrics.TextGap, TakesInput = true,
            Children =
            [
                new Box { Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.PanelCorner, Tone = Tones.ChromeSolid.Fade(0.85f) },
                note,
                new ButtonRow { Children = buttons },
            ],
        };
        // The column sits inside the safe area. It doesn't stretch the bar, which can so keep its
        // own best width.
        Add(new KDRSafeAreaOffset(KDRSafeAreaOffset.OffsetOptions.All)).Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Bottom, StretchesAcross = false, Padding = new(Metrics.ScreenMargin), Children = [bar],
        });
    }

    public static Label Note(LocKey.KDR text) =>
        new() { Text = KDRLocalization.Get(text), Style = Typography.RowText, Tone = Tones.OnFelt, Align = Anchor.Centre, Wraps = true };
}
