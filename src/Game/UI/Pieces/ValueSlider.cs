/*
 * Builds track, fill and knob on one inner element and hands fill and knob to the base slider;
 * ShowState dims the whole control and enlarges the pressed knob.
 */
namespace Game.UI;

/// <summary>A thin track with a knob to drag.</summary>
public sealed class ValueSlider : Slider
{
    private readonly Box knob;

    public ValueSlider()
    {
        PreferredHeight = Metrics.QuietButtonHeight;
        const float end = Metrics.SliderKnob / 2; // the track is longer than the way of the knob's middle
        // Inset by half a knob on both sides, so a knob centred on either end stays within the
        // slider.
        var way = Add(new Element { Anchor = Anchor.FillWidth, Inset = new(end, 0), Height = Metrics.SliderTrack });
        way.Add(new Box { Anchor = Anchor.Fill, Inset = new(-end, 0), Radius = Metrics.SliderTrack, Tone = Tones.Sunk });
        // Reaches back by half a knob on one side only, to begin where the track begins.
        Fill = way.Add(new Box
        {
            Anchor = Anchor.Fill, Inset = new(-end, 0, 0, 0), Radius = Metrics.SliderTrack, Tone = ButtonLook.Green.Normal,
        });
        Knob = knob = way.Add(new Box
        {
            Size = new(Metrics.SliderKnob), Radius = Metrics.SliderKnob, Shadow = Shadows.Knob, Tone = Tones.Knob,
        });
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        Opacity = state == ControlState.Disabled ? 0.5f : 1;
        knob.Scale = state == ControlState.Pressed ? 1.08f : 1;
    }
}
