/*
 * Runs the picking of a photo and wraps the saving of the cropped result, while the platform's
 * work is left to Logic. PickImage stores the caller's callbacks, shows a spinner and opens the
 * picker; the answer comes back through OnImagePicked or the failure callback, and both end in
 * EndPick. A loaded photo stays in the shared state until CleanupLastLoadedImage destroys it, so
 * that must wait until no screen draws it.
 */
namespace Game.Customize;

/// <summary>The way of a photo from the player's file to the table. One photo at a time.</summary>
public static partial class KDRImagePickerHandler
{
    public const int MAX_TEXURE_SIZE = 4096;
    public const string DEFAULT_OUTPUT_NAME = "temp_raw_image.png";

    // why there is no photo
    public const string NothingSelected = "No image selected!", Unsupported = "Unsupported platform!";
    public const string Unreadable = "The file is no picture", NotWritten = "The picture can't be written";

    private const float SecondsToSpinner = 0.1f;

    public static KDRIImagePickerLogic Logic { get => Pick.Logic; set => Pick.Logic = value; }

    /// <summary>
    /// The state belongs to the current stage and not to static fields, so all members here must
    /// reach it through this property.
    /// </summary>
    private static State Pick => Stage.Current.Shared<State>();

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>
    /// Takes the smaller of two limits: a device limit of 16384 gives 4096, one of 2048 stays 2048.
    /// </summary>
    public static void PickImage(string title, Action<KDRImagePickerResults>? onSuccess, Action<string>? onFailure, Action? onPermissionFailure) =>
        PickImage(title, Math.Min(Stage.Current.Platform.Graphics.LargestTexture, MAX_TEXURE_SIZE), onSuccess, onFailure, onPermissionFailure);

    public static void PickImage(string title, int maxSize, Action<KDRImagePickerResults>? onSuccess, Action<string>? onFailure, Action? onPermissionFailure)
    {
        // Gives up only if permission is missing and can't be asked for either. It returns before
        // the state is touched, so a pick under way keeps its callbacks.
        if (!Logic.HasPermissions() && !Logic.CanAskForPermissions())
        {
            onPermissionFailure?.Invoke();
            return;
        }
        // Must be set before Logic.Show, which may fail before it returns, as the unsupported
        // logic does. A newer pick takes the place of the older callbacks but keeps the running
        // spinner.
        Pick.Callbacks = (onSuccess, onFailure);
        Pick.LoadingId ??= StartSpinner();
        Logic.Show(title, maxSize, DEFAULT_OUTPUT_NAME, OnImagePicked, message => EndPick().OnFailure?.Invoke(message));
    }

    public static void CropAndSaveCustomCardBack(KDRImagePickerCropParams cropParams, Action<bool> onCreated) =>
        Logic.CreateCustomCardBack(cropParams, WithSpinner(onCreated));

    public static void CropAndSaveCustomBackground(KDRImagePickerCropParams cropParams, Action<bool> onCreated) =>
        Logic.CreateCustomBackground(cropParams, WithSpinner(onCreated));

    public static void CleanupLastLoadedImage()
    {
        Pick.lastLoadedImage?.Destroy();
        Pick.lastLoadedImage = null;
    }

    /// <summary>Photos leave large arrays behind.</summary>
    public static void CleanupMemory(Action? callback)
    {
        KDRGameManagerBase.instance?.ScheduleMemoryCleanup(1);
        // Runs at once, without waiting for the scheduled cleanup.
        callback?.Invoke();
    }

    private static void OnImagePicked(string sourcePath, string previewPath)
    {
        if (previewPath.Length == 0)
        {
            EndPick().OnFailure?.Invoke(NothingSelected);
            return;
        }
        // The pick ends only when loading has finished, so the spinner also covers this step.
        KDRGameManagerBase.DownloadImage(previewPath, (photo, error) =>
        {
            var (onSuccess, onFailure) = EndPick();
            // The photo is stored before onSuccess is entered, as arguments are evaluated first,
            // so the callback can already rely on the cleanup.
            if (photo is null) onFailure?.Invoke(error);
            else onSuccess?.Invoke(new(new(sourcePath, previewPath), Pick.lastLoadedImage = photo));
        }, nonReadable: false); // its pixels are cut later
    }

    /// <summary>A second answer finds nobody to call.</summary>
    private static (Action<KDRImagePickerResults>? OnSuccess, Action<string>? OnFailure) EndPick()
    {
        if (Pick.LoadingId is { } id) UI.StopLoading(id);
        var callbacks = Pick.Callbacks;
        (Pick.Callbacks, Pick.LoadingId) = (default, null);
        return callbacks;
    }

    private static uint StartSpinner() => UI.StartLoading(showDelay: SecondsToSpinner, cancelable: false, isAdPlacement: false);

    /// <summary>
    /// Each save holds its own spinner id, apart from LoadingId, so ending a pick doesn't stop the
    /// spinner of a save. It turns until the logic calls back, with either result.
    /// </summary>
    private static Action<bool> WithSpinner(Action<bool> onCreated)
    {
        uint id = StartSpinner();
        return isCreated =>
        {
            UI.StopLoading(id);
            onCreated(isCreated);
        };
    }

    private sealed class State
    {
        public KDRIImagePickerLogic Logic = new KDRAndroidImagePickerLogic();
        public (Action<KDRImagePickerResults>? OnSuccess, Action<string>? OnFailure) Callbacks;
        public uint? LoadingId;
        public Texture? lastLoadedImage;
    }
}
