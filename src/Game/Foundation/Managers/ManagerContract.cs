namespace Game.Foundation;

/// <summary>Marks a node of which one instance is reachable from everywhere in the running game.</summary>
public interface KDRISingleton;

public interface KDRIUpdatable
{
    void DoUpdate(KDRTimeVals timeVals);

    /// <summary>Once, before any <see cref="DoUpdate"/>.</summary>
    void DoFirstUpdate();
}

public interface KDRIManager : KDRIUpdatable, KDRISaveable;

public interface KDRISingletonManager : KDRISingleton, KDRIManager;
