/*
 * Gives lists tolerant reads, range copies, swaps, two kinds of shuffle and random picks. The
 * tolerant reads end in one bounds check that falls back to a default. Shuffle runs on the game's
 * own generator, so a seed fixes its order, while SortShuffle and SelectRandom draw from a Random.
 * Overloads that take neither seed nor generator get their randomness from the current stage.
 */
namespace Game.Foundation;

public static class ListExtensions
{
    public static T? GetIndexOrDefault<T>(this IList<T>? list, int index, T? defaultValue = default) =>
        list is not null && index >= 0 && index < list.Count ? list[index] : defaultValue;

    public static T? GetFirstOrDefault<T>(this IList<T>? list, T? defaultValue = default) =>
        list.GetIndexOrDefault(0, defaultValue);

    /// <summary>
    /// A null or empty list gives index -1, which the bounds check turns into defaultValue.
    /// </summary>
    public static T? GetLastOrDefault<T>(this IList<T>? list, T? defaultValue = default) =>
        list.GetIndexOrDefault((list?.Count ?? 0) - 1, defaultValue);

    /// <summary>A copy, which ends early with the list.</summary>
    public static List<T> GetSubRange<T>(this IList<T> list, int startingIndex, int count) => [.. list.Skip(startingIndex).Take(count)];

    /// <summary>
    /// The range counts in source and stops early where source ends. It is copied first, so source
    /// may be the destination itself.
    /// </summary>
    public static void AddRange<T>(this IList<T>? destination, int startIndex, int count, IList<T> source)
    {
        foreach (T element in source.GetSubRange(startIndex, count)) destination?.Add(element);
    }

    /// <summary>Each entry takes one equal element away.</summary>
    public static void RemoveAll<T>(this IList<T> list, IEnumerable<T>? elementsToRemove)
    {
        // The copy lets a list be passed as its own elementsToRemove without changing while it is
        // walked.
        foreach (T element in elementsToRemove?.ToArray() ?? []) list.Remove(element);
    }

    public static void Swap<T>(this IList<T> list, int firstIndex, int secondIndex)
    {
        // The cast turns a negative index into a huge one, -1 into 4294967295, so one comparison
        // checks both ends.
        if ((uint)firstIndex < list.Count && (uint)secondIndex < list.Count) (list[firstIndex], list[secondIndex]) = (list[secondIndex], list[firstIndex]);
        else KDRLogger.LogErrorFormat("Index out of range while attempting to swap array entries, indices are: {0} and {1}", firstIndex, secondIndex);
    }

    /// <summary>The shuffle of every deal: one draw for each position, the last one included. The same seed gives the
    /// same order on every machine and in every version.</summary>
    public static void Shuffle<T>(this IList<T> list, KDRCardShuffleRandomGenerator generator)
    {
        for (int i = 0; i < list.Count; i++)
        {
            // Picks from the positions not yet settled: with 5 elements, i = 3 and a draw of 7,
            // other is 3 + 7 % 2 = 4. At the last position the result is i itself, but the draw
            // still moves the generator on.
            int other = i + generator.GetNext() % (list.Count - i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static void Shuffle<T>(this IList<T> list, int seed) => list.Shuffle(new KDRCardShuffleRandomGenerator(seed));

    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(Stage.Current.Random.Next());

    /// <summary>Shuffles by sorting random keys, one draw for each element.</summary>
    public static void SortShuffle<T>(this IList<T> list, Random generator)
    {
        T[] elements = [.. list];
        var keys = new int[elements.Length];
        for (int i = 0; i < keys.Length; i++) keys[i] = generator.Next();
        // Puts the elements in the order of their keys; only then are they written back to the
        // list.
        Array.Sort(keys, elements);
        for (int i = 0; i < elements.Length; i++) list[i] = elements[i];
    }

    /// <summary>
    /// Not interchangeable with Shuffle for the same seed: both the generator and the method
    /// differ.
    /// </summary>
    public static void SortShuffle<T>(this IList<T> list, int seed) => list.SortShuffle(new Random(seed));

    public static void SortShuffle<T>(this IList<T> list) => list.SortShuffle(Stage.Current.Random);

    /// <summary>The list must not be empty.</summary>
    public static T SelectRandom<T>(this IList<T> list, Random generator) => list[generator.Next(list.Count)];

    public static T SelectRandom<T>(this IList<T> list, int seed) => list.SelectRandom(new Random(seed));

    public static T SelectRandom<T>(this IList<T> list) => list.SelectRandom(Stage.Current.Random);
}
