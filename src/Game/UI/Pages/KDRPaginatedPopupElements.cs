namespace Game.UI;

/// <summary>What is on a popup with pages. A subclass hands over its pages:
/// <code>
/// public sealed class RulesElements() : KDRPaginatedPopupElements(
///     new() { pageText = "Cards go in order, from king to ace." },
///     new() { pageText = "A whole run of one suit leaves the table.", Picture = new CardPicture("s13", width: 188) });
/// </code></summary>
public partial class KDRPaginatedPopupElements : PanelElements
{
    private readonly PageDots dots;
    private readonly IReadOnlyList<KDRPaginatedPopupPage> pages;

    public KDRPaginatedPopupElements(params KDRPaginatedPopupPage[] pages)
    {
        this.pages = pages;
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
                new PageStack { TakesInput = true, Dragged = OnDrag, DragEnded = _ => pageTurnedViaDrag = false, Children = pages },
                new Row
                {
                    Align = Anchor.Centre, Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        prevButton = new KDRTMPButton { IconOnly = "icons/previous", Look = ButtonLook.Quiet },
                        dots = new PageDots { FlexibleWidth = 1 },
                        nextButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.NEXT), Look = ButtonLook.Green },
                    ],
                },
            ],
        };
        ShowPage(0);
    }

    public Label header { get; }
    public KDRButton closeButton { get; }
    public KDRTMPButton prevButton { get; }
    public KDRTMPButton nextButton { get; }

    public IReadOnlyList<KDRPaginatedPopupPage> GetPages() => pages;

    public int currentPageIndex { get; private set; }

    public KDRPaginatedPopupPage GetDisplayedPage() => pages[currentPageIndex];

    /// <summary>At once; nothing for a page that doesn't exist.</summary>
    public void ShowPage(int argPageIndex)
    {
        if (argPageIndex < 0 || argPageIndex >= pages.Count) return;
        FinishFades();
        currentPageIndex = argPageIndex;
        for (int i = 0; i < pages.Count; i++) (pages[i].Active, pages[i].Opacity) = (i == argPageIndex, 1);
        UpdateNavigation();
    }

    protected internal virtual void UpdateNavigation()
    {
        dots.Show(currentPageIndex, pages.Count);
        prevButton.Interactable = currentPageIndex > 0;
        prevButton.Opacity = currentPageIndex > 0 ? 1 : 0; // its place stays, so that the dots don't move
        nextButton.Interactable = currentPageIndex < pages.Count - 1;
    }
}
