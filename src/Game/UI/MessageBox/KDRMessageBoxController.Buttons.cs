/*
 * Sets up the two buttons of the box and decides what a click does. Both SetButton methods go
 * through one helper that fills the button and ties its click to Close. The same helper keeps
 * buttonsWithoutAction up to date, from which cancelling may later pick the button that declines.
 */
namespace Game.UI;

public partial class KDRMessageBoxController
{
    /// <summary>
    /// Read at the moment of the click, so the setters below also work after the buttons have been
    /// set up.
    /// </summary>
    private bool dismissOnButton1Click = true, dismissOnButton2Click = true;

    /// <summary>The left button. A click closes the box first, then runs the action.</summary>
    public KDRMessageBoxController SetButton1(string? labelText, Action? onClickAction, ButtonColor color) =>
        SetButton(elements => elements.button1, labelText, onClickAction, () => dismissOnButton1Click, color);

    /// <summary>The right button.</summary>
    public KDRMessageBoxController SetButton2(string? labelText, Action? onClickAction, ButtonColor color) =>
        SetButton(elements => elements.button2, labelText, onClickAction, () => dismissOnButton2Click, color);

    public void SetButton1Active(bool isActive) => ForEachLayout(elements => elements.button1.Active = isActive);

    public void SetButton2Active(bool isActive) => ForEachLayout(elements => elements.button2.Active = isActive);

    public void SetButton1Interactable(bool isInteractable) => ForEachLayout(elements => elements.button1.Interactable = isInteractable);

    public void SetButton2Interactable(bool isInteractable) => ForEachLayout(elements => elements.button2.Interactable = isInteractable);

    /// <summary>Marks the right button as new.</summary>
    public void SetButton2Badge(KDRBadge.Kind kind = KDRBadge.Kind.Notification) =>
        ForEachLayout(elements => KDRBadge.Attach(elements.button2, kind: kind));

    /// <summary>Off leaves the box open until its caller dismisses it.</summary>
    public KDRMessageBoxController SetDismissOnButton1Click(bool dismissOnClick)
    {
        dismissOnButton1Click = dismissOnClick;
        return this;
    }

    public KDRMessageBoxController SetDismissOnButton2Click(bool dismissOnClick)
    {
        dismissOnButton2Click = dismissOnClick;
        return this;
    }

    private KDRMessageBoxController SetButton(
        Func<KDRMessageBoxElements, KDRTMPButton> find, string? labelText, Action? action, Func<bool> dismisses, ButtonColor color)
    {
        // Without a label the button stays as it was: it is neither shown nor hidden.
        if (string.IsNullOrEmpty(labelText)) return this;
        return With(elements =>
        {
            KDRTMPButton button = find(elements);
            button.Active = true;
            button.Text = labelText;
            button.Look = GetButtonStyleForColor(color);
            // Assigned, not added, so setting a button again replaces its old action.
            button.Clicked = () => Close(dismisses(), action);
            if (action is null) buttonsWithoutAction.Add(button);
            else buttonsWithoutAction.Remove(button);
        });
    }

    /// <summary>
    /// Dismissing comes first, so an action that opens another box doesn't find this one still
    /// open.
    /// </summary>
    private void Close(bool dismisses, Action? action)
    {
        if (dismisses) Dismiss();
        action?.Invoke();
    }

    /// <summary>
    /// Any other colour becomes grey. The look also has a meaning: when no label is a known
    /// refusal, cancelling takes a grey button for the declining one.
    /// </summary>
    private static ButtonLook GetButtonStyleForColor(ButtonColor color) => color switch
    {
        ButtonColor.Blue => ButtonLook.Blue,
        ButtonColor.Green => ButtonLook.Green,
        ButtonColor.Red => ButtonLook.Red,
        ButtonColor.Gold => ButtonLook.Gold,
        _ => ButtonLook.Grey,
    };
}
