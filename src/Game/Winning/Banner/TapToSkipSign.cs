namespace Game.Winning;

/// <summary>Says, at the window's lower edge, that a tap ends the show.</summary>
internal sealed class TapToSkipSign : Element
{
    private const float FadeSeconds = 0.25f;

    public TapToSkipSign()
    {
        Anchor = Anchor.Bottom;
        AnchoredPosition = new(0, KDRUIManager.safeAreaBottomOffset + Metrics.ToolbarMargin);
        (FitsWidth, Height) = (true, Metrics.RoundButton);
        Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.RoundButton, Tone = Tones.Chrome });
        string text = KDRLocalization.Get(LocKey.KDR.TAP_TO_SKIP);
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, 0),
            Children = [new Label { Text = text, Style = Typography.CaptionBold, Tone = Tones.OnFelt }],
        });
        new KDRCanvasGroupAlphaTweener(0, 1, this, FadeSeconds, easing: TweenEasing.IOSEaseInOut).Start();
    }
}
