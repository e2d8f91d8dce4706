namespace Game.Customize;

/// <summary>How a system lets the player choose a photo, and how the table's files are made of it.</summary>
public interface KDRIImagePickerLogic
{
    bool HasPermissions();

    bool CanAskForPermissions();

    /// <param name="onPicked">Gets the addresses of the original and of a copy whose sides are at most <paramref name="maxSize"/>.</param>
    void Show(string title, int maxSize, string outputFileName, Action<string, string> onPicked, Action<string> onFailed);

    void OnImagePicked(string sourcePath, string previewPath);

    void OnImagePickerFailed(string message);

    void CreateCustomCardBack(KDRImagePickerCropParams cropParams, Action<bool> onCreated);

    void CreateCustomBackground(KDRImagePickerCropParams cropParams, Action<bool> onCreated);
}

public sealed class KDRUnsupportedImagePickerLogic : KDRIImagePickerLogic
{
    public bool HasPermissions() => true;

    public bool CanAskForPermissions() => true;

    public void Show(string title, int maxSize, string outputFileName, Action<string, string> onPicked, Action<string> onFailed) =>
        onFailed(KDRImagePickerHandler.Unsupported);

    public void OnImagePicked(string sourcePath, string previewPath) { }

    public void OnImagePickerFailed(string message) { }

    public void CreateCustomCardBack(KDRImagePickerCropParams cropParams, Action<bool> onCreated) => onCreated(false);

    public void CreateCustomBackground(KDRImagePickerCropParams cropParams, Action<bool> onCreated) => onCreated(false);
}
