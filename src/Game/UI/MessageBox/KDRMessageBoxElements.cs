namespace Game.UI;

/// <summary>What is on a message box. Parts without a text stay away.</summary>
public sealed class KDRMessageBoxElements : PanelElements
{
    public KDRMessageBoxElements()
    {
        presentationParams = Presentations.RisingPanel;
        Panel = new()
        {
            BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
            Children =
            [
                picture = new MessageBoxPicture { Active = false },
                new Column
                {
                    Spacing = Metrics.TextGap,
                    Children =
                    [
                        titleText = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
                        mainText = new Label { Style = Typography.Body, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true, Active = false },
                        secondaryTextBold = new Label { Style = Typography.SectionTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true, Active = false },
                        secondaryTextGrey = new Label { Style = Typography.Caption, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true, Active = false },
                    ],
                },
                checkBoxRow = new CheckBoxRow { Active = false },
                textLink = new KDRButton
                {
                    Active = false,
                    Children = [textLinkText = new Label { Anchor = Anchor.Fill, Style = Typography.RowTitle, Align = Anchor.Centre, Underlined = true, Wraps = true }],
                },
                input = new TextField { Active = false },
                new ButtonRow
                {
                    Children = [button1 = new KDRTMPButton { Active = false }, button2 = new KDRTMPButton { Active = false }],
                },
            ],
        };
    }

    public MessageBoxPicture picture { get; }
    public Label titleText { get; }
    public Label mainText { get; }
    public Label secondaryTextBold { get; }
    public Label secondaryTextGrey { get; }
    public CheckBoxRow checkBoxRow { get; }
    public KDRButton textLink { get; }
    public Label textLinkText { get; }
    public TextField input { get; }
    public KDRTMPButton button1 { get; }
    public KDRTMPButton button2 { get; }
}
