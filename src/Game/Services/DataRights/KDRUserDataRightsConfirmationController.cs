/*
 * Shows a code and keeps the confirm button disabled until the player has typed the same code. The
 * controller passes texts, code and button actions on to the elements of every layout. A caller
 * sets a word and the confirm action before the view is shown; if no word was set, ViewWillBeShown
 * makes up a number instead.
 */
namespace Game.Services;

public sealed class KDRUserDataRightsConfirmationElements : DataRightsElements
{
    public KDRUserDataRightsConfirmationElements()
    {
        confirmationCodeText = Content.Add(Centred(Typography.ScreenTitle, Tones.AccentText));
        confirmationInputField = Content.Add(new TextField()).field;
        confirmationInputField.Placeholder.Text = KDRLocalization.Get(LocKey.KDR.GDPR_CONFIRMATION_INPUT_PLACEHOLDER);
        Content.Add(new ButtonRow
        {
            Children = [cancelButton = Button(LocKey.KDR.CANCEL, ButtonLook.Grey), confirmButton = new KDRTMPButton { Name = "Confirm", Interactable = false }],
        });
        // Case doesn't matter, but all characters must be there: for the code COPY, "copy" enables
        // the button and "cop" disables it again.
        confirmationInputField.Changed = typed =>
            confirmButton.Interactable = typed.Equals(confirmationCodeText.Text, StringComparison.OrdinalIgnoreCase);
    }

    public Label confirmationCodeText { get; }
    public InputField confirmationInputField { get; }
    public KDRTMPButton cancelButton { get; }
    public KDRTMPButton confirmButton { get; }

    public void SetConfirmationCode(string code, bool isNumeric)
    {
        confirmationCodeText.Text = code;
        confirmationInputField.MostCharacters = code.Length;
        confirmationInputField.Check = isNumeric ? InputField.WholeNumber : null;
    }
}

/// <summary>Has the player type a word, or eight digits when it is given none, before something is done that can't be undone.</summary>
public sealed class KDRUserDataRightsConfirmationController() : DataRightsController<KDRUserDataRightsConfirmationElements>(() => new())
{
    /// <summary>
    /// Once a word is set this stays false, so a later showing keeps the word.
    /// </summary>
    private bool useGeneratedCode = true;

    public void SetConfirmationCode(string code)
    {
        useGeneratedCode = false;
        ForEachLayout(layout => layout.SetConfirmationCode(code, isNumeric: false));
    }

    public void SetCopyConfirmButton(Action action) =>
        SetConfirmButton(KDRLocalization.Get(LocKey.KDR.GDPR_CONFIRMATION_PORTABILITY_BUTTON), ButtonLook.Blue, action);

    public void SetDeleteConfirmButton(string label, Action action) => SetConfirmButton(label, ButtonLook.Red, action);

    /// <summary>
    /// Dismiss is joined on behind the action and so runs after it. With a null action, Dismiss
    /// alone is left.
    /// </summary>
    public void SetCancelAction(Action? action) => ForEachLayout(layout => layout.cancelButton.Clicked = action + Dismiss);

    /// <summary>
    /// The number is written without padding, so the lower bound is what keeps it at eight digits:
    /// 1,234,567 would give seven.
    /// </summary>
    public string GenerateConfirmationCode() => $"{Stage.Random.Next(10_000_000, 100_000_000)}";

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetCancelAction(null);
    }

    public override void ViewWillBeShown()
    {
        if (!useGeneratedCode) return;
        // Made once, outside the loop, so that all layouts ask for the same code.
        string code = GenerateConfirmationCode();
        ForEachLayout(layout => layout.SetConfirmationCode(code, isNumeric: true));
    }

    /// <summary>
    /// Runs what the cancel button runs, so that a caller's cancel action isn't passed over.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.cancelButton.Clicked?.Invoke();

    public override void ViewWasShown() => currentlyDisplayedElement.confirmationInputField.Focus();

    private void SetConfirmButton(string label, ButtonLook look, Action action) =>
        ForEachLayout(layout => (layout.confirmButton.Text, layout.confirmButton.Look, layout.confirmButton.Clicked) = (label, look, action + Dismiss));
}
