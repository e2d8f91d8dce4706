/*
 * Fills in the words of a message box. Each setter hands a change to With, which runs it on the
 * elements of all layouts, so that the box reads the same whichever layout is on screen, and
 * returns the controller for chaining. Apart from the title, a part starts hidden and is switched
 * on only when it gets a text.
 */
namespace Game.UI;

public partial class KDRMessageBoxController
{
    public KDRMessageBoxController SetTitle(string title) => With(elements => elements.titleText.Text = title);

    /// <summary>
    /// An empty text changes nothing: it doesn't clear or hide one that was set before.
    /// </summary>
    public KDRMessageBoxController SetMainText(string? text) =>
        string.IsNullOrEmpty(text) ? this : With(elements => Show(elements.mainText, text));

    /// <summary>Only both together.</summary>
    public KDRMessageBoxController SetSecondaryText(string? boldText, string? greyText)
    {
        if (string.IsNullOrEmpty(boldText) || string.IsNullOrEmpty(greyText)) return this;
        return With(elements =>
        {
            Show(elements.secondaryTextBold, boldText);
            Show(elements.secondaryTextGrey, greyText);
        });
    }

    public KDRMessageBoxController SetCheckBox(string? labelText, bool isChecked)
    {
        if (string.IsNullOrEmpty(labelText)) return this;
        return With(elements =>
        {
            elements.checkBoxRow.Active = true;
            elements.checkBoxRow.Text = labelText;
            elements.checkBoxRow.box.IsOn = isChecked;
        });
    }

    /// <summary>
    /// One layout can answer for all, because Init makes a change in any of the boxes set the
    /// others too.
    /// </summary>
    public bool IsChecked() => GetInstancedLayouts()[0].checkBoxRow.box.IsOn;

    /// <summary>A line of text that can be tapped; it closes the box, too.</summary>
    public KDRMessageBoxController SetTextLink(string? linkText, Action? onClickAction, Tone? color = null)
    {
        if (string.IsNullOrEmpty(linkText)) return this;
        return With(elements =>
        {
            elements.textLinkButton.Active = true;
            elements.textLinkText.Text = linkText;
            elements.textLinkText.Underlined = true;
            elements.textLinkText.Tone = color ?? Tones.AccentText;
            elements.textLinkButton.Clicked = () => Close(dismisses: true, onClickAction);
        });
    }

    /// <summary>Links in the main text, by their ids; they leave the box open.</summary>
    public void EnableTouchOnTextLinks(IReadOnlyDictionary<string, Action> textLinkActions)
    {
        // Without actions the main text keeps its input setting.
        if (textLinkActions.Count == 0) return;
        ForEachLayout(elements =>
        {
            Label text = elements.mainText;
            text.TakesInput = true;
            // Each layout's handler tests its own label, as the same text can wrap differently
            // there. A tap beside a link, or on an id without an action, does nothing.
            text.Clicked = () =>
            {
                if (text.LinkAt(Stage.Pointer.Position) is { } link && textLinkActions.TryGetValue(link, out Action? action)) action();
            };
        });
    }

    private KDRMessageBoxController With(Action<KDRMessageBoxElements> change)
    {
        ForEachLayout(change);
        return this;
    }

    private static void Show(Label label, string text)
    {
        label.Active = true;
        label.Text = text;
    }
}
