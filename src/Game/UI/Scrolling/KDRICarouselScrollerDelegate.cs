namespace Game.UI;

/// <summary>What a <see cref="KDRCarouselScroller"/> shows.</summary>
public interface KDRICarouselScrollerDelegate
{
    int GetNumberOfCells();

    /// <summary>From the middle of a cell to that of the next one.</summary>
    float GetCellViewSize();

    /// <summary>Shows an entry in a cell that has shown another one, or in a new one when there is none.</summary>
    KDRCarouselScrollerCellView GetCellView(KDRCarouselScrollerCellView? unused, int dataIndex);

    /// <param name="distance">From 0 in the carousel's middle to 1 at its edge.</param>
    /// <param name="cellIndex">Counts the cells that are seen, from the left or the top.</param>
    void DecorateCellView(KDRCarouselScroller scroller, KDRCarouselScrollerCellView cellView, float distance, int dataIndex, int cellIndex);
}

public class KDRCarouselScrollerCellView : Element
{
    /// <summary>Of the entry that it shows.</summary>
    public int dataIndex { get; internal set; }
}
