/*
 * Builds the results panel and keeps the parts that its controller fills: labels, buttons, the
 * table, the icon and the fan of kings. The constructor makes the whole tree at once, including
 * the columns used for attached content. Afterwards InsertTableEntries fills the table, and
 * ShowStars and StopCountingSounds pass their call on to the rows. LateUpdate places panel, kings
 * and icon anew from the present heights, so positions set elsewhere for these do not last.
 */
namespace Game.Screens;

/// <summary>What is on the results: a sheet with the numbers, and the kings of the completed runs behind it.</summary>
public sealed partial class KDRResultsElements : PanelElements
{
    /// <summary>
    /// The icon's disc is 200 high and centred on the panel's upper edge, so 100 of it lies inside;
    /// 136 leaves 36 free below it.
    /// </summary>
    private const float RoomForIcon = 136;

    private readonly Panel panel;
    private readonly KingsFan kings;
    private readonly ResultIcon resultIcon;
    private readonly Column headers, table;
    private readonly Label leftColumnTitle, rightColumnTitle;
    /// <summary>
    /// Grows to the longest table shown so far and never shrinks; rows not needed are switched off
    /// and used again later.
    /// </summary>
    private readonly List<KDRResultsElementsRow> resultRows = [];

    public KDRResultsElements()
    {
        // Fields and get-only properties are assigned inside this initializer, so a part taken out
        // of the tree is also left null for the methods that use it.
        Panel = panel = new()
        {
            Padding = new(Metrics.PanelPadding, Metrics.PanelPadding, Metrics.PanelPadding, RoomForIcon),
            Spacing = Metrics.GroupGap,
            Children =
            [
                resultIcon = new ResultIcon(),
                contentTopContainer = Section(),
                contentHeadersContainer = Section(headers = Section(
                    new Column
                    {
                        Children =
                        [
                            headerLabel = Line(Typography.PanelTitle, Tones.Text),
                            subHeaderLabel = Line(Typography.RowValue, Tones.TextSoft),
                            subHeaderDescriptionLabel = Line(Typography.Caption, Tones.TextSoft),
                        ],
                    },
                    newRecord = new GoldBand { Active = false },
                    leaderboardSubheaderLabel = Line(Typography.StatValue, Tones.AccentText))),
                contentStatsContainer = Section(table = new Column
                {
                    Children =
                    [
                        new ResultsLine
                        {
                            Padding = new(0, Metrics.RowInset, 0, 0),
                            Columns = (new Element(), leftColumnTitle = ColumnTitle(), rightColumnTitle = ColumnTitle()),
                        },
                    ],
                }),
                new Row
                {
                    Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        buttonOne = new KDRTMPButton { PreferredWidth = 0, FlexibleWidth = 2, Active = false },
                        buttonTwo = new KDRTMPButton
                        {
                            PreferredWidth = 0, FlexibleWidth = 3, Look = ButtonLook.Green, Art = "icons/new-deal", Active = false,
                        },
                    ],
                },
                additionalButtonsContainer = Section(),
                contentBottomContainer = Section(),
                leaderboardButton = new KDRTMPButton
                {
                    IgnoresLayout = true, Anchor = Anchor.TopRight, AnchoredPosition = new(-Metrics.RowPadding), FitsWidth = true,
                    Height = Metrics.QuietButtonHeight, Look = ButtonLook.Quiet, IconOnly = "icons/leaderboard", Active = false,
                },
            ],
        };
        // The fan ignores the layout, so standing first among the children it does not push the
        // header down.
        panel.Insert(0, kings = new KingsFan());
        // The flasher comes from its property's initializer, which runs before the constructor
        // body, so it exists by now.
        buttonTwo.Insert(0, nextDealFlasher);
    }

    public Label headerLabel { get; }

    /// <summary>The info line.</summary>
    public Label subHeaderLabel { get; }

    public Label subHeaderDescriptionLabel { get; }
    public GoldBand newRecord { get; }

    /// <summary>In the band's place when there is no new record.</summary>
    public Label leaderboardSubheaderLabel { get; }

    public KDRTMPButton buttonOne { get; }
    public KDRTMPButton buttonTwo { get; }
    public KDRTMPButton leaderboardButton { get; }
    public Column additionalButtonsContainer { get; }
    public KDRImageFlasher nextDealFlasher { get; } = new(ButtonLook.Green.Normal);

    /// <summary>Off leaves records without their stars.</summary>
    public bool performNewRecordAnimations { get; set; } = true;

    public void SetResultIcon(KDRResultIcons icon) => resultIcon.Show(icon);

    public void SetCompletedRuns(IReadOnlyList<KDRCard.Suit> suits) => kings.Show(suits);

    /// <summary>Replaces what the table showed before.</summary>
    public void InsertTableEntries(KDRResultsData data)
    {
        leftColumnTitle.Text = data.leftColumnTitle;
        rightColumnTitle.Text = data.rightColumnTitle;
        while (resultRows.Count < data.resultRows.Length) resultRows.Add(table.Add(new KDRResultsElementsRow()));
        // Runs over all rows, not just the data: after five entries, a table of three configures
        // rows 0 to 2 and hides rows 3 and 4.
        for (int i = 0; i < resultRows.Count; i++)
        {
            resultRows[i].Active = i < data.resultRows.Length;
            // Only the first row may tick, so that several counting rows do not sound at once.
            if (resultRows[i].Active) resultRows[i].Configure(data.resultRows[i], playScoreAudio: i == 0);
        }
    }

    public void ShowStars()
    {
        // The flag is read here and not while the table is filled, so it can be set at any time
        // before the stars are due. Each row knows by itself whether it has one.
        if (performNewRecordAnimations) resultRows.ForEach(row => row.ShowStar());
    }

    public void StopCountingSounds() => resultRows.ForEach(row => row.StopCountingSound());

    // in a low window the panel makes room for the faces of the kings; what they still lack they sink behind it, so that the header
    // stays readable, and the icon onto it, so that it stays whole
    protected override void LateUpdate(float seconds)
    {
        // half is the free height above a centred panel, and wanted is what header and fully risen
        // fan need there. Say wanted is 500 and the margin 20. With half at 400, lower is 100 and
        // the kings stay at 0. With half at 200, lower stops at 180, roomAbove is 380 and the
        // kings sink by 120.
        float half = (Height - RoomBelow - panel.Height) / 2, wanted = Metrics.HeaderHeightPortrait + KingsFan.Rise;
        // The inner Max keeps the upper bound from falling below 0, where Clamp would throw; this
        // happens when the panel is nearly as high as the window or higher. The margin is what
        // stays free under the lowered panel.
        float lower = Math.Clamp(wanted - half, 0, Math.Max(0, half - Metrics.PanelMargin)), roomAbove = half + lower;
        // Doubled because room reserved above moves a centred panel by only half of it.
        RoomAbove = 2 * lower;
        kings.AnchoredPosition = new(0, Math.Min(0, roomAbove - Metrics.HeaderHeightPortrait - KingsFan.Rise));
        // Half the disc stands above the edge, so the icon sinks only when roomAbove is under 100:
        // at 80 it goes down by 20.
        resultIcon.AnchoredPosition = new(0, Math.Min(0, Math.Max(roomAbove, Metrics.PanelMargin) - resultIcon.Height / 2));
    }

    /// <summary>
    /// Starts hidden, so a line that is never given a text does not appear.
    /// </summary>
    private static Label Line(TextStyle style, Tone tone) => new() { Style = style, Tone = tone, Align = Anchor.Centre, Active = false };

    private static Label ColumnTitle() => new() { Style = Typography.CaptionBold, Tone = Tones.TextSoft, Align = Anchor.Right };
}
