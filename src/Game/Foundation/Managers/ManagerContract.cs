namespace Game.Foundation;

/// <summary>Marks a node of which one instance is reachable from everywhere in the running game.</summary>
public interface KDRISingleton;

/// <summary>Gets a step in each frame. What it doesn't need it leaves out.</summary>
public interface KDRIUpdatable
{
    void DoUpdate(KDRTimeVals timeVals) { }

    /// <summary>Once, before any <see cref="DoUpdate"/>.</summary>
    void DoFirstUpdate() { }
}

public interface KDRIManager : KDRIUpdatable, KDRISaveable;

public interface KDRISingletonManager : KDRISingleton, KDRIManager;
