namespace Game.Foundation;

/// <summary>What a <see cref="KDRStateMachine"/> can be in.</summary>
public abstract class KDRState : KDRIUpdatable
{
    /// <summary>When the state becomes the current one.</summary>
    public virtual void DoFirstUpdate() { }

    public virtual void DoUpdate(KDRTimeVals timeVals) { }

    /// <summary>False keeps a polite switch away.</summary>
    public virtual bool CanExit() => true;

    public virtual void DoExit() { }
}

public interface KDRIStateMachine : KDRIUpdatable
{
    bool SwitchToState<T>() where T : KDRState, new();

    bool SwitchToState(KDRState? stateToSwitchTo);

    void ForceSwitchToState<T>() where T : KDRState, new();

    void ForceSwitchToState(KDRState? stateToSwitchTo);
}

/// <summary>Passes its owner's updates on to one current state.</summary>
public class KDRStateMachine : KDRIStateMachine
{
    public KDRState? currentState { get; protected set; }

    public virtual void DoFirstUpdate() { }

    public virtual void DoUpdate(KDRTimeVals timeVals) => currentState?.DoUpdate(timeVals);

    public virtual bool SwitchToState<T>() where T : KDRState, new() => SwitchToState(new T());

    public virtual void ForceSwitchToState<T>() where T : KDRState, new() => ForceSwitchToState(new T());

    /// <summary>False when the current state doesn't let go.</summary>
    public virtual bool SwitchToState(KDRState? stateToSwitchTo)
    {
        if (currentState?.CanExit() == false) return false;
        ForceSwitchToState(stateToSwitchTo);
        return true;
    }

    public virtual void ForceSwitchToState(KDRState? stateToSwitchTo)
    {
        if (stateToSwitchTo == currentState) return;
        currentState?.DoExit();
        currentState = stateToSwitchTo;
        currentState?.DoFirstUpdate();
    }
}
