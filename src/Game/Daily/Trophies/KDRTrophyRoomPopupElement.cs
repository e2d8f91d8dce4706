/*
 * Builds the trophy room's elements and divides the window among them. The constructor creates
 * everything once and exposes the parts that the controller connects and fills. FitToWindow sets
 * what depends on the window: the split between overview and shelves, the pieces in a row and the
 * number of empty pieces. It runs at the end of the constructor and must run again whenever the
 * window's size changes.
 */
using Game.EventArt;

namespace Game.Daily;

/// <summary>The selected month beside or above the shelves with the months of one year, the latest first.</summary>
public sealed class KDRTrophyRoomPopupElement : FullScreenElements
{
    private const int Months = 12;
    private const float OverviewShare = 0.39f, YearBoardHeight = 122, YearWidth = 508, WebSize = 208;

    private readonly Element shelves;
    private readonly ShelfWall wall;

    public KDRTrophyRoomPopupElement()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.TROPHY_ROOM_HEADER);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        helpButton = headerArea.AddHelpButton();
        // Index 0 is January here. The wall gets the same tiles in reverse, so December comes
        // first on it, while this list keeps its order.
        trophyMonthButtons = [.. Enumerable.Range(1, Months).Select(month => new KDRTrophyMonthButton(month))];
        Body.Add(new Element
        {
            FlexibleHeight = 1,
            Children =
            [
                selectedTrophyOverview = new(),
                shelves = new Column
                {
                    Children =
                    [
                        new Image
                        {
                            PreferredHeight = YearBoardHeight, Tone = Tones.Wood,
                            Children =
                            [
                                new Image { Anchor = Anchor.FillBottom, Height = ShelfPiece.EdgeHeight, Tone = Tones.WoodEdge },
                                new Row
                                {
                                    Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(0, ShelfPiece.EdgeHeight, 0, 0),
                                    Children =
                                    [
                                        previousYearButton = new RoundButton { Name = "previous", Art = "icons/previous" },
                                        yearText = new Label { PreferredWidth = YearWidth, Style = Typography.ScreenTitle, Tone = Tones.OnFelt, Align = Anchor.Centre },
                                        nextYearButton = new RoundButton { Name = "next", Art = "icons/next" },
                                    ],
                                },
                            ],
                        },
                        scrollRect = new ScrollView
                        {
                            PreferredHeight = 0, FlexibleHeight = 1,
                            Content = wall = new ShelfWall { Children = [.. trophyMonthButtons.Reverse()] },
                            Children = [new KDRFadingScrollbar()],
                        },
                    ],
                },
            ],
        });
        // Has to be last, as it uses the wall, the shelves and the overview that are created
        // above.
        FitToWindow();
    }

    /// <summary>January first.</summary>
    public IReadOnlyList<KDRTrophyMonthButton> trophyMonthButtons { get; }
    public KDRSelectedTrophyOverview selectedTrophyOverview { get; }
    public ScrollView scrollRect { get; }
    public KDRTMPButton helpButton { get; }
    public RoundButton previousYearButton { get; }
    public RoundButton nextYearButton { get; }
    public Label yearText { get; }

    public void FitToWindow()
    {
        Vector2 window = ScreenFit.CanvasSize;
        bool isWide = GroupColumns.IsWindowWide;
        // Only an upright window gets three in a row; a square one gets four.
        wall.PiecesInRow = window.X < window.Y ? 3 : 4;
        // Enough empty pieces for a full window height of rows, however few months are shown. At a
        // height of 1500, 1500 / 590 rounds up to 3 rows, and 3 times 4 makes 12 on top of the
        // twelve tiles. The loop below only adds, so a smaller window keeps the pieces it has.
        int emptyPieces = wall.PiecesInRow * (int)MathF.Ceiling(window.Y / ShelfWall.PieceHeight);
        while (wall.Children.Count < Months + emptyPieces) wall.Add(EmptyPiece());
        // Wide windows give the overview the left 39% at full height; others give it the top 39%,
        // from 0.61 up to 1.
        selectedTrophyOverview.Anchor = isWide ? new(new(0, 0), new(OverviewShare, 1)) : new(new(0, 1 - OverviewShare), new(1, 1));
        // Takes exactly the rest, so both lines must change together or a gap or an overlap
        // appears.
        shelves.Anchor = isWide ? new(new(OverviewShare, 0), new(1, 1)) : new(new(0, 0), new(1, 1 - OverviewShare));
        // The overview needs its real height, so the header is taken off first: 1800 below the
        // header is 1800 in a wide window, and 702 in others.
        selectedTrophyOverview.FitToWindow((window.Y - Metrics.ScreenHeaderHeight) * (isWide ? 1 : OverviewShare));
    }

    /// <summary>
    /// Being no KDRTrophyMonthButton, the piece isn't counted in the wall's measured height, so it
    /// fills the view without making the wall scroll further.
    /// </summary>
    private static ShelfPiece EmptyPiece()
    {
        var piece = new ShelfPiece();
        piece.AddDisc().Add(new EventImage("parts/web", WebSize) { Tone = Tones.NicheWeb });
        return piece;
    }
}
