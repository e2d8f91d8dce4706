namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    private const float BannerShareOfToolbar = 0.9f;

    public KDRHintsBannerController hintBanner { get; }

    public HintArrow emphasizedHintsArrow { get; }

    // above the toolbar, in canvas units
    private static float hintBannerHeightOffset => isPortrait ? 60 : 40;

    private void PositionHintBanner()
    {
        TableEdges edges = TableEdges.Current;
        float toolbarTop = edges.IsToolbarShowing ? edges.ToolbarHeight : 0;
        hintBanner.SetWidth(edges.ToolbarWidth * BannerShareOfToolbar);
        hintBanner.SetCanvasPosition(new(0, safeAreaBottomOffset + toolbarTop + hintBannerHeightOffset));
    }
}
