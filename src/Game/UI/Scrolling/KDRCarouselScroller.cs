namespace Game.UI;

/// <summary>An endless row of cells that comes to rest with one of them in its middle. Only those that are seen exist.</summary>
public partial class KDRCarouselScroller : Element
{
    private readonly List<KDRCarouselScrollerCellView> activeCells = []; // from the left
    private readonly Stack<KDRCarouselScrollerCellView> unusedCells = [];
    private int firstPlace; // of the first active cell; places count on beyond both ends of the entries
    private (float Position, float Width)? shown;

    public KDRCarouselScroller() => (Clips, TakesInput) = (true, true);

    public KDRICarouselScrollerDelegate? carouselDelegate
    {
        get;
        set
        {
            field = value;
            RefreshActiveCells();
        }
    }

    /// <summary>The place that is in the middle, in cells.</summary>
    public float Position { get; private set; }

    /// <summary>The entry that is nearest to the middle.</summary>
    public int CenteredDataIndex => DataIndexAt((int)MathF.Round(Position));

    private int Count => carouselDelegate?.GetNumberOfCells() ?? 0;

    private float CellSize => Math.Max(1, carouselDelegate?.GetCellViewSize() ?? 0);

    /// <summary>Fills all cells anew, after the entries have changed.</summary>
    public void RefreshActiveCells()
    {
        while (activeCells.Count > 0) PutAside(0);
        shown = null;
    }

    public virtual void DecorateActiveCells()
    {
        for (int i = 0; i < activeCells.Count; i++)
            carouselDelegate?.DecorateCellView(this, activeCells[i], CalculateElementDistance(activeCells[i]), activeCells[i].dataIndex, i);
    }

    /// <summary>From 0 in the middle to 1 at the edge and beyond.</summary>
    public virtual float CalculateElementDistance(Node element) =>
        Math.Min(1, Math.Abs(ToLocal(element.WorldPosition).X - Rect.Centre.X) / (Width / 2));

    protected override void LateUpdate(float seconds)
    {
        MeasureSpeed(seconds);
        if (shown == (Position, Width) || Count == 0 || Width <= 0) return;
        shown = (Position, Width);
        float reach = (Width / CellSize + 1) / 2;
        ShowPlaces((int)MathF.Ceiling(Position - reach), (int)MathF.Floor(Position + reach));
        for (int i = 0; i < activeCells.Count; i++) activeCells[i].AnchoredPosition = new((firstPlace + i - Position) * CellSize, 0);
        DecorateActiveCells();
    }

    private void ShowPlaces(int first, int last)
    {
        for (; activeCells.Count > 0 && firstPlace < first; firstPlace++) PutAside(0);
        while (activeCells.Count > 0 && firstPlace + activeCells.Count - 1 > last) PutAside(activeCells.Count - 1);
        if (activeCells.Count == 0) firstPlace = first;
        while (firstPlace > first) activeCells.Insert(0, FetchCell(--firstPlace));
        while (firstPlace + activeCells.Count <= last) activeCells.Add(FetchCell(firstPlace + activeCells.Count));
    }

    private KDRCarouselScrollerCellView FetchCell(int place)
    {
        unusedCells.TryPop(out KDRCarouselScrollerCellView? unused);
        KDRCarouselScrollerCellView cell = Add(carouselDelegate!.GetCellView(unused, DataIndexAt(place)));
        (cell.dataIndex, cell.Active) = (DataIndexAt(place), true);
        return cell;
    }

    private void PutAside(int cellIndex)
    {
        activeCells[cellIndex].Active = false;
        unusedCells.Push(activeCells[cellIndex]);
        activeCells.RemoveAt(cellIndex);
    }

    private int DataIndexAt(int place) => Count == 0 ? 0 : (place % Count + Count) % Count;
}
