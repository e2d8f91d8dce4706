namespace Game.Winning;

/// <summary>Says, at the window's lower edge, that a tap ends the show.</summary>
internal sealed class TapToSkipSign : Element
{
    private const float FadeSeconds = 0.25f;

    private readonly Label label;

    public TapToSkipSign()
    {
        (Anchor, Active) = (Anchor.Bottom, false);
        (FitsWidth, Height) = (true, Metrics.RoundButton);
        Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.RoundButton, Tone = Tones.Chrome });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, 0),
            Children = [label = new Label { Style = Typography.CaptionBold, Tone = Tones.OnFelt }],
        });
    }

    protected override void Enabled()
    {
        label.Text = KDRLocalization.Get(LocKey.KDR.TAP_TO_SKIP);
        new KDRCanvasGroupAlphaTweener(0, 1, this, FadeSeconds, easing: TweenEasing.IOSEaseInOut).Start();
    }

    /// <summary>The toolbar comes back for the steps after the dance of the cards; the bar of a match stays all the time.</summary>
    protected override void LateUpdate(float seconds)
    {
        if (KDRUIManager.instance is not { } ui) return;
        float below = ui.GetBottomBarHeight() - (ui.IsHUDSetToShow ? 0 : ui.toolBar.GetHeight());
        AnchoredPosition = new(0, Math.Max(below, KDRUIManager.safeAreaBottomOffset) + Metrics.ToolbarMargin);
    }
}
