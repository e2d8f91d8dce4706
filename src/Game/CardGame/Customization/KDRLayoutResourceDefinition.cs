namespace Game.CardGame;

/// <summary>A choice that has other drawings for different screens or sizes.</summary>
public abstract class KDRLayoutResourceDefinition<T> : KDRResourceDefinition where T : KDRLayoutDefinition
{
    public required T[] definitions { get; init; }

    /// <summary>The best fitting one for the screen and the size of the cards; the last one when none is meant for it.</summary>
    public T GetLayoutForType(KDRLayout layout, Vector2 cardSize) => definitions
        .Where(definition => KDRLayout.IsMatch(definition.targetLayout, layout))
        .MaxBy(definition => definition.GetValueOfMatch(cardSize)) ?? definitions[^1];

    public override bool IsOptionAvailableForDeviceType() =>
        Array.Exists(definitions, definition => KDRLayout.IsMatch(definition.targetLayout, KDRUIManager.currentLayout));

    public override string GetRelativeAssetBundlePath(Vector2 pixels = default) =>
        $"{GetLayoutForType(KDRUIManager.currentLayout, pixels).layoutSubFolder}/{assetBundleName}".Trim('/');
}

/// <summary>Where the drawings for some screens are.</summary>
/// <param name="layoutSubFolder">Holds the folder of the choice.</param>
public record KDRLayoutDefinition(string layoutSubFolder)
{
    /// <summary>The screens for which it is meant.</summary>
    public KDRLayout targetLayout { get; init; } = new();

    /// <summary>Higher for drawings that suit the wanted size better.</summary>
    public virtual int GetValueOfMatch(Vector2 wanted) => 1;
}
