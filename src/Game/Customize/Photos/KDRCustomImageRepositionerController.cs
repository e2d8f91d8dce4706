namespace Game.Customize;

/// <summary>Lets the player move, zoom and turn a photo. The window keeps its shape: a frame shows the other one.</summary>
public sealed class KDRCustomImageRepositionerController() : ViewController<KDRCustomImageRepositionerElements>(() => new())
{
    private Action<KDRImagePickerCropTransformation>? onDoneCB;
    private Action? onCancelCB;

    public enum RepositionerType { Background, CardBack }

    public override bool clickingDimmerDismissesView => true;

    /// <param name="startingSize">Of the frame to which the transformations refer.</param>
    /// <param name="onDone">For a card back it gets the transformation within the card.</param>
    public void Configure(RepositionerType mode, Vector2 startingSize, Texture photo, bool showHint, KDRImagePickerCropTransformation starting,
        KDRImagePickerCropTransformation working, Action<KDRImagePickerCropTransformation>? onDone, Action? onCancel)
    {
        (onDoneCB, onCancelCB) = (onDone, onCancel);
        ForEachLayout(elements =>
        {
            elements.Configure(mode, photo, new(startingSize, starting, working), showHint);
            elements.darkModeNote.Active = mode == RepositionerType.CardBack && KDRGameManagerBase.instance!.baseSettings.isDarkModeEnabled;
            elements.cancelButton.Clicked = ViewDismissedByClickingDimmer;
            elements.doneButton.Clicked = () => TakeCallbacks().OnDone?.Invoke(elements.Result);
        });
    }

    public override void ViewDismissedByClickingDimmer() => TakeCallbacks().OnCancel?.Invoke();

    public override void ViewWillBeShown() => KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(IsShown);

    public override void ViewWasDismissed()
    {
        KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(IsShown);
        base.ViewWasDismissed();
    }

    private bool IsShown() => this.Live();

    private (Action<KDRImagePickerCropTransformation>? OnDone, Action? OnCancel) TakeCallbacks()
    {
        var callbacks = (onDoneCB, onCancelCB);
        (onDoneCB, onCancelCB) = (null, null);
        return callbacks;
    }
}
