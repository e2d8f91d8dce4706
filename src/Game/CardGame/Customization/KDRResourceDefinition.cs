namespace Game.CardGame;

/// <summary>One choice for the look of a part of the table, and where its pictures are.</summary>
public abstract class KDRResourceDefinition
{
    /// <summary>Saved as the player's choice.</summary>
    public required int UniqueId { get; init; }

    public required string name { get; init; }

    /// <summary>A folder of drawings.</summary>
    public string assetBundleName { get; init; } = "";

    /// <summary>The main drawing in the folder; for card faces a pattern of suit and rank.</summary>
    public string resourceName { get; init; } = "";

    /// <summary>Taken when the player's choice doesn't exist.</summary>
    public bool IsDefault { get; init; }

    /// <summary>Never taken as a default.</summary>
    public bool IsSpecialOption { get; init; }

    /// <summary>Offered to the player.</summary>
    public virtual bool IsActive { get; set; } = true;

    public virtual bool IsOptionAvailableForDeviceType() => true;

    public virtual IReadOnlyList<string> GetResourceFileNames() => [resourceName];

    /// <summary>Drawings, or files of the player, that stand for the choice in a menu.</summary>
    public abstract IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation);
}
