namespace Game.UI;

/// <summary>A place of the toolbar: an icon above its label. The one that matters most stands on a pale field, which can
/// call for a press. <see cref="Element.Pressed"/> and <see cref="Element.Released"/> serve for holding it.</summary>
public sealed class ToolbarButton : KDRButton
{
    private const float FieldInset = 14;

    private readonly Box ground;
    private readonly Icon icon;
    private readonly Element content;
    private readonly KDRImageFlasher flasher;
    private bool isProminent;

    public ToolbarButton()
    {
        (FlexibleWidth, PreferredWidth) = (1, 0);
        var field = Add(new Element { Anchor = Anchor.Fill, Inset = new(FieldInset) });
        flasher = field.Add(new KDRImageFlasher(Tones.Glow));
        // the light stays around the field, where no letters are
        flasher.Add(new Box
        {
            Anchor = Anchor.Fill, Inset = new(GlowBox.Ring), Radius = Metrics.ButtonCorner, Tone = Tones.ChromeSolid,
        });
        ground = field.Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner, Tone = Tones.Clear });
        content = Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.IconGap / 2, 0),
            Children =
            [
                icon = new Icon { Size = new(Metrics.ToolbarIcon), Tone = Tones.OnFelt },
                label = new Label { Style = Typography.ToolbarLabel, Tone = Tones.OnFelt, Align = Anchor.Centre },
            ],
        });
    }

    public string Art { set => icon.Art = value; }

    public string Text { get => label!.Text; set => label!.Text = value; }

    /// <summary>Stands on the pale field.</summary>
    public bool IsProminent
    {
        get => isProminent;
        set
        {
            isProminent = value;
            ShowState(State, instantly: true);
        }
    }

    /// <summary>The field breathes until the player has pressed it.</summary>
    public bool CallsForPress { set => flasher.SetFlashing(value); }

    protected override void ShowState(ControlState state, bool instantly)
    {
        bool isLit = state is ControlState.Highlighted or ControlState.Pressed;
        ground.Tone = state == ControlState.Pressed ? Tones.ChromePressed
            : isProminent || isLit ? Tones.ChromeButton : Tones.Clear;
        content.Opacity = state == ControlState.Disabled ? 0.5f : 1;
    }
}
