namespace Game.Competition;

/// <summary>A picture that stands for a player.</summary>
public sealed class KDRAvatarDefinition : KDRResourceDefinition
{
    public string Art => GetDefaultAssetName() ?? "";

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) => [Art];
}
