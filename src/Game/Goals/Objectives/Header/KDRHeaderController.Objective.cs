/*
 * Gives the header the banner of a level's objective and passes calls on to it. Calls that show,
 * dress or animate the banner go through objectiveHeaderElements, which builds it together with
 * its dimmer on first use. Updates, resets and queries go through the banner field instead and do
 * nothing, or answer false, while there is no banner. The movements run in the banner itself, with
 * the dimmer handed over from here.
 */
using Game.EventArt;
using Game.Goals;

namespace Game.Screens;

// The banner of a level's objective. It is built for the first level that is played.
public partial class KDRHeaderController
{
    private KDRObjectiveHeaderElements? banner;
    private KDRBackgroundDimmer? dimmer;

    public KDRObjectiveHeaderElements objectiveHeaderElements => banner ??= CreateBanner();

    public void ConfigureObjectiveDisplay(KDRObjectiveGoal goal, bool isAchieved) => objectiveHeaderElements.ConfigureObjectiveDisplay(goal, isAchieved);

    public void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal) => banner?.UpdateObjectiveProgressDisplay(goal);

    public void SetObjectiveDisplayAchievedState(bool isAchieved) => banner?.SetObjectiveDisplayAchievedState(isAchieved);

    public void SetObjectiveDecorationImages(EventPicture? left, EventPicture? right) => objectiveHeaderElements.SetObjectiveDecorationImages(left, right);

    public void SetObjectiveDecorationColors(Color left, Color right) => objectiveHeaderElements.SetObjectiveDecorationColors(left, right);

    public void SetObjectiveTheme(KDRObjectiveHeaderTheme theme)
    {
        SetObjectiveDecorationImages(theme.headerDecorationLeft, theme.headerDecorationRight);
        SetObjectiveDecorationColors(theme.leftHeaderDecorationColor, theme.rightHeaderDecorationColor);
        objectiveHeaderElements.Dress(theme);
    }

    public void SetObjectiveContainerVisibility(bool isVisible) => banner?.SetObjectiveContainerVisibility(isVisible);

    public void ResetObjectiveContainerState() => banner?.ResetObjectiveContainerState();

    public void PrepareForObjectiveIntroAnimation() => objectiveHeaderElements.PrepareForObjectiveIntroAnimation();

    public void PlayObjectiveIntroAnimation()
    {
        // The receiver is evaluated before the argument, so even on a first call the banner, and
        // with it the dimmer, exists by the time the field is read.
        objectiveHeaderElements.PlayObjectiveIntroAnimation(dimmer);
        // A completion leaves the dimmer at opacity 0, so the intro has to set it back.
        dimmer!.Opacity = 1;
    }

    /// <summary>The show has darkened the table already; the dimmer only takes clicks.</summary>
    public void PlayObjectiveCompleteAnimation(Action? onComplete)
    {
        objectiveHeaderElements.PlayObjectiveCompleteAnimation(dimmer, onComplete);
        dimmer!.Opacity = 0;
    }

    public void HurryObjectiveAnimation() => banner?.FastForward();

    public void CleanUpObjectiveCompleteAnimation()
    {
        // With callOnComplete false, whoever waits for the end of the celebration isn't called
        // back. The reset that follows also covers a banner on which no animation has run.
        banner?.CleanUpObjectiveAnimationSequence(isUndoCancel: false, callOnComplete: false);
        ResetObjectiveContainerState();
    }

    public bool IsObjectiveHeaderAnimationPlaying() => banner?.IsTweenSequencePlaying() == true;

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        banner?.HandleScreenSizeChanged();
    }

    private KDRObjectiveHeaderElements CreateBanner()
    {
        KDRObjectiveHeaderElements elements = currentlyDisplayedElement.objectiveContainer.Add(new KDRObjectiveHeaderElements());
        // At index 0 the dimmer lies behind the banner's other parts, and as their sibling it
        // moves along when the banner leaves the header.
        elements.Insert(0, dimmer = new KDRBackgroundDimmer { endColor = Tones.Dim });
        return elements;
    }
}
