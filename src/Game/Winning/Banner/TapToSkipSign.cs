namespace Game.Winning;

/// <summary>Says, at the window's lower edge, that a tap ends the show.</summary>
internal sealed class TapToSkipSign : Element
{
    private const float FadeSeconds = 0.25f;

    private readonly Label label;
    private KDRTweenerBase? fade;
    private bool isWanted;

    public TapToSkipSign()
    {
        (Anchor, Active, Opacity) = (Anchor.Bottom, false, 0);
        (FitsWidth, Height) = (true, Metrics.RoundButton);
        Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.RoundButton, Tone = Tones.Chrome });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, 0),
            Children = [label = new Label { Style = Typography.CaptionBold, Tone = Tones.OnFelt }],
        });
    }

    /// <summary>It fades in, and out again from whatever is seen of it.</summary>
    public void SetVisibility(bool visible)
    {
        if (visible == isWanted) return;
        isWanted = visible;
        Active = true;
        fade?.Remove(tweenValueToEnd: false, callOnComplete: false);
        fade = new KDRCanvasGroupAlphaTweener(Opacity, visible ? 1 : 0, this, FadeSeconds, easing: TweenEasing.IOSEaseInOut,
            onComplete: () => Active = isWanted);
        fade.Start();
    }

    protected override void Enabled() => label.Text = KDRLocalization.Get(LocKey.KDR.TAP_TO_SKIP);

    /// <summary>The toolbar comes back for the steps after the dance of the cards; the bar of a match stays all the time.</summary>
    protected override void LateUpdate(float seconds)
    {
        if (!isWanted || KDRUIManager.instance is not { } ui) return;
        float below = ui.GetBottomBarHeight() - (ui.IsHUDSetToShow ? 0 : ui.toolBar.GetHeight());
        AnchoredPosition = new(0, Math.Max(below, KDRUIManager.safeAreaBottomOffset) + Metrics.ToolbarMargin);
    }
}
