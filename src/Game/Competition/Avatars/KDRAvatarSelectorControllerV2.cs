/*
 * Passes texts, the edit button's state and its action to all layouts, and puts their carousels on
 * the caller's starting avatar when the popup is about to be shown. Load the avatars and call
 * SetData before that, because the jump wraps the index by the number of avatars loaded.
 */
namespace Game.Competition;

/// <summary>The selector that also shows the player's name. Its caller says on which avatar it opens.</summary>
public class KDRAvatarSelectorControllerV2() : AvatarSelector<KDRAvatarSelectorElementsV2>(() => new())
{
    private int? startingDataIndex;

    public void SetData(int startIndex) => startingDataIndex = startIndex;

    public void SetTitleText(string text) => ForEachLayout(layout => layout.titleText.Text = text);

    public void SetHeaderText(string text) => ForEachLayout(layout => layout.headerText.Text = text);

    public void SetEditNameText(string nickname) => ForEachLayout(layout => layout.editNameText.Text = nickname);

    public void SetEditNameVisible(bool visible) => ForEachLayout(layout => layout.editNameContainer.Active = visible);

    /// <summary>The name stays, without its button.</summary>
    public void DisablePlayerNameEditBox() => ForEachLayout(layout => layout.editNameButton.Active = false);

    public void SetOnEditNameButtonPressed(Action? action) => ForEachLayout(layout => layout.editNameButton.Clicked = action);

    public override void ViewWillBeShown()
    {
        // A forgotten SetData is only logged, and the selector opens on index 0. The jump is made
        // at each showing, so an earlier scroll position is not kept.
        if (startingDataIndex is null) KDRLogger.LogError("Avatar Selector Controller (v2) was shown before SetData() was called");
        ForEachLayout(layout => layout.JumpToDataIndex(startingDataIndex ?? 0));
    }
}
