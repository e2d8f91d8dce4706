/*
 * Builds the popup's panel and draws the rows for both kinds of board. The constructor makes the
 * element tree once and keeps hold of the parts that change later. The deal and personal boards
 * hand finished texts to ShowRows, which hides the old rows through HideEntryViews and then reuses
 * them, adding new ones when a board is longer than any before. HideEntryViews is also used alone,
 * to blank the list while another day is awaited.
 */
using Game.Ads;

namespace Game.Competition;

/// <summary>Three ranked lists under tabs: those of a deal, or the player's own.</summary>
public sealed partial class KDRLeaderboardElements : PanelElements
{
    /// <summary>
    /// Grows in ShowRows and is not shortened; the row at index i bears rank i + 1, and those not
    /// needed are inactive.
    /// </summary>
    private readonly List<KDRLeaderboardEntryElements> entries = [];
    private readonly FittingScrollView entryScrollView;
    private readonly Column entryContainer;
    private readonly EmptyBoard emptyBoard;
    private readonly StackingRow moreButtons;
    private readonly Row lastButtons;

    public KDRLeaderboardElements()
    {
        // The banner reports its height to RoomAbove, so the space kept above the panel follows
        // the advertisement.
        bannerAd = Add(new KDRBannerAd { Anchor = Anchor.FillTop, FitsHeight = true, onHeightChanged = height => RoomAbove = height });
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
                leaderboardToggle = new KDRToggleGroup(asTabs: true) { MinHeight = Metrics.TabsHeight },
                entryScrollView = new FittingScrollView(new Column
                {
                    Children =
                    [
                        entryContainer = new Column(),
                        emptyBoard = new EmptyBoard { Active = false },
                    ],
                }),
                personalBestParent = new Row
                {
                    Spacing = Metrics.RowGap, StretchesAcross = true,
                    Children = [personalBest = new() { IsQuiet = true }, yourTime = new() { IsQuiet = true }, bestTime = new() { IsQuiet = true }],
                },
                moreButtons = new StackingRow
                {
                    Spacing = Metrics.ButtonGap,
                    Children = [smhtwButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.SHOW_ME_HOW_TO_WIN), Art = "icons/hint", Look = ButtonLook.Quiet }],
                },
                lastButtons = new Row
                {
                    Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        nicknameButton = new KDRTMPButton
                        {
                            Text = KDRLocalization.Get(LocKey.KDR.NICKNAME_EDIT_SETTINGS), Art = "icons/person", Look = ButtonLook.Quiet, FlexibleWidth = 1,
                        },
                        closeButton = new KDRTMPButton { Look = ButtonLook.Green, FlexibleWidth = 1 },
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
    public Label emptyMessageLabel => emptyBoard.Message;
    public Element personalBestParent { get; }
    public ValueCard personalBest { get; }
    public ValueCard yourTime { get; }
    public ValueCard bestTime { get; }
    public KDRTMPButton smhtwButton { get; }
    public KDRTMPButton nicknameButton { get; }
    public KDRTMPButton closeButton { get; }

    public IEnumerable<KDRLeaderboardEntryElements> shownEntries => entries.Where(entry => entry.Active);

    /// <summary>The list keeps its height until others come.</summary>
    public void HideEntryViews(bool showEmptyMessage)
    {
        // The present height is read before the rows are hidden, or the list would collapse while
        // it waits. When the message is shown, -1 lifts that hold.
        entryScrollView.PreferredHeight = showEmptyMessage ? -1 : entryScrollView.Height;
        foreach (KDRLeaderboardEntryElements entry in entries) entry.Active = false;
        emptyBoard.Active = showEmptyMessage;
    }

    /// <summary>Without it the nickname has room beside the button that closes the popup.</summary>
    public void ShowSMHTWButton(bool show)
    {
        moreButtons.Active = smhtwButton.Active = show;
        // The nickname button has to leave the upper row when that row is hidden, or it would
        // vanish with it.
        nicknameButton.SetParent(show ? moreButtons : lastButtons);
        nicknameButton.MoveToBack();
    }

    /// <summary>
    /// The height of the button bar depends on the orientation, so this is called again after a
    /// change of screen size.
    /// </summary>
    public void FitToWindow() => RoomBelow = Metrics.ToolbarMargin + TableEdges.ButtonBarHeight(KDRUIManager.isPortrait);

    /// <summary>Rows are kept from one board to the next.</summary>
    private void ShowRows(IReadOnlyList<(string Name, string Value, bool IsOwn)> rows, KDRNativeTextAtlas? names)
    {
        // All rows are hidden first, so none is left over from a longer board: after 10 rows a
        // board of 3 reuses the first three and leaves seven inactive.
        HideEntryViews(showEmptyMessage: rows.Count == 0);
        // Lifts the height that the call above holds when there are rows, so the list can fit its
        // new content.
        entryScrollView.PreferredHeight = -1;
        for (int i = 0; i < rows.Count; i++)
        {
            // At most one row is missing at this point, because the loop has already made those
            // before it.
            if (i == entries.Count) entries.Add(entryContainer.Add(new KDRLeaderboardEntryElements()));
            KDRLeaderboardEntryElements entry = entries[i];
            entry.Active = true;
            entry.SetHiglighted(rows[i].IsOwn);
            // The rank is simply the position, so rows must arrive sorted, and equal values get
            // different ranks.
            entry.leftLabel.Text = KDRLocalization.Get(LocKey.KDR.LEADERBOARD_RANK, i + 1);
            entry.SetEntryName(rows[i].Name, rows[i].IsOwn ? null : names); // the pictures have one weight, and his own name is bold
            entry.rightLabel.Text = rows[i].Value;
        }
        // Scrolling is stopped before the offset is reset, so that a list still in motion does not
        // carry the new rows away from the top.
        entryScrollView.Stop();
        entryScrollView.Offset = Vector2.Zero;
    }

    private void BadgeToggleAtIndex(int index, bool isBadged)
    {
        KDRToggle? tab = leaderboardToggle.GetToggleAtIndex(index);
        // Removed in either case, so repeated calls don't pile up badges and false clears an old
        // one.
        KDRBadge.Remove(tab);
        if (isBadged) KDRBadge.Attach(tab, useDefaultText: false)?.SetPosition(Anchor.TopRight, new Vector2(-Metrics.TextGap));
    }

    /// <summary>
    /// Arrows start inactive and are turned on for daily deals, so the personal boards show none.
    /// The icon's name also names the element.
    /// </summary>
    private static KDRTMPButton Arrow(string icon) => new()
    {
        Name = icon, SquareIcon = $"icons/{icon}", Look = ButtonLook.Quiet, Active = false,
    };
}
