/*
 * Places the hint banner over the toolbar and keeps toasts clear of it and of the stock.
 * PositionHintBanner hands the banner its width and place, while the overrides read the banner's
 * present state.
 */
namespace Game.Screens;

public partial class SpiderUIManager
{
    private const float BannerShareOfToolbar = 0.9f;

    public KDRHintsBannerController hintBanner { get; }

    public HintArrow emphasizedHintsArrow { get; }

    // above the toolbar, in canvas units
    private static float hintBannerHeightOffset => isPortrait ? 60 : 40;

    public override bool IsHintLineShown => hintBanner.Active;

    public override bool IsMessageAt(Vector2 screenPoint) =>
        IsHintLineShown && hintBanner.currentlyDisplayedElement.hintBanner.ContainsScreenPoint(screenPoint) || base.IsMessageAt(screenPoint);

    /// <summary>
    /// Opacity scales the lift, so a toast moves along with the fade: at 0.5 it is raised by half.
    /// </summary>
    public override float GetToastLiftOverHint() => IsHintLineShown
        ? hintBanner.Opacity * (hintBannerHeightOffset - Metrics.ToastAboveToolbar + hintBanner.GetHeight() + Metrics.RowGap)
        : 0;

    /// <summary>In wide windows the stock stands beside the toasts.</summary>
    public override float GetMostToastWidth()
    {
        if (isPortrait) return base.GetMostToastWidth();
        SpiderPlayfield table = GameLogic.playfield;
        float halfWidth = Math.Abs(table.stock.LocalPosition.X) - table.GetCurrentCardRect().Width / 2;
        // Doubled because the toast is centred. A stock 500 from the middle with cards 100 wide
        // leaves 450; at scale 2 and a gap of 10 that gives 2 * (225 - 10) = 430.
        return Math.Min(base.GetMostToastWidth(), 2 * (halfWidth / GetCanvasScaleFactor().X - Metrics.RowGap));
    }

    public void PositionHintBanner()
    {
        hintBanner.SetMostWidth(toolBar.GetWidth() * BannerShareOfToolbar);
        hintBanner.SetCanvasPosition(new(0, GetBottomBarHeight() + hintBannerHeightOffset));
    }
}
