namespace Game.UI;

// The room that header and toolbar take, with what banners and events add to it; all in canvas units.
public abstract partial class KDRUIManager
{
    private const float TOOLBAR_BANNER_AD_TOAST_OFFSET = 20;

    private readonly List<IToolbarCompanion> toolbarCompanions = [];

    public void AddToolbarCompanion(IToolbarCompanion companion)
    {
        toolbarCompanions.Add(companion);
        companion.OnToolbarToggled(toolBar.IsToolbarShowing());
        OnBottomBarHeightChanged();
    }

    public void RemoveToolbarCompanion(IToolbarCompanion companion)
    {
        if (toolbarCompanions.Remove(companion)) OnBottomBarHeightChanged();
    }

    /// <summary>Keeps room free in the header and below the toolbar; the table gives way.</summary>
    public void SetBannerSpace(float headerHeight, float toolbarHeight, bool layOutTable = true)
    {
        TableEdges edges = TableEdges.Current;
        if ((edges.HeaderBannerHeight, edges.ToolbarBannerHeight) == (headerHeight, toolbarHeight)) return;
        (edges.HeaderBannerHeight, edges.ToolbarBannerHeight) = (headerHeight, toolbarHeight);
        ScreenFit.Current.TellScreenSizeChanged();
        OnBottomBarHeightChanged();
        if (layOutTable) KDRGameManagerBase.instance?.gameLogicBase.HandleScreenSizeChanged();
    }

    /// <summary>From the window's lower edge: the toolbar and all that stands on it.</summary>
    public virtual float GetBottomBarHeight()
    {
        float height = toolBar.GetHeight();
        foreach (IToolbarCompanion companion in toolbarCompanions) height += companion.HeightAboveToolbar;
        return height;
    }

    /// <summary>What remains at the lower edge while the toolbar is away.</summary>
    public virtual float GetMiniBottomBarHeight() => 0;

    /// <summary>How far a toast rises above its usual place.</summary>
    public virtual float GetToastVerticalOffset()
    {
        float banner = toolBar.GetBannerAdSpaceHeight();
        return GetBottomBarHeight() - toolBar.GetHeight() + (banner > 0 ? banner + TOOLBAR_BANNER_AD_TOAST_OFFSET : 0);
    }

    /// <summary>A wider toast would leave the window, or keep clicks from the table.</summary>
    public virtual float GetMostToastWidth() => GetCanvasSize().X - safeAreaLeftOffset - safeAreaRightOffset - 2 * Metrics.ScreenMargin;

    /// <summary>For a game that writes its hints where the toasts stand: the next toast waits for the end of the line.</summary>
    public virtual bool IsHintLineShown => false;

    /// <summary>A toast that was there before the line gives way.</summary>
    public virtual float GetToastLiftOverHint() => 0;

    /// <summary>A companion calls it when it has come, gone or grown.</summary>
    public virtual void OnBottomBarHeightChanged()
    {
        toastManager.HandleScreenSizeChanged();
        toolBar.UpdateCrossPromoTrayOpenedPosition();
    }

    protected void TellCompanionsToolbarToggled()
    {
        foreach (IToolbarCompanion companion in toolbarCompanions) companion.OnToolbarToggled(toolBar.IsToolbarShowing());
    }

    private void RefreshToolbarCompanions()
    {
        foreach (IToolbarCompanion companion in toolbarCompanions) companion.RefreshVisibility();
    }
}
