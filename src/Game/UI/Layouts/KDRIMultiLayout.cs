namespace Game.UI;

/// <summary>A screen with one set of elements for each layout that needs its own.</summary>
public interface KDRIMultiLayoutUI
{
    void Init(KDRLayout currentLayout, KDRLayout supportedLayouts);

    void HandleScreenSizeChanged(KDRLayout currentLayout);

    /// <summary>Whether what lies beside the safe area must turn black behind the screen.</summary>
    bool ShouldDoSpecialFullscreenDim();
}

/// <summary>One set of elements of a screen.</summary>
public interface KDRIMultiLayoutElement
{
    KDRLayout layoutType { get; }
}

/// <summary>A set of elements that also says how its screen comes, goes and fits the window.</summary>
public interface KDRIMultiLayoutElementFull : KDRIMultiLayoutElement
{
    Element? GetPresentationTarget();

    KDRPresentationParams? GetPresentationParams();

    bool isCovering { get; }

    bool constrainToSafeArea { get; }
}
