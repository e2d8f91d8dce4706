namespace Game.CardGame;

/// <summary>A set of card pictures, with a choice of drawings for large and for small cards.</summary>
public abstract class KDRCardDefinition : KDRLayoutResourceDefinition<KDRCardLayoutDefinition>
{
    protected virtual IReadOnlyList<string> PreviewNames => GetResourceFileNames();

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        [.. PreviewNames.Select(name => GetPath(name, KDRCardLayoutDefinition.CARDSIZE_3X))];
}

/// <summary>One more picture for the card atlas, such as a joker.</summary>
public sealed class KDRCustomCardImageDefinition : KDRCardDefinition;
