namespace Game.CardGame;

/// <summary>A set of card pictures, with a choice of drawings for large and for small cards.</summary>
public abstract class KDRCardDefinition : KDRResourceDefinition
{
    private static readonly Vector2 PreviewSize = new(188, 280);

    public required KDRCardLayoutDefinition[] definitions { get; init; }

    /// <summary>The best fitting one for the screen and the size of the cards; the last one when none is meant for it.</summary>
    public KDRCardLayoutDefinition GetLayoutForType(KDRLayout layout, Vector2 cardSize)
    {
        KDRCardLayoutDefinition best = definitions[^1];
        int bestValue = int.MinValue;
        foreach (KDRCardLayoutDefinition definition in definitions)
        {
            int value = definition.GetValueOfMatch(cardSize);
            if (value <= bestValue || !KDRLayout.IsMatch(definition.targetLayout, layout)) continue;
            (best, bestValue) = (definition, value);
        }
        return best;
    }

    public override bool IsOptionAvailableForDeviceType() =>
        Array.Exists(definitions, definition => KDRLayout.IsMatch(definition.targetLayout, KDRUIManager.currentLayout));

    /// <summary>The drawing, or the player's own file, of one of the set's pictures for cards of so many pixels.</summary>
    public virtual string GetPath(string name, Vector2 cardSize) =>
        $"{GetLayoutForType(KDRUIManager.currentLayout, cardSize).layoutSubFolder}/{assetBundleName}/{name}";

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        [.. PreviewNames.Select(name => GetPath(name, PreviewSize))];

    protected virtual IReadOnlyList<string> PreviewNames => GetResourceFileNames();
}
