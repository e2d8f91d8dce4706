namespace Game.CardGame;

/// <summary>What the header and the toolbar take from the table, in canvas units.</summary>
public sealed class TableEdges
{
    public static TableEdges Current => Stage.Current.Shared<TableEdges>();

    /// <summary>While it is away, columns may use its place.</summary>
    public bool IsToolbarShowing { get; set; } = true;

    public float HeaderHeight => KDRUIManager.isPortrait ? Metrics.HeaderHeightPortrait : Metrics.HeaderHeightLandscape;

    /// <summary>From the window's lower edge to the toolbar.</summary>
    public float ToolbarOffset => Metrics.ToolbarMargin;

    /// <summary>From the window's lower edge to the toolbar's upper edge.</summary>
    public float ToolbarHeight =>
        ToolbarOffset + (KDRUIManager.isPortrait ? Metrics.ToolbarHeightPortrait : Metrics.ToolbarHeightLandscape);

    public float ToolbarWidth => KDRUIManager.isPortrait ? Canvas.ShortSide - 2 * Metrics.ToolbarMargin : Metrics.ToolbarWidthLandscape;
}
