namespace Game.LevelMap;

/// <summary>How one level looks on the map. Each kind draws itself from the configuration.</summary>
public abstract class KDREventsHubSagaMapNodeButtonBase : KDRWorldSpaceButton2D
{
    private const float ShakeSeconds = 0.3f, ShakeWidth = 10;

    protected KDREventsHubSagaMapNodeButtonBase(float size)
    {
        Size = new(size);
        body = Add(new Element { Children = [highestUnlockLevelEffect = new CurrentLevelRing { Active = false }] });
    }

    public enum NodeType { Base = 0, Normal = 1, Badge = 2, Decoration = 3 }

    public enum NodeState { Default = 0, Locked = 1, Unlocked = 2, Achieved = 3 }

    public virtual NodeType type => NodeType.Normal;

    public NodeState currentState { get; private set; }

    public int displayedLevelNumber { get; private set; } = -1;

    /// <summary>Of the level to play.</summary>
    public float selectedNodeScale { get; protected init; } = 1;

    /// <summary>What grows when the level is the one to play.</summary>
    public Element body { get; }

    /// <summary>How far above the node's middle the point of the marker stands.</summary>
    public float markerHeight { get; protected init; }

    public KDREventsHubSagaMapConfigData? sagaMapConfigData { get; set; }

    protected CurrentLevelRing highestUnlockLevelEffect { get; }

    public virtual void UpdateState(int levelNumber, NodeState state, bool forceUpdateState)
    {
        bool isOtherLevel = levelNumber != displayedLevelNumber;
        displayedLevelNumber = levelNumber;
        if (isOtherLevel) UpdateLevelNumberText(levelNumber);
        if (state == currentState && !forceUpdateState && !isOtherLevel) return;
        currentState = state;
        UpdateVisualState(state);
    }

    public virtual void PlayUnlockAnimation(float onCompleteDelay, Action? onComplete) => onComplete?.Invoke();

    /// <summary>The level can't be played yet.</summary>
    public void ShakeHead() =>
        MapTweens.Play(share => body.AnchoredPosition = new(ShakeWidth * (1 - share) * MathF.Sin(2 * MathF.Tau * share), 0), ShakeSeconds);

    /// <param name="hideImmediately">Otherwise the ring ends its turn first.</param>
    public virtual void ToggleHighestLevelEffect(bool showEffect, bool hideImmediately = true)
    {
        highestUnlockLevelEffect.IsInLastTurn = !showEffect && !hideImmediately;
        if (showEffect || hideImmediately) highestUnlockLevelEffect.Active = showEffect;
    }

    protected abstract void UpdateVisualState(NodeState state);

    protected virtual void UpdateLevelNumberText(int levelNumber) { }
}
