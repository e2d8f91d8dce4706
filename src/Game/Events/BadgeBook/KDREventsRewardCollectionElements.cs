/*
 * Shows one year's earned badges as a grid of tiles, or a text if there are none, under a row with
 * the year and two arrows. SetRewardPageYearShown takes back the old tiles, queues the year's
 * entries and has FitTiles choose the tile size; LateUpdate then turns the queue into tiles, a few
 * in each frame. Tiles go back to a pool and are reused where the type fits. FitTiles can also run
 * by itself when the window changes, as it works from mostTilesInYear and not from the page shown.
 */
namespace Game.Events;

public class KDREventsRewardCollectionElements : ScreenElements
{
    private const float YearWidth = 424, TileGap = 32, EmptyIcon = 200;
    private const int FewTiles = 3; // stand larger
    private const int TilesInOneFrame = 12; // a window full; a year can have a hundred

    private readonly KDREventsRewardCollectionTemplatesSO templates;
    private readonly Label rewardScreenYearText, rewardScreenEmptyText;
    private readonly Element rewardScreenEmptyContainer;
    private readonly Grid rewardScreenTilesContainer;
    /// <summary>
    /// A tile is in one of the two lists: inactive in the pool, or active and in the grid's order.
    /// </summary>
    private readonly List<KDREventsRewardCollectionRewardBase> rewardTilesPool = [], rewardTilesShowing = [];
    private readonly Queue<KDREventsRewardCollectionData> waitingForTile = [];
    /// <summary>
    /// The highest count of earned badges in one year: with 2 in 2023 and 5 in 2024 it is 5 on both
    /// pages.
    /// </summary>
    private int mostTilesInYear;
    private bool hasLargeTiles;

    public KDREventsRewardCollectionElements(KDREventsRewardCollectionTemplatesSO templates)
    {
        this.templates = templates;
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.EVENT_BADGES_HEADER);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        FixedColumn.Add(new Row
        {
            Align = Anchor.Centre,
            Children =
            [
                rewardPageLeftArrowButton = Arrow("icons/previous"),
                rewardScreenYearText = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, MinWidth = YearWidth },
                rewardPageRightArrowButton = Arrow("icons/next"),
            ],
        });
        Groups.ColumnWidth = 2 * Metrics.ListWidth + Metrics.ColumnGap; // the tiles are one group, which fills a wide window
        Content =
        [
            rewardScreenTilesContainer = new Grid { Spacing = new(TileGap), Align = Anchor.Top },
            rewardScreenEmptyContainer = new Column
            {
                Align = Anchor.Top, StretchesAcross = false, Spacing = Metrics.GroupGap, Padding = new(0, Metrics.GroupGap),
                Children =
                [
                    new Icon { Art = "icons/trophy", Size = new(EmptyIcon), Tone = Tones.TextSoft.Fade(0.5f) },
                    rewardScreenEmptyText = new Label { Style = Typography.Body, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true },
                ],
            },
        ];
    }

    public KDRTMPButton rewardPageLeftArrowButton { get; }

    public KDRTMPButton rewardPageRightArrowButton { get; }

    /// <summary>In each year, so that the arrows stay where they are while the years pass.</summary>
    protected override bool HasFewRows => mostTilesInYear <= FewTiles;

    /// <summary>That of the newest badge not yet seen, else of the newest one. A badge belongs to the year in which its event began,
    /// which at New Year isn't the present one.</summary>
    /// <param name="entries">The newest first.</param>
    /// <returns>A day of the page's year; null without a badge.</returns>
    public static DateTime? FindPageToOpen(List<KDREventsRewardCollectionData> entries)
    {
        List<KDREventsRewardCollectionData> earned = entries.FindAll(entry => entry.rewardsStatus.IsRewardEarned());
        // Both searches take the first match, so they need the newest first. With a seen badge of
        // January 2025 and an unseen one of December 2024, the page is 2024.
        return (earned.Find(entry => entry.rewardsStatus.IsNewlyEarned()) ?? earned.FirstOrDefault())?.startTime;
    }

    public void SetupRewardPageArrowButtons(Action left, Action right) =>
        (rewardPageLeftArrowButton.Clicked, rewardPageRightArrowButton.Clicked) = (left, right);

    /// <param name="entries">Of all years, earned or not, in the order of the tiles.</param>
    public void SetRewardPageYearShown(int year, List<KDREventsRewardCollectionData> entries)
    {
        scrollRect.Offset = default;
        // Must come before the new entries are queued, as it empties the queue; what still waits
        // from the last page would otherwise turn up on this one.
        ResetAllVisibleRewardCollectionTiles();
        rewardScreenYearText.Text = $"{year}";
        // The present year is always among them, so Min and Max have a value even without entries.
        // Events without an earned badge count too, so the arrows can lead to an empty page.
        int[] years = [KDRDateTime.Now.Year, .. entries.Select(entry => entry.startTime.Year)];
        (rewardPageLeftArrowButton.Interactable, rewardPageRightArrowButton.Interactable) = (years.Min() < year, year < years.Max());

        List<KDREventsRewardCollectionData> earned = entries.FindAll(entry => entry.rewardsStatus.IsRewardEarned());
        foreach (KDREventsRewardCollectionData entry in earned.Where(entry => entry.startTime.Year == year)) waitingForTile.Enqueue(entry);
        // DefaultIfEmpty supplies a 0 where Max would throw on an empty sequence.
        mostTilesInYear = earned.CountBy(entry => entry.startTime.Year).Select(page => page.Value).DefaultIfEmpty().Max();
        FitTiles();
        (rewardScreenTilesContainer.Active, rewardScreenEmptyContainer.Active) = (waitingForTile.Count > 0, waitingForTile.Count == 0);
        rewardScreenEmptyText.Text = KDRLocalization.Get(
            earned.Count == 0 ? LocKey.KDR.EVENTS_EMPTY_BADGE_REWARD_COLLECTION_BODY : LocKey.KDR.WEEKLY_EVENT_NO_BADGES_PAST_YEAR);
    }

    /// <summary>Few badges stand in one row, and are large if that has room for them.</summary>
    public void FitTiles()
    {
        float room = Width - 2 * (Metrics.PanelMargin + Metrics.ScreenSide);
        // Three large tiles need 3 * (768 + 32) - 32 = 2368; with less room they keep the usual
        // size, for which the row is 1600.
        hasLargeTiles = HasFewRows && RowOf(KDREventsRewardCollectionRewardBase.TileSize.X * KDREventsRewardCollectionRewardBase.LargeScale) <= room;
        Vector2 tile = KDREventsRewardCollectionRewardBase.TileSize * (hasLargeTiles ? KDREventsRewardCollectionRewardBase.LargeScale : 1);
        rewardScreenTilesContainer.Cell = tile;
        // Grid and empty text get the same least height, so a year without badges keeps the room
        // of one row.
        rewardScreenTilesContainer.MinHeight = rewardScreenEmptyContainer.MinHeight = mostTilesInYear == 0 ? 0 : tile.Y;
        Body.BestWidth = Math.Max(Metrics.MenuWidth, RowOf(tile.X) + 2 * Metrics.ScreenSide);
        // Tiles that still wait get their size in ShowTile.
        foreach (KDREventsRewardCollectionRewardBase shown in rewardTilesShowing) shown.SetLarge(hasLargeTiles);

        float RowOf(float width) => mostTilesInYear * (width + TileGap) - TileGap;
    }

    public void ResetAllVisibleRewardCollectionTiles()
    {
        foreach (KDREventsRewardCollectionRewardBase tile in rewardTilesShowing) tile.Active = false;
        rewardTilesPool.AddRange(rewardTilesShowing);
        rewardTilesShowing.Clear();
        waitingForTile.Clear();
    }

    protected override void LateUpdate(float seconds)
    {
        // The count is tested first, so no entry is taken from the queue and lost at the limit. A
        // hundred entries need nine frames.
        for (int i = 0; i < TilesInOneFrame && waitingForTile.TryDequeue(out KDREventsRewardCollectionData? entry); i++) ShowTile(entry);
    }

    private void ShowTile(KDREventsRewardCollectionData entry)
    {
        if (templates.GetTemplateForRewardType(entry.rewards) is not { } template)
        {
            KDRLogger.LogErrorFormat("The badge book has no tile for rewards of type {0}.", entry.rewards?.GetType().Name);
            return;
        }
        // The exact type is compared, so a tile of a derived type is no match. For a newly created
        // tile the Remove below finds nothing.
        KDREventsRewardCollectionRewardBase tile = rewardTilesPool.FindLast(spare => spare.GetType() == template.TileType) ?? template.Create();
        rewardTilesPool.Remove(tile);
        // Spare tiles stay in the grid, so this one is put right behind those showing to keep the
        // entries' order.
        rewardScreenTilesContainer.Insert(rewardTilesShowing.Count, tile);
        rewardTilesShowing.Add(tile);
        tile.Active = true;
        tile.SetLarge(hasLargeTiles);
        tile.Init(entry);
    }

    private static KDRTMPButton Arrow(string art) => new FadingButton
    {
        Look = ButtonLook.Quiet, MinHeight = Metrics.QuietButtonHeight, IconOnly = art,
    };
}
