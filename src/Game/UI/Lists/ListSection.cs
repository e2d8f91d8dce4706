namespace Game.UI;

/// <summary>A group of rows, with a title where it has one.</summary>
public sealed class ListSection : Column
{
    private readonly KDRListViewEntryViewHeader? header;
    private readonly KDRListViewCollabsibleContainer rows;

    public ListSection(KDRListViewEntryViewHeader? header = null)
    {
        this.header = header;
        if (header is not null) Add(header);
        rows = Add(new KDRListViewCollabsibleContainer());
        header?.collabsibleContainer = rows;
    }

    public bool HasTitle => header is not null;

    /// <summary>Also while it is folded.</summary>
    public float OpenHeight => (header?.WishOn(1).Preferred ?? 0) + rows.OpenHeight;

    public void AddRow(KDRListViewEntryBase row) => rows.AddRow(row);

    /// <summary>Must follow every change of which rows are seen.</summary>
    public void RefreshEdges() => rows.RefreshEdges();
}
