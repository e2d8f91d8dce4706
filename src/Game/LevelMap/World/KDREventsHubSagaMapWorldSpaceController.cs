namespace Game.LevelMap;

/// <summary>The map of one kind of event, and the only part of it that its manager talks to. The manager keeps it as a child,
/// configures, updates and saves it; a map screen borrows it while it is open. Nothing is drawn or built before that.</summary>
public partial class KDREventsHubSagaMapWorldSpaceController : Element, KDRISaveable
{
    /// <summary>Seconds for which the map stays lively after it was opened or moved.</summary>
    public const float frameRateLimiterBlockTime = 10;

    private readonly Func<bool> frameRateBlocker;
    private double livelyUntil;
    private Rect freeArea;

    public KDREventsHubSagaMapWorldSpaceController(KDREventsHubSagaMapBackground background)
    {
        (Anchor, Active) = (Anchor.Fill, false);
        this.background = Add(background);
        frameRateBlocker = BlockFrameRateLimiterForTime;
    }

    public KDREventsHubSagaMapBackground background { get; }

    /// <summary>Null until the map is configured.</summary>
    public KDREventsHubSagaMapConfigData? sagaMapConfigData { get; private set; }

    public KDREventsHubSagaMapWorldSpaceScrollView? sagaMapWorldSpaceScrollView { get; private set; }

    public KDREventsHubSagaMapProceduralVerticalScroller? scroller => sagaMapWorldSpaceScrollView?.scroller;

    /// <summary>The first level that is not won.</summary>
    public int currentDisplayedLevel { get; private set; }

    /// <summary>Levels go on without an end.</summary>
    public bool isInfinite { get; init; }

    /// <summary>Once; later events come with <see cref="SetSagaMapConfigData"/>.</summary>
    /// <param name="onNodeClicked">With the level's number.</param>
    /// <param name="onNodeBlocked">When the way to a new level has ended at the blocker.</param>
    public void Configure(KDREventsHubSagaMapConfigData config, int displayedLevel, Action<int>? onNodeClicked, Action? onNodeBlocked)
    {
        (sagaMapConfigData, currentDisplayedLevel, this.onNodeBlocked) = (config, displayedLevel, onNodeBlocked);
        scroller?.DestroyNow();
        sagaMapWorldSpaceScrollView = CreateScrollView(config, onNodeClicked);
        KDREventsHubSagaMapProceduralVerticalScroller made = Add(sagaMapWorldSpaceScrollView.scroller);
        made.onScrolling += OnScroll;
        made.UpdateScrollRectSize(freeArea);
        SetSagaMapToLevel(displayedLevel);
        made.InitLevelMarker(Math.Min(displayedLevel, config.totalNumLevels));
        InitializeLevelBlocker(made);
    }

    public void DoUpdate(KDRTimeVals timeVals) => scroller?.DoUpdate(timeVals);

    /// <summary>Follow it with <see cref="UpdateSagaMapWithCurrentConfig"/>.</summary>
    public void SetSagaMapConfigData(KDREventsHubSagaMapConfigData config)
    {
        sagaMapConfigData = config;
        sagaMapWorldSpaceScrollView?.SetSagaMapConfigData(config);
    }

    public void UpdateSagaMapCurrentLevel(int displayedLevel) => currentDisplayedLevel = displayedLevel;

    public virtual void UpdateSagaMapWithCurrentConfig()
    {
        if (sagaMapConfigData is null)
        {
            KDRLogger.LogError("Unable to update Saga map: The saga map config is null!");
            return;
        }
        background.UpdateBackgroundWithConfigData(sagaMapConfigData);
        scroller?.UpdateScrollerWithCurrentConfig();
    }

    /// <param name="free">What header and footer leave of the window, in the map's coordinates.</param>
    public void UpdateLayout(Rect free)
    {
        freeArea = free;
        background.ResizeWithRect(free);
        scroller?.UpdateScrollRectSize(free);
    }

    public void ShowSagaMapElements(bool isShown)
    {
        Active = isShown;
        scroller?.IsInteractable = isShown;
        if (!isShown) return;
        SetSagaMapToLevel(currentDisplayedLevel);
        UpdateSagaMapWithCurrentConfig();
        UpdateBlockedLevel(shouldAnimate: false);
        if (!isUnlockNextLevelTransitionInProgress) ShowBlockerTime();
    }

    /// <summary>Jumps; beyond the last level, to that.</summary>
    public void SetSagaMapToLevel(int level) => sagaMapWorldSpaceScrollView?.SetSagaMapToLevel(level);

    public void SetSagaMapLevelMarkerToLevel(int markerLevel, bool shouldAnimate = false) =>
        scroller?.SetLevelMarkerAtNode(markerLevel, shouldAnimate);

    public void EnableFrameRateLimiter(bool isShown)
    {
        if (isShown) BlockFrameRateLimiter(frameRateLimiterBlockTime);
        else
        {
            livelyUntil = 0;
            KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(frameRateBlocker);
        }
    }

    public void BlockFrameRateLimiter(float seconds)
    {
        livelyUntil = Stage.Time.RealSeconds + seconds;
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(frameRateBlocker);
    }

    public bool BlockFrameRateLimiterForTime() => Stage.Time.RealSeconds < livelyUntil;

    protected virtual KDREventsHubSagaMapWorldSpaceScrollView CreateScrollView(KDREventsHubSagaMapConfigData config, Action<int>? onNodeClicked) =>
        new(new(config, onNodeClicked), config);

    private void OnScroll(float speed)
    {
        BlockFrameRateLimiter(frameRateLimiterBlockTime);
        background.UpdateMaterialOffset(speed);
    }
}
