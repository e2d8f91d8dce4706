using Game.Winning;

namespace Game.CardGame;

// The card animations that the player has collected, and the one that waits for the next win.
public abstract partial class KDRGameLogic
{
    private static readonly RestoreLink PackRestore = new("lrst", "PackRestoreSecret");

    public KDRWinningAnimations winningAnimations => field ??= CreateWinningAnimations();

    /// <summary>Builds the next animation after each deal, so that the win doesn't have to wait for its files.</summary>
    public bool cacheWinningAnimation { get; set; } = true;

    public virtual bool IsCollectingWinningAnimations() => false;

    public virtual bool ShouldShowWinningAnimationPopup() => false;

    public ShowTable GetShowTable() => new(
        playfieldBase.GetWinningAnimationFoundationCardStacks(), playfieldBase.deck,
        playfieldBase.GetWinningRect(), playfieldBase.GetCameraRect(), playfieldBase.GetCurrentCardRect());

    public void CacheWinningAnimation()
    {
        if (cacheWinningAnimation) winningAnimations.CacheWinningAnimation(GetShowTable().foundations);
    }

    /// <summary>All cards wait below the window, face up.</summary>
    public virtual void PrepareCardsForWinningAnimationPreview()
    {
        Rect window = playfieldBase.GetCameraRect();
        foreach (KDRCard card in playfieldBase.deck.myCards)
        {
            card.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true);
            card.SetVisibility(true, alsoSetShadowVisibility: false);
            card.SetShadowVisibility(false);
            card.FlipToSideRotationOnly(KDRCard.Side.Front);
            card.LocalPosition = new(window.Centre.X, window.Bottom - playfieldBase.GetCurrentCardRect().Height, card.LocalPosition.Z);
        }
    }

    public virtual void ResetCardsAfterWinningAnimationPreview()
    {
        playfieldBase.SetCardVisibility(IsGameInProgress());
        HandleScreenSizeChanged();
    }

    /// <summary>Gives a player who has lost the collection its first packs back. Without a secret every link is refused.</summary>
    public void AttemptWinningAnimPackRestoreFromUrl(string packs, string hash)
    {
        if (!PackRestore.IsGenuine(packs, hash))
        {
            KDRLogger.LogWarning($"Pack restore hash code does not match. Packs to restore = {packs}, restore hash = {hash}.");
            return;
        }
        if (!int.TryParse(packs, out int count) || count < 1 || count > winningAnimations.winningAnimationPacks.Count)
        {
            KDRLogger.LogWarning($"Skipping Pack Restore: Number of packs to restore is out of range. Restore packs = {packs}.");
            return;
        }
        winningAnimations.RestoreAllAnimsUpToPack(count);
        winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt = true;
    }

    /// <summary>Introduces the collection, once.</summary>
    private bool CheckForAnimationCollectionPopupOnGameWon()
    {
        if (!ShouldShowWinningAnimationPopup() || winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt
            || BaseSettings.skipWinningCardAnimations) return false;
        winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt = true;
        UI.ShowWinningAnimationCollectionNewFeaturePrompt();
        return true;
    }

    protected virtual KDRWinningAnimations CreateWinningAnimations() => new(IsCollectingWinningAnimations());

    public void AcceptPackRestoreLinks()
    {
        if (IsCollectingWinningAnimations()) PackRestore.Register(AttemptWinningAnimPackRestoreFromUrl);
    }
}
