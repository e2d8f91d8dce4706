/*
 * Lets other code control the header's two buttons, buttonSettings and buttonDealType: whether
 * they show, react or carry a badge, what a click does and where they stand. The setters go
 * through ForEachLayout, so that the layouts agree whichever is on show. Only GetSettingsButton
 * and SetFloatingButtonPosition work on the displayed layout alone, so a button got from the
 * former belongs to the layout shown at that moment.
 */
namespace Game.Screens;

/// <summary>What the button for the deal in play leads to.</summary>
public enum WinningDealImages { Default, Winning, Daily, Numbered, Local }

/// <summary>
/// The icons stand in the order of the enum's values, the calendar third like Daily, so a value
/// added or moved there needs the same change here.
/// </summary>
public sealed class KDRWinningDealImageBank() : KDRTypedHotSwapImageBank<WinningDealImages>(
    "icons/winning-deal", "icons/leaderboard", "icons/calendar", "icons/numbered-deal", "icons/statistics");

// The features behind the buttons show them when there is something to see.
public partial class KDRHeaderController
{
    public KDREvent onFloatingButtonRepositioned { get; } = new();

    /// <summary>The button of the goals.</summary>
    public RoundButton GetSettingsButton() => currentlyDisplayedElement.buttonSettings;

    public void SetSettingsButtonVisible(bool visible) => ForEachLayout(elements =>
    {
        elements.buttonSettings.Active = visible;
        // Comes after Active is set, so that the positions are worked out with the new visibility.
        elements.UpdateButtonPositions();
    });

    public void SetSettingsButtonCallback(Action? callback) => ForEachLayout(elements => elements.buttonSettings.Clicked = callback);

    public void SetBadgeVisibleForSettingsButton(bool show) => ForEachLayout(elements => ShowBadge(elements.buttonSettings, show));

    public void SetDealTypeButtonVisible(bool visible) => ForEachLayout(elements => elements.buttonDealType.Active = visible);

    public void SetDealTypeButtonCallback(Action? callback) => ForEachLayout(elements => elements.buttonDealType.Clicked = callback);

    public void SetBadgeVisibleForDealTypeButton(bool show) => ForEachLayout(elements => ShowBadge(elements.buttonDealType, show));

    public void SetDealTypeButtonImage(WinningDealImages image) =>
        ForEachLayout(elements => elements.buttonDealType.Art = new KDRWinningDealImageBank()[image]);

    public void SetDealTypeButtonInteraction(bool canInteract) => ForEachLayout(elements => elements.buttonDealType.Interactable = canInteract);

    /// <summary>
    /// Sets both buttons, so it overrides an earlier SetDealTypeButtonInteraction; the later call
    /// wins.
    /// </summary>
    public void SetButtonsInteraction(bool canInteract) =>
        ForEachLayout(elements => elements.buttonSettings.Interactable = elements.buttonDealType.Interactable = canInteract);

    public virtual void HandleHandednessChanged(KDRHandedness handedness) =>
        ForEachLayout(elements => elements.HandleHandednessChanged(handedness));

    public void SwapPortraitButtonPositions() => SwapButtonPositions(KDRLayout.LayoutOrientations.Portrait);

    public void SwapButtonPositions(KDRLayout.LayoutOrientations orientations) =>
        ForEachLayout(elements => elements.SwapButtonPositions(orientations));

    /// <summary>Moves the buttons of a floating header only.</summary>
    public void SetFloatingButtonPosition(Vector2 screenPoint, PivotPreset pivot)
    {
        currentlyDisplayedElement.SetFloatingButtonPosition(screenPoint, pivot);
        // Raised after the move, so that listeners find the buttons in their new place; it comes
        // on each call, moved or not.
        onFloatingButtonRepositioned.Trigger();
    }

    private static void ShowBadge(RoundButton button, bool show)
    {
        // Removing first leaves a single badge when show is true twice running, and is all that
        // hiding needs.
        KDRBadge.Remove(button);
        if (show) KDRBadge.Attach(button);
    }
}
