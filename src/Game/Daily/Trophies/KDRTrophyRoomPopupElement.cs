using static Game.Daily.DailyPieces;

namespace Game.Daily;

/// <summary>The selected month above the months of one year, the latest first.</summary>
public sealed class KDRTrophyRoomPopupElement : ScreenElements
{
    private const int Months = 12, TilesInRow = 4;
    private const float TileHeight = 490, TileWidth = (Metrics.ListWidth - (TilesInRow - 1) * Metrics.RowGap) / TilesInRow;

    public KDRTrophyRoomPopupElement()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.TROPHY_ROOM_HEADER);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        helpButton = headerArea.AddHelpButton();
        trophyMonthButtons = [.. Enumerable.Range(1, Months).Select(month => new KDRTrophyMonthButton(month))];
        (FixedColumn.Spacing, FixedColumn.Padding) = (Metrics.RowGap, new(0, 0, 0, Metrics.RowGap));
        FixedColumn.Add(Card(selectedTrophyOverview = new()));
        FixedColumn.Add(Pager(previousYearButton = IconButton("previous"), yearText = Title(), nextYearButton = IconButton("next")));
        Content = [new Grid { Align = Anchor.Top, Cell = new(TileWidth, TileHeight), Spacing = new(Metrics.RowGap), Children = [.. trophyMonthButtons.Reverse()] }];
    }

    /// <summary>January first.</summary>
    public IReadOnlyList<KDRTrophyMonthButton> trophyMonthButtons { get; }
    public KDRSelectedTrophyOverview selectedTrophyOverview { get; }
    public KDRTMPButton helpButton { get; }
    public KDRTMPButton previousYearButton { get; }
    public KDRTMPButton nextYearButton { get; }
    public Label yearText { get; }
}
