/*
 * Draws a toggle as a frame with a mark inside, filled when on and outlined when off. RadioButton
 * reuses it with a dot as the mark and larger corners, and drops clicks while it is on.
 */
namespace Game.UI;

/// <summary>A box with a check mark in it.</summary>
public class CheckBox : Toggle
{
    private readonly Box frame;

    public CheckBox() : this(Metrics.CheckBoxCorner, new Icon { Art = "icons/check", Anchor = Anchor.Fill, Tone = Tones.OnAccent }) { }

    /// <summary>
    /// The frame is added before the mark, so that the filled box doesn't cover it.
    /// </summary>
    protected CheckBox(float corner, Element mark)
    {
        Size = new(Metrics.CheckBox);
        frame = Add(new Box { Anchor = Anchor.Fill, Radius = corner, BorderTone = Tones.SwitchOff });
        Mark = Add(mark);
    }

    protected override void ShowValue(bool on)
    {
        base.ShowValue(on);
        frame.Tone = on ? ButtonLook.Green.Normal : Tones.Clear;
        frame.BorderWidth = on ? 0 : Metrics.FrameWidth;
    }

    protected override void ShowState(ControlState state, bool instantly) => Opacity = state == ControlState.Disabled ? 0.5f : 1;
}

/// <summary>One of several choices. It can't be switched off by a tap.</summary>
public sealed class RadioButton()
    : CheckBox(Metrics.CheckBox, new Box { Size = new(Metrics.RadioDot), Radius = Metrics.RadioDot, Tone = Tones.Knob })
{
    protected override void OnClicked(PointerEvent pointer)
    {
        // Stops only clicks; code can still switch it off through IsOn, as a group of choices
        // needs.
        if (!IsOn) base.OnClicked(pointer);
    }
}
