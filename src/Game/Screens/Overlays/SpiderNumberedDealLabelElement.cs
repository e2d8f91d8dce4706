namespace Game.Screens;

/// <summary>In the lower corner away from the player's hand: in wide windows the stock lies in the other one.</summary>
public sealed class SpiderNumberedDealLabelElement : HudElements
{
    public SpiderNumberedDealLabelElement()
    {
        constrainToSafeArea = true;
        Add(toggleContainer = new KDRToggleableContainer
        {
            Anchor = Anchor.FillBottom, Height = Typography.HeaderCaption.LineHeight + 2 * Metrics.ToolbarMargin,
            showParameters = new(PivotPreset.BottomCenter, PivotPreset.BottomCenter),
            hideParameters = new(PivotPreset.TopCenter, PivotPreset.BottomCenter),
            Children =
            [
                label = new Label
                {
                    Anchor = Anchor.Fill, Margins = new(Metrics.ScreenMargin, 0), Visible = false,
                    Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft, Align = Anchor.Left,
                },
            ],
        });
    }

    public Label label { get; }
    public KDRToggleableContainer toggleContainer { get; }

    public bool GetLabelVisibility() => label.Visible;

    public float GetLabelHeight() => label.TextBox.Height;

    protected override void FitToWindow() => toggleContainer.SetVisibility(toggleContainer.isShowing, animate: false);
}
