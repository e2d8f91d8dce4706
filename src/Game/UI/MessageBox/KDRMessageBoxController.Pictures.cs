namespace Game.UI;

public partial class KDRMessageBoxController
{
    private const string ResourcesFolder = "Resources/", imageFilePath = "Images/";

    private KDRAsset<Texture>? imageAsset;

    /// <summary>One of the <see cref="MessageBoxPictures"/>, or a file below content/Images.</summary>
    public KDRMessageBoxController SetImage(string imageName)
    {
        imageName = BelowImageFolder(imageName);
        ReleaseImage();
        if (MessageBoxPictures.Has(imageName)) return With(elements => elements.mainImage.Show(MessageBoxPictures.Build(imageName)));
        return SetImage(KDRResourcesAssetLoader.LoadAsset<Texture>(imageFilePath + imageName));
    }

    /// <summary>The box takes over the handle and releases it when it leaves.</summary>
    public KDRMessageBoxController SetImage(KDRAsset<Texture>? imageAsset)
    {
        ReleaseImage();
        this.imageAsset = imageAsset;
        return SetImage(imageAsset?.asset);
    }

    /// <summary>The texture stays with the caller.</summary>
    public KDRMessageBoxController SetImage(Texture? image) => With(elements => elements.mainImage.Show(image));

    /// <summary>Plays all pictures of a folder below content/Images, again and again.</summary>
    public KDRMessageBoxController SetAnimatedImage(string animPath)
    {
        ReleaseImage();
        return With(elements => elements.mainImage.Show(PictureSequence.Load(imageFilePath + BelowImageFolder(animPath))));
    }

    /// <summary>For pictures from files.</summary>
    public KDRMessageBoxController SetImageMaterial(Material? material) => With(elements => elements.mainImage.Material = material);

    /// <summary>The largest picture that a box shows, in canvas units.</summary>
    public static Vector2 GetMainImageSizeForLayout() => MessageBoxPicture.MostSize;

    public bool MessageBoxFrameRateBlocker() => ActiveInTree && currentlyDisplayedElement.mainImage.IsAnimated;

    protected override void Enabled() => KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(MessageBoxFrameRateBlocker);

    protected override void Disabled() => KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(MessageBoxFrameRateBlocker);

    private static string BelowImageFolder(string name)
    {
        if (name.StartsWith(ResourcesFolder, StringComparison.Ordinal)) name = name[ResourcesFolder.Length..];
        return name.StartsWith(imageFilePath, StringComparison.Ordinal) ? name[imageFilePath.Length..] : name;
    }

    private void ReleaseImage()
    {
        imageAsset.UnloadSafely();
        imageAsset = null;
    }
}
