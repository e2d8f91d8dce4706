namespace Game.UI;

public sealed partial class KDRMessageBoxController
{
    private bool dismissOnButton1Click = true, dismissOnButton2Click = true;

    /// <summary>The left button. A click closes the box first, then runs the action.</summary>
    public KDRMessageBoxController SetButton1(string? labelText, Action? onClickAction, ButtonColor color) =>
        SetButton(elements => elements.button1, labelText, () => Close(dismissOnButton1Click, onClickAction), color);

    /// <summary>The right button.</summary>
    public KDRMessageBoxController SetButton2(string? labelText, Action? onClickAction, ButtonColor color) =>
        SetButton(elements => elements.button2, labelText, () => Close(dismissOnButton2Click, onClickAction), color);

    public void SetButton1Active(bool argIsActive) => ForEachLayout(elements => elements.button1.Active = argIsActive);

    public void SetButton2Active(bool argIsActive) => ForEachLayout(elements => elements.button2.Active = argIsActive);

    /// <summary>Marks the right button as new.</summary>
    public void SetButton2Badge() => ForEachLayout(elements => KDRBadge.Attach(elements.button2));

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
        Func<KDRMessageBoxElements, KDRTMPButton> find, string? labelText, Action onClicked, ButtonColor color)
    {
        if (string.IsNullOrEmpty(labelText)) return this;
        return With(elements =>
        {
            KDRTMPButton button = find(elements);
            button.Active = true;
            button.Text = labelText;
            button.Look = GetButtonStyleForColor(color);
            button.Clicked = onClicked;
        });
    }

    private void Close(bool dismisses, Action? action)
    {
        if (dismisses) Dismiss();
        action?.Invoke();
    }

    private static ButtonLook GetButtonStyleForColor(ButtonColor color) => color switch
    {
        ButtonColor.Blue => ButtonLook.Blue,
        ButtonColor.Green => ButtonLook.Green,
        ButtonColor.Red => ButtonLook.Red,
        ButtonColor.Gold => ButtonLook.Gold,
        _ => ButtonLook.Grey,
    };
}
