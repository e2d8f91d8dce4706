/*
 * Builds the panel for the share of winnable deals: heading and description, the current value,
 * the slider, a second description and the button. It holds no logic; the controller fills the
 * value label and wires the slider and the button.
 */
namespace Game.Screens;

public sealed class KDRWinningDealsSettingMenuElements : PanelElements
{
    public KDRWinningDealsSettingMenuElements()
    {
        // The game's name is inserted in English whatever the language of the sentence around it.
        string description = KDRLocalization.Get(
            LocKey.KDR.WINNING_DEALS_SETTING_DESCRIPTION_1, KDRLocalization.GetEnglishString(LocKey.Game.APPTITLE));
        Panel = new()
        {
            BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
            Children =
            [
                new Column
                {
                    Spacing = Metrics.TextGap,
                    Children =
                    [
                        Text(KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_HEADER), Typography.PanelTitle, Tones.Text),
                        Text(description, Typography.Body, Tones.TextSoft),
                    ],
                },
                currentValueLabel = Text("", Typography.Value, Tones.Text),
                slider = new ValueSlider(),
                Text(KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_DESCRIPTION_2), Typography.Body, Tones.TextSoft),
                doneButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green },
            ],
        };
    }

    /// <summary>
    /// Empty until the controller writes the value, just before the menu is shown.
    /// </summary>
    public Label currentValueLabel { get; }
    /// <summary>
    /// No range is set here, yet the controller takes its value for a share from 0 to 1.
    /// </summary>
    public ValueSlider slider { get; }
    public KDRTMPButton doneButton { get; }

    /// <summary>
    /// Wraps, so that long translations run over several lines within the panel's width.
    /// </summary>
    private static Label Text(string text, TextStyle style, Tone tone) =>
        new() { Text = text, Style = style, Tone = tone, Align = Anchor.Centre, Wraps = true };
}
