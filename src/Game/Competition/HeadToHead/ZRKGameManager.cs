namespace Game.Competition;

/// <summary>The root of a game against computer opponents. Such a game registers the leagues and its own helpers as
/// sub-managers, which are started, stepped, loaded and saved after all others.</summary>
public abstract class ZRKGameManager : SpiderGameManager
{
    private readonly List<object> subManagers = [];
    private readonly Dictionary<Type, object?> cachedSubManagerRelations = [];
    private Node? subManagerNodes; // no children of this one: those are saved by themselves
    private bool hasAttachedSubManagers;

    /// <summary>Null in Spider itself.</summary>
    public static ZRKGameManager? zrkInstance => instance as ZRKGameManager;

    public abstract ZRKLocStringConfiguration GetLocStrings();

    public T? GetGameLogic<T>() where T : class => gameLogicBase as T;

    /// <summary>Refuses a second one of a class, and one whose class was asked for in vain.</summary>
    public void AddSubManager(object? manager)
    {
        if (manager is null || !cachedSubManagerRelations.TryAdd(manager.GetType(), manager)) return;
        subManagers.Add(manager);
        if (manager is Node { Parent: null } node) (subManagerNodes ??= Add(new Node())).Add(node);
    }

    /// <summary>The first one of that kind. Once all are attached, "none" is the answer for good.</summary>
    public T? GetSubManager<T>() where T : class
    {
        if (cachedSubManagerRelations.TryGetValue(typeof(T), out object? known)) return (T?)known;
        T? found = subManagers.OfType<T>().FirstOrDefault();
        if (found is not null || hasAttachedSubManagers) cachedSubManagerRelations[typeof(T)] = found;
        return found;
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        foreach (KDRISaveable manager in subManagers.OfType<KDRISaveable>()) manager.SaveGuarded(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        foreach (KDRISaveable manager in subManagers.OfType<KDRISaveable>()) manager.LoadGuarded(reader);
    }

    protected abstract void AttachRequiredSubManagers();

    protected override void DoFirstUpdate()
    {
        AttachRequiredSubManagers();
        hasAttachedSubManagers = true;
        base.DoFirstUpdate();
        foreach (KDRIUpdatable manager in subManagers.OfType<KDRIUpdatable>()) manager.DoFirstUpdate();
    }

    protected override void DoUpdate(KDRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        foreach (object manager in subManagers) (manager as KDRIUpdatable)?.DoUpdate(timeVals);
    }
}
