namespace Game.Customize;

/// <summary>Asks for a file, and makes an upright, smaller copy of it in a folder of our own. The player's file is only read.
/// The game manager gets the answer.</summary>
internal static class KDRImagePicker
{
    public const string Folder = "picked", Separator = ",-,";

    private static KDRGameManagerBase Game => KDRGameManagerBase.instance!;

    public static void Show(string title, int maxSize, string outputFileName) => Stage.Current.Platform.AskForPicture(title).Then(dialog =>
    {
        if (dialog.Exception is { } error)
        {
            KDRLogger.LogWarning($"There is no file dialog: {error.GetBaseException().Message}");
            Game.OnImagePickerFailed(KDRImagePickerHandler.Unsupported);
        }
        else if (dialog.Result is { } path) Copy(path, maxSize, $"{Folder}/{outputFileName}");
        else Game.OnImagePickerFailed(KDRImagePickerHandler.NothingSelected);
    });

    /// <summary>Calls back on the main thread when the work has ended, in whatever way.</summary>
    public static void Then<T>(this T work, Action<T> onEnded) where T : Task
    {
        Stage.Current.Root.Run(Await());

        IEnumerator<Wait?> Await()
        {
            yield return Wait.Until(() => work.IsCompleted);
            onEnded(work);
        }
    }

    private static void Copy(string path, int maxSize, string copy)
    {
        IFiles files = Stage.Current.Platform.Files;
        Task.Run(() =>
        {
            if (!PictureFile.TryReadPhoto(path, maxSize, out Picture? photo)) throw new InvalidDataException();
            files.Write(copy, PictureFile.ToPng(photo.Width, photo.Height, photo.Pixels));
        }).Then(work =>
        {
            if (work.IsCompletedSuccessfully) Game.OnImagePickerSucceeded(Uri.EscapeDataString(path) + Separator + copy);
            else Game.OnImagePickerFailed(work.Exception?.InnerException is IOException ? KDRImagePickerHandler.NotWritten : KDRImagePickerHandler.Unreadable);
        });
    }
}
