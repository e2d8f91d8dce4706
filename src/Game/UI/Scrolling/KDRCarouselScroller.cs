namespace Game.UI;

/// <summary>An endless row or column of cells that comes to rest with one of them in its middle. Only those that are seen exist.</summary>
public partial class KDRCarouselScroller : Element
{
    private readonly List<KDRCarouselScrollerCellView> activeCells = []; // from the left, or from the top
    private readonly Stack<KDRCarouselScrollerCellView> unusedCells = [];
    private int firstPlace; // of the first active cell; places count on beyond both ends of the entries
    private (float Position, float Length)? shown;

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

    public bool IsVertical { get; init; }

    /// <summary>The place that is in the middle, in cells.</summary>
    public float Position { get; private set; }

    /// <summary>The entry that is nearest to the middle.</summary>
    public int CenteredDataIndex => DataIndexAt((int)MathF.Round(Position));

    /// <summary>From one cell to the next.</summary>
    private Vector2 Direction => IsVertical ? -Vector2.UnitY : Vector2.UnitX;

    private float Length => IsVertical ? Height : Width;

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
        Math.Min(1, Math.Abs(Vector2.Dot(ToLocal(element.WorldPosition).AsVector2() - Rect.Centre, Direction)) / (Length / 2));

    protected override void LateUpdate(float seconds)
    {
        MeasureSpeed(seconds);
        if (shown == (Position, Length) || Count == 0 || Length <= 0) return;
        shown = (Position, Length);
        float reach = (Length / CellSize + 1) / 2;
        ShowPlaces((int)MathF.Ceiling(Position - reach), (int)MathF.Floor(Position + reach));
        for (int i = 0; i < activeCells.Count; i++) activeCells[i].AnchoredPosition = Direction * (firstPlace + i - Position) * CellSize;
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
