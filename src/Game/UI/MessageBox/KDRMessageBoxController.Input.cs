namespace Game.UI;

public sealed partial class KDRMessageBoxController
{
    public enum ContentType { Any, WholeNumber }

    /// <summary>Shows a line to write in; every change is reported.</summary>
    public void SetInputField(ContentType contentType, Action<string>? onValueChanged) => ForEachLayout(elements =>
    {
        InputField field = elements.input.field;
        elements.input.Active = true;
        if (contentType == ContentType.WholeNumber) field.Check = InputField.WholeNumber;
        field.Changed = text =>
        {
            ForEachLayout(other => other.input.field.SetSilently(text));
            onValueChanged?.Invoke(text);
        };
    });

    public void SetInputFieldActive(bool argIsActive) => ForEachLayout(elements => elements.input.Active = argIsActive);

    public void SetInputFieldText(string text, bool invokeOnValueChanged = false) => ForEachLayout(elements =>
    {
        if (invokeOnValueChanged) elements.input.field.Text = text;
        else elements.input.field.SetSilently(text);
    });

    public void SetInputFieldCharacterLimit(int characterLimit) =>
        ForEachLayout(elements => elements.input.field.MostCharacters = characterLimit);

    /// <summary>What is wrong with the text; empty when nothing is.</summary>
    public void SetInputErrorText(string text) => ForEachLayout(elements => elements.input.Error = text);

    public string GetInputFieldText() => currentlyDisplayedElement.input.field.Text;
}
