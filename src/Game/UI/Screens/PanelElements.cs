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
    private readonly Panel? panel;
    private float heldAbove;

    protected PanelElements()
    {
        // a panel that would be higher than the window gives way inside this column
        place = Add(new Column { Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.PanelMargin) });
        presentationTarget = place;
        presentationParams = Presentations.Panel;
        constrainToSafeArea = true;
    }

    /// <summary>Kept free for what rises over the panel's upper edge.</summary>
    protected float RoomAbove { set => place.Padding = place.Padding with { Top = Metrics.PanelMargin + heldAbove + value }; }

    /// <summary>Kept free for what stands at the window's lower edge.</summary>
    public float RoomBelow
    {
        get => place.Padding.Bottom - Metrics.PanelMargin;
        set => place.Padding = place.Padding with { Bottom = Metrics.PanelMargin + value };
    }

    protected Panel Panel { init => panel = place.Add(value); }

    /// <summary>The panel's upper edge lies at this share of the window's height, whatever stands on it.</summary>
    protected void HangBelow(float height)
    {
        (place.Anchor, place.Align) = (new(Vector2.Zero, new(1, height)), Anchor.Top);
        place.Padding = place.Padding with { Top = 0 };
    }

    private float Room => place.Height - place.Padding.Top - place.Padding.Bottom;

    /// <summary>From now on the panel's upper edge stays while its content changes, so that nothing moves away from under the
    /// pointer. Only a panel that grows beyond the window's end is centred anew.</summary>
    public void KeepUpperEdge()
    {
        if (panel is null) return;
        place.Padding = place.Padding with { Top = place.Padding.Top - heldAbove };
        heldAbove = Math.Max(0, Room - panel.WishOn(1).Preferred) / 2;
        place.Padding = place.Padding with { Top = place.Padding.Top + heldAbove };
        place.Align = Anchor.Top;
    }

    protected override void LateUpdate(float seconds)
    {
        if (heldAbove > 0 && panel!.WishOn(1).Preferred > Room) KeepUpperEdge();
    }
}
