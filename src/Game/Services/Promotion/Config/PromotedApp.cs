/*
 * Ties one configuration entry to the texture made from its cached picture, and owns that texture.
 * CacheImage asks the cache for the picture, LoadImageTexture later turns the cached file into a
 * texture, and UnloadResources destroys it again. An entry has to pass isValid by its texts and
 * its store address.
 */
namespace Game.Services;

/// <summary>An entry of the configuration with its picture.</summary>
public abstract class PromotedApp<T>(T entry) where T : PromoJsonObject
{
    public T entry { get; } = entry;

    /// <summary>Null until it is loaded.</summary>
    public Texture? imageTexture { get; private set; }

    public virtual bool isValid =>
        AreGiven(entry.titleText, entry.imageUrl, entry.kochavaAttribution) && PromotionLinks.IsWebAddress(entry.androidStoreUrl);

    /// <summary>Null when the cached file is missing, or no picture.</summary>
    public Texture? LoadImageTexture(KDRWebImageCache cache)
    {
        // The former texture is destroyed before the new one is read, so whoever still shows it
        // must take the returned one instead.
        UnloadResources();
        try
        {
            if (PictureFile.TryRead(Stage.Current.Platform.Files.Read(cache.GetFilepathForUrl(entry.imageUrl)), out Picture? picture))
                imageTexture = new(picture.Width, picture.Height, picture.Pixels) { Name = "Promotion" };
        }
        catch (IOException error)
        {
            KDRLogger.LogException(error);
        }
        return imageTexture;
    }

    public void UnloadResources()
    {
        imageTexture?.Destroy();
        imageTexture = null;
    }

    public void CacheImage(KDRWebImageCache cache) => cache.CacheImage(entry.imageUrl, KDRNetworkingManager.DEFAULT_TIME_OUT_SECONDS, callback: null);

    public void NavigateToStorePage() => PromotionLinks.Open(entry.androidStoreUrl);

    protected static bool AreGiven(params string[] texts) => !texts.Contains("");
}
