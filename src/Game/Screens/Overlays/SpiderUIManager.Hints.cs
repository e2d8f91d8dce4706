namespace Game.Screens;

public partial class SpiderUIManager
{
    private const float BannerShareOfToolbar = 0.9f;

    public KDRHintsBannerController hintBanner { get; }

    public HintArrow emphasizedHintsArrow { get; }

    // above the toolbar, in canvas units
    private static float hintBannerHeightOffset => isPortrait ? 60 : 40;

    public override bool IsHintLineShown => hintBanner.Active;

    public override float GetToastLiftOverHint() => IsHintLineShown
        ? hintBanner.Opacity * (hintBannerHeightOffset - Metrics.ToastAboveToolbar + hintBanner.GetHeight() + Metrics.RowGap)
        : 0;

    public void PositionHintBanner()
    {
        hintBanner.SetMostWidth(toolBar.GetWidth() * BannerShareOfToolbar);
        hintBanner.SetCanvasPosition(new(0, GetBottomBarHeight() + hintBannerHeightOffset));
    }
}
