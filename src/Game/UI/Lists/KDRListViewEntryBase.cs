namespace Game.UI;

/// <summary>Shows one entry of a list menu. Views never store a setting themselves.</summary>
public abstract class KDRListViewEntryBase : Element
{
    public KDRListViewEntryModelBase? dataModel { get; private set; }

    public virtual void PopulateWithData(KDRListViewEntryModelBase model) => dataModel = model;

    /// <summary>Reads the model anew.</summary>
    public void Refresh()
    {
        if (dataModel is not null) PopulateWithData(dataModel);
    }

    /// <summary>0 shows a dot.</summary>
    public virtual void AddBadgeToButton(int count) { }

    public virtual void RemoveBadgeFromButton() { }

    /// <summary>Its place among the rows of the section that are seen.</summary>
    internal virtual void ShowPlace(bool isFirst, bool isLast) { }
}

public sealed class KDRListViewEntryViewSpacer : KDRListViewEntryBase
{
    public KDRListViewEntryViewSpacer() => PreferredHeight = Metrics.RowGap;
}
