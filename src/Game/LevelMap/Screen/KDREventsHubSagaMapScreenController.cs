/*
 * Runs the life of a map screen around a map that it only borrows. Configure must come first, as
 * it supplies the map and dresses the layouts; ViewWillBeShown then makes the map a child, and
 * ViewWasDismissed hands it back before the screen destroys itself. Another map screen may take
 * the same map while this one is leaving, so the closing steps first check that the map is still a
 * child of this screen.
 */
namespace Game.LevelMap;

/// <summary>Shows a map between its header and its footer. One is made for each opening: it destroys itself when dismissed.</summary>
public partial class KDREventsHubSagaMapScreenController : ViewController<KDREventsHubSagaMapScreenElements>
{
    /// <summary>
    /// One source for all layouts, so they show the same progress.
    /// </summary>
    private readonly KDRSagaMapProgressionElementsDataSource progressionDataSource = new();
    private Action? viewDismissCallback;
    /// <summary>
    /// The parent to give the map back to; set when the map is borrowed.
    /// </summary>
    private Node? mapHome;
    /// <summary>
    /// Null until the first call, so that even 0 seconds gets written.
    /// </summary>
    private int? prevTimeLeftSeconds;

    public KDREventsHubSagaMapScreenController() : this(() => new()) { }

    protected KDREventsHubSagaMapScreenController(Func<KDREventsHubSagaMapScreenElements> elements) : base(elements) { }

    public KDREventsHubSagaMapWorldSpaceController? sagaMapWorldSpaceController { get; private set; }

    public bool isShowing { get; private set; }

    /// <summary>The back key does what Home does.</summary>
    public override bool clickingDimmerDismissesView => true;

    // there is no screen without the manager that made it
    protected static KDRUIManager UI => KDRUIManager.instance!;

    public void Configure(KDREventsHubSagaMapWorldSpaceController map, string eventTitle,
        KDREventsHubSagaMapScreenThemeConfig theme, Action? onDismissed = null) => Configure(map, onDismissed, elements =>
        elements.Configure(eventTitle, theme, progressionDataSource));

    public void SetPlayButtonEnabled(bool isEnabled, bool shouldGleam) =>
        ForEachLayout(elements => elements.EnablePlayButton(isEnabled, isEnabled && shouldGleam));

    public void UpdatePlayButtonText(string buttonText, bool isLevelBlocked) =>
        ForEachLayout(elements => elements.SetPlayButtonText(buttonText, isLevelBlocked));

    /// <summary>May be called in every frame: the text is asked for only when the seconds have changed.</summary>
    public void UpdateTimeLeftLabel(int secondsLeft, Func<string> formatText)
    {
        if (secondsLeft == prevTimeLeftSeconds) return;
        prevTimeLeftSeconds = secondsLeft;
        string text = formatText();
        // Writes to each layout, not only the displayed one, because the check above would skip
        // the same second after a change of layout.
        for (int i = 0; i < GetInstancedLayouts().Count; i++) GetInstancedLayouts()[i].header.textCountdownTimer.Text = text;
    }

    /// <summary>For a screen in front that shows something on the table.</summary>
    public void HideTemporarily() => SetMapSeen(false);

    public void ShowTemporarily() => SetMapSeen(true);

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        currentlyDisplayedElement.UpdateSafeAreas(ScreenFit.Current.SafeInsets);
        // Comes after the safe areas, since scrollArea is measured from the placed footer and the
        // header's height. A map that isn't borrowed is left to its present parent.
        if (sagaMapWorldSpaceController is { } map && map.Parent == this) map.UpdateLayout(currentlyDisplayedElement.scrollArea);
    }

    /// <summary>
    /// The gleam moves only while the map holds off the frame rate limiter; without a map it rests.
    /// </summary>
    public override void DoUpdate(KDRTimeVals timeVals) =>
        currentlyDisplayedElement.LetGleamRest(sagaMapWorldSpaceController?.BlockFrameRateLimiterForTime() != true);

    public override void ViewWillBeShown()
    {
        KDRGameManagerBase.instance?.PauseGameplayTimer();
        if (sagaMapWorldSpaceController is not { } map) return;
        // Must precede the layout call, which passes over a map that isn't a child of this screen.
        BorrowMap(map);
        HandleScreenSizeChanged(KDRUIManager.currentLayout);
        map.EnableFrameRateLimiter(true);
        map.ShowSagaMapElements(true);
        isShowing = true;
        if (map.ShouldActivateRewardedVideo()) KDRAdManager.instance!.ActivateRewardedAds();
    }

    public override void ViewWasShown()
    {
        UI.inGameHeader.SetHeaderVisibility(false, animated: false);
        UI.ShowHUD(false);
        UI.toolBar.EndCurrentToggleAnimationTween(tweenValueToEnd: true);
        LogShown();
    }

    public override void ViewWillBeDismissed()
    {
        ForEachLayout(elements => elements.HandleViewWillBeDismissed());
        UI.EnableInput();
        // Stops scrolling at once, though the map stays a child until the dismissal has ended.
        sagaMapWorldSpaceController?.scroller?.IsInteractable = false;
        isShowing = false;
        if (sagaMapWorldSpaceController is { } map && map.Parent == this) map.Active = false;
    }

    public override void ViewWasDismissed()
    {
        // If a newer map screen has taken the map, that screen now controls its limiter and
        // elements, and switching them off here would disturb it.
        if (sagaMapWorldSpaceController is { } map && map.Parent == this)
        {
            map.EnableFrameRateLimiter(false);
            map.ShowSagaMapElements(false);
            map.SetParent(mapHome.OrNull());
        }
        viewDismissCallback?.Invoke();
        Destroy();
        // The HUD stays hidden while another map screen is showing.
        if (!UI.IsShowingUI<KDREventsHubSagaMapScreenController>()) UI.ShowHUD(true);
    }

    protected void Configure(KDREventsHubSagaMapWorldSpaceController map, Action? onDismissed, Action<KDREventsHubSagaMapScreenElements>? dress)
    {
        (sagaMapWorldSpaceController, viewDismissCallback) = (map, onDismissed);
        ForEachLayout(dress);
        // The buttons are bound to this screen's virtual methods, so overrides in subclasses take
        // effect.
        ForEachLayout(elements => elements.ConfigureButtons(OnPlayButtonClicked, OnHomeButtonClicked, ShowSettings, ShowGoals, ShowRewardsScreen));
        HandleScreenSizeChanged(KDRUIManager.currentLayout);
    }

    /// <summary>As a part of the screen it rests with it behind other screens. The screen before may still be leaving with it.</summary>
    private void BorrowMap(KDREventsHubSagaMapWorldSpaceController map)
    {
        // If the map still sits in an earlier map screen, that screen's own mapHome is taken over.
        // Otherwise the map would later go back to a screen that has destroyed itself.
        mapHome = map.Parent is KDREventsHubSagaMapScreenController before ? before.mapHome : map.Parent;
        // Index 0 puts the map behind header and footer.
        Insert(0, map);
    }

    private void SetMapSeen(bool isSeen)
    {
        // Outside the time between showing and dismissal the request is dropped, so a late
        // ShowTemporarily can't bring the map back.
        if (!isShowing || sagaMapWorldSpaceController is not { } map) return;
        // The layout stops counting as covering while the map is hidden, and counts again when it
        // returns.
        map.Active = currentlyDisplayedElement.isCovering = isSeen;
    }
}
