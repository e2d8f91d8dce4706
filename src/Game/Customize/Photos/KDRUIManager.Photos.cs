/*
 * Shows the screens for a picked photo, has the accepted crop saved, and puts the result into the
 * game as table or card back. Both ways are alike: a screen is configured with an accept and a
 * cancel action, accepting starts the save, and its callback applies the picture before
 * FinishPhoto closes the screen. Cancelling goes straight to DismissPhotoScreen, which also frees
 * the photo. Failures of picking and saving are told to the player through OnImagePickerFailed.
 */
using Game.Customize;
using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// The player's own photo as the table or as the card back.
public abstract partial class KDRUIManager
{
    /// <param name="onDone">When the photo lies on the table; after a failure the player is told instead.</param>
    public KDRCustomImagePreviewController ShowCustomBackgroundImagePreview(KDRImagePickerResults results, Action? onDone)
    {
        KDRCustomImagePreviewController preview = InstantiateMultiLayoutUI(() => new KDRCustomImagePreviewController());
        // Taken when the screen opens and not on accepting, so that the crop is saved with the
        // window size noted at its start even if the window has changed since.
        Vector2 framedFor = Stage.WindowSize;
        preview.Configure(results.previewTexture, Accept, () => DismissPhotoScreen(preview));
        ShowView(preview);
        return preview;

        void Accept(KDRImagePickerCropTransformation portrait, KDRImagePickerCropTransformation landscape)
        {
            var crop = new KDRImagePickerCropParams(results.previewTexture, results.pickedFiles.originalFileName, portrait, landscape) { windowSize = framedFor };
            KDRImagePickerHandler.CropAndSaveCustomBackground(crop, isSaved =>
            {
                // Comes before FinishPhoto, which saves the preferences and reports the visuals,
                // so that both follow the change.
                if (isSaved) GameLogic.ChangeBackground(CustomizationOptions.GetCustomBackground());
                FinishPhoto(preview, isSaved, onDone);
            });
        }
    }

    public KDRCustomImageRepositionerController ShowCustomCardBackImagePreview(KDRImagePickerResults results, Action? onDone)
    {
        KDRCustomImageRepositionerController repositioner = ShowCustomImageRepositioner();
        Texture photo = results.previewTexture;
        // A square photo of 3000 on a canvas of 2000 by 1000 has the ratios 1.5 and 3, which gives
        // the scale (1, 2): as wide as the canvas and twice as high.
        KDRImagePickerCropTransformation bestFit = KDRImagePickerHandler.GetBestFitCropTransformation(GetCanvasSize(), new(photo.Width, photo.Height));
        // The best fit serves both as the starting and as the working transformation, since
        // nothing has been moved yet.
        repositioner.Configure(KDRCustomImageRepositionerController.RepositionerType.CardBack, GetCanvasSize(), photo, showHint: true,
            bestFit, bestFit, Accept, () => DismissPhotoScreen(repositioner));
        return repositioner;

        void Accept(KDRImagePickerCropTransformation crop) =>
            KDRImagePickerHandler.CropAndSaveCustomCardBack(new(photo, results.pickedFiles.originalFileName, crop), isSaved =>
            {
                // The current card face is passed along unchanged, so only the back is replaced.
                if (isSaved) GameLogic.ChangeCardVisuals(GameLogic.currentCardFace, CustomizationOptions.GetCustomCardBack(), forceReload: true);
                FinishPhoto(repositioner, isSaved, onDone);
            });
    }

    public KDRCustomImageRepositionerController ShowCustomImageRepositioner(bool animate = false)
    {
        KDRCustomImageRepositionerController repositioner = InstantiateMultiLayoutUI(() => new KDRCustomImageRepositionerController());
        ShowView(repositioner, addTweenIfMissing: animate);
        return repositioner;
    }

    /// <summary>Says why there is no photo, unless the player chose none.</summary>
    public void OnImagePickerFailed(string reason)
    {
        // Closing the dialog without a choice is no error and needs no message.
        if (reason == KDRImagePickerHandler.NothingSelected) return;
        // Reasons without a case of their own, such as the error text of a failed load, count as
        // an unreadable picture.
        ShowPhotoNotice(KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_YOUR_PHOTO), KDRLocalization.Get(reason switch
        {
            KDRImagePickerHandler.Unsupported => LocKey.KDR.CUSTOM_IMAGE_NO_DIALOG,
            KDRImagePickerHandler.NotWritten => LocKey.KDR.CUSTOM_IMAGE_NOT_SAVED,
            _ => LocKey.KDR.CUSTOM_IMAGE_UNREADABLE,
        }));
    }

    public void OnImagePickerPermissionsFailed()
    {
        string appTitle = KDRGameManagerBase.instance!.GetAppTitle();
        ShowPhotoNotice(appTitle, KDRLocalization.Get(LocKey.KDR.IMAGE_PICKER_PERMISSION_DESCRIPTION, appTitle));
    }

    private void ShowPhotoNotice(string title, string text) => ShowView(CreateMessageBox()
        .SetTitle(title)
        .SetMainText(text)
        .SetImage(MessageBoxPictures.Warning)
        .First(LocKey.KDR.OK, ButtonColor.Blue));

    /// <summary>
    /// The screen closes after a failure too, so the player has to pick again. Only a saved photo
    /// goes on to the preferences, the report and onDone.
    /// </summary>
    private void FinishPhoto(KDRIPresentableUIView screen, bool isSaved, Action? onDone)
    {
        DismissPhotoScreen(screen);
        if (!isSaved)
        {
            OnImagePickerFailed(KDRImagePickerHandler.NotWritten);
            return;
        }
        // Dark mode ends only here, once the photo is saved, so cancelling or a failed save leaves
        // it as it was.
        KDRGameManagerBase.instance!.SetDarkModeOption(false);
        // Skips the minimum time between saves, or a save shortly before could hold this one back.
        KDRGameManagerBase.instance.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        GameLogic.ReportAnalyticsForVisuals();
        onDone?.Invoke();
    }

    private void DismissPhotoScreen(KDRIPresentableUIView screen)
    {
        // The texture is destroyed in the callback of the dismissal, because the screen draws it
        // until then. The copy on disk can go at once, as the photo has already been loaded from
        // it.
        DismissView(screen, KDRImagePickerHandler.CleanupLastLoadedImage);
        KDRImagePickerHandler.DeletePreviewFile();
    }
}
