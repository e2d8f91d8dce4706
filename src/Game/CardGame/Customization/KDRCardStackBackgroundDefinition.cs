namespace Game.CardGame;

/// <summary>What an empty column shows; nothing without a drawing.</summary>
public sealed class KDRCardStackBackgroundDefinition : KDRResourceDefinition
{
    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        GetResourceFileNames();
}
