namespace Game.Screens;

public sealed class KDRWinningDealsSettingMenuElements : PanelElements
{
    public KDRWinningDealsSettingMenuElements() => Panel = new()
    {
        BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
        Children =
        [
            new Column
            {
                Spacing = Metrics.TextGap,
                Children =
                [
                    new Label { Text = KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_HEADER), Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                    Text(KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_DESCRIPTION_1, KDRLocalization.GetEnglishString(LocKey.Game.APPTITLE))),
                ],
            },
            currentValueLabel = new Label { Style = Typography.Value, Tone = Tones.Text, Align = Anchor.Centre },
            slider = new ValueSlider(),
            Text(KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_DESCRIPTION_2)),
            doneButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green },
        ],
    };

    public Label currentValueLabel { get; }
    public ValueSlider slider { get; }
    public KDRTMPButton doneButton { get; }

    private static Label Text(string text) => new() { Text = text, Style = Typography.Body, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true };
}
