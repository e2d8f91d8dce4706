namespace Game.UI;

public sealed partial class KDRListViewController
{
    /// <summary>Every row reads its model anew.</summary>
    public void Refresh() => ForEachLayout(elements => elements.Refresh());

    public void RefreshEntry(string id) => ForEachEntryWithID(id, view => view.Refresh());

    public List<KDRListViewEntryBase> GetAllListViewEntriesForID(string id) =>
        [.. GetInstancedLayouts().SelectMany(elements => elements.entryViews).Where(view => view.dataModel?.ID == id)];

    public void ForEachEntryWithID(string id, Action<KDRListViewEntryBase> action)
    {
        foreach (KDRListViewEntryBase view in GetAllListViewEntriesForID(id)) action(view);
    }

    /// <summary>Once for each entry, however many layouts show it.</summary>
    public void ForEachEntryModel(Action<KDRListViewEntryModelBase> action)
    {
        foreach (KDRListViewEntryBase view in GetInstancedLayouts()[0].entryViews) action(view.dataModel!);
    }

    /// <summary>Shows or hides an entry.</summary>
    public void ToggleEntrySetting(string id, bool active) => ForEachLayout(elements =>
    {
        foreach (KDRListViewEntryBase view in elements.entryViews)
            if (view.dataModel?.ID == id) elements.ToggleEntry(view, active);
    });

    public void SetHeaderCollapseState(string headerId, bool collapse) =>
        ForEachEntryWithID(headerId, view => (view as KDRListViewEntryViewHeader)?.SetCollapsibleContainerState(collapse));
}
