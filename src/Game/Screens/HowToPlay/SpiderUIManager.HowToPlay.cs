/*
 * Opens the tutorial on a chosen page, and finds it again by looking at the topmost view only.
 */
namespace Game.Screens;

public partial class SpiderUIManager
{
    /// <summary>Explains the rules, from the given page on.</summary>
    public SpiderTutorialViewController ShowTutorialView(int startPageNumber = 0)
    {
        SpiderTutorialViewController view = InstantiateMultiLayoutUI(() => new SpiderTutorialViewController());
        view.ShowPage(startPageNumber);
        ShowView(view);
        return view;
    }

    public bool IsTutorialViewShowing() => GetTopmostUI() is SpiderTutorialViewController;

    /// <summary>
    /// Does nothing when another view lies on top, even if the tutorial is open below it.
    /// </summary>
    public void DismissTutorialView() => (GetTopmostUI() as SpiderTutorialViewController)?.Close();
}
