/*
 * Hands avatars and callbacks on to the elements of all layouts, so the choice works the same
 * whichever layout is displayed. The back button and a click on the dimmer both end in
 * OnBackButtonPressed, which a derived class can extend. While the popup is enabled, it also has a
 * say in the frame rate limiter.
 */
namespace Game.Competition;

/// <summary>A popup that answers with an avatar's id. It stores nothing, and its caller dismisses it.</summary>
public abstract class AvatarSelector<T>(Func<T> elements) : PopupController<T>(elements) where T : AvatarCarouselElements
{
    private Action? onBackButtonPressed;

    public override bool backKeyDismissesView => true;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout => layout.backButton.Clicked = OnBackButtonPressed);
    }

    public void LoadWithAvatarDefinitions(IReadOnlyList<KDRAvatarDefinition> avatars) => ForEachLayout(layout => layout.LoadWithAvatarDefinitions(avatars));

    public void SetOnDoneButtonPressed(Action<int>? action) => ForEachLayout(layout => layout.onDoneButtonPressed = action);

    public void SetOnBackButtonPressed(Action? action) => onBackButtonPressed = action;

    public virtual void OnBackButtonPressed() => onBackButtonPressed?.Invoke();

    public override void ViewDismissedByClickingDimmer() => OnBackButtonPressed();

    /// <summary>
    /// Asks only the displayed layout: true while its carousel is dragged or slides by itself.
    /// </summary>
    public bool ShouldBlockFrameRateLimiter() => currentlyDisplayedElement.carousel is { IsDragging: true } or { IsTweening: true };

    /// <summary>
    /// Enabled and Disabled name the same method of the same object, so the two delegates compare
    /// equal.
    /// </summary>
    protected override void Enabled() => KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(ShouldBlockFrameRateLimiter);

    protected override void Disabled() => KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(ShouldBlockFrameRateLimiter);
}
