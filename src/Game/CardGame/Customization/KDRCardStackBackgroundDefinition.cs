namespace Game.CardGame;

/// <summary>What an empty column shows; nothing without a drawing.</summary>
public sealed class KDRCardStackBackgroundDefinition : KDRResourceDefinition
{
    public KDRCardStackBackgroundDefinition() => assetBundleName = "cards";

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        [.. GetResourceFileNames().Select(name => GetPath(name, default))];
}
