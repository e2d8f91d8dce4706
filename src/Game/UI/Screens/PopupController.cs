namespace Game.UI;

/// <summary>What a popup does. It dims the table and is gone for good after its dismissal.</summary>
public abstract class PopupController<T> : KDRMultiLayoutUI<T>, KDRIPresentableUIView, KDRIDimmableView where T : KDRMultiLayoutElementBase
{
    protected PopupController(Func<T> elements) : base(elements) => AddDimmer();

    protected PopupController(params KDRLayoutPrefab<T>[] prefabs) : base(prefabs) => AddDimmer();

    public KDRBackgroundDimmer? dimmer { get; private set; }

    public virtual bool onlyDimTablet => false;

    public virtual bool clickingDimmerDismissesView => false;

    public virtual void ViewDismissedByClickingDimmer() => Dismiss();

    public virtual void ViewWillBeShown() { }

    public virtual void ViewWasShown() { }

    public virtual void ViewWillBeDismissed() { }

    /// <summary>Destroys the popup; override it for one that is shown again.</summary>
    public virtual void ViewWasDismissed() => Destroy();

    public KDRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;

    public Element? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    public void Dismiss() => KDRUIManager.instance!.DismissView(this);

    private void AddDimmer() => dimmer = Add(new KDRBackgroundDimmer { endColor = Tones.Dim });
}
