namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>Who has played without banners on the table is left without them.</summary>
    public override bool IsPlayfieldBannerAdFeatureSupported() => shouldPlayFieldBannerAdsBeEnabled && base.IsPlayfieldBannerAdFeatureSupported();

    protected override bool ShouldShowAdForDeal(KDRDealBase deal, bool isReplay) =>
        base.ShouldShowAdForDeal(deal, isReplay) && deal.type != KDRDealBase.Type.Tutorial;
}
