/*
 * Passes the settings of the box's text field on to its layouts. Setters go through ForEachLayout,
 * while the text is read back from the displayed layout alone.
 */
namespace Game.UI;

public partial class KDRMessageBoxController
{
    public enum ContentType { Any, WholeNumber }

    /// <summary>Adds a listener to every change of the text.</summary>
    public void SetInputField(ContentType contentType, Action<string>? onValueChanged) =>
        ForEachLayout(elements => elements.inputField.Listen(contentType, onValueChanged));

    /// <summary>See <see cref="InputField.Check"/>.</summary>
    public void SetInputFieldCustomValidation(Func<string, int, char, char>? onValidateInput) =>
        ForEachLayout(elements => elements.inputField.field.Check = onValidateInput);

    public void SetInputFieldActive(bool isActive) => ForEachLayout(elements => elements.inputField.Active = isActive);

    /// <summary>
    /// By default a text set from code isn't announced to the listeners; pass true if they must
    /// react, for instance to check it.
    /// </summary>
    public void SetInputFieldText(string text, bool invokeOnValueChanged = false) =>
        ForEachLayout(elements => elements.inputField.SetText(text, invokeOnValueChanged));

    public void SetInputFieldCharacterLimit(int characterLimit) =>
        ForEachLayout(elements => elements.inputField.field.MostCharacters = characterLimit);

    /// <summary>What is wrong with the text; empty when nothing is.</summary>
    public void SetInputErrorText(string text) => ForEachLayout(elements => elements.inputField.Error = text);

    /// <summary>
    /// Separate from the text: SetInputErrorText alone doesn't change whether the error is shown.
    /// </summary>
    public void SetInputErrorTextActive(bool isActive) => ForEachLayout(elements => elements.inputField.ShowsError = isActive);

    /// <summary>
    /// What the player types is read from the layout now on display, so ask while that is the one
    /// he used.
    /// </summary>
    public string GetInputFieldText() => currentlyDisplayedElement.inputField.field.Text;
}
