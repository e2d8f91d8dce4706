namespace Game.UI;

/// <summary>How to build one set of elements, and for which layouts it is meant.</summary>
public sealed record KDRLayoutPrefab<T>(KDRLayout LayoutType, Func<T> Build);

/// <summary>What a screen does. It owns a set of elements for each layout that needs its own and shows the one that
/// fits the window: setters go to all sets (<see cref="ForEachLayout"/>), getters ask the displayed one.</summary>
public abstract class KDRMultiLayoutUI<T> : Element, KDRIMultiLayoutUI, KDRIUIView where T : Element, KDRIMultiLayoutElement
{
    private readonly List<KDRLayoutPrefab<T>> layoutPrefabs;
    private readonly List<T> instancedLayouts = [];
    private T? displayed;

    /// <summary>A screen whose one set of elements adapts to every window.</summary>
    protected KDRMultiLayoutUI(Func<T> elements) : this(new KDRLayoutPrefab<T>(new(), elements)) { }

    protected KDRMultiLayoutUI(params KDRLayoutPrefab<T>[] prefabs)
    {
        if (prefabs.Length == 0) throw new ArgumentException($"{GetType().Name} has no elements", nameof(prefabs));
        layoutPrefabs = [.. prefabs];
        Anchor = Anchor.Fill;
    }

    public T currentlyDisplayedElement =>
        displayed ?? throw new InvalidOperationException($"{Name} was not initialised: create it with InstantiateMultiLayoutUI");

    public IReadOnlyList<T> GetInstancedLayouts() => instancedLayouts;

    /// <summary>Builds the elements. Overrides call this first.</summary>
    public virtual void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        CreateElementsForLayout(currentLayout, supportedLayouts);
        ShowLayout(currentLayout);
    }

    public virtual void HandleScreenSizeChanged(KDRLayout currentLayout) => ShowLayout(currentLayout);

    public virtual void DoUpdate(KDRTimeVals timeVals) { }

    public void ForEachLayout(Action<T>? action)
    {
        if (action is null) return;
        foreach (T elements in instancedLayouts) action(elements);
    }

    /// <summary>For the sets of one class; the others are reported.</summary>
    public void ForEachLayout<V>(Action<V>? action) where V : class
    {
        if (action is null) return;
        foreach (T elements in instancedLayouts)
        {
            if (elements is V wanted) action(wanted);
            else KDRLogger.LogErrorFormat("'{0}' is not '{1}'", elements, typeof(V));
        }
    }

    /// <summary>The first set that fits the layout, else the last one; the others can be hidden on the way.</summary>
    public T GetMatchingLayout(KDRLayout layout, bool hideMismatches = false)
    {
        T? match = null;
        foreach (T elements in instancedLayouts)
        {
            if (match is null && KDRLayout.IsMatch(elements.layoutType, layout)) match = elements;
            else if (hideMismatches) elements.Active = false;
        }
        return match ?? instancedLayouts[^1];
    }

    public bool ShouldDoSpecialFullscreenDim() =>
        KDRUtil.DeviceHasSafeArea() && this is KDRIDimmableView
        && displayed is KDRIMultiLayoutElementFull { isCovering: true, constrainToSafeArea: true };

    protected virtual void UpdateRectTransformSize(KDRIMultiLayoutElementFull elements)
    {
        Anchor = Anchor.Fill;
        if (elements.constrainToSafeArea)
        {
            KDRUtil.UpdateFullscreenRectTransformToSafeAreaSize(this);
            return;
        }
        OffsetMin = Vector2.Zero;
        OffsetMax = Vector2.Zero;
    }

    // Orientation and aspect ratio don't filter, so that turning the window only switches between sets.
    private void CreateElementsForLayout(KDRLayout current, KDRLayout supported)
    {
        for (int i = layoutPrefabs.Count - 1; i >= 0; i--)
        {
            KDRLayoutPrefab<T> prefab = layoutPrefabs[i];
            if (prefab.LayoutType.IsDeviceMatch(supported.device) && prefab.LayoutType.IsPlatformMatch(current.platform))
                CreateLayoutInstance(prefab);
            else if (layoutPrefabs.Count > 1)
                layoutPrefabs.RemoveAt(i);
        }
        if (instancedLayouts.Count == 0) CreateLayoutInstance(layoutPrefabs[^1]);
    }

    private void CreateLayoutInstance(KDRLayoutPrefab<T> prefab) => instancedLayouts.Add(Add(prefab.Build()));

    private void ShowLayout(KDRLayout layout)
    {
        displayed = GetMatchingLayout(layout, hideMismatches: true);
        if (displayed is KDRIMultiLayoutElementFull full) UpdateRectTransformSize(full);
        displayed.Active = true;
    }
}
