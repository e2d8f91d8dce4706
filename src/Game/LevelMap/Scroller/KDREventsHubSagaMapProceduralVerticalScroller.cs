using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The strip of levels. Every element has its fixed height on it, and only those near the view exist. Where the
/// view is, is one number.</summary>
public partial class KDREventsHubSagaMapProceduralVerticalScroller : Element
{
    // world units that are free above the last element, once or twice
    private const float FINITE_SAGA_MAP_TOP_OFFSET_PORTRAIT = 4, FINITE_SAGA_MAP_TOP_OFFSET_LANDSCAPE = 3;

    private readonly Element strip, scrollElementsContainer;
    private KDREventsHubSagaMapConfigData sagaMapConfigData;
    private Rect scrollRect;
    private float wantedViewHeight; // near an end a tall window can't have it in the middle, but a lower one will again

    public KDREventsHubSagaMapProceduralVerticalScroller(KDREventsHubSagaMapConfigData config, Action<int>? onNodeClicked)
    {
        sagaMapConfigData = config;
        pointerHooks = new(OnPointerDown, OnPointerUp, OnDrag, onNodeClicked);
        (Anchor, TakesInput) = (Anchor.Fill, true);
        strip = Add(new Element
        {
            Children = [new PropsLayer(this), scrollElementsContainer = new Element(), foreground = new Element()],
        });
    }

    /// <summary>With the element, and whether it was scrolled to, not jumped to.</summary>
    public event Action<KDREventsHubSagaMapScrollerElement, bool>? OnCurrentIndexUpdatedEvt;

    /// <summary>Moves with the levels and lies over all of them.</summary>
    public Element foreground { get; }

    /// <summary>The height on the strip that lies in the middle of the scroll area.</summary>
    public float ViewHeight { get; private set; }

    /// <summary>The one nearest to the middle.</summary>
    public int currentElementIndex { get; private set; }

    /// <summary>The part of the strip that the window shows, also under header and footer.</summary>
    internal Rect View => Rect with { Y = Rect.Y - strip.AnchoredPosition.Y };

    internal Scenery? Scenery => sagaMapConfigData.GetPropsDefinitionsIfAny()?.scenery;

    private float LowestView => -ElementTemplate.Starting.heightFromCenterToBot + scrollRect.Height / 2;

    private float HighestView
    {
        get
        {
            KDREventsHubSagaMapWorldSpaceController map = sagaMapConfigData.sagaMapController;
            if (map.isInfinite) return float.MaxValue;
            int last = GetElementIndexBasedOnNodeIndex(sagaMapConfigData.totalNumLevels - 1);
            int placeInElement = Math.Max((map.currentDisplayedLevel - 2) % ElementTemplate.AMOUNT_OF_ITEMS_IN_SAGA_MAP_ELEMENT, 0);
            float margin = KDRUIManager.isPortrait ? FINITE_SAGA_MAP_TOP_OFFSET_PORTRAIT : FINITE_SAGA_MAP_TOP_OFFSET_LANDSCAPE;
            float top = HeightOf(last) + TemplateOf(last).heightFromCenterToTop + margin * (Math.Min(placeInElement, 1) + 1) * MapMetrics.WorldUnit;
            return Math.Max(LowestView, top - scrollRect.Height / 2);
        }
    }

    public void SetSagaMapConfigData(KDREventsHubSagaMapConfigData config)
    {
        sagaMapConfigData = config;
        foreach (KDREventsHubSagaMapScrollerElement element in AllElements) element.SetSagaMapConfigData(config);
    }

    public void UpdateScrollerWithCurrentConfig()
    {
        levelMarker?.UpdateLevelMarkerTheme(sagaMapConfigData);
        DressBlocker();
        foreach (KDREventsHubSagaMapScrollerElement element in AllElements) element.UpdateElementWithCurrentConfig();
    }

    /// <param name="area">What header and footer leave free, in the scroller's coordinates.</param>
    public void UpdateScrollRectSize(Rect area)
    {
        scrollRect = area;
        MoveView(wantedViewHeight, isManualScroll: false);
    }

    /// <summary>Shows the levels as they are now, where the view is.</summary>
    public void RefreshLayout()
    {
        foreach (KDREventsHubSagaMapScrollerElement element in spawnedElements) element.Refresh();
        UpdateLevelMarker();
        UpdateLevelBlocker();
    }

    /// <summary>Jumps, so that the level lies in the middle, as far as the map's ends allow.</summary>
    public void SetScrollerAtNodeIndex(int nodeIndex)
    {
        int element = GetElementIndexBasedOnNodeIndex(nodeIndex);
        SetScrollerAtElement(element, TemplateOf(element).NodePlace(nodeIndex - GetStartingNodeIndexBasedOnElementIndex(element)).Y);
    }

    /// <param name="offset">How far the element lies below the middle.</param>
    public void SetScrollerAtElement(int elementIndex, float offset)
    {
        Halt();
        MoveView(HeightOf(elementIndex) + offset, isManualScroll: false);
        RefreshLayout();
    }

    protected override void Enabled() => MoveView(wantedViewHeight, isManualScroll: false);

    private void MoveView(float height, bool isManualScroll)
    {
        float reachable = Math.Clamp(height, LowestView, HighestView);
        if (!isManualScroll) wantedViewHeight = height;
        else if (reachable != ViewHeight) wantedViewHeight = reachable;
        ViewHeight = reachable;

        // in whole pixels, or numbers would tremble against their nodes
        float pixels = FindAbove<Canvas>()?.PixelsPerUnit ?? 1;
        strip.AnchoredPosition = new(0, MathF.Round((scrollRect.Centre.Y - ViewHeight) * pixels) / pixels);

        int before = currentElementIndex;
        currentElementIndex = ElementAt(ViewHeight);
        if (ActiveInTree) SpawnElementsInView();
        if (currentElementIndex != before && SpawnedElement(currentElementIndex) is { } current)
            OnCurrentIndexUpdatedEvt?.Invoke(current, isManualScroll);
    }
}
