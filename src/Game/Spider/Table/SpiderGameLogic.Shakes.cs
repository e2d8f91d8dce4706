namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>Tells the player that these top cards can't move.</summary>
    public void ShakeCards(KDRCardStack stack, int numCards)
    {
        StartGameplayTimerIfNeeded();
        KDRCoreAudioHooks.instance?.errorSound.Play();
        if (Settings.isReducedAnimationsEnabled) return;
        foreach (KDRCard card in stack.cards.Skip(stack.cards.Count - numCards))
            if (card.sideShown == KDRCard.Side.Front && !card.IsAnimatingFlip()) card.DoInvalidMoveShake();
    }
}
