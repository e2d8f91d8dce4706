namespace Game.Foundation;

/// <summary>Keeps things that are made often for the next use. What is fetched belongs to the caller until it is
/// returned.</summary>
public class KDRPool<T> where T : class
{
    private readonly Stack<T> stack = new();
    private Func<T> create = static () => throw new InvalidOperationException("The pool has not been initialised");
    private Action<T>? destroy, fetch, release;

    /// <summary>Of no use until <see cref="Init"/>.</summary>
    public KDRPool() { }

    public KDRPool(Func<T> create, Action<T>? destroy = null, Action<T>? fetch = null, Action<T>? release = null) =>
        Init(create, destroy, fetch, release);

    /// <summary>Of the idle items.</summary>
    public int Count => stack.Count;

    /// <summary>Idle items are forgotten, not destroyed.</summary>
    public void Init(Func<T> create, Action<T>? destroy = null, Action<T>? fetch = null, Action<T>? release = null)
    {
        (this.create, this.destroy, this.fetch, this.release) = (create, destroy, fetch, release);
        stack.Clear();
    }

    public T Fetch()
    {
        if (!stack.TryPop(out T? item)) item = create();
        fetch?.Invoke(item);
        return item;
    }

    public void Return(T? poolObject)
    {
        if (poolObject is null) return;
        release?.Invoke(poolObject);
        stack.Push(poolObject);
    }

    /// <summary>Makes this many more idle items.</summary>
    public void Prepopulate(int numItems)
    {
        for (int i = 0; i < numItems; i++) stack.Push(create());
    }

    /// <summary>On the idle items; the action must leave the pool alone.</summary>
    public void PerformOnEach(Action<T> actionToPerform)
    {
        foreach (T item in stack) actionToPerform(item);
    }

    /// <summary>Destroys the idle items.</summary>
    public void Clear()
    {
        while (stack.TryPop(out T? item)) destroy?.Invoke(item);
    }
}
