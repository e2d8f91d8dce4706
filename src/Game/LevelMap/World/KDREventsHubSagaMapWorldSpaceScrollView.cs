namespace Game.LevelMap;

/// <summary>Tells the scroller, which counts nodes, what is meant by levels.</summary>
public class KDREventsHubSagaMapWorldSpaceScrollView(
    KDREventsHubSagaMapProceduralVerticalScroller scroller, KDREventsHubSagaMapConfigData sagaMapConfigData)
{
    public KDREventsHubSagaMapProceduralVerticalScroller scroller { get; } = scroller;

    public bool IsBlockerEnabled => sagaMapConfigData.blockerDefinition.blockerLevelsDistance > 0;

    private int LastLevel => sagaMapConfigData.sagaMapController.isInfinite ? int.MaxValue : sagaMapConfigData.totalNumLevels;

    public void SetSagaMapConfigData(KDREventsHubSagaMapConfigData config)
    {
        sagaMapConfigData = config;
        scroller.SetSagaMapConfigData(config);
    }

    public void SetSagaMapToLevel(int level) => scroller.SetScrollerAtNodeIndex(Math.Max(1, Math.Min(level, LastLevel)) - 1);

    /// <summary>A level with a card is jumped to, so that the card's flight is seen whole.</summary>
    public void AttemptToScrollSagaMapToLevel(int level, Action onComplete)
    {
        if (scroller.GetNodeForLevel(level)?.activeButton?.type != KDREventsHubSagaMapNodeButtonBase.NodeType.Decoration)
        {
            scroller.SetUpAutoScrollToNodeIndex(level, onComplete);
            return;
        }
        scroller.SetScrollerAtNodeIndex(level - 1);
        onComplete();
    }

    /// <summary>True when the blocker has moved.</summary>
    /// <param name="isWaiting">The player stands at the blocker.</param>
    public bool UpdateBlockedLevel(int highestLevel, bool isWaiting)
    {
        int level = !IsBlockerEnabled ? -1 : isWaiting ? highestLevel : sagaMapConfigData.blockerDefinition.GetBlockerTargetLevel(highestLevel);
        if (level > LastLevel) level = -1;
        if (level == scroller.blockerLevel) return false;
        scroller.SetBlockedLevel(level);
        return IsBlockerEnabled;
    }
}
