/*
 * Ties the game to its collection of winning animations: CreateWinningAnimations supplies the
 * collection, and GetWinningSequences puts a chosen animation into it before the base class builds
 * the show.
 */
using Game.Goals;
using Game.Winning;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>
    /// While there is no progression manager the level is null, so the comparison gives false and
    /// no popup comes.
    /// </summary>
    private const int WINNING_ANIMATION_COLLECTION_POPUP_LEVEL = 3;

    public override bool IsCollectingWinningAnimations() => true;

    /// <summary>New players have enough to discover.</summary>
    public override bool ShouldShowWinningAnimationPopup() =>
        KDRProgressionManager.instance?.GetPlayerLevel() >= WINNING_ANIMATION_COLLECTION_POPUP_LEVEL;

    public override void ResetCardsAfterWinningAnimationPreview()
    {
        base.ResetCardsAfterWinningAnimationPreview();
        if (IsGameInProgress()) stock.SetMaxCardsVisible();
    }

    /// <summary>The first win ever brings the spider.</summary>
    protected override List<KDRIWinningSequence> GetWinningSequences(KDRDealBase deal, KDRGameWonResult result)
    {
        if (GameManager is SpiderGameManager { hasShownSpecialWinningAnimation: false } manager && winningAnimations is SpiderWinningAnimations collection)
        {
            // Has to happen before the base call, which draws an animation at random only if none
            // is cached. The flag set next keeps later wins out of this branch.
            collection.SetCachedAnimation(new(KDRWinningAnimationSpider.Name) { hardCodedAnimType = KDRWinningAnimationObject.HardCodedAnimType.SPIDER });
            manager.SetHasShownSpecialWinningAnimation();
        }
        if (deal.IsEventLevel && !KDRUIManager.isPortrait) UI.SetToolbarShowing(false);
        return base.GetWinningSequences(deal, result);
    }

    protected override KDRWinningAnimations CreateWinningAnimations() => new SpiderWinningAnimations();
}
