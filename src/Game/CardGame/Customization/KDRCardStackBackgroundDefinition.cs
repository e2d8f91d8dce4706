namespace Game.CardGame;

/// <summary>What empty places show; nothing without drawings.</summary>
public sealed class KDRCardStackBackgroundDefinition : KDRLayoutResourceDefinition<KDRResourceDimensionDefinition>
{
    /// <summary>One for each kind of place, in an order that the game's table knows.</summary>
    public string[] backgroundAssetNames { get; init; } = [];

    public override IReadOnlyList<string> GetResourceFileNames() => backgroundAssetNames;

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        [.. backgroundAssetNames.Select(name => GetPath(name, default))];
}

/// <param name="resourceDimensions">Relative to the card.</param>
public sealed record KDRResourceDimensionDefinition(string layoutSubFolder, Vector2 resourceDimensions) : KDRLayoutDefinition(layoutSubFolder);
