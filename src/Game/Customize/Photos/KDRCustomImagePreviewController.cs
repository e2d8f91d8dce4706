/*
 * Lets the player check and adjust how a photo is cut for both window shapes. Configure works out
 * a best fit for each, and OnRepositionPressed opens a repositioner that replaces the working
 * framing of one of them. Accepting hands both working framings to the owner; cancelling or the
 * back key calls the other callback. Configure has to come first, because it sets the photo and
 * sizes the rest depends on.
 */
namespace Game.Customize;

/// <summary>Shows a photo as it will lie in a wide and in an upright window. A click on either lets the player move it.</summary>
public sealed class KDRCustomImagePreviewController() : PopupController<KDRCustomImagePreviewElements>(() => new())
{
    private readonly Framing portrait = new(), landscape = new();
    private Action<KDRImagePickerCropTransformation, KDRImagePickerCropTransformation>? onAcceptButtonPressed;
    private Action? onCancelButtonPressed;
    private Texture? customImage;

    public override bool backKeyDismissesView => true;

    protected override bool IsAskedFor => true; // though the photo had to be read first

    /// <param name="onAccept">Gets the upright framing and the wide one.</param>
    public void Configure(Texture photo, Action<KDRImagePickerCropTransformation, KDRImagePickerCropTransformation>? onAccept, Action? onCancel)
    {
        (customImage, onAcceptButtonPressed, onCancelButtonPressed) = (photo, onAccept, onCancel);
        foreach (Framing framing in new[] { portrait, landscape })
        {
            framing.Size = KDRUIManager.instance!.GetCanvasSizeForOrientation(framing == portrait);
            // Both start out equal. Working then follows the player's changes, while BestFit is
            // kept so that each repositioner can be given it again.
            framing.Working = framing.BestFit = KDRImagePickerHandler.GetBestFitCropTransformation(framing.Size, new(photo.Width, photo.Height));
        }
        ForEachLayout(elements =>
        {
            // Width over height of the wide window: 1600 by 900 gives about 1.78.
            elements.SetProportions(landscape.Size.X / landscape.Size.Y);
            elements.darkModeNote.Active = KDRGameManagerBase.instance!.baseSettings.isDarkModeEnabled;
            elements.onRepositionPressed = OnRepositionPressed;
            elements.cancelButton.Clicked = ViewDismissedByClickingDimmer;
            elements.acceptButton.Clicked = () =>
            {
                // Reads the framings at the moment of the click, so later repositioning is
                // included. Without an accept callback the button does nothing, and cancelling
                // still works.
                if (onAcceptButtonPressed is { } accept) Answer(() => accept(portrait.Working, landscape.Working));
            };
        });
        ShowWorkingTransformations();
    }

    public void OnRepositionPressed(KDRLayout.LayoutOrientations orientation)
    {
        // Any orientation other than Portrait is treated as the wide one.
        Framing framing = orientation == KDRLayout.LayoutOrientations.Portrait ? portrait : landscape;
        KDRCustomImageRepositionerController repositioner = KDRUIManager.instance!.ShowCustomImageRepositioner();
        // Both callbacks end in Close. The second passes the framing's present value, so the
        // repositioner goes away and nothing changes.
        repositioner.Configure(KDRCustomImageRepositionerController.RepositionerType.Background, framing.Size, customImage!, !framing.WasOpened,
            framing.BestFit, framing.Working, Close, () => Close(framing.Working));
        // Set after Configure has received the old value: the first opening of each framing passes
        // true, later ones false.
        framing.WasOpened = true;

        void Close(KDRImagePickerCropTransformation result)
        {
            framing.Working = result;
            ShowWorkingTransformations();
            KDRUIManager.instance!.DismissViewImmediately(repositioner);
        }
    }

    public override void ViewDismissedByClickingDimmer() => Answer(onCancelButtonPressed);

    /// <summary>
    /// Clears both callbacks before calling one, so the owner hears at most one answer for each
    /// Configure. A back key pressed after accepting finds null and does nothing. The argument was
    /// read before the clearing, so it still holds the callback.
    /// </summary>
    private void Answer(Action? answer)
    {
        (onAcceptButtonPressed, onCancelButtonPressed) = (null, null);
        answer?.Invoke();
    }

    /// <summary>
    /// Called after every change to a framing, so that all layouts show the same cut if the window
    /// is turned.
    /// </summary>
    private void ShowWorkingTransformations() => ForEachLayout(elements =>
    {
        elements.portraitImage.Show(customImage, portrait.Working);
        elements.landscapeImage.Show(customImage, landscape.Working);
    });

    private sealed class Framing
    {
        public Vector2 Size;
        public KDRImagePickerCropTransformation BestFit, Working;
        public bool WasOpened;
    }
}
