using System.Collections;

namespace Game.Foundation;

/// <summary>A set that remembers the order in which its elements came. Adding and removing take the same time however
/// large it is, and only growing beyond its former size allocates.</summary>
public sealed class OrderedSet<T> : IEnumerable<T> where T : notnull
{
    private readonly Dictionary<T, LinkedListNode<T>> dataDictionary = [];
    private readonly LinkedList<T> orderList = new();
    private readonly Stack<LinkedListNode<T>> sparePlaces = new();

    public int Count => dataDictionary.Count;

    /// <summary>False when the element is there already; it keeps its place then.</summary>
    public bool Add(T element)
    {
        if (dataDictionary.ContainsKey(element)) return false;
        if (sparePlaces.TryPop(out LinkedListNode<T>? place)) place.Value = element;
        else place = new(element);
        orderList.AddLast(place);
        dataDictionary.Add(element, place);
        return true;
    }

    public bool Remove(T element)
    {
        if (!dataDictionary.Remove(element, out LinkedListNode<T>? place)) return false;
        orderList.Remove(place);
        place.Value = default!;
        sparePlaces.Push(place);
        return true;
    }

    public bool Contains(T element) => dataDictionary.ContainsKey(element);

    public void Clear()
    {
        while (orderList.Last is { } last) Remove(last.Value);
    }

    public LinkedList<T>.Enumerator GetEnumerator() => orderList.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
