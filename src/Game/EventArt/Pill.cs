namespace Game.EventArt;

/// <summary>A short text on a dark ground with round ends: no text stands straight on a picture.</summary>
public sealed class Pill : Box
{
    private const float PillHeight = 56, LeastWidth = 160, SidePadding = 24;

    public Pill()
    {
        (FitsWidth, MinWidth, Height, Radius) = (true, LeastWidth, PillHeight, PillHeight);
        Color = Tones.ChromeSolid.Light;
        Label = Add(new Label
        {
            Anchor = Anchor.Fill, Margins = new(SidePadding, 0), Align = Anchor.Centre, Style = Typography.ToolbarLabel, Tone = Tones.OnFelt,
        });
    }

    public Label Label { get; }

    public string Text { get => Label.Text; set => Label.Text = value; }
}
