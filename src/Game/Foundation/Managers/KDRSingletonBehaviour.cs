namespace Game.Foundation;

/// <summary>A node of which the running game has one. The first instance that comes into the tree is the one;
/// after its destruction the next one can take its place.</summary>
public abstract class KDRSingletonBehaviour<T> : Node, KDRISingleton where T : KDRSingletonBehaviour<T>
{
    /// <summary>Null when the running game has none.</summary>
    public static T? instance
    {
        get => Stage.Current.Shared<Holder>().Instance.OrNull();
        protected set => Stage.Current.Shared<Holder>().Instance = value;
    }

    /// <summary>Overrides call this first.</summary>
    protected override void Created()
    {
        if (instance is null) instance = (T)this;
        else KDRLogger.LogError("Singleton object already exists!");
    }

    private sealed class Holder
    {
        public T? Instance { get; set; }
    }
}

/// <summary>A manager: only the game manager calls its four operations. It saves and loads every manager that stands in the
/// game's scene; the updates have an order of their own there.</summary>
public abstract class KDRSingletonManagerBehaviour<T> : KDRSingletonBehaviour<T>, KDRISingletonManager
    where T : KDRSingletonManagerBehaviour<T>
{
    public virtual void DoFirstUpdate() { }

    public virtual void DoUpdate(KDRTimeVals timeVals) { }

    public virtual void LoadMyData(KDRIStorageReader reader) { }

    /// <summary>Writes all keys again: every save starts from an empty store.</summary>
    public virtual void SaveMyData(KDRIStorageWriter writer) { }
}
