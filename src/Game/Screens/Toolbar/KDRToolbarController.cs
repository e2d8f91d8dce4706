namespace Game.Screens;

/// <summary>The buttons below the table. It knows nothing of the game: others say what a button does, when it can be used
/// and when it calls for a press.</summary>
public partial class KDRToolbarController() : KDRMultiLayoutUI<KDRToolbarElements>(() => new()),
    KDRIPersistentUI, KDRIHandednessChangedHandler
{
    public const float TOGGLE_ANIMATION_DURATION = Motion.Toolbar;

    private KDRTweenerBase? toggleAnimation;
    private bool isShowing = true;

    public virtual void HandleHandednessChanged(KDRHandedness handedness) =>
        ForEachLayout(elements => elements.HandleHandednessChanged(handedness));

    public virtual float GetWidth() => TableEdges.Current.ToolbarWidth;

    /// <summary>From the window's lower edge to the bar's upper one, also while it is away. When the window turns, the table asks
    /// before the screens have their new layout.</summary>
    public virtual float GetHeight() => KDRUIManager.safeAreaBottomOffset + TableEdges.Current.ToolbarHeight;

    public float GetHeightForLayout(KDRLayout layout) => KDRUIManager.safeAreaBottomOffset
        + TableEdges.Current.ToolbarHeightFor(isPortrait: layout.orientation != KDRLayout.LayoutOrientations.Landscape);

    /// <summary>The gap below the toolbar, which is the same in both orientations.</summary>
    public float GetOffsetForOrientation() => KDRUIManager.safeAreaBottomOffset + TableEdges.Current.ToolbarOffset;

    public float GetBannerAdSpaceHeight() => TableEdges.Current.ToolbarBannerHeight;

    /// <summary>What was last asked for; the toolbar may still be on its way.</summary>
    public virtual bool IsToolbarShowing() => isShowing;

    public virtual bool CanToggleToolbar() => toggleAnimation is null;

    /// <summary>Slides out of the window or back. Called again meanwhile, it reports only the end of the later call.</summary>
    /// <param name="toggleStatContainer">A floating header shows its values while the toolbar is away.</param>
    public virtual void ToggleToolbar(Action? onCompletion = null, bool toggleStatContainer = true)
    {
        toggleAnimation?.Remove(tweenValueToEnd: false, callOnComplete: false);
        if (toggleStatContainer) KDRUIManager.instance!.inGameHeader.SetStatsContainerVisiblity(isShowing, animate: true);
        isShowing = !isShowing;
        if (isShowing) SetVisibility(true);
        float from = currentlyDisplayedElement.Shown, to = isShowing ? 1 : 0;
        toggleAnimation = new KDRGenericTweener(factor => currentlyDisplayedElement.Shown = float.Lerp(from, to, factor),
            TOGGLE_ANIMATION_DURATION, easing: TweenEasing.IOSEaseInOut, onComplete: () =>
            {
                if (!isShowing) SetVisibility(false);
                toggleAnimation = null;
                onCompletion?.Invoke();
            });
        toggleAnimation.Start();
    }

    /// <summary>False when no slide runs.</summary>
    public bool EndCurrentToggleAnimationTween(bool tweenValueToEnd)
    {
        if (toggleAnimation is not { } running) return false;
        running.Remove(tweenValueToEnd, callOnComplete: true);
        return true;
    }

    public void SetVisibility(bool visible) => ForEachLayout(elements => elements.toolbarContainerRect.Active = visible);

    /// <summary>For good: it is neither seen nor hit.</summary>
    public void DisableToolbar() => (Opacity, BlocksInput, Interactable) = (0, false, false);
}
