namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>Further cameras that see as much of the world as the table's own.</summary>
    public List<Camera> supportGameCameras { get; } = [];

    public static string GetMessageBoxAppIcon() => MessageBoxPictures.App;

    /// <summary>The callback gets the picture and an empty text, or null and what went wrong.</summary>
    public static void DownloadImage(string argImageURL, Action<Texture?, string> argOnImageDownloaded, bool argNonReadable) =>
        KDRNetworkingManager.DownloadTexture(argImageURL, readWrite: !argNonReadable, (texture, error) =>
        {
            texture?.Name = Path.GetFileNameWithoutExtension(new Uri(argImageURL).AbsolutePath);
            argOnImageDownloaded(texture, error);
        });

    /// <summary>In the faces that the player has chosen; null while they are being drawn.</summary>
    public Sprite? GetCardFrontAtlasImageData(KDRCard.Suit argCardSuit, KDRCard.Rank argCardRank) =>
        gameLogicBase.playfieldBase.cardLoader.GetRawFrontImage(argCardSuit, argCardRank);

    public Sprite? GetCardBackAtlasImageData() => gameLogicBase.playfieldBase.cardLoader.GetRawBackImage();

    public void HandleSupportGameCameras(Camera gameCamera)
    {
        foreach (Camera camera in supportGameCameras) camera.HalfHeight = gameCamera.HalfHeight;
    }
}
