/*
 * Reads and changes the rows of a list menu after AddEntries has filled it. Every layout has its
 * own views, but they share the models, so work on views runs through all layouts and work on
 * models needs only one. Most lookups by ID go through GetAllListViewEntriesForID, and an unknown
 * ID simply does nothing.
 */
namespace Game.UI;

public partial class KDRListViewController
{
    /// <summary>Every row reads its model anew.</summary>
    public void Refresh() => ForEachLayout(elements => elements.Refresh());

    public void RefreshEntry(string id) => ForEachEntryWithID(id, view => view.Refresh());

    /// <summary>
    /// A fresh list, holding one view per layout for an ID that is used once.
    /// </summary>
    public List<KDRListViewEntryBase> GetAllListViewEntriesForID(string id) =>
        [.. GetInstancedLayouts().SelectMany(elements => elements.entryViews).Where(view => view.dataModel?.ID == id)];

    public void ForEachEntryWithID(string id, Action<KDRListViewEntryBase> action)
    {
        foreach (KDRListViewEntryBase view in GetAllListViewEntriesForID(id)) action(view);
    }

    /// <summary>Once for each entry, however many layouts show it.</summary>
    public void ForEachEntryModel(Action<KDRListViewEntryModelBase> action)
    {
        // Init must have run, or there is no first layout. AddEntries populates a view before
        // listing it, hence the model is taken as present.
        foreach (KDRListViewEntryBase view in GetInstancedLayouts()[0].entryViews) action(view.dataModel!);
    }

    public void UpdateEntrySettingName(string id, string name) => ChangeSetting(id, model => model.name = name);

    public void UpdateEntrySettingDescription(string id, string description) => ChangeSetting(id, model => model.description = description);

    /// <summary>Shows or hides an entry.</summary>
    public void ToggleEntrySetting(string id, bool active) => ForEachLayout(elements =>
    {
        // Goes through ToggleEntry instead of setting Active, so that the sections also renew
        // their edges.
        foreach (KDRListViewEntryBase view in elements.entryViews)
            if (view.dataModel?.ID == id) elements.ToggleEntry(view, active);
    });

    /// <summary>
    /// Rows that are not headers are passed over.
    /// </summary>
    public void SetHeaderCollapseState(string headerId, bool collapse) =>
        ForEachEntryWithID(headerId, view => (view as KDRListViewEntryViewHeader)?.SetCollapsibleContainerState(collapse));

    public void CollapseAllHeaders() => SetAllHeadersCollapseState(true);

    public void ExpandAllHeaders() => SetAllHeadersCollapseState(false);

    public void SetAllHeadersCollapseState(bool collapse) => ForEachLayout(elements =>
    {
        foreach (KDRListViewEntryViewHeader header in elements.entryViews.OfType<KDRListViewEntryViewHeader>())
            header.SetCollapsibleContainerState(collapse);
    });

    /// <summary>
    /// With two layouts the change runs twice on the same model, so it must bear repeating, as
    /// assigning a text does. Headers and spacers are skipped, having no setting model.
    /// </summary>
    private void ChangeSetting(string id, Action<KDRListViewEntryModelSettingBase> change) => ForEachEntryWithID(id, view =>
    {
        if (view.dataModel is not KDRListViewEntryModelSettingBase model) return;
        change(model);
        view.Refresh();
    });
}
