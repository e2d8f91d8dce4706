using Engine.Drawing;

namespace Engine.Widgets;

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>One colour for each state of a control. They multiply the colour of the graphic that shows the state.</summary>
public sealed record StateColors
{
    public Color Normal { get; init; } = Color.White;
    public Color Highlighted { get; init; } = new(0.95f, 0.95f, 0.95f);
    public Color Pressed { get; init; } = new(0.8f, 0.8f, 0.8f);
    public Color Selected { get; init; } = Color.White;
    public Color Disabled { get; init; } = Color.White.Fade(0.5f);

    /// <summary>Multiplies all five.</summary>
    public float Multiplier { get; init; } = 1;

    public float FadeSeconds { get; init; } = 0.1f;

    public Color For(ControlState state) => new Color(Multiplier, Multiplier, Multiplier, Multiplier) * state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
