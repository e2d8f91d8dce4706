using Game.Winning;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    public override bool IsCollectingWinningAnimations() => true;

    public override void ResetCardsAfterWinningAnimationPreview()
    {
        base.ResetCardsAfterWinningAnimationPreview();
        if (IsGameInProgress()) stock.SetMaxCardsVisible();
    }

    protected override KDRWinningAnimations CreateWinningAnimations() => new SpiderWinningAnimations();
}
