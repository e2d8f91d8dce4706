using Game.Goals;

namespace Game.Weekly;

/// <summary>Pictures of rewards side by side: a table as a square, cards in their own shape.</summary>
public sealed class KDRCommunityEventTextureLoader : Row
{
    private readonly float pictureHeight;
    private readonly KDRVisualCustomizationRewardType[] preferredRewardTypes;

    /// <param name="preferredRewardTypes">One for each place.</param>
    public KDRCommunityEventTextureLoader(float pictureHeight, params KDRVisualCustomizationRewardType[] preferredRewardTypes)
    {
        (this.pictureHeight, this.preferredRewardTypes) = (pictureHeight, preferredRewardTypes);
        (Align, Spacing, MinHeight) = (Anchor.Centre, Metrics.RowGap, pictureHeight);
    }

    /// <summary>What is shown, from left to right.</summary>
    public IReadOnlyList<KDRCommunityEventResourceDefinition> Shown { get; private set; } = [];

    public static KDRCommunityEventTextureLoader ForTheme(float height) => new(height,
        KDRVisualCustomizationRewardType.Background, KDRVisualCustomizationRewardType.CardBack, KDRVisualCustomizationRewardType.CardFace);

    public static KDRCommunityEventTextureLoader ForOneReward(float height) => new(height, KDRVisualCustomizationRewardType.None);

    /// <summary>Each place gets the first reward of its kind; those left empty get the remaining ones.</summary>
    public void Load(IEnumerable<KDRCommunityEventResourceDefinition?> definitions)
    {
        foreach (Node picture in Children.ToArray()) picture.DestroyNow();
        List<KDRCommunityEventResourceDefinition> left = [.. definitions.OfType<KDRCommunityEventResourceDefinition>()];
        KDRCommunityEventResourceDefinition?[] preferred = [.. preferredRewardTypes.Select(type => Take(reward => reward.rewardType == type))];
        Shown = [.. preferred.Select(reward => reward ?? Take(_ => true)).OfType<KDRCommunityEventResourceDefinition>()];
        foreach (KDRCommunityEventResourceDefinition reward in Shown) reward.ShowOn(Add(PictureFor(reward)));

        KDRCommunityEventResourceDefinition? Take(Predicate<KDRCommunityEventResourceDefinition> fits) =>
            left.Find(fits) is { } found && left.Remove(found) ? found : null;
    }

    private LatePicture PictureFor(KDRCommunityEventResourceDefinition reward) => reward.rewardType == KDRVisualCustomizationRewardType.Background
        ? new() { Size = new(pictureHeight), Corner = Metrics.PictureCorner }
        : new() { Size = new(pictureHeight / CardPicture.HeightOfWidth, pictureHeight) };
}
