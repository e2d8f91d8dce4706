using Game.Ads;

namespace Game.Competition;

/// <summary>Three ranked lists under tabs: those of a deal, or the player's own.</summary>
public sealed partial class KDRLeaderboardElements : PanelElements
{
    private const int RowsInView = 10, FewestRowsInView = 3;
    private const float BoardHeight =
        RowsInView * KDRLeaderboardEntryElements.RowHeight + Metrics.MainButtonHeight + Metrics.ButtonHeight + 2 * Metrics.RowGap;

    private readonly List<KDRLeaderboardEntryElements> entries = [];
    private readonly ScrollView entryScrollView;
    private readonly Column entryContainer;

    public KDRLeaderboardElements()
    {
        bannerAd = Add(new KDRBannerAd { Anchor = Anchor.FillTop, FitsHeight = true, onHeightChanged = height => RoomAbove = height });
        personalBestParent = new Box
        {
            Radius = Metrics.GroupCorner, Tone = Tones.Sunk, MinHeight = Metrics.MainButtonHeight,
            Children =
            [
                new Column
                {
                    Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, Metrics.TextGap),
                    Children =
                    [
                        Ends(personalBestHeader = Text(Typography.RowTitle, Tones.Text), personalBestValueLabel = Text(Typography.Value, Tones.Text)),
                        footerTextContainer = Ends(
                            yourTimeLabel = Text(Typography.Caption, Tones.TextSoft), bestTimeLabel = Text(Typography.Caption, Tones.TextSoft)),
                    ],
                },
            ],
        };
        Panel = new()
        {
            Children =
            [
                new Row
                {
                    Align = Anchor.Centre, Spacing = Metrics.TextGap,
                    Children =
                    [
                        previousLeaderboardButton = Arrow("previous"),
                        new Column
                        {
                            PreferredWidth = 0, FlexibleWidth = 1,
                            Children =
                            [
                                headerLabel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                                subHeaderLabel = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre },
                            ],
                        },
                        nextLeaderboardButton = Arrow("next"),
                    ],
                },
                leaderboardToggle = new KDRToggleGroup(asTabs: true),
                // the list takes up what the pieces below it leave, so that arrows and tabs stay under the pointer
                new Column
                {
                    PreferredHeight = BoardHeight, FlexibleHeight = 0, Spacing = Metrics.RowGap,
                    Children =
                    [
                        entryScrollView = new ScrollView
                        {
                            PreferredHeight = 0, FlexibleHeight = 1, MinHeight = FewestRowsInView * KDRLeaderboardEntryElements.RowHeight,
                            Content = entryContainer = new Column(),
                            Children =
                            [
                                emptyMessageLabel = new Label
                                {
                                    Anchor = Anchor.Fill, Margins = new(Metrics.PanelPadding, 0), Style = Typography.Body, Tone = Tones.TextSoft,
                                    Align = Anchor.Centre, Wraps = true, Active = false,
                                },
                                new ScrollFade { Tone = Tones.Surface },
                                new KDRFadingScrollbar(),
                            ],
                        },
                        personalBestParent,
                        smhtwButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.SHOW_ME_HOW_TO_WIN), Art = "icons/hint", Look = ButtonLook.Quiet },
                    ],
                },
                new ButtonRow
                {
                    Children =
                    [
                        nicknameButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.NICKNAME_EDIT_SETTINGS), Art = "icons/person" },
                        closeButton = new KDRTMPButton { Look = ButtonLook.Green },
                    ],
                },
            ],
        };
    }

    public Label headerLabel { get; }
    public Label subHeaderLabel { get; }
    public KDRTMPButton previousLeaderboardButton { get; }
    public KDRTMPButton nextLeaderboardButton { get; }
    public KDRToggleGroup leaderboardToggle { get; }
    public Label emptyMessageLabel { get; }
    public Element personalBestParent { get; }
    public Label personalBestHeader { get; }
    public Label personalBestValueLabel { get; }
    public Element footerTextContainer { get; }
    public Label yourTimeLabel { get; }
    public Label bestTimeLabel { get; }
    public KDRTMPButton smhtwButton { get; }
    public KDRTMPButton nicknameButton { get; }
    public KDRTMPButton closeButton { get; }

    public IEnumerable<KDRLeaderboardEntryElements> shownEntries => entries.Where(entry => entry.Active);

    public void HideEntryViews(bool showEmptyMessage)
    {
        foreach (KDRLeaderboardEntryElements entry in entries) entry.Active = false;
        emptyMessageLabel.Active = showEmptyMessage;
    }

    /// <summary>Rows are kept from one board to the next.</summary>
    private void ShowRows(IReadOnlyList<(string Name, string Value, bool IsOwn)> rows, KDRNativeTextAtlas? names)
    {
        HideEntryViews(showEmptyMessage: rows.Count == 0);
        for (int i = 0; i < rows.Count; i++)
        {
            if (i == entries.Count) entries.Add(entryContainer.Add(new KDRLeaderboardEntryElements()));
            KDRLeaderboardEntryElements entry = entries[i];
            entry.Active = true;
            entry.SetHiglighted(rows[i].IsOwn);
            entry.leftLabel.Text = KDRLocalization.Get(LocKey.KDR.LEADERBOARD_RANK, i + 1);
            entry.SetEntryName(rows[i].Name, names);
            entry.rightLabel.Text = rows[i].Value;
        }
        entryScrollView.Stop();
        entryScrollView.Offset = Vector2.Zero;
    }

    private void BadgeToggleAtIndex(int index, bool isBadged)
    {
        KDRToggle? tab = leaderboardToggle.GetToggleAtIndex(index);
        KDRBadge.Remove(tab);
        if (isBadged) KDRBadge.Attach(tab, useDefaultText: false)?.SetPosition(Anchor.TopRight, new Vector2(-Metrics.TextGap));
    }

    private static KDRTMPButton Arrow(string icon) => new()
    {
        Name = icon, IconOnly = $"icons/{icon}", Look = ButtonLook.Quiet, MinHeight = Metrics.QuietButtonHeight, Active = false,
    };

    private static Label Text(TextStyle style, Tone tone) => new() { Style = style, Tone = tone };

    private static Row Ends(Label left, Label right)
    {
        left.FlexibleWidth = 1;
        return new() { Align = Anchor.Left, Spacing = Metrics.TextGap, Children = [left, right] };
    }
}
