namespace Game.UI;

/// <summary>Shows a shipped picture, which is loaded only while the element is active.</summary>
public sealed class KDRRawImageResourceLoader : RawImage
{
    private KDRAsset<Texture>? assetToUnload;

    public KDRStringBackedTextureAsset? resourceTexture { get; set; }

    /// <summary>What was shown stays when there is no such picture.</summary>
    public void LoadResourceAsset(string path)
    {
        if (KDRResourcesAssetLoader.LoadAsset<Texture>(path) is not { } loaded)
        {
            KDRLogger.LogWarning("Unable to load texture from Resources path: " + path);
            return;
        }
        UnloadResource();
        (assetToUnload, Texture) = (loaded, loaded.asset);
    }

    /// <summary>The picture stays in memory for a moment, for whoever shows it next.</summary>
    public void UnloadResource()
    {
        assetToUnload.UnloadSafely();
        (assetToUnload, Texture) = (null, null);
    }

    protected override void Enabled()
    {
        if (resourceTexture?.IsSet() == true) LoadResourceAsset(resourceTexture.assetPath);
    }

    protected override void Disabled() => UnloadResource();

    protected override void Draw(Painter painter, Color color)
    {
        if (Texture is not null) base.Draw(painter, color);
    }
}
