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
    public T? GetRandomItem(IEnumerable<T>? excludedItems = null) =>
        GetRandomItem(Stage.Current.Random, excludedItems);

    public T? GetRandomItem(T? excludedItem) => GetRandomItem(Stage.Current.Random, excludedItem is null ? [] : [excludedItem]);

    /// <summary>The same seed always draws the same entry.</summary>
    public T? GetRandomItem(int rngSeed, IEnumerable<T>? excludedItems = null) =>
        GetRandomItem(new Random(rngSeed), excludedItems);

    public T? GetRandomItem(Random rng, IEnumerable<T>? excludedItems = null)
    {
        List<T> candidates = [.. this];
        foreach (T excluded in excludedItems ?? []) candidates.Remove(excluded);

        int draw = rng.Next(candidates.Sum(item => item.weight));
        foreach (T item in candidates)
        {
            if (draw < item.weight) return item;
            draw -= item.weight;
        }
        return candidates.FirstOrDefault(); // nothing has a weight
    }
}
