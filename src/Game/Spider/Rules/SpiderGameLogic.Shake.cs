/*
 * Shakes the top cards of a stack, with one error sound for the whole group, played by its lowest
 * card.
 */
namespace Game.Spider;

public sealed partial class SpiderGameLogic
{
    /// <summary>Answers a tap on cards that have no place to go.</summary>
    public void ShakeCards(KDRCardStack stack, int numCards)
    {
        // Asking for 5 cards of a stack of 3 starts at 0 instead of -2.
        int lowest = Math.Max(0, stack.cards.Count - numCards);
        for (int i = lowest; i < stack.cards.Count; i++) ShakeCard(stack.cards[i], playSound: i == lowest);
    }

    private void ShakeCard(KDRCard card, bool playSound)
    {
        if (card.sideShown == KDRCard.Side.Back || card.IsAnimatingFlip()) return;
        // Comes before the setting is asked: with reduced animations the tap still starts the play
        // time, though nothing shakes or sounds.
        StartGameplayTimerIfNeeded();
        if (Settings.isReducedAnimationsEnabled) return;
        card.DoInvalidMoveShake();
        if (playSound) PlaySound(Sounds?.errorSound);
    }
}
