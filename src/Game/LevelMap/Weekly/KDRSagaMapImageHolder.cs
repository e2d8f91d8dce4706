/*
 * Chooses scenery for a map element from dice seeded with the element's index, so the same stretch
 * looks the same whenever it is scrolled back. The group hides its children, stops if the mask
 * wants the element bare, and otherwise picks one definition. That definition picks primary
 * holders, which take a picture and may bring secondary holders along. All of them draw from the
 * same dice in turn, so an added or reordered draw changes the scenery that follows it.
 */
using Game.EventArt;

namespace Game.LevelMap;

public enum SagaMapImageHolderType { A, B, C, D, E, F, G, H }

/// <summary>The pictures from which image holders choose.</summary>
public sealed class KDRSagaMapImageHolderConfiguration
{
    /// <summary>Which elements stay bare; it repeats.</summary>
    public bool[] emptySpaceMask { get; init; } = [];

    public Dictionary<SagaMapImageHolderType, EventPicture[]> sprites { get; } = [];

    /// <summary>
    /// With a mask of false, false, true, the elements 2, 5 and 8 stay bare. An empty mask leaves
    /// none bare, and the length test also prevents a division by zero.
    /// </summary>
    public bool ShouldBeEmpty(int segmentIndex) => emptySpaceMask.Length > 0 && emptySpaceMask[segmentIndex % emptySpaceMask.Length];

    public EventPicture GetRandomSprite(SagaMapImageHolderType holderType, Random random) =>
        sprites.TryGetValue(holderType, out EventPicture[]? choice) ? choice.SelectRandom(random) : throw new ArgumentOutOfRangeException(nameof(holderType));
}

/// <summary>A place for a piece of scenery, with other places that may come with it.</summary>
public sealed class KDRSagaMapImageHolder(SagaMapImageHolderType holderType) : EventImage
{
    public IReadOnlyList<KDRSagaMapImageHolder> secondaryImageHoldersRequired { get; init; } = [];

    /// <summary>Each is shown with even odds.</summary>
    public IReadOnlyList<KDRSagaMapImageHolder> secondaryImageHoldersRandomized { get; init; } = [];

    public void Randomize(Random random, KDRSagaMapImageHolderConfiguration config, bool skipSecondary)
    {
        Active = true;
        Picture = config.GetRandomSprite(holderType, random);
        if (skipSecondary) return;
        // Secondary holders are called with skipSecondary, so the chain ends after one step even
        // if two holders name each other.
        foreach (KDRSagaMapImageHolder holder in secondaryImageHoldersRequired) holder.Randomize(random, config, skipSecondary: true);
        foreach (KDRSagaMapImageHolder holder in secondaryImageHoldersRandomized)
        {
            holder.Active = random.Next(2) == 1;
            if (holder.Active) holder.Randomize(random, config, skipSecondary: true);
        }
    }
}

/// <summary>Dresses an element with some of the holders that are its children: always the same for the same index.</summary>
public sealed class KDRSagaMapImageHolderGroupLogic(KDRSagaMapImageHolderConfiguration config) : Element
{
    public bool doNotRandomize { get; init; }

    public List<SagaMapImageHolderDefinition> imageHolderDefinitions { get; } = [];

    public void Randomize(int pathElementIndex)
    {
        if (doNotRandomize) return;
        // Comes before the mask test, so that a reused element loses its former scenery even when
        // it is to stay bare.
        foreach (Node child in Children) child.Active = false;
        if (config.ShouldBeEmpty(pathElementIndex)) return;
        var dice = new SceneryDice(pathElementIndex);
        imageHolderDefinitions.SelectRandom(dice).Randomize(dice, config);
    }

    public sealed record SagaMapImageHolderDefinition(
        KDRSagaMapImageHolder[] primaryImageHolders, int minPrimaryVisible = 1, int maxPrimaryVisible = 1, bool randomizeAllSecondaryHolders = false)
    {
        public void Randomize(Random random, KDRSagaMapImageHolderConfiguration config)
        {
            // The upper bound of Next is exclusive, hence the + 1: a range of 2 to 3 gives 2 or 3.
            // The maximum must not exceed the number of primary holders, or the loop below runs
            // past the array.
            int count = (minPrimaryVisible, maxPrimaryVisible) == (1, 1) ? 1 : random.Next(minPrimaryVisible, maxPrimaryVisible + 1);
            // A copy is shuffled, so the definition keeps its order and the result doesn't depend
            // on earlier calls.
            KDRSagaMapImageHolder[] chosen = count == 1 ? [primaryImageHolders.SelectRandom(random)] : [.. primaryImageHolders];
            if (count > 1) chosen.Shuffle(random.Next());
            for (int i = 0; i < count; i++) chosen[i].Randomize(random, config, skipSecondary: i > 0 && !randomizeAllSecondaryHolders);
        }
    }
}
