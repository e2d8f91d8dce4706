namespace Game.Foundation;

/// <summary>Keeps things that are made often for the next use. What is fetched belongs to the caller until it is
/// returned.</summary>
public class KDRPool<T>(Func<T> create, Action<T>? destroy = null, Action<T>? fetch = null, Action<T>? release = null)
    where T : class
{
    private readonly Stack<T> stack = new();

    /// <summary>Of the idle items.</summary>
    public int Count => stack.Count;

    public T Fetch()
    {
        if (!stack.TryPop(out T? item)) item = create();
        fetch?.Invoke(item);
        return item;
    }

    public void Return(T? argPoolObject)
    {
        if (argPoolObject is null) return;
        release?.Invoke(argPoolObject);
        stack.Push(argPoolObject);
    }

    /// <summary>Makes this many more idle items.</summary>
    public void Prepopulate(int numItems)
    {
        for (int i = 0; i < numItems; i++) stack.Push(create());
    }

    /// <summary>Destroys the idle items.</summary>
    public void Clear()
    {
        while (stack.TryPop(out T? item)) destroy?.Invoke(item);
    }
}
