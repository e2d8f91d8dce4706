/*
 * Connects the photo picker with its callers and has the chosen cut written in the background.
 * Show keeps two callbacks, which OnImagePicked and OnImagePickerFailed call on the main thread.
 * CreateCustomCardBack and CreateCustomBackground differ only in what they write; Create runs the
 * work, logs an error and reports success or failure.
 */
namespace Game.Customize;

/// <summary>With the system's file dialog. Photos are cut and written on other threads.</summary>
public sealed class KDRAndroidImagePickerLogic : KDRIImagePickerLogic
{
    /// <summary>
    /// Belongs to the latest Show: another call replaces both callbacks, and an answer goes to
    /// whichever is set when the main thread gets to it.
    /// </summary>
    private Action<string, string>? onPicked;
    private Action<string>? onFailed;

    public bool HasPermissions() => true;

    public bool CanAskForPermissions() => false;

    public void Show(string title, int maxSize, string outputFileName, Action<string, string> onPicked, Action<string> onFailed)
    {
        (this.onPicked, this.onFailed) = (onPicked, onFailed);
        KDRImagePicker.Show(title, maxSize, outputFileName);
    }

    public void OnImagePicked(string sourcePath, string previewPath) => KDRThreadManager.ExecuteOnMainThread(() => onPicked?.Invoke(sourcePath, previewPath));

    public void OnImagePickerFailed(string message) => KDRThreadManager.ExecuteOnMainThread(() => onFailed?.Invoke(message));

    /// <summary>
    /// A card back has one shape, so only the upright framing is used; a background needs both and
    /// the window size.
    /// </summary>
    public void CreateCustomCardBack(KDRImagePickerCropParams cropParams, Action<bool> onCreated) =>
        Create(cropParams, onCreated, (files, photo) => PhotoFiles.WriteCardBack(files, photo, cropParams.portraitTransformation));

    public void CreateCustomBackground(KDRImagePickerCropParams cropParams, Action<bool> onCreated) => Create(cropParams, onCreated,
        (files, photo) => PhotoFiles.WriteBackground(files, photo, cropParams.windowSize, cropParams.portraitTransformation, cropParams.landscapeTransformation));

    private static void Create(KDRImagePickerCropParams cropParams, Action<bool> onCreated, Action<IFiles, Picture> write)
    {
        (IFiles files, Texture photo) = (Stage.Current.Platform.Files, cropParams.previewImage);
        // The photo has to keep its pixels until the work is done, since the task builds its
        // picture from them.
        Task.Run(() => write(files, new(photo.Width, photo.Height, photo.Pixels!))).Then(work =>
        {
            // A task wraps its error in an AggregateException; GetBaseException brings out the
            // message of the actual cause.
            if (work.Exception is { } error) KDRLogger.LogError(error.GetBaseException().Message);
            // Runs after a failure too: onCreated is handed on either way and gets false unless
            // the task ran to its end.
            KDRImagePickerHandler.CleanupMemory(() => onCreated(work.IsCompletedSuccessfully));
        });
    }
}
