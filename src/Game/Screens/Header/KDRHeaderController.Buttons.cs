namespace Game.Screens;

/// <summary>What the button for the deal in play leads to.</summary>
public enum WinningDealImages { Default, Winning, Daily, Numbered, Local }

// The features behind the buttons show them when there is something to see.
public sealed partial class KDRHeaderController
{
    public void SetSettingsButtonVisible(bool visible) => ForEachLayout(elements => elements.buttonSettings.Active = visible);

    public void SetSettingsButtonCallback(Action? callback) =>
        ForEachLayout(elements => elements.buttonSettings.Clicked = callback);

    public void SetBadgeVisibleForSettingsButton(bool show) => ForEachLayout(elements =>
    {
        if (show) KDRBadge.Attach(elements.buttonSettings);
        else KDRBadge.Remove(elements.buttonSettings);
    });

    public void SetDealTypeButtonVisible(bool visible) => ForEachLayout(elements => elements.buttonDealType.Active = visible);

    public void SetDealTypeButtonCallback(Action? callback) =>
        ForEachLayout(elements => elements.buttonDealType.Clicked = callback);

    public void SetDealTypeButtonImage(WinningDealImages image) => ForEachLayout(elements =>
        elements.buttonDealType.Art = image == WinningDealImages.Daily ? "icons/calendar" : "icons/leaderboard");

    public void HandleHandednessChanged(KDRHandedness handedness) =>
        ForEachLayout(elements => elements.HandleHandednessChanged(handedness));
}
