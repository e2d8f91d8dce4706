/*
 * Keeps the drawn position, shown, apart from the value IsOn. Update moves shown towards the value
 * frame by frame, Enabled jumps straight to it, and Show turns it into the knob's place and the
 * track's colour.
 */
namespace Game.UI;

/// <summary>A sliding switch for settings that work at once.</summary>
public class Switch : Toggle
{
    private readonly Box track, knob;
    private float shown; // from 0, off, to 1, on

    public Switch()
    {
        Size = new(Metrics.SwitchWidth, Metrics.SwitchHeight);
        track = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.SwitchHeight, Tone = Tones.SwitchOff });
        knob = Add(new Box
        {
            Size = new(Metrics.SwitchKnob), Radius = Metrics.SwitchKnob, Shadow = Shadows.Knob, Tone = Tones.Knob,
        });
        Show();
    }

    protected override void Update(float seconds)
    {
        float goal = IsOn ? 1 : 0;
        if (shown == goal) return;
        float step = seconds / Motion.Switch;
        // The goal is clamped to one step around shown, so it can't overshoot: from 0.9 with a
        // step of 0.2 it lands on exactly 1, which lets the comparison above end the movement.
        shown = Math.Clamp(goal, shown - step, shown + step);
        Show();
    }

    /// <summary>Nobody sees the way of a switch that comes with its screen.</summary>
    protected override void Enabled()
    {
        shown = IsOn ? 1 : 0;
        Show();
    }

    protected override void ShowState(ControlState state, bool instantly) => Opacity = state == ControlState.Disabled ? 0.5f : 1;

    private void Show()
    {
        // Half of the knob's travel, as it is placed from the centre: a width of 50 and a height
        // of 30 give -10 to 10.
        float way = (Metrics.SwitchWidth - Metrics.SwitchHeight) / 2;
        knob.AnchoredPosition = new((shown * 2 - 1) * way, 0);
        track.Tone = shown < 0.5f ? Tones.SwitchOff : ButtonLook.Green.Normal;
    }
}
