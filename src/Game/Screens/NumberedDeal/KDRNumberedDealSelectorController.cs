/*
 * Passes texts, listeners and states from the caller to the popup that asks for a deal number.
 * Setters write to every layout, so that a change of layout keeps what was set, while focus and
 * reading concern only the layout on display.
 */
namespace Game.Screens;

/// <summary>Asks for the number of a deal. It has no rules of its own: its caller checks the text and deals.</summary>
public class KDRNumberedDealSelectorController() : PopupController<KDRNumberedDealSelectorElements>(() => new())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        // Cancel dismisses the popup without any help from the caller.
        SetCancelButtonListener(HandleButtonCancelClicked);
    }

    public override void ViewWasShown() => currentlyDisplayedElement.inputField.field.Focus();

    public void SetBodyText(string text) => ForEachLayout(layout => layout.windowTextString.Text = text);

    public void UpdateSolvedDealTMPValueText(string text) => ForEachLayout(layout => layout.textSolvedDealsValues.Text = text);

    /// <summary>Earlier listeners stay, here and for Cancel.</summary>
    public void SetDealButtonListener(Action action) => ForEachLayout(layout => layout.buttonDeal.Clicked += action);

    /// <summary>
    /// Adds to the dismissal registered in Init, so an action passed in later runs after Dismiss
    /// has been called.
    /// </summary>
    public void SetCancelButtonListener(Action action) => ForEachLayout(layout => layout.buttonCancel.Clicked += action);

    public void HandleButtonCancelClicked() => Dismiss();

    public void SetDealButtonInteractable(bool interactable) => ForEachLayout(layout => layout.buttonDeal.Interactable = interactable);

    /// <summary>
    /// The listener is handed to the field of each layout, not just the one on display.
    /// </summary>
    public void SetInputField(KDRMessageBoxController.ContentType contentType, Action<string>? onValueChanged) =>
        ForEachLayout(layout => layout.inputField.Listen(contentType, onValueChanged));

    public void SetInputFieldActive(bool active) => ForEachLayout(layout => layout.inputField.Active = active);

    public void SetInputFieldText(string text, bool invokeOnValueChanged = false) =>
        ForEachLayout(layout => layout.inputField.SetText(text, invokeOnValueChanged));

    /// <summary>
    /// Returns the text as it stands, without checking that it is a number.
    /// </summary>
    public string GetInputFieldText() => currentlyDisplayedElement.inputField.field.Text;

    public void SetInputFieldCharacterLimit(int limit) => ForEachLayout(layout => layout.inputField.field.MostCharacters = limit);

    /// <summary>
    /// Shows or hides the message only; the Deal button has to be disabled separately, through
    /// SetDealButtonInteractable.
    /// </summary>
    public void SetInputErrorTextActive(bool active) => ForEachLayout(layout => layout.inputField.ShowsError = active);
}
