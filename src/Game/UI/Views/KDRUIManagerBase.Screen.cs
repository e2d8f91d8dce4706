namespace Game.UI;

public abstract partial class KDRUIManagerBase<T>
{
    private const float ReferenceDpi = 240;

    // a window of 96 dots per inch gets a threshold of 8 pixels
    private const float DefaultDragThreshold = 20;

    private Vector2 lastScreenSize;
    private Insets lastInsets;
    private bool screenWasSeen, needsToTriggerSizeChange;
    private bool? _isTablet;

    /// <summary>One frame after every change of the window's size, when everything has its new place.</summary>
    public KDREvent DelHandleScreenSizeChanged { get; } = new();

    /// <summary>One object for the whole run, updated in place.</summary>
    public static KDRLayout currentLayout => ScreenFit.Current.Layout;

    /// <summary>What this device can show in any of its orientations.</summary>
    public KDRLayout supportedLayouts { get; } = new();

    public bool isTablet => _isTablet ??= KDRUtil.IsDeviceTablet();

    /// <summary>A square window counts as landscape.</summary>
    public static bool isPortrait => KDRScreen.width < KDRScreen.height;

    public static bool isLandscape => !isPortrait;

    // what covers the window's edges, in canvas units
    public static float safeAreaLeftOffset => ScreenFit.Current.SafeInsets.Left;
    public static float safeAreaRightOffset => ScreenFit.Current.SafeInsets.Right;
    public static float safeAreaTopOffset => ScreenFit.Current.SafeInsets.Top;
    public static float safeAreaBottomOffset => ScreenFit.Current.SafeInsets.Bottom;

    public Vector2 GetCanvasSize() => ScreenFit.CanvasSize;

    /// <summary>The canvas that the present window would have in an orientation.</summary>
    public Vector2 GetCanvasSizeForOrientation(bool isPortrait) => ScreenFit.CanvasSizeFor(isPortrait);

    /// <summary>Pixels per canvas unit.</summary>
    public Vector2 GetCanvasScaleFactor() => Stage.WindowSize / GetCanvasSize();

    /// <summary>The window's long side over its short one.</summary>
    public float GetTargetScreenSizeFactor() => ScreenFit.CanvasSizeFor(isPortrait: true).Y / Canvas.ShortSide;

    public Vector2 GetScreenDimensionsInInches() => Stage.WindowSize / KDRUtil.GetScreenDPI();

    public virtual string GetCurrentDeviceAndOrientationString() =>
        (currentLayout.device == KDRLayout.LayoutDevices.Tablet ? "pad" : "phone")
        + (currentLayout.orientation == KDRLayout.LayoutOrientations.Landscape ? "Landscape" : "Portrait");

    /// <summary>Creates a screen below the root canvas, ready to be configured and shown.</summary>
    public V InstantiateMultiLayoutUI<V>(Func<V> template, Element? parent = null) where V : Element, KDRIMultiLayoutUI
    {
        V screen = template();
        screen.Active = false;
        (parent ?? uiRoot).Add(screen);
        screen.Init(currentLayout, supportedLayouts);
        return screen;
    }

    public override void DoFirstUpdate()
    {
        supportedLayouts.device = isTablet ? KDRLayout.LayoutDevices.Tablet : KDRLayout.LayoutDevices.Phone;
        CheckCurrentLayout();
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (needsToTriggerSizeChange)
        {
            needsToTriggerSizeChange = false;
            UpdateUIForPlayfieldChange();
            DelHandleScreenSizeChanged.Trigger();
        }
        Insets insets = Stage.Platform.Window.SafeInsets;
        if (!screenWasSeen || lastScreenSize != Stage.WindowSize || lastInsets != insets)
        {
            (screenWasSeen, lastScreenSize, lastInsets) = (true, Stage.WindowSize, insets);
            HandleScreenResize();
        }
        FollowTheDay();
        if (Stage.Keyboard.WentDown(Key.Escape) && TakesBackKey) Stage.Pointer.Answer(GoBack);
        for (int i = 0; i < displayedViews.Count; i++) displayedViews[i].DoUpdate(timeVals);
    }

    /// <summary>What keeps clicks away keeps the back key away, too.</summary>
    protected virtual bool TakesBackKey => Stage.Pointer.Enabled;

    /// <summary>The back key does what a tap beside the topmost view would do.</summary>
    protected virtual void GoBack()
    {
        if (GetTopmostUI() is KDRIDimmableView { backKeyDismissesView: true } view && !IsLeaving((KDRIPresentableUIView)view))
            view.ViewDismissedByClickingDimmer();
    }

    public virtual void HandleScreenResize()
    {
        ScreenFit.Current.UpdateSafeAreaEdgeOffsets();
        HandleUIChange();
        CheckCurrentLayout();
        for (int i = 0; i < displayedViews.Count; i++)
            (displayedViews[i] as KDRIMultiLayoutUI)?.HandleScreenSizeChanged(currentLayout);
        if (displayedViews.Count > 0) CheckForUIVisibility();
        Stage.Pointer.DragThreshold = (int)MathF.Round(KDRUtil.GetScreenDPI() / ReferenceDpi * DefaultDragThreshold);
        needsToTriggerSizeChange = true;
    }

    /// <summary>One frame after a resize, when the table has its new layout.</summary>
    protected virtual void UpdateUIForPlayfieldChange() { }

    private void CheckCurrentLayout() => ScreenFit.Current.UpdateLayout(isTablet);
}
