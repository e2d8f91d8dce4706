/*
 * Holds fixed answers and an empty reaction to banner clicks, which a game can override where they
 * are virtual, and exposes the playfield's stacks.
 */
using Game.Ads;

namespace Game.App;

// What a game answers once and for all.
public abstract partial class KDRGameManagerBase
{
    public static bool ShouldShowGemIcons => true;

    public virtual bool PuzzleFeaturesEnabled() => false;

    public virtual void OnInternalBannerAdClicked(KDRInternalBannerAdDefinition bannerAdClicked) { }

    public IReadOnlyList<KDRCardStack> GetAllStacksArray() => gameLogicBase.playfieldBase.allStacks;
}
