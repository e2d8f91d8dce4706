/*
 * Opens, hides and closes the results' promotion tray, and decides which impressions and scrolls
 * count. SetupCrossPromoTray builds the inner tray and hands it two callbacks;
 * AttachCrossPromoTray has to follow, since OpenCrossPromoTray does nothing while trayIsAttached
 * is false. The inner tray then reports places in view and scrolls by hand, and the answers depend
 * on countedPlaces and hasSentScrollAnalyticsEvent, which each new opening resets. Methods that
 * use the inner tray allow for null, as a narrow choice of windows may keep it from being built.
 */
namespace Game.Services;

/// <summary>Holds the results' tray for the whole run: shows it while they are up, and lets each place count once in an opening.</summary>
public sealed class KDRCrossPromoResultScreenTray : Element
{
    public const float BufferAboveToolbar = 20;

    private const int NUM_COMBINED_ANIM_WEIGHTS = 3;

    private readonly HashSet<int> countedPlaces = [];
    private KDRCrossPromoTrayScrollingResultsElement? crossPromoTray;
    private bool hasSentScrollAnalyticsEvent;

    public KDRCrossPromoResultScreenTray() => Anchor = Anchor.Fill;

    public bool trayIsAttached { get; private set; }

    public bool shouldSendScrollAnalyticsEvent { get; set; }

    /// <summary>Percentages of no animation, of scrolling and of bouncing.</summary>
    public float[] animWeights { get; set; } = [0, 50, 50];

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>
    /// The sum may be off by 1, so rounded weights such as 33, 33 and 33, which make 99, still
    /// pass. The length is tested too, which lets GetResultsTrayOpenAnimationType index the array
    /// after this call.
    /// </summary>
    public static bool AreAnimWeightsValid(float[] weights) => weights.Length == NUM_COMBINED_ANIM_WEIGHTS && Math.Abs(weights.Sum() - 100) <= 1;

    /// <summary>A phone that is nearly square has no room for it.</summary>
    public void SetupCrossPromoTray(bool useToolbarTags, Action? closeAllTrays)
    {
        if (crossPromoTray is not null) return;
        // The field stays null here, so a later call tests the window again and may still build
        // the tray.
        if (!UI.isTablet && KDRUtil.GetScreenAspectRatio() < KDRCrossPromoManager.instance!.resultsScreenTrayMinAspectRatioPhone) return;
        crossPromoTray = Add(new KDRCrossPromoTrayScrollingResultsElement
        {
            Active = false, overrideTrayWithToolbarPlacements = useToolbarTags,
            attemptPromoImpressionAction = AttemptTriggerPromoImpression, onUserInputScrollAction = OnUserInputScroll,
        });
        crossPromoTray.Init(closeAllTrays);
    }

    public bool IsResultScreenTrayReady() => crossPromoTray?.IsCrossPromoTrayReady() == true;

    public bool TrayIsOpen() => crossPromoTray?.IsTrayOpen() == true;

    public void AttachCrossPromoTray()
    {
        trayIsAttached = crossPromoTray is not null;
        MoveToFront();
    }

    public void DetachCrossPromoTray()
    {
        CloseCrossPromoTray(animated: false);
        trayIsAttached = false;
    }

    public void OpenCrossPromoTray(bool animated)
    {
        if (crossPromoTray is null || !trayIsAttached || !IsResultScreenTrayReady()) return;
        // Activation comes before the test for an open tray: one that
        // UpdateCrossPromoTrayVisibility merely hid is still open, so it reappears without a new
        // opening and keeps its counted places.
        crossPromoTray.Active = true;
        if (TrayIsOpen()) return;
        // Cleared before the toggle, because a toggle of zero seconds finishes at once and asks
        // for the places in view before it returns.
        countedPlaces.Clear();
        hasSentScrollAnalyticsEvent = false;
        KDRCrossPromoManager.instance!.OnTrayWillOpen(isResults: true);
        crossPromoTray.ToggleCrossPromoTray(animated ? KDRCrossPromoTray.ToggleSeconds : 0);
    }

    public void CloseCrossPromoTray(bool animated)
    {
        if (crossPromoTray?.IsTrayClosed() == false) crossPromoTray.ToggleCrossPromoTray(animated ? KDRCrossPromoTray.ToggleSeconds : 0);
        // After an animated close the tray stays active, or its slide could not be seen.
        if (!animated) crossPromoTray?.Active = false;
    }

    public void UpdateCrossPromoTrayVisibility(bool show)
    {
        if (trayIsAttached && show) OpenCrossPromoTray(animated: false);
        else crossPromoTray?.Active = false;
    }

    public void UpdateTrayOpenedPosition(bool aboveToolbar)
    {
        float y = aboveToolbar ? UI.toolBar.GetHeight() + BufferAboveToolbar : UI.toolBar.GetOffsetForOrientation();
        if (trayIsAttached) crossPromoTray?.SetTrayOpenPosition(new(0, y));
    }

    public float GetResultsTrayHeight(bool includeOffset) =>
        crossPromoTray is null ? 0 : crossPromoTray.Height + (includeOffset ? UI.toolBar.GetOffsetForOrientation() : 0);

    public void SetAutoScrolling(bool scrolls) => crossPromoTray?.shouldAutoScroll = scrolls;

    public void SetTrayOpenAnimTypeSelector(ResultsTrayOpenAnimTypeSelector selector) => crossPromoTray?.resultsTrayOpenAnimSelector = selector;

    /// <summary>
    /// Asks the selector again instead of remembering what the opening used, so a selector has to
    /// repeat its answer for the same opening.
    /// </summary>
    public string GetTrayOpenImpressionAnimationType() => $"{crossPromoTray?.resultsTrayOpenAnimSelector(crossPromoTray) ?? ResultsTrayOpenAnimType.None}";

    /// <summary>By the weights, for a game without a selector of its own.</summary>
    public ResultsTrayOpenAnimType GetResultsTrayOpenAnimationType(int seed)
    {
        // A seed fixes the draw. With weights 20, 30 and 50, a draw of 10 gives None, 45 gives
        // Scroll because 25 is below 30, and 60 gives Bounce, which takes whatever the first two
        // leave.
        double draw = 100 * new Random(seed).NextDouble();
        if (!AreAnimWeightsValid(animWeights) || draw < animWeights[0]) return ResultsTrayOpenAnimType.None;
        return draw - animWeights[0] < animWeights[1] ? ResultsTrayOpenAnimType.Scroll : ResultsTrayOpenAnimType.Bounce;
    }

    public void DoUpdate() => crossPromoTray?.DoUpdate();

    private bool AttemptTriggerPromoImpression(int place) => place is >= 0 and < KDRCrossPromoManager.PlacesInTray && countedPlaces.Add(place);

    private void OnUserInputScroll()
    {
        if (shouldSendScrollAnalyticsEvent && !hasSentScrollAnalyticsEvent) KDRCrossPromoTray.LogTrayScroll();
        // Set even when nothing was sent, so switching the reporting on after a first scroll has
        // no effect before the next opening.
        hasSentScrollAnalyticsEvent = true;
    }
}
