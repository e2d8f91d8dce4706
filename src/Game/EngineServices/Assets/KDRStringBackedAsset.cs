using Engine.Files;

namespace Game.EngineServices;

/// <summary>Names a shipped file by its path.</summary>
public record KDRStringBackedAsset(string assetPath)
{
    public bool IsSet() => assetPath.Length > 0;

    /// <summary>Loaded for the caller alone; null when the path is empty or nothing is there.</summary>
    public T? LoadFromResources<T>() where T : class =>
        KDRResourcesAssetLoader.GetResourcesPath(assetPath) is { } path ? ContentFiles.Load<T>(path) : null;
}

public sealed record KDRStringBackedTextureAsset(string assetPath) : KDRStringBackedAsset(assetPath);
