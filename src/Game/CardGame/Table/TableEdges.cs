namespace Game.CardGame;

/// <summary>What the header and the toolbar take from the table, in canvas units from the edges of the safe area.</summary>
public sealed class TableEdges
{
    public static TableEdges Current => Stage.Current.Shared<TableEdges>();

    /// <summary>While it is away, columns may use its place.</summary>
    public bool IsToolbarShowing => KDRUIManager.instance?.toolBar.IsToolbarShowing() ?? true;

    /// <summary>Kept free above the header's values; see <see cref="KDRUIManager.SetBannerSpace"/>.</summary>
    public float HeaderBannerHeight { get; internal set; }

    /// <summary>Kept free below the toolbar's buttons.</summary>
    public float ToolbarBannerHeight { get; internal set; }

    public float HeaderHeight => HeaderBannerHeight + HeaderBandHeight;

    public float HeaderBandHeight => KDRUIManager.isPortrait ? Metrics.HeaderHeightPortrait : Metrics.HeaderHeightLandscape;

    /// <summary>The gap below the toolbar.</summary>
    public float ToolbarOffset => Metrics.ToolbarMargin;

    /// <summary>Up to the toolbar's upper edge.</summary>
    public float ToolbarHeight => ToolbarHeightFor(KDRUIManager.isPortrait);

    /// <summary>Up to the highest thing that stands on the toolbar.</summary>
    public float BottomBarHeight => KDRUIManager.instance?.GetBottomBarHeight() - KDRUIManager.safeAreaBottomOffset ?? ToolbarHeight;

    public float ToolbarWidth => Math.Min(
        KDRUIManager.isPortrait ? float.MaxValue : Metrics.ToolbarWidthLandscape,
        ScreenFit.CanvasSize.X - KDRUIManager.safeAreaLeftOffset - KDRUIManager.safeAreaRightOffset - 2 * Metrics.ToolbarMargin);

    public static float ButtonBarHeight(bool isPortrait) => isPortrait ? Metrics.ToolbarHeightPortrait : Metrics.ToolbarHeightLandscape;

    public float ToolbarHeightFor(bool isPortrait) => ToolbarOffset + ToolbarBannerHeight + ButtonBarHeight(isPortrait);
}
