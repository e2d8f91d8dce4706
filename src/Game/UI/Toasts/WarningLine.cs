namespace Game.UI;

/// <summary>One line at the window's upper edge that must not be missed. Unlike a toast it waits for no screen to close and no
/// click sends it away; it takes no clicks either, and leaves by itself.</summary>
public sealed class WarningLine : Column
{
    public const float SecondsShown = 12;

    public WarningLine(string text)
    {
        (Anchor, Align, StretchesAcross, Padding) = (Anchor.Fill, Anchor.Top, false, new(Metrics.ToolbarMargin));
        Add(new KDRSafeAreaPadding(KDRSafeAreaOffset.OffsetOptions.All));
        Add(new Row
        {
            MinHeight = Metrics.ToastHeight, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, Metrics.RowInset), Spacing = Metrics.IconGap,
            Children =
            [
                new Box { Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.ToastCorner, Shadow = Shadows.Toast, Tone = Tones.ChromeSolid },
                new Icon { Art = "icons/warning", Size = new(Metrics.Icon), Tone = ButtonLook.Gold.Normal },
                new Label { Text = text, Style = Typography.RowText, Tone = Tones.OnFelt, Wraps = true },
            ],
        });
    }

    protected override void Created()
    {
        KDRCanvasGroupAlphaTweener.GetPooledTween(Opacity = 0, 1, this, Motion.Toast).Start();
        new KDRCountdownTimer(SecondsShown, _ => KDRCanvasGroupAlphaTweener.GetPooledTween(1, 0, this, Motion.Toast, onComplete: Destroy).Start()).Start();
    }
}
