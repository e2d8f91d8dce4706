namespace Game.Screens;

/// <summary>From here the player chooses the next game. The menu knows only its buttons; the game says what they do.</summary>
public sealed class KDRPlayMenuController() : PopupController<KDRPlayMenuElements>(() => new())
{
    public override bool clickingDimmerDismissesView => true;

    public void SetPlayMenuButtonVisible(PlayMenuButtons id, bool visible) =>
        ForEachLayout(layout => layout.GetPlayMenuButton(id).Active = visible);

    public void SetPlayMenuButtonCallback(PlayMenuButtons id, Action callback) =>
        ForEachLayout(layout => layout.GetPlayMenuButton(id).Clicked = callback);

    /// <summary>The choice among all numbers of suits, from 1 on.</summary>
    public void SetSuitsChoice(IReadOnlyList<string> texts, int chosen, Action<int> onChosen) => ForEachLayout(layout =>
    {
        layout.suitsChoice.Populate(texts, chosen - 1);
        layout.suitsChoice.onSelectionChanged = index => onChosen(index + 1);
    });

    /// <summary>The same as the close button.</summary>
    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.closeButton.Clicked?.Invoke();
}
