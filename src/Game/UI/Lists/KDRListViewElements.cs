namespace Game.UI;

/// <summary>What is on a list menu: sections of rows, one row for each entry.</summary>
public sealed class KDRListViewElements : ScreenElements
{
    private readonly List<KDRListViewEntryBase> _entryViews = [];
    private Element? attachedHeaderUI;

    public KDRListViewElements()
    {
        resetButton = new KDRTMPButton
        {
            Active = false, Look = ButtonLook.Red, Art = "icons/reset", PreferredWidth = Metrics.ResetWidth, FlexibleWidth = 0,
        };
    }

    public IReadOnlyList<KDRListViewEntryBase> entryViews => _entryViews;

    public KDRTMPButton resetButton { get; }

    public void SetLabelStrings(string title, string doneText)
    {
        titleLabel.Text = title;
        doneButton.Text = doneText;
    }

    public void ConfigureResetButton(string title, Action onClicked)
    {
        resetButton.Active = true;
        resetButton.Text = title;
        resetButton.Clicked += onClicked;
    }

    /// <summary>Once, right after the menu was created.</summary>
    public void AddEntries(IReadOnlyList<KDRListViewEntryModelBase> models)
    {
        KDRListViewCollabsibleContainer? section = null;
        foreach (KDRListViewEntryModelBase model in models)
        {
            KDRListViewEntryBase view = model.CreateView();
            view.PopulateWithData(model);
            _entryViews.Add(view);
            if (view is KDRListViewEntryViewHeader header)
            {
                ContentColumn.Add(header);
                section = header.collabsibleContainer = ContentColumn.Add(new KDRListViewCollabsibleContainer());
            }
            else
            {
                section ??= ContentColumn.Add(new KDRListViewCollabsibleContainer());
                section.AddRow(view);
            }
        }
        ContentColumn.Add(new Element { PreferredHeight = Metrics.ScreenMargin });
        ContentColumn.Add(new Row { Align = Anchor.Centre, Children = [resetButton] });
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
        foreach (Node child in ContentColumn.Children) (child as KDRListViewCollabsibleContainer)?.RefreshEdges();
    }
}
