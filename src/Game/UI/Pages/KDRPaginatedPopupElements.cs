namespace Game.UI;

/// <summary>What is on a popup with pages. A subclass hands over its pages:
/// <code>
/// public sealed class RulesElements() : KDRPaginatedPopupElements(
///     new() { pageText = "Cards go in order, from king to ace." },
///     new() { pageText = "A whole run of one suit leaves the table.", Picture = new CardPicture("s13", width: 188) });
/// </code></summary>
public partial class KDRPaginatedPopupElements : PanelElements
{
    // more pages are counted in figures
    private const int MostDots = 8;

    private readonly PageDots dots;
    private readonly Label pageCount;
    private readonly SharedPlace pageStack;
    private IReadOnlyList<KDRPaginatedPopupPage> pages = [];

    public KDRPaginatedPopupElements(params KDRPaginatedPopupPage[] pages)
    {
        Panel = new()
        {
            Spacing = Metrics.GroupGap,
            Children =
            [
                header = new Label
                {
                    Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Margins = new(Metrics.QuietButtonHeight, 0),
                },
                closeButton = new CloseButton(),
                pageStack = new SharedPlace { TakesInput = true, Dragged = OnDrag, DragEnded = _ => pageTurnedViaDrag = false },
                new Row
                {
                    Align = Anchor.Centre, Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        prevButton = new KDRTMPButton { IconOnly = "icons/previous", Look = ButtonLook.Quiet },
                        new Element { FlexibleWidth = 1 },
                        new SharedPlace
                        {
                            Children =
                            [
                                nextButton = new KDRTMPButton { Anchor = Anchor.Fill, Text = KDRLocalization.Get(LocKey.KDR.NEXT), Look = ButtonLook.Green },
                            ],
                        },
                        dots = new PageDots { IgnoresLayout = true, FitsWidth = true, FitsHeight = true },
                        pageCount = new Label { IgnoresLayout = true, Style = Typography.RowValue, Tone = Tones.TextSoft },
                    ],
                },
            ],
        };
        SetPages(pages);
    }

    public Label header { get; }
    public KDRButton closeButton { get; }
    public KDRTMPButton prevButton { get; }
    public KDRTMPButton nextButton { get; }

    public IReadOnlyList<KDRPaginatedPopupPage> GetPages() => pages;

    public int currentPageIndex { get; private set; }

    public KDRPaginatedPopupPage GetDisplayedPage() => pages[currentPageIndex];

    /// <summary>Begins again with the first one. Pages that are no longer among them are destroyed.</summary>
    public void SetPages(IReadOnlyList<KDRPaginatedPopupPage> pages)
    {
        foreach (KDRPaginatedPopupPage gone in this.pages.Except(pages)) gone.DestroyNow();
        this.pages = pages;
        foreach (KDRPaginatedPopupPage page in this.pages) pageStack.Add(page);
        ShowPage(0);
    }

    public void SetCloseButtonInteractable(bool interactable) => closeButton.Interactable = interactable;

    public void SetPrevButtonActive(bool active) => prevButton.Active = active;

    public void SetNextButtonActive(bool active) => nextButton.Active = active;

    /// <summary>At once; nothing for a page that doesn't exist.</summary>
    public virtual void ShowPage(int pageIndex)
    {
        if (pageIndex < 0 || pageIndex >= pages.Count) return;
        turnEnds = 0;
        currentPageIndex = pageIndex;
        for (int i = 0; i < pages.Count; i++) pages[i].Active = i == pageIndex;
        UpdateNavigation();
    }

    protected internal virtual void UpdateNavigation()
    {
        (dots.Active, pageCount.Active) = (pages.Count <= MostDots, pages.Count > MostDots);
        pageCount.Text = KDRLocalization.Get(LocKey.KDR.PAGE_COUNT, currentPageIndex + 1, pages.Count);
        dots.Show(currentPageIndex, pages.Count);
        prevButton.Interactable = currentPageIndex > 0;
        prevButton.Opacity = currentPageIndex > 0 ? 1 : 0; // its place stays, so that the dots don't move
        nextButton.Interactable = currentPageIndex < pages.Count - 1;
    }
}
