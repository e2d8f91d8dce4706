namespace Game.CardGame;

/// <summary>One choice for the look of a part of the table, and where its pictures are. A picture is named by a path: that of a
/// shipped drawing has no extension, that of a file in the data folder has one.</summary>
public abstract class KDRResourceDefinition
{
    /// <summary>Saved as the player's choice.</summary>
    public required int UniqueId { get; init; }

    public required string name { get; init; }

    /// <summary>A folder of drawings.</summary>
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

    public virtual KDRAsset<Texture>? LoadDefaultAsset(Vector2 pixels) => LoadAsset(GetDefaultAssetName(pixels), pixels);

    /// <summary>Null without a path; a picture that is missing gives a handle that holds nothing.</summary>
    /// <param name="pixels">For drawings; files keep their size.</param>
    public virtual KDRAsset<Texture>? LoadAsset(string? path, Vector2 pixels) =>
        string.IsNullOrEmpty(path) ? null : TablePicture.Load(path, pixels);

    /// <summary>Has flags of its own, and shares all lists.</summary>
    public T Clone<T>() where T : KDRResourceDefinition => (T)MemberwiseClone();
}
