namespace Game.Foundation;

public interface KDRIWeightedItem
{
    /// <summary>Never negative.</summary>
    int weight { get; }
}

/// <summary>Gives any value a weight.</summary>
public class KDRWeightedContainer<T> : KDRIWeightedItem
{
    public required T item;

    public int weight { get; set; }
}

/// <summary>A list from which one entry is drawn, the heavier the likelier.</summary>
public class KDRWeightedList<T> : List<T> where T : KDRIWeightedItem
{
    public KDRWeightedList() { }

    public KDRWeightedList(IEnumerable<T> items) : base(items) { }

    /// <summary>Null when nothing is left to draw from.</summary>
    public T? GetRandomItem(IEnumerable<T>? argExcludedItems = null) =>
        GetRandomItem(Stage.Current.Random, argExcludedItems);

    public T? GetRandomItem(T? argExcludedItem) => GetRandomItem(Stage.Current.Random, argExcludedItem is null ? [] : [argExcludedItem]);

    /// <summary>The same seed always draws the same entry.</summary>
    public T? GetRandomItem(int argRNGSeed, IEnumerable<T>? argExcludedItems = null) =>
        GetRandomItem(new Random(argRNGSeed), argExcludedItems);

    public T? GetRandomItem(Random argRNG, IEnumerable<T>? argExcludedItems = null)
    {
        List<T> candidates = [.. this];
        foreach (T excluded in argExcludedItems ?? []) candidates.Remove(excluded);

        int draw = argRNG.Next(candidates.Sum(item => item.weight));
        foreach (T item in candidates)
        {
            if (draw < item.weight) return item;
            draw -= item.weight;
        }
        return candidates.FirstOrDefault(); // nothing has a weight
    }
}
