namespace Game.UI;

/// <summary>A popup whose content lies on one <see cref="Panel"/> in the middle of the window:
/// <code>
/// public GreetingElements() => Panel = new()
/// {
///     Children =
///     [
///         Title = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
///         new ButtonRow { Children = [Close = new KDRTMPButton { Look = ButtonLook.Green }] },
///     ],
/// };
/// </code></summary>
public abstract class PanelElements : KDRMultiLayoutElementBase
{
    private readonly Column place;

    protected PanelElements()
    {
        // a panel that would be higher than the window gives way inside this column
        place = Add(new Column { Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.PanelMargin) });
        presentationTarget = place;
        presentationParams = Presentations.Panel;
        constrainToSafeArea = true;
    }

    /// <summary>Kept free for what rises over the panel's upper edge.</summary>
    protected float RoomAbove { set => place.Padding = place.Padding with { Top = Metrics.PanelMargin + value }; }

    /// <summary>Kept free for what stands at the window's lower edge.</summary>
    public float RoomBelow
    {
        get => place.Padding.Bottom - Metrics.PanelMargin;
        set => place.Padding = place.Padding with { Bottom = Metrics.PanelMargin + value };
    }

    protected Panel Panel { init => place.Add(value); }

    /// <summary>The panel's upper edge lies at this share of the window's height, whatever stands on it.</summary>
    protected void HangBelow(float height)
    {
        (place.Anchor, place.Align) = (new(Vector2.Zero, new(1, height)), Anchor.Top);
        place.Padding = place.Padding with { Top = 0 };
    }
}
