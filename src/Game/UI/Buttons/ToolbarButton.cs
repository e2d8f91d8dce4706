namespace Game.UI;

/// <summary>A place of the toolbar: an icon above its label. The one that matters most stands on a pale field, which can
/// call for a press.</summary>
public sealed class ToolbarButton : KDRButton
{
    private const float FieldInset = 14;

    private readonly Box ground;
    private readonly Icon icon;
    private readonly Element content;

    public ToolbarButton()
    {
        (FlexibleWidth, PreferredWidth) = (1, 0);
        var field = Add(new Element { Anchor = Anchor.Fill, Inset = new(FieldInset) });
        Flasher = field.Add(new KDRImageFlasher(Tones.Glow));
        // the light stays around the field, where no letters are
        Flasher.Add(new Box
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

    public string Art { get => icon.Art; set => icon.Art = value; }

    public string Text { get => label!.Text; set => label!.Text = value; }

    public KDRImageFlasher Flasher { get; }

    /// <summary>Seen only while the button can be used.</summary>
    public KDRBadge? Badge { get; private set; }

    /// <summary>Stands on the pale field.</summary>
    public bool IsProminent { get; set => Keep(ref field, value); }

    /// <summary>Off while something has locked the button.</summary>
    public bool IsAllowed { get; set => Keep(ref field, value); } = true;

    /// <summary>Off while the game gives it nothing to do.</summary>
    public bool IsOfUse { get; set => Keep(ref field, value); } = true;

    public bool IsEnabled => IsAllowed && IsOfUse;

    /// <summary>Answers a click although the button looks disabled.</summary>
    public Action? ClickedWhileDisabled { get; set => Keep(ref field, value); }

    /// <summary>For a button that works as long as it is held.</summary>
    public Action? HoldBegan { get; set; }

    /// <summary>Also when the pointer leaves it.</summary>
    public Action? HoldEnded { get; set; }

    protected override bool CanBeHeld => IsEnabled && base.CanBeHeld;

    public void ShowBadge(bool show)
    {
        if (show == Badge is not null) return;
        Badge?.DestroyNow();
        Badge = show ? KDRBadge.Attach(icon) : null;
        Badge?.SetPosition(Anchor.TopRight, new(Metrics.BadgeHeight * 0.6f, 0));
        Badge?.Active = IsEnabled;
    }

    protected override void OnClicked(PointerEvent pointer)
    {
        if (IsEnabled) base.OnClicked(pointer);
        else ClickedWhileDisabled?.Invoke();
    }

    protected override void OnHoldBegan() => HoldBegan?.Invoke();

    protected override void OnHoldEnded() => HoldEnded?.Invoke();

    protected override void ShowState(ControlState state, bool instantly)
    {
        if (!IsEnabled) state = ControlState.Disabled;
        ground.Tone = state == ControlState.Pressed ? Tones.ChromePressed : IsProminent ? Tones.ChromeButton : Tones.Clear;
        Tone ink = state is ControlState.Highlighted or ControlState.Pressed ? Tones.Glow : Tones.OnFelt;
        icon.Tone = ink;
        label!.Tone = ink;
        content.Opacity = state == ControlState.Disabled ? 0.5f : 1;
    }

    private void Keep<T>(ref T held, T value)
    {
        if (!Set(ref held, value, Change.Look)) return;
        Interactable = IsEnabled || ClickedWhileDisabled is not null;
        Badge?.Active = IsEnabled;
        ShowState(State, instantly: true);
    }
}
