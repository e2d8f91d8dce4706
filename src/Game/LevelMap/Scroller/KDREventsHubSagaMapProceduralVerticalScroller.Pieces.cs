/*
 * Remembers the levels of marker and blocker, while the nodes are looked up anew for each call,
 * because elements come and go as the map scrolls. A node or path handed to a piece is therefore
 * null while its element isn't spawned. UpdateLevelMarker and UpdateLevelBlocker pass on the
 * current nodes when the spawned range changes or the layout is refreshed. Both pieces are
 * optional and exist only after their initializing call.
 */
namespace Game.LevelMap;

// The marker and the blocker, which follow their nodes. A completion comes also when the piece doesn't exist.
public partial class KDREventsHubSagaMapProceduralVerticalScroller
{
    public KDREventsHubSagaMapLevelMarker? levelMarker { get; private set; }

    public KDREventsHubSagaMapBlocker? levelBlocker { get; private set; }

    /// <summary>
    /// With -1 the lookup of the node gives null.
    /// </summary>
    public int markedLevel { get; private set; } = -1;

    /// <summary>-1 for none.</summary>
    public int blockerLevel { get; private set; } = -1;

    public void InitLevelMarker(int markerLevel)
    {
        levelMarker = foreground.Add(sagaMapConfigData.sagaMapDefinitions.nodeMarkerTemplate());
        levelMarker.Init(sagaMapConfigData);
        // Only now does the marker get a level and a node; the lines above just make it.
        SetLevelMarkerAtNode(markerLevel, animate: false);
    }

    public void SetLevelMarkerAtNode(int nextLevel, bool animate, Action? onComplete = null)
    {
        // Set before GetMarkedNode reads it, and also without a marker.
        markedLevel = nextLevel;
        if (levelMarker is null) onComplete?.Invoke();
        levelMarker?.AppearAtNode(GetMarkedNode(), blockerLevel, animate, onComplete);
    }

    public void MoveLevelMarkerToNode(int nextLevel, float duration, TweenEasing easing, float delay = 0, Action? onComplete = null)
    {
        markedLevel = nextLevel;
        if (levelMarker is null) onComplete?.Invoke();
        // The path is that of the segment below: for level 5 the one that starts at level 4. It
        // can be null although the node exists, if the two lie in different elements.
        levelMarker?.MoveToNode(GetMarkedNode(), blockerLevel, GetMarkerPath(), duration, easing, delay, onComplete);
    }

    public void RemoveLevelMarker(bool animate, Action? onComplete = null)
    {
        if (levelMarker is null) onComplete?.Invoke();
        // The marker object and markedLevel are kept, so SetLevelMarkerAtNode can bring it back.
        levelMarker?.LeaveNode(animate, onComplete);
    }

    public KDREventsHubSagaMapLevelNode? GetMarkedNode() => GetNodeForLevel(markedLevel);

    /// <summary>The way that leads to the marked level.</summary>
    public KDRBezierPath? GetMarkerPath() => GetPathSegmentStartingAtLevel(markedLevel - 1)?.GetBezierPath();

    public void InitializeLevelBlocker(Action onBlockerTimerFinished)
    {
        // Put in as the first child, so that the marker lies over it, whichever of the two is made
        // first.
        foreground.Insert(0, levelBlocker = sagaMapConfigData.sagaMapDefinitions.sagaMapBlockerTemplate());
        levelBlocker.ConfigureBlocker(onBlockerTimerFinished);
        DressBlocker();
    }

    public void SetBlockedLevel(int level)
    {
        // Without a blocker the level stays -1, and the marker isn't told of a blocked level.
        if (levelBlocker is null) return;
        blockerLevel = level;
        levelBlocker.SetBlockedNode(GetBlockedNode());
        // The marker is given the blocked level along with its node, so it has to hear of the
        // change as well.
        UpdateLevelMarker();
    }

    public KDREventsHubSagaMapLevelNode? GetBlockedNode() => GetNodeForLevel(blockerLevel);

    public void PlayUnblockAnimation(Action? onComplete)
    {
        // Just one of the two lines acts: without a blocker the completion is called at once,
        // otherwise the blocker receives it.
        if (levelBlocker is null) onComplete?.Invoke();
        levelBlocker?.PlayUnblockAnimation(onComplete);
    }

    public void PlayBlockAnimation(Action? onComplete)
    {
        if (levelBlocker is null) onComplete?.Invoke();
        levelBlocker?.PlayBlockAnimation(onComplete);
    }

    private void UpdateLevelMarker() => levelMarker?.OnSegmentUpdated(GetMarkedNode(), blockerLevel);

    private void UpdateLevelBlocker() => levelBlocker?.OnSegmentUpdated(GetBlockedNode());

    /// <summary>
    /// Runs when the blocker is made and again when a changed config is applied, then possibly
    /// without a blocker.
    /// </summary>
    private void DressBlocker()
    {
        levelBlocker?.UpdateBlockerTheme(sagaMapConfigData.GetBlockerThemeIfAny());
        levelBlocker?.UpdateBlockerFromConfig(sagaMapConfigData);
    }
}
