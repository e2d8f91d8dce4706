/*
 * Fills a paginated popup with the goals tutorial: Init sets the title and makes the last page's
 * button close the popup, and ViewWasShown reports to the goals manager, if there is one, and
 * starts the sample animation.
 */
namespace Game.Goals;

/// <summary>Explains daily goals, the first time they are opened and whenever the player asks.</summary>
public sealed class KDRGoalsTutorialController() : KDRPaginatedPopupController(() => new KDRGoalsTutorialElements())
{
    /// <summary>
    /// The cast holds as long as the factory passed to the base constructor builds this type.
    /// </summary>
    private KDRGoalsTutorialElements Tutorial => (KDRGoalsTutorialElements)currentlyDisplayedElement;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetHeader(KDRLocalization.Get(LocKey.KDR.GOAL_INFO_POPUP_TITLE));
        Tutorial.SetLastButtonAction(OnCloseButtonPressed);
    }

    public void SetGoalDescText(string text) => Tutorial.SetGoalDescText(text);

    public override void ViewWasShown()
    {
        KDRGoalsManager.instance?.OnGoalsTutorialWasShown();
        Tutorial.StartAnimation();
    }
}
