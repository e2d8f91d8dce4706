/*
 * Keeps callbacks in a list and calls them in the order in which they subscribed, with up to three
 * arguments. The base class holds the list and its rules; the derived classes add the + and -
 * operators and a Trigger for their own arguments. Trigger lets PrepareForCall copy the registered
 * listeners, walks that copy by index and asks MayCall before each call.
 */
namespace Game.Foundation;

/// <summary>Listeners of one kind, each held once. They may come and go while the event fires: new ones wait for the
/// next firing, removed ones are not called any more.</summary>
public abstract class KDREventBase<T> where T : Delegate
{
    protected readonly List<T> registeredDelegates = [];
    /// <summary>
    /// The copy that a firing walks, so that listeners can change registeredDelegates without
    /// shifting the loop's indices.
    /// </summary>
    protected readonly List<T> delegatesToCall = [];

    /// <summary>Whether a refused duplicate is worth a warning.</summary>
    public bool logMultipleSubscribes = true;

    public bool HasListeners => registeredDelegates.Count > 0;

    public void Subscribe(T listener)
    {
        // Delegates are equal when their method and target are, so the same method of the same
        // object is refused even through a newly made delegate, while the same method of two
        // objects is held twice.
        if (!registeredDelegates.Contains(listener)) registeredDelegates.Add(listener);
        else if (logMultipleSubscribes) Warn("Unable to register event as listener was already added");
    }

    /// <summary>
    /// An unknown listener is ignored. During a firing the removal counts at once, because MayCall
    /// looks into this list again.
    /// </summary>
    public void Unsubscribe(T listener) => registeredDelegates.Remove(listener);

    public void ClearAll() => registeredDelegates.Clear();

    protected bool PrepareForCall()
    {
        if (registeredDelegates.Count == 0) return false;
        delegatesToCall.Clear();
        delegatesToCall.AddRange(registeredDelegates);
        return true;
    }

    /// <summary>False for a listener that is no longer registered, or that belongs to no object: that one is dropped.</summary>
    protected bool MayCall(T listener)
    {
        // A static method has no target: it can subscribe, but its first firing warns and drops it
        // uncalled. For the others, an earlier listener of the same firing may have removed them
        // since the copy was made.
        if (listener.Target is not null) return registeredDelegates.Contains(listener);
        Warn("Invoking event with null target, make sure it is unsubscribed OnTeardown");
        registeredDelegates.Remove(listener);
        return false;
    }

    private static void Warn(string text) => Stage.Current.Platform.Log.Write(LogLevel.Warning, text);
}

public class KDREvent : KDREventBase<Action>
{
    /// <summary>
    /// Changes the left event and returns it, so += stores the same object again instead of making
    /// a new one, as it would with plain delegates.
    /// </summary>
    public static KDREvent operator +(KDREvent one, Action listener)
    {
        one.Subscribe(listener);
        return one;
    }

    public static KDREvent operator -(KDREvent one, Action listener)
    {
        one.Unsubscribe(listener);
        return one;
    }

    public void Trigger()
    {
        if (!PrepareForCall()) return;
        // If A, B and C are registered and A removes B and adds D, then B fails MayCall, C is
        // called, and D isn't in the copy yet.
        for (int i = 0; i < delegatesToCall.Count; i++)
            if (MayCall(delegatesToCall[i])) delegatesToCall[i]();
    }
}

public class KDREvent<T> : KDREventBase<Action<T>>
{
    public static KDREvent<T> operator +(KDREvent<T> one, Action<T> listener)
    {
        one.Subscribe(listener);
        return one;
    }

    public static KDREvent<T> operator -(KDREvent<T> one, Action<T> listener)
    {
        one.Unsubscribe(listener);
        return one;
    }

    public void Trigger(T value)
    {
        if (!PrepareForCall()) return;
        for (int i = 0; i < delegatesToCall.Count; i++)
            if (MayCall(delegatesToCall[i])) delegatesToCall[i](value);
    }
}

public class KDREvent<T1, T2> : KDREventBase<Action<T1, T2>>
{
    public static KDREvent<T1, T2> operator +(KDREvent<T1, T2> one, Action<T1, T2> listener)
    {
        one.Subscribe(listener);
        return one;
    }

    public static KDREvent<T1, T2> operator -(KDREvent<T1, T2> one, Action<T1, T2> listener)
    {
        one.Unsubscribe(listener);
        return one;
    }

    public void Trigger(T1 first, T2 second)
    {
        if (!PrepareForCall()) return;
        for (int i = 0; i < delegatesToCall.Count; i++)
            if (MayCall(delegatesToCall[i])) delegatesToCall[i](first, second);
    }
}

public class KDREvent<T1, T2, T3> : KDREventBase<Action<T1, T2, T3>>
{
    public static KDREvent<T1, T2, T3> operator +(KDREvent<T1, T2, T3> one, Action<T1, T2, T3> listener)
    {
        one.Subscribe(listener);
        return one;
    }

    public static KDREvent<T1, T2, T3> operator -(KDREvent<T1, T2, T3> one, Action<T1, T2, T3> listener)
    {
        one.Unsubscribe(listener);
        return one;
    }

    public void Trigger(T1 first, T2 second, T3 third)
    {
        if (!PrepareForCall()) return;
        for (int i = 0; i < delegatesToCall.Count; i++)
            if (MayCall(delegatesToCall[i])) delegatesToCall[i](first, second, third);
    }
}
