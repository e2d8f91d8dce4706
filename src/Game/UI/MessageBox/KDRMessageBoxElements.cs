/*
 * Builds the tree of parts for one layout of a message box and keeps a property for each part that
 * the controller fills in later. All of it is created at once, and everything but the title starts
 * inactive, so a setter only has to switch its part on. The order of the children is the order on
 * the panel, with the picture first.
 */
namespace Game.UI;

/// <summary>What is on a message box. Parts without a text stay away.</summary>
public sealed class KDRMessageBoxElements : PanelElements
{
    public KDRMessageBoxElements()
    {
        presentationParams = Presentations.MessageBox;
        // The properties have no setters, so the nested assignments must stay inside this
        // constructor.
        Panel = new()
        {
            BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
            Children =
            [
                mainImage = new MessageBoxPicture { Active = false },
                new Column
                {
                    Spacing = Metrics.TextGap,
                    Children =
                    [
                        titleText = Text(Typography.PanelTitle, Tones.Text),
                        mainText = Text(Typography.Body, Tones.TextSoft, isShown: false),
                        secondaryTextBold = Text(Typography.SectionTitle, Tones.Text, isShown: false),
                        secondaryTextGrey = Text(Typography.Caption, Tones.TextSoft, isShown: false),
                    ],
                },
                checkBoxRow = new CheckBoxRow { Active = false },
                textLinkButton = new KDRButton
                {
                    Active = false,
                    Children = [textLinkText = Text(Typography.RowTitle, Tones.AccentText)],
                },
                inputField = new TextField { Active = false },
                new ButtonRow
                {
                    Children = [button1 = new KDRTMPButton { Active = false }, button2 = new KDRTMPButton { Active = false }],
                },
            ],
        };
    }

    /// <summary>
    /// Text that starts inactive needs both its words and Active set, which the controller's Show
    /// does in one go.
    /// </summary>
    private static Label Text(TextStyle style, Tone tone, bool isShown = true) => new()
    {
        Anchor = Anchor.Fill, Style = style, Tone = tone, Align = Anchor.Centre, Wraps = true, Active = isShown,
    };

    public MessageBoxPicture mainImage { get; }
    public Label titleText { get; }
    public Label mainText { get; }
    public Label secondaryTextBold { get; }
    public Label secondaryTextGrey { get; }
    public CheckBoxRow checkBoxRow { get; }
    public KDRButton textLinkButton { get; }
    /// <summary>
    /// Lies inside textLinkButton, so switching on the button is enough to show it.
    /// </summary>
    public Label textLinkText { get; }
    public TextField inputField { get; }
    public KDRTMPButton button1 { get; }
    public KDRTMPButton button2 { get; }

    /// <summary>
    /// Read again on each update, because the picture can be set, swapped or removed at any time;
    /// without one Rise is 0 and no room is kept.
    /// </summary>
    protected override void LateUpdate(float seconds) => RoomAbove = mainImage.Rise;
}
