namespace Game.UI;

/// <summary>A button with a text, and an icon before it where one is named. Its look says what kind of choice it is.</summary>
public class KDRTMPButton : HoldableButton
{
    private readonly Box face;
    private readonly Row content;
    private ButtonLook look = ButtonLook.Grey;
    private Icon? icon;
    private GlowBox? glow;
    private bool showDisabledValue;

    public KDRTMPButton()
    {
        MinHeight = Metrics.ButtonHeight;
        face = Add(new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner,
            Children =
            [
                content = new Row
                {
                    Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.ButtonPadding, 0), Spacing = Metrics.IconGap,
                    Children = [label = new Label { Style = Typography.Button, Align = Anchor.Centre }],
                },
            ],
        });
    }

    public Label label { get; }

    public string Text { get => label.Text; set => label.Text = value; }

    public ButtonLook Look
    {
        get => look;
        set
        {
            look = value;
            ShowState(State, instantly: true);
        }
    }

    /// <summary>The icon before the text, such as "icons/undo".</summary>
    public string Art
    {
        set
        {
            icon ??= new Icon { Size = new(Metrics.Icon), Tone = look.Text };
            content.Insert(0, icon);
            icon.Art = value;
        }
    }

    /// <summary>A button with an icon instead of a text.</summary>
    public string IconOnly
    {
        init
        {
            Art = value;
            label.Active = false;
        }
    }

    /// <summary>A small one with an icon, as wide as it is high.</summary>
    public string SquareIcon
    {
        init
        {
            IconOnly = value;
            content.Padding = default;
            MinHeight = MinWidth = PreferredWidth = Metrics.QuietButtonHeight;
        }
    }

    /// <summary>The one that most players press: larger than the others.</summary>
    public bool IsMain
    {
        init
        {
            MinHeight = Metrics.MainButtonHeight;
            label.Style = Typography.MainButton;
        }
    }

    /// <summary>A light around the button that calls for it, from 0 to 1.</summary>
    public float Glow
    {
        get => glow?.Opacity ?? 0;
        set
        {
            if (glow is null) Insert(0, glow = new GlowBox());
            glow.Opacity = value;
            glow.Show(look.Normal);
        }
    }

    public float Corner { get => face.Radius; set => face.Radius = value; }

    /// <summary>Looks disabled but still takes taps.</summary>
    public bool showDisabled
    {
        get => showDisabledValue;
        set
        {
            showDisabledValue = value;
            ShowState(State, instantly: true);
        }
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        bool isDisabled = state == ControlState.Disabled || showDisabledValue;
        bool isPressed = state == ControlState.Pressed && !isDisabled;
        face.Tone = isDisabled ? Tones.Disabled
            : isPressed ? look.Pressed
            : state == ControlState.Highlighted ? look.Highlighted : look.Normal;
        face.Shadow = isDisabled || !look.HasShadow ? Shadows.None : Shadows.Button;
        face.Scale = isPressed ? Metrics.PressedScale : 1;
        Tone text = isDisabled ? Tones.DisabledText : look.Text;
        label.Tone = text;
        if (icon is not null) icon.Tone = text;
    }
}
