namespace Game.UI;

/// <summary>What a screen or popup does on the view stack: the hooks do nothing until a subclass needs them.</summary>
public abstract partial class ViewController<T> : KDRMultiLayoutUI<T>, KDRIPresentableUIView, KDRIDimmableView, KDRIFullScreenCover
    where T : KDRMultiLayoutElementBase
{
    protected ViewController(Func<T> elements) : base(elements) { }

    protected ViewController(params KDRLayoutPrefab<T>[] prefabs) : base(prefabs) { }

    public virtual KDRBackgroundDimmer? dimmer => null;

    public virtual bool onlyDimTablet => false;

    /// <summary>Whether a tap beside the view and the back key close it.</summary>
    public virtual bool clickingDimmerDismissesView => false;

    public virtual bool backKeyDismissesView => clickingDimmerDismissesView;

    public virtual void ViewDismissedByClickingDimmer() => Dismiss();

    public virtual void ViewWillBeShown() { }

    public virtual void ViewWasShown() { }

    public virtual void ViewWillBeDismissed() { }

    /// <summary>Destroys the view; override it for one that is shown again.</summary>
    public virtual void ViewWasDismissed() => Destroy();

    public KDRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;

    public Element? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    public bool IsCovering() => currentlyDisplayedElement.isCovering;

    public virtual void Dismiss() => KDRUIManager.instance!.DismissView(this);
}
