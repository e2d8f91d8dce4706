/*
 * Builds a popup with a title, a description, a text field and two buttons, and lets its caller
 * fill it. The controller writes texts and actions to each layout's elements through
 * ForEachLayout, so they are the same whichever one is displayed. The caller reads what was typed
 * from Text, usually inside a button's action.
 */
namespace Game.UI;

public sealed class KDRDebugInputElements : PanelElements
{
    public KDRDebugInputElements() => Panel = new()
    {
        Children =
        [
            titleText = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
            descText = new Label { Style = Typography.Body, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
            inputField = new TextField(),
            new ButtonRow { Children = [leftButton = new KDRTMPButton(), rightButton = new KDRTMPButton { Look = ButtonLook.Blue }] },
        ],
    };

    public Label titleText { get; }
    public Label descText { get; }
    public TextField inputField { get; }
    public KDRTMPButton leftButton { get; }
    public KDRTMPButton rightButton { get; }
}

/// <summary>For developers: asks for one line. It stays until one of the buttons' actions dismisses it.</summary>
public sealed class KDRDebugInputDialog() : PopupController<KDRDebugInputElements>(() => new())
{
    /// <summary>
    /// Read from the displayed layout alone, since each layout has a text field of its own.
    /// </summary>
    public string Text => currentlyDisplayedElement.inputField.field.Text;

    public void SetTextAreasText(string title, string description, string leftButton, string rightButton) => ForEachLayout(elements =>
    {
        (elements.titleText.Text, elements.descText.Text) = (title, description);
        (elements.leftButton.Text, elements.rightButton.Text) = (leftButton, rightButton);
    });

    /// <summary>
    /// Replaces the actions set before; null leaves a button without one.
    /// </summary>
    public void SetButtonCallbacks(Action? leftButtonAction, Action? rightButtonAction) =>
        ForEachLayout(elements => (elements.leftButton.Clicked, elements.rightButton.Clicked) = (leftButtonAction, rightButtonAction));
}
