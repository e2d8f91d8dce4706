namespace Game.CardGame;

/// <summary>One choice for the look of a part of the table, and where its pictures are. A picture is named by a path: that of a
/// shipped drawing has no extension, that of a file in the data folder has one.</summary>
public abstract class KDRResourceDefinition
{
    /// <summary>Saved as the player's choice.</summary>
    public required int UniqueId { get; init; }

    public required string name { get; init; }

    /// <summary>The folder of its drawings, which <see cref="KDRAssetBundleAssetLoader"/> knows as a bundle.</summary>
    public string assetBundleName { get; init; } = "";

    /// <summary>The main drawing in the folder; for card faces a pattern of suit and rank.</summary>
    public string resourceName { get; init; } = "";

    /// <summary>Lower ones come first in a menu.</summary>
    public int DisplayOrder { get; init; }

    /// <summary>Taken when the player's choice doesn't exist.</summary>
    public bool IsDefault { get; init; }

    /// <summary>Never taken as a default.</summary>
    public bool IsSpecialOption { get; init; }

    /// <summary>Won by completing a puzzle.</summary>
    public bool IsPuzzleUnlockOption { get; init; }

    /// <summary>Offered to the player.</summary>
    public virtual bool IsActive { get; set; } = true;

    // how menus show it; set by the features through which it is won
    public bool isNew { get; set; }
    public bool IsLocked { get; set; }
    public bool IsInProgress { get; set; }
    public int currProgressAmount { get; set; }
    public int fullProgressAmount { get; set; }
    public bool IsPuzzleGalleryPuzzle { get; set; }

    public virtual bool IsOptionAvailableForDeviceType() => true;

    /// <summary>The folder of its drawings for pictures of so many pixels.</summary>
    public virtual string GetRelativeAssetBundlePath(Vector2 pixels = default) => assetBundleName;

    /// <summary>The names of its pictures within their folder.</summary>
    public virtual IReadOnlyList<string> GetResourceFileNames() => resourceName.Length > 0 ? [resourceName] : [];

    public virtual string GetPath(string name, Vector2 pixels) => $"{GetRelativeAssetBundlePath(pixels)}/{name}";

    /// <summary>The path of the main picture; null without one.</summary>
    public string? GetDefaultAssetName(Vector2 pixels = default) => GetResourceFileNames() is [var first, ..] ? GetPath(first, pixels) : null;

    /// <summary>The paths of the pictures that stand for the choice in a menu.</summary>
    public abstract IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation);

    /// <summary>The main picture. Whatever shows the choice asks this and <see cref="LoadAsset"/>, each time that it is laid out.</summary>
    /// <param name="pixels">The size in which it will be drawn, if that is known.</param>
    public virtual KDRAsset<Artwork>? LoadDefaultAsset(Vector2 pixels = default) => LoadAsset(GetDefaultAssetName(pixels));

    /// <summary>Null without a path; a picture that is missing gives a handle that holds nothing.</summary>
    public virtual KDRAsset<Artwork>? LoadAsset(string? path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        int name = path.LastIndexOf('/') + 1;
        return KDRAssetBundleAssetLoader.LoadAsset<Artwork>(path[..Math.Max(0, name - 1)], path[name..]);
    }

    /// <summary>Has flags of its own, and shares all lists.</summary>
    public T Clone<T>() where T : KDRResourceDefinition => (T)MemberwiseClone();
}
