namespace Game.UI;

/// <summary>Pages that explain something. The last one has a button of its own, which ends the explanation.</summary>
public abstract class TutorialElements(params KDRPaginatedPopupPage[] pages) : KDRPaginatedPopupElements(pages)
{
    public void SetLastButtonAction(Action onClicked) => GetPages()[^1].pageButton.Clicked = () =>
    {
        if (!IsAnimatingNextPage()) onClicked(); // not by a double click on "Next"
    };

    /// <summary>A page's own button stands in the place of Next while the page is shown.</summary>
    protected internal override void UpdateNavigation()
    {
        base.UpdateNavigation();
        if (GetPages().Count == 0) return;
        foreach (KDRPaginatedPopupPage page in GetPages().Where(page => page.pageButtonLabelText.Length > 0))
        {
            page.pageButton.SetParent(nextButton.Parent);
            page.pageButton.Anchor = Anchor.Fill;
            (page.pageButton.Look, page.pageButton.Active) = (nextButton.Look, page == GetDisplayedPage());
        }
        SetNextButtonActive(GetDisplayedPage().pageButtonLabelText.Length == 0);
    }
}
