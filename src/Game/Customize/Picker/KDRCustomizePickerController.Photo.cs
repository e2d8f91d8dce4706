/*
 * Takes a press on the photo cell to the image picker, then to the preview for card backs or
 * backgrounds, and closes this screen once the photo is accepted there.
 */
namespace Game.Customize;

public sealed partial class KDRCustomizePickerController
{
    private void OnCustomImageButtonPressed()
    {
        KDRUIManager ui = KDRUIManager.instance!;
        // With this Android setting an activity is destroyed as soon as the user leaves it, so
        // picking isn't begun.
        if (KDRUtil.IsDontKeepActivitiesEnabled())
        {
            ui.ShowDisableDontKeepActivitiesPrompt(null);
            return;
        }
        KDRImagePickerHandler.PickImage(KDRLocalization.Get(LocKey.KDR.PICK_IMAGE), OnPicked, ui.OnImagePickerFailed, ui.OnImagePickerPermissionsFailed);

        void OnPicked(KDRImagePickerResults results)
        {
            if (currentType == CustomizationType.CardBack) ui.ShowCustomCardBackImagePreview(results, OnCustomImagePicked);
            else ui.ShowCustomBackgroundImagePreview(results, OnCustomImagePicked);
        }
    }

    /// <summary>The photo lies on the table now.</summary>
    private void OnCustomImagePicked()
    {
        LoadContent();
        Dismiss();
        onCancelCB?.Invoke();
    }
}
