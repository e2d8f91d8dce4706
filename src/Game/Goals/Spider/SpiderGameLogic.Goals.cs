/*
 * Tells whether Spiderette is available, and holds back the winning animation popup below level 3
 * or without a progression manager.
 */
using Game.Goals;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    private const int WINNING_ANIMATION_COLLECTION_POPUP_LEVEL = 3;

    public virtual bool SpideretteAvailable() => true;

    /// <summary>New players have enough to discover.</summary>
    public override bool ShouldShowWinningAnimationPopup() =>
        KDRProgressionManager.instance?.GetPlayerLevel() >= WINNING_ANIMATION_COLLECTION_POPUP_LEVEL;
}
