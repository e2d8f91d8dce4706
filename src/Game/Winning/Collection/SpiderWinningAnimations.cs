namespace Game.Winning;

/// <summary>Spider's collection, whose makers can tune how soon a new animation comes.</summary>
public sealed class SpiderWinningAnimations() : KDRWinningAnimations(isCollecting: true)
{
    protected override int numWinsToGuaranteeNewWinningAnimationUnlock =>
        KDRAdManager.GetAdParamInt("WinAnimCollectionGuarantee", base.numWinsToGuaranteeNewWinningAnimationUnlock);

    /// <summary>Takes the place of what was chosen for the next win.</summary>
    public void SetCachedAnimation(KDRWinningAnimationObject chosen) =>
        (cachedAnimationName, cachedAnimation, lastAnimationPlayedDescription) = (chosen.name, chosen.GetWinningAnimation(), chosen.name);
}
