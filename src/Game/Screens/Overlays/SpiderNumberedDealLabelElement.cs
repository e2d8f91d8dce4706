namespace Game.Screens;

/// <summary>In the lower corner on the side away from the stock.</summary>
public sealed class SpiderNumberedDealLabelElement : KDRMultiLayoutElementBase
{
    public SpiderNumberedDealLabelElement() => Add(toggleContainer = new KDRToggleableContainer
    {
        Anchor = Anchor.FillBottom, Height = Typography.HeaderCaption.LineHeight + 2 * Metrics.ToolbarMargin,
        showParameters = new(PivotPreset.BottomCenter, PivotPreset.BottomCenter),
        hideParameters = new(PivotPreset.TopCenter, PivotPreset.BottomCenter),
        Children =
        [
            label = new Label
            {
                Anchor = Anchor.Fill, Margins = new(Metrics.ScreenMargin, 0),
                Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft,
            },
        ],
    });

    public Label label { get; }
    public KDRToggleableContainer toggleContainer { get; }
}
