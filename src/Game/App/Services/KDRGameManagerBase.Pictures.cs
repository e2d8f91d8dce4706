using Game.Customize;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    internal const string FileScheme = "file://";

    /// <summary>Further cameras that see as much of the world as the table's own.</summary>
    public List<Camera> supportGameCameras { get; } = [];

    public static string GetMessageBoxAppIcon() => MessageBoxPictures.App;

    /// <summary>The callback gets the picture and an empty text, or null and what went wrong.</summary>
    /// <param name="imageURL">Behind "file://" a path among the player's files.</param>
    public static void DownloadImage(string imageURL, Action<Texture?, string> onImageDownloaded, bool nonReadable)
    {
        if (imageURL.StartsWith(FileScheme, StringComparison.Ordinal)) LoadOwnPicture(imageURL[FileScheme.Length..], !nonReadable, OnLoaded);
        else KDRNetworkingManager.DownloadTexture(imageURL, !nonReadable, OnLoaded);

        void OnLoaded(Texture? texture, string error)
        {
            texture?.Name = Path.GetFileNameWithoutExtension(new Uri(imageURL).AbsolutePath);
            onImageDownloaded(texture, error);
        }
    }

    /// <summary>In the faces that the player has chosen; null while they are being drawn.</summary>
    public Sprite? GetCardFrontAtlasImageData(KDRCard.Suit cardSuit, KDRCard.Rank cardRank) =>
        gameLogicBase.playfieldBase.cardLoader.GetRawFrontImage(cardSuit, cardRank);

    public Sprite? GetCardBackAtlasImageData() => gameLogicBase.playfieldBase.cardLoader.GetRawBackImage();

    public void HandleSupportGameCameras(Camera gameCamera)
    {
        foreach (Camera camera in supportGameCameras) camera.HalfHeight = gameCamera.HalfHeight;
    }

    private static void LoadOwnPicture(string path, bool readWrite, Action<Texture?, string> onLoaded)
    {
        IFiles files = Stage.Current.Platform.Files;
        Task.Run(() => PictureFile.TryRead(files.Read(path), out Picture? read) ? read : null).Then(work =>
        {
            Picture? picture = work.IsCompletedSuccessfully ? work.Result : null;
            Texture? texture = picture is null ? null : new(picture.Width, picture.Height, picture.Pixels) { HasSmallerCopies = true };
            if (!readWrite) texture?.DropPixels();
            onLoaded(texture, texture is null ? KDRImagePickerHandler.Unreadable : "");
        });
    }
}
