namespace Game.Screens;

/// <summary>What is on the results: a sheet with the numbers, and the kings of the completed runs behind it.</summary>
public sealed class KDRResultsElements : PanelElements
{
    private const float RoomForIcon = 136;

    private readonly Panel panel;
    private readonly KingsFan kings;
    private readonly ResultIcon resultIcon;
    private readonly GoldBand newRecord;
    private readonly Column table;
    private readonly Label leftColumnTitle, rightColumnTitle;
    private readonly List<KDRResultsElementsRow> resultRows = [];

    public KDRResultsElements()
    {
        Panel = panel = new()
        {
            Padding = new(Metrics.PanelPadding, Metrics.PanelPadding, Metrics.PanelPadding, RoomForIcon),
            Spacing = Metrics.GroupGap,
            Children =
            [
                resultIcon = new ResultIcon(),
                new Column
                {
                    Children =
                    [
                        headerLabel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                        subHeaderLabel = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre },
                    ],
                },
                newRecord = new GoldBand { Active = false },
                table = new Column
                {
                    Children =
                    [
                        new ResultsLine
                        {
                            Padding = new(0, Metrics.RowInset, 0, 0),
                            Columns = (new Element(), leftColumnTitle = ColumnTitle(), rightColumnTitle = ColumnTitle()),
                        },
                    ],
                },
                new Row
                {
                    Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        buttonOne = new KDRTMPButton { PreferredWidth = 0, FlexibleWidth = 2 },
                        buttonTwo = new KDRTMPButton
                        {
                            PreferredWidth = 0, FlexibleWidth = 3, Look = ButtonLook.Green, Art = "icons/new-deal",
                        },
                    ],
                },
            ],
        };
        subHeaderLabel.Active = false;
        panel.Insert(0, kings = new KingsFan());
        buttonTwo.Insert(0, nextDealFlasher);
    }

    public Label headerLabel { get; }
    public Label subHeaderLabel { get; }
    public KDRTMPButton buttonOne { get; }
    public KDRTMPButton buttonTwo { get; }
    public KDRImageFlasher nextDealFlasher { get; } = new(ButtonLook.Green.Normal);

    public void SetNewRecord(string text)
    {
        newRecord.Text = text;
        newRecord.Active = true;
    }

    public void SetResultIcon(KDRResultIcons icon) => resultIcon.Show(icon);

    public void SetCompletedRuns(IReadOnlyList<KDRCard.Suit> suits) => kings.Show(suits);

    public void InsertTableEntries(KDRResultsData data)
    {
        leftColumnTitle.Text = data.leftColumnTitle;
        rightColumnTitle.Text = data.rightColumnTitle;
        foreach (KDRResultsData.KDRResultDataRow row in data.resultRows)
        {
            table.Add(new Box { PreferredHeight = Metrics.LineWidth, Tone = Tones.Line });
            resultRows.Add(table.Add(new KDRResultsElementsRow(row, playScoreAudio: resultRows.Count == 0)));
        }
    }

    public void StartStarRotation()
    {
        foreach (KDRResultsElementsRow row in resultRows) row.StartStarRotation();
    }

    public void StopStarRotation()
    {
        foreach (KDRResultsElementsRow row in resultRows) row.StopStarRotation();
    }

    // in a low window the kings sink behind the panel, so that the header stays readable
    protected override void LateUpdate(float seconds) => kings.AnchoredPosition =
        new(0, Math.Min(0, (Height - panel.Height) / 2 - Metrics.HeaderHeightPortrait - KingsFan.Rise));

    private static Label ColumnTitle() => new() { Style = Typography.CaptionBold, Tone = Tones.TextSoft, Align = Anchor.Right };
}
