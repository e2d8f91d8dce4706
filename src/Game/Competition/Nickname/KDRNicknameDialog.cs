/*
 * Fills every layout of the dialog with the same texts, name and button callbacks, then shows it.
 * The player leaves it in one of two ways: Confirm encodes the typed name and reports it, while
 * the cancel button and a click on the dimmer share one method that reports a cancel. Either way
 * the game manager hears of it after DismissView has answered true.
 */
namespace Game.Competition;

/// <summary>Takes one line from the player and hands it to the game manager. It checks nothing.</summary>
public sealed class KDRNicknameDialog() : PopupController<KDRNicknamePopupElement>(() => new())
{
    public override bool clickingDimmerDismissesView => true;

    /// <param name="encodedName">Base64, as the answer is; null leaves the field empty.</param>
    public static void Show(string title, string description, string placeholder, string cancelText, string okText, string? encodedName)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        KDRNicknameDialog dialog = ui.InstantiateMultiLayoutUI(() => new KDRNicknameDialog());
        dialog.ForEachLayout(elements =>
        {
            elements.SetLabels(title, placeholder, cancelText, okText);
            elements.SetDescription(description);
            elements.SetNicknameText(encodedName is null ? null : KDRUtil.DecodeStringFromAndroidJava(encodedName));
            elements.SetCancelButtonCallback(dialog.ViewDismissedByClickingDimmer);
            elements.SetUpdateButtonCallback(dialog.Confirm);
        });
        ui.ShowView(dialog);
    }

    public override void ViewDismissedByClickingDimmer()
    {
        if (KDRUIManager.instance!.DismissView(this)) KDRGameManagerBase.instance!.OnNicknameDialogCancelled();
    }

    private void Confirm()
    {
        // Each layout has a field of its own, so the text comes from the one on display.
        string name = KDRUtil.EncodeStringForAndroidJava(currentlyDisplayedElement.nicknameTmpInputField.Text.Trim());
        if (KDRUIManager.instance!.DismissView(this)) KDRGameManagerBase.instance!.OnNicknameDialogConfirmed(name);
    }
}
