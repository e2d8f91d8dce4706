/*
 * Shows the standard controls in their main states: buttons, switches, check boxes, sliders,
 * progress bars and input fields. Build arranges them in four titled sections, and the small
 * factories below it assemble each control from boxes and hand those parts over as its target,
 * mark, fill, knob or focus ring. Disabled wraps a finished control to show its inactive look. The
 * controls work but change nothing outside the page; only the green button reports back, through a
 * counter that its handler captures.
 */
using Engine.Drawing;
using Engine.Layout;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

internal static class WidgetsPage
{
    public static Element Build()
    {
        // Captured by the green button's handler, so it lives as long as the button and starts
        // from 0 when the page is built again. It is raised before the text is made, so the first
        // press shows 1.
        int clicks = 0;
        Label count = new() { Text = "0 clicks", Tone = Tones.Text };
        return Samples.Sheet(
            Samples.Section("Buttons", new Row
            {
                Spacing = 28, Align = Anchor.Left,
                Children =
                [
                    Samples.Button("Green", ButtonLook.Green, () => count.Text = $"{++clicks} clicks"), Samples.Button("Blue", ButtonLook.Blue),
                    Samples.Button("Red", ButtonLook.Red), Disabled(Samples.Button("Disabled", ButtonLook.Green)), count,
                ],
            }),
            Samples.Section("Toggles", new Row { Spacing = 28, Children = [Switch(true), Switch(false), Disabled(Switch(true)), CheckBox(true), CheckBox(false)] }),
            Samples.Section("Sliders", new Row
            {
                Spacing = 48, StretchesAcross = true, SharesRoom = true, MinHeight = 76,
                Children = [Slider(0), Slider(0.4f), Disabled(Slider(0.7f)), Progress(0), Progress(0.3f)],
            }),
            Samples.Section("Input", new Row
            {
                Spacing = 28, SharesRoom = true,
                Children = [Input("Your name", ""), Input("Your name", "Ada Lovelace"), Numbers()],
            }));
    }

    /// <summary>
    /// Returns the control it was given, in its own type, so that a call can stand inside a list of
    /// children.
    /// </summary>
    private static T Disabled<T>(T control) where T : Control
    {
        control.Interactable = false;
        // Samples.Button already brings a colour for the disabled state, so only the other
        // controls are faded; fading a button too would dim it twice.
        if (control is not Button) control.Opacity = 0.5f;
        return control;
    }

    private static Toggle Switch(bool on)
    {
        var track = new Box { Anchor = Anchor.Fill, Radius = 38, Tone = Tones.SwitchOff };
        var green = new Box { Anchor = Anchor.Fill, Radius = 38, Color = ButtonLook.Green.Normal.Now };
        // The knob rests 8 from the left edge when off. When on it moves to 64, because 132 wide
        // less 60 for the knob less 8 for the margin leaves 64.
        var knob = new Box { Anchor = Anchor.Left, Size = new(60), AnchoredPosition = new(8, 0), Radius = 30 };
        var toggle = new Toggle { Size = new(132, 76), Target = track, Children = [track, green, knob], Mark = green };
        // Attached before IsOn is set, so that a change raised by that assignment finds the
        // handler and moves the knob of a switch that starts on.
        toggle.Changed = now => knob.AnchoredPosition = new(now ? 64 : 8, 0);
        toggle.IsOn = on;
        return toggle;
    }

    private static Toggle CheckBox(bool on)
    {
        var frame = new Box { Anchor = Anchor.Fill, Radius = 18, BorderWidth = 6, Tone = Tones.Surface, BorderColor = Tones.SwitchOff.Now };
        var mark = new Box
        {
            Anchor = Anchor.Fill, Radius = 18, Color = ButtonLook.Green.Normal.Now,
            Children = [new Icon { Anchor = Anchor.Fill, Inset = new(8), Art = "icons/check" }],
        };
        return new Toggle { Size = new(60), Target = frame, Children = [frame, mark], Mark = mark, IsOn = on };
    }

    private static Slider Slider(float value)
    {
        // The side inset of 30 is half the knob's width, so the knob's centre can reach both ends
        // of the way without the knob leaving the slider. The inset of -7 makes the way 14 high,
        // and radius 7 rounds its ends fully.
        var way = new Box { Anchor = Anchor.FillWidth, Inset = new(30, -7), Radius = 7, Tone = Tones.Sunk };
        var fill = way.Add(new Box { Anchor = Anchor.Fill, Radius = 7, Color = ButtonLook.Green.Normal.Now });
        var knob = way.Add(new Box { Size = new(60), Radius = 30, Shadow = new(4, 10, Color.Black.Fade(0.3f)) });
        return new Slider { MinWidth = 200, MinHeight = 76, Children = [way], Fill = fill, Knob = knob, Value = value };
    }

    /// <summary>
    /// A slider without a knob that takes no input, so only Value moves its fill. With no knob to
    /// make room for, the way runs the full width.
    /// </summary>
    private static Slider Progress(float value)
    {
        var way = new Box { Anchor = Anchor.FillWidth, Inset = new(0, -12), Radius = 12, Tone = Tones.Sunk };
        var fill = way.Add(new Box { Anchor = Anchor.Fill, Radius = 12, Color = ButtonLook.Green.Normal.Now });
        return new Slider { MinWidth = 200, MinHeight = 76, TakesInput = false, Children = [way], Fill = fill, Value = value };
    }

    private static InputField Input(string placeholder, string text)
    {
        // Lies 6 outside the field with a border of 6, so it surrounds the background without
        // covering it. Its radius of 42 is the background's 36 plus those 6, which keeps the
        // corners parallel.
        var ring = new Box { Anchor = Anchor.Fill, Inset = new(-6), Radius = 42, Color = Color.Clear, BorderWidth = 6, BorderColor = ButtonLook.Blue.Normal.Now };
        var field = new InputField
        {
            MinHeight = 112, PreferredWidth = 400, Padding = new(36, 0), MostCharacters = 30,
            Background = new Box { Anchor = Anchor.Fill, Radius = 36, Tone = Tones.Sunk },
            Children = [ring], FocusRing = ring, Text = text,
        };
        (field.Placeholder.Text, field.Placeholder.Tone) = (placeholder, Tones.TextSoft);
        field.Label.Style = field.Placeholder.Style = new(46, 60);
        field.Label.Tone = field.Caret.Tone = Tones.Text;
        return field;
    }

    private static InputField Numbers()
    {
        InputField field = Input("Whole numbers only", "");
        field.Check = InputField.WholeNumber;
        return field;
    }
}
