/*
 * Ties the toast's life to its sound and animation: the sound comes before it appears, the
 * animation starts once it is shown, and a new screen size ends it, since its flight uses
 * positions measured earlier.
 */
namespace Game.Goals;

/// <summary>Announces new goals, and then shows where they are.</summary>
public sealed class KDRNewGoalToastController(bool isGoalButtonInHeader) : KDRToastController(() => new KDRNewGoalToastElement())
{
    private KDRNewGoalToastElement Toast => (KDRNewGoalToastElement)currentlyDisplayedElement;

    public override void ViewWillBeShown() => UISounds.Play(hooks => hooks.newGoalsNotify);

    public override void ViewWasShown() => Toast.StartAnimatingAfterDelay(isGoalButtonInHeader);

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        Toast.CleanUpAnimations();
    }
}
