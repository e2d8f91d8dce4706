/*
 * Keeps each pair in two dictionaries, one for each direction, so that a lookup from either side
 * is a single hash access. Both must hold the same pairs at all times, which is why adding,
 * removing and clearing touch the two together. Count and the methods for firsts read one
 * dictionary, those for seconds the other.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Foundation;

/// <summary>Pairs that are found from either side; a value occurs once on its side.</summary>
public class KDROneToOneMap<T1, T2> where T1 : notnull where T2 : notnull
{
    private readonly Dictionary<T1, T2> firstToSecond = [];
    private readonly Dictionary<T2, T1> secondToFirst = [];

    public int Count => firstToSecond.Count;

    /// <summary>False, without a change, when one of the values has a partner already.</summary>
    public bool Add(T1 first, T2 second)
    {
        // The order matters: the first check changes nothing, and TryAdd writes only if second is
        // free. With the pair (1, a), both (1, b) and (2, a) are refused and leave no half pair
        // behind.
        if (firstToSecond.ContainsKey(first) || !secondToFirst.TryAdd(second, first)) return false;
        firstToSecond.Add(first, second);
        return true;
    }

    public bool ContainsFirst(T1 first) => firstToSecond.ContainsKey(first);

    public bool ContainsSecond(T2 second) => secondToFirst.ContainsKey(second);

    public bool GetFirst(T2 second, [MaybeNullWhen(false)] out T1 outFirst) => secondToFirst.TryGetValue(second, out outFirst);

    public bool GetSecond(T1 first, [MaybeNullWhen(false)] out T2 outSecond) =>
        firstToSecond.TryGetValue(first, out outSecond);

    public void RemoveFirst(T1 first)
    {
        // The removed entry names its partner, which is the key to delete on the other side. An
        // unknown value changes nothing.
        if (firstToSecond.Remove(first, out T2? second)) secondToFirst.Remove(second);
    }

    public void RemoveSecond(T2 second)
    {
        if (secondToFirst.Remove(second, out T1? first)) firstToSecond.Remove(first);
    }

    public void Clear()
    {
        firstToSecond.Clear();
        secondToFirst.Clear();
    }

    /// <summary>The action must not change the map.</summary>
    public void ExecuteOnEachFirst(Action<T1> action)
    {
        foreach (T1 first in firstToSecond.Keys) action(first);
    }

    public void ExecuteOnEachSecond(Action<T2> action)
    {
        foreach (T2 second in secondToFirst.Keys) action(second);
    }

    /// <summary>
    /// Appends to the list; what it held before stays.
    /// </summary>
    public void FillWithFirsts(List<T1> toFill) => toFill.AddRange(firstToSecond.Keys);

    public void FillWithSeconds(List<T2> toFill) => toFill.AddRange(secondToFirst.Keys);
}
