/*
 * Hands a toast's config to the elements of its layouts and answers questions about presentation
 * from the one currently displayed.
 */
namespace Game.UI;

/// <summary>Shows the toasts of one type, one after the other.</summary>
public class KDRToastController : KDRMultiLayoutUI<KDRToastElement>, KDRIPresentableUIView
{
    public KDRToastController() : this(() => new()) { }

    protected KDRToastController(Func<KDRToastElement> elements) : base(elements) { }

    /// <summary>
    /// Fills each layout's element, not just the displayed one, so that a change of layout finds
    /// the same toast.
    /// </summary>
    public void ConfigToast(KDRToastConfig config) => ForEachLayout(element => element.ConfigToast(config));

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Runs after the base call, so it moves the element that is current once the base has
        // handled the new layout.
        currentlyDisplayedElement.UpdateToastYPosition();
    }

    public virtual void ViewWillBeShown() { }

    public virtual void ViewWasShown() { }

    public virtual void ViewWillBeDismissed() { }

    public virtual void ViewWasDismissed() { }

    public KDRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;

    public Element? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;
}
