namespace Game.UI;

public sealed partial class KDRMessageBoxController
{
    private const string ResourcesFolder = "Resources/", imageFilePath = "Images/";

    private KDRAsset<Texture>? imageAsset;

    /// <summary>One of the <see cref="MessageBoxPictures"/>, or a file below content/Images.</summary>
    public KDRMessageBoxController SetImage(string imageName)
    {
        if (imageName.StartsWith(ResourcesFolder, StringComparison.Ordinal)) imageName = imageName[ResourcesFolder.Length..];
        if (imageName.StartsWith(imageFilePath, StringComparison.Ordinal)) imageName = imageName[imageFilePath.Length..];
        ReleaseImage();
        if (MessageBoxPictures.Has(imageName)) return With(elements => elements.picture.Show(MessageBoxPictures.Build(imageName)));
        return SetImage(KDRResourcesAssetLoader.LoadAsset<Texture>(imageFilePath + imageName));
    }

    /// <summary>The box takes over the handle and releases it when it leaves.</summary>
    public KDRMessageBoxController SetImage(KDRAsset<Texture>? argImageAsset)
    {
        ReleaseImage();
        imageAsset = argImageAsset;
        return SetImage(argImageAsset?.asset);
    }

    /// <summary>The texture stays with the caller.</summary>
    public KDRMessageBoxController SetImage(Texture? image) => With(elements => elements.picture.Show(image));

    private void ReleaseImage()
    {
        imageAsset.UnloadSafely();
        imageAsset = null;
    }
}
