namespace Game.Customize;

/// <summary>The cells of a grid, which are used again when it is filled anew.</summary>
internal sealed class CustomizeItemPool(Element grid)
{
    private readonly KDRPool<KDRCustomizeItem> viewPool = new(() => grid.Add(new KDRCustomizeItem()));

    /// <summary>In the order in which they are shown.</summary>
    public List<KDRCustomizeItem> activeViews { get; } = [];

    /// <param name="place">Instead of the grid itself.</param>
    public KDRCustomizeItem Fetch(Action<KDRCustomizeItem> onClicked, Element? place = null)
    {
        KDRCustomizeItem cell = viewPool.Fetch();
        activeViews.Add(cell);
        cell.SetParent(place ?? grid);
        cell.MoveToFront();
        (cell.Name, cell.Active, cell.IsLastItemInRow, cell.itemClicked) = ($"CustomizeView_{activeViews.Count}", true, false, onClicked);
        cell.BlocksInput = place is null;
        return cell;
    }

    public KDRCustomizeItem? Find(int? uniqueId) => activeViews.FindLast(cell => uniqueId is not null && cell.Model?.UniqueId == uniqueId);

    public void ReturnAll()
    {
        foreach (KDRCustomizeItem cell in activeViews)
        {
            cell.ResetView();
            (cell.Name, cell.Active, cell.itemClicked, cell.pointedAt) = ("CustomizeView", false, null, null);
            cell.SetParent(grid);
            viewPool.Return(cell);
        }
        activeViews.Clear();
    }
}
