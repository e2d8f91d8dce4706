namespace Game.Screens;

/// <summary>How to play, page by page.</summary>
public sealed class SpiderTutorialViewController() : KDRPaginatedPopupController(() => new SpiderTutorialElements())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        dimmer.tweenDuration = Motion.ExplanationOut;
        SetHeader(KDRLocalization.Get(LocKey.KDR.HOW_TO_PLAY));
        ForEachLayout<SpiderTutorialElements>(layout =>
        {
            layout.presentationParams = Presentations.Explanation;
            layout.nextButton.Clicked = () =>
            {
                if (!layout.IsLastPage) OnNextButtonPressed();
                else if (!layout.IsAnimatingNextPage()) OnCloseButtonPressed(); // not by a double click on "Next"
            };
        });
    }

    protected override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        Dismiss();
    }
}
