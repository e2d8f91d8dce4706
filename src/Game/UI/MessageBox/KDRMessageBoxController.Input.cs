namespace Game.UI;

public partial class KDRMessageBoxController
{
    public enum ContentType { Any, WholeNumber }

    /// <summary>Shows a line to write in; every change is reported.</summary>
    public void SetInputField(ContentType contentType, Action<string>? onValueChanged) => ForEachLayout(elements =>
    {
        InputField field = elements.inputField.field;
        elements.inputField.Active = true;
        if (contentType == ContentType.WholeNumber) field.Check = InputField.WholeNumber;
        field.Changed = text =>
        {
            ForEachLayout(other => other.inputField.field.SetSilently(text));
            onValueChanged?.Invoke(text);
        };
    });

    public void SetInputFieldActive(bool argIsActive) => ForEachLayout(elements => elements.inputField.Active = argIsActive);

    public void SetInputFieldText(string text, bool invokeOnValueChanged = false) => ForEachLayout(elements =>
    {
        if (invokeOnValueChanged) elements.inputField.field.Text = text;
        else elements.inputField.field.SetSilently(text);
    });

    public void SetInputFieldCharacterLimit(int characterLimit) =>
        ForEachLayout(elements => elements.inputField.field.MostCharacters = characterLimit);

    /// <summary>What is wrong with the text; empty when nothing is.</summary>
    public void SetInputErrorText(string text) => ForEachLayout(elements => elements.inputField.Error = text);

    public string GetInputFieldText() => currentlyDisplayedElement.inputField.field.Text;
}
