namespace Game.UI;

/// <summary>A popup of which one page is seen at a time: turned by its buttons, by a swipe or by code.</summary>
public abstract class KDRPaginatedPopupController(Func<KDRPaginatedPopupElements> elements)
    : PopupController<KDRPaginatedPopupElements>(elements)
{
    private Action? onCloseButtonPressed, onNextButtonPressed, onPrevButtonPressed;

    public override bool clickingDimmerDismissesView => CanBeDismissed();

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout =>
        {
            layout.closeButton.Clicked = OnCloseButtonPressed;
            layout.nextButton.Clicked = layout.onNextAction = OnNextButtonPressed;
            layout.prevButton.Clicked = layout.onPreviousAction = OnPreviousButtonPressed;
        });
    }

    public void SetHeader(string headerText) => ForEachLayout(layout => layout.header.Text = headerText);

    /// <summary>Adds a listener. The popup doesn't dismiss itself: one of them does it.</summary>
    public void SetOnCloseButtonPressed(Action onClose) => onCloseButtonPressed += onClose;

    /// <summary>After each turn forwards; replaces the listener before.</summary>
    public void SetOnNextButtonPressed(Action? onNext) => onNextButtonPressed = onNext;

    public void SetOnPreviousButtonPressed(Action? onPrev) => onPrevButtonPressed = onPrev;

    /// <summary>While it is off, nothing else closes the popup either.</summary>
    public virtual void SetCloseButtonInteractable(bool interactable) => ForEachLayout(layout => layout.SetCloseButtonInteractable(interactable));

    public void ShowPage(int pageIndex) => ForEachLayout(layout => layout.ShowPage(pageIndex));

    public int GetCurrentPageIndex() => currentlyDisplayedElement.currentPageIndex;

    public int GetPageCount() => currentlyDisplayedElement.GetPages().Count;

    public bool CanBeDismissed() => currentlyDisplayedElement.closeButton.Interactable;

    public override void ViewDismissedByClickingDimmer() => OnCloseButtonPressed();

    protected virtual void OnCloseButtonPressed()
    {
        if (CanBeDismissed()) onCloseButtonPressed?.Invoke();
    }

    protected virtual void OnNextButtonPressed() => Turn(static layout => layout.ShowNextPage(), onNextButtonPressed);

    protected virtual void OnPreviousButtonPressed() => Turn(static layout => layout.ShowPreviousPage(), onPrevButtonPressed);

    private void Turn(Action<KDRPaginatedPopupElements> turn, Action? then)
    {
        if (currentlyDisplayedElement.IsAnimatingNextPage()) return;
        ForEachLayout(turn);
        then?.Invoke();
        UISounds.Play(hooks => hooks.defaultButtonTapSound);
    }
}
