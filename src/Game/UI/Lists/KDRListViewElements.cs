namespace Game.UI;

/// <summary>What is on a list menu: sections of rows, one row for each entry.</summary>
public sealed class KDRListViewElements : ScreenElements
{
    private readonly List<KDRListViewEntryBase> _entryViews = [];
    private readonly Row resetPlace;
    private Element? attachedHeaderUI;

    public KDRListViewElements() => resetPlace = ContentColumn.Add(new Row
    {
        Active = false, Align = Anchor.Centre, Padding = new(0, 0, 0, Metrics.ScreenMargin),
        Children = [resetButton = new KDRTMPButton { Look = ButtonLook.Red, Art = "icons/reset", PreferredWidth = Metrics.ResetWidth, FlexibleWidth = 0 }],
    });

    public IReadOnlyList<KDRListViewEntryBase> entryViews => _entryViews;

    public KDRTMPButton resetButton { get; }

    public void SetLabelStrings(string title, string doneText)
    {
        titleLabel.Text = title;
        doneButton.Text = doneText;
    }

    public void ConfigureResetButton(string title, Action onClicked)
    {
        resetPlace.Active = true;
        resetButton.Text = title;
        resetButton.Clicked += onClicked;
    }

    /// <summary>Once, right after the menu was created.</summary>
    public void AddEntries(IReadOnlyList<KDRListViewEntryModelBase> models)
    {
        ListSection? section = null;
        foreach (KDRListViewEntryModelBase model in models)
        {
            KDRListViewEntryBase view = model.CreateView();
            var header = view as KDRListViewEntryViewHeader;
            if (header is not null || section is null) section = Groups.Add(new ListSection(header));
            if (header is null) section.AddRow(view);
            view.PopulateWithData(model);
            _entryViews.Add(view);
        }
        BeginsWithTitle = Groups.Children is [ListSection { HasTitle: true }, ..];
        RefreshEdges();
    }

    /// <summary>Every row reads its model anew.</summary>
    public void Refresh()
    {
        foreach (KDRListViewEntryBase view in _entryViews) view.Refresh();
        RefreshEdges();
    }

    public void ToggleEntry(KDRListViewEntryBase view, bool active)
    {
        view.Active = active;
        RefreshEdges();
    }

    public void ResetScrollRect() => scrollRect.Position = new(0, 1);

    /// <summary>Puts something under the title, where it stays while the list scrolls; a second call takes the first one away instead.</summary>
    public void AttachUIAtBottomOfHeader(Element headerUI)
    {
        if (attachedHeaderUI is not null)
        {
            DetatchHeaderUI();
            return;
        }
        attachedHeaderUI = FixedColumn.Add(headerUI);
    }

    /// <summary>It scrolls with them.</summary>
    public void AttachUIAboveEntries(Element element) => ContentColumn.Insert(0, element);

    public void DetatchHeaderUI()
    {
        attachedHeaderUI?.SetParent(null);
        attachedHeaderUI = null;
    }

    // also when a covering screen has left, on which a setting may have changed
    protected override void Enabled() => Refresh();

    private void RefreshEdges()
    {
        foreach (Node group in Groups.Children) ((ListSection)group).RefreshEdges();
    }
}
