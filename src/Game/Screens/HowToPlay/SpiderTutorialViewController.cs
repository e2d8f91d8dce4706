/*
 * Runs the tutorial popup and sends its last page's button, its close button and Close through
 * OnCloseButtonPressed, so that they all end in Dismiss.
 */
namespace Game.Screens;

/// <summary>How to play, page by page.</summary>
public sealed class SpiderTutorialViewController() : KDRPaginatedPopupController(() => new SpiderTutorialElements())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetHeader(KDRLocalization.Get(LocKey.KDR.HOW_TO_PLAY));
        ForEachLayout(layout =>
        {
            // The cast holds because the factory above makes SpiderTutorialElements, which derive
            // from TutorialElements.
            layout.presentationParams = Presentations.Explanation;
            ((TutorialElements)layout).SetLastButtonAction(OnCloseButtonPressed);
        });
    }

    /// <summary>As its close button does.</summary>
    public void Close() => OnCloseButtonPressed();

    protected override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        Dismiss();
    }
}
