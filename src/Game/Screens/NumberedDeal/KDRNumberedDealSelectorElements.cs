/*
 * Lays out the popup that asks for a deal number: title and prompt, input field, solved deals, and
 * the two buttons. It only builds the pieces and keeps those that change later as properties,
 * through which KDRNumberedDealSelectorController fills them and listens to them.
 */
namespace Game.Screens;

public sealed class KDRNumberedDealSelectorElements : PanelElements
{
    /// <summary>
    /// The properties have no setter, so they can be assigned only in here, which happens while the
    /// tree of children is being built.
    /// </summary>
    public KDRNumberedDealSelectorElements()
    {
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
                        Text(LocKey.KDR.SELECT_NUMBERED_DEAL, Typography.PanelTitle, Tones.Text),
                        windowTextString = Text(LocKey.KDR.ENTER_GAME_NUMBER, Typography.Body, Tones.TextSoft),
                    ],
                },
                inputField = new TextField { Error = KDRLocalization.Get(LocKey.KDR.INVALID_GAME_NUMBER), ShowsError = false },
                new Row
                {
                    Align = Anchor.Centre, Spacing = Metrics.TextGap,
                    Children =
                    [
                        new Label { Text = KDRLocalization.Get(LocKey.KDR.SOLVED_DEALS), Style = Typography.RowText, Tone = Tones.TextSoft },
                        textSolvedDealsValues = new Label { Style = Typography.StatValue, Tone = Tones.Text },
                    ],
                },
                new ButtonRow
                {
                    Children =
                    [
                        buttonCancel = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CANCEL) },
                        buttonDeal = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DEAL), Look = ButtonLook.Green },
                    ],
                },
            ],
        };
    }

    public Label windowTextString { get; }
    /// <summary>
    /// Has no text until the controller's UpdateSolvedDealTMPValueText gives it one, unlike the
    /// prompt, which starts with a default.
    /// </summary>
    public Label textSolvedDealsValues { get; }
    public TextField inputField { get; }
    public KDRTMPButton buttonCancel { get; }
    public KDRTMPButton buttonDeal { get; }

    /// <summary>
    /// For the texts that stand on lines of their own: centred, and wrapped when a translation is
    /// too long for the panel.
    /// </summary>
    private static Label Text(LocKey.KDR key, TextStyle style, Tone tone) =>
        new() { Text = KDRLocalization.Get(key), Style = style, Tone = tone, Align = Anchor.Centre, Wraps = true };
}
