namespace Game.UI;

/// <summary>Owns the view stack: every screen, popup and menu over the table is shown with <see cref="ShowView"/> and
/// leaves with <see cref="DismissView"/>. It also fits the interface to the window.</summary>
public abstract partial class KDRUIManagerBase<T> : KDRSingletonManagerBehaviour<T> where T : KDRUIManagerBase<T>
{
    // canvases are drawn in this order, with the table's camera below them and cameras of order 0 between the last two
    private const int BackgroundOrder = -20, RootOrder = -10, OverlayOrder = 10;

    private readonly List<KDRIPresentableUIView> displayedViews = [];

    protected KDRUIManagerBase()
    {
        UIBackgroundCanvas = Add(new Canvas { Name = "Background canvas", Order = BackgroundOrder });
        uiRoot = Add(new Canvas { Name = "Root canvas", Order = RootOrder });
        overlayCanvas = Add(new Canvas { Name = "Overlay canvas", Order = OverlayOrder });
        sharedBackgroundDimmer = uiRoot.Add(new KDRBackgroundDimmerShared { Name = "Shared dimmer" });
        CheckCurrentLayout();
    }

    /// <summary>Behind all screens.</summary>
    public Canvas UIBackgroundCanvas { get; }

    /// <summary>Screens are created below it.</summary>
    public Canvas uiRoot { get; }

    /// <summary>Above everything.</summary>
    public Canvas overlayCanvas { get; }

    public KDRBackgroundDimmerShared sharedBackgroundDimmer { get; }

    /// <summary>Pieces that a covering view hides, though they are not on the stack.</summary>
    public HashSet<KDRIPersistentUI> persistentViews { get; } = [];

    /// <summary>After every finished dismissal.</summary>
    public KDREvent OnViewDismissed { get; } = new();

    public bool IsViewDisplayed() => displayedViews.Count > 0;

    /// <summary>On the stack and not leaving.</summary>
    public bool IsViewDisplayed(KDRIPresentableUIView view) => displayedViews.Contains(view) && !IsLeaving(view);

    /// <summary>Of exactly this class, leaving views included.</summary>
    public bool IsViewTypeDisplayed(Type type) => displayedViews.Exists(view => view.GetType() == type);

    /// <summary>Leaving views included.</summary>
    public KDRIPresentableUIView? GetTopmostUI() => displayedViews.LastOrDefault();

    public KDRIPresentableUIView? GetTopDisplayedView() => displayedViews.FindLast(view => !IsLeaving(view));

    public KDRIDealPreferenceUI? GetTopmostDealPreferenceUI() => displayedViews.OfType<KDRIDealPreferenceUI>().LastOrDefault();

    /// <summary>The lowest view of this class that is not leaving.</summary>
    public V? GetShowingUI<V>() where V : class
    {
        foreach (KDRIPresentableUIView view in displayedViews) // some ask in every frame
            if (view is V wanted && !IsLeaving(view)) return wanted;
        return null;
    }

    public bool IsShowingUI<V>() where V : class => GetShowingUI<V>() is not null;

    public bool WillAnyViewBeShowing() => displayedViews.Exists(view => !IsLeaving(view));

    /// <summary>Moves something above everything; it keeps its place within the canvas.</summary>
    public void MoveUIToOverlayCanvas(Node element) => element.SetParent(overlayCanvas);

    public void SetSharedDimmerViewActive(bool active) => sharedBackgroundDimmer.Active = active;

    public virtual void HandleHandednessChanged(KDRHandedness handedness)
    {
        HandleScreenResize();
        for (int i = 0; i < displayedViews.Count; i++)
            (displayedViews[i] as KDRIHandednessChangedHandler)?.HandleHandednessChanged(handedness);
    }
}
