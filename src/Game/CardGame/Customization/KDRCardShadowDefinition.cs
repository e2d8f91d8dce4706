namespace Game.CardGame;

/// <summary>What lies under every card.</summary>
public sealed class KDRCardShadowDefinition : KDRLayoutResourceDefinition<KDRShadowLayoutDefinition>
{
    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) => [GetPath(resourceName, default)];
}

/// <param name="size">Relative to the card.</param>
/// <param name="emptyMiddlePercent">The part of the picture that the card hides, from 0 to 1; it isn't drawn.</param>
/// <param name="posOffset">From the card's middle, in heights of a card.</param>
public sealed record KDRShadowLayoutDefinition(string layoutSubFolder, Vector2 size, Rect emptyMiddlePercent, Vector2 posOffset = default)
    : KDRLayoutDefinition(layoutSubFolder);
