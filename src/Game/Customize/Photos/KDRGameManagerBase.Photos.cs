/*
 * Hands the photo picker's answer to the current picker logic, and turns a malformed one into a
 * failure.
 */
using Game.Customize;

namespace Game.App;

// The answers of the photo picker.
public abstract partial class KDRGameManagerBase
{
    public void OnImagePickerSucceeded(string sourcePathAndPreviewPath)
    {
        // Just two non-empty parts will do. KDRImagePicker escapes the source path, so commas in
        // it can't pass for the separator.
        if (sourcePathAndPreviewPath.Split(KDRImagePicker.Separator, StringSplitOptions.RemoveEmptyEntries) is [var source, var preview])
        {
            KDRImagePickerHandler.Logic.OnImagePicked(FileScheme + source, FileScheme + preview);
            return;
        }
        KDRLogger.LogError("ERROR: Malformed data paths were passed back from the Custom Image Picker native plugin.");
        OnImagePickerFailed(KDRImagePickerHandler.Unreadable); // or the player would wait for ever
    }

    public void OnImagePickerFailed(string message) => KDRImagePickerHandler.Logic.OnImagePickerFailed(message);
}
