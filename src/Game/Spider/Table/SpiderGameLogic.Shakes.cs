/*
 * Shakes cards that can't move, but with reduced animations only sees to it that the gameplay
 * timer runs.
 */
namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>Tells the player that these top cards can't move.</summary>
    public void ShakeCards(KDRCardStack stack, int numCards)
    {
        if (stack.IsEmpty()) return;
        // Of five cards, three asked for start at index 2; eight are too many, and only the top
        // card shakes.
        int lowest = stack.cards.Count - (numCards <= stack.cards.Count ? numCards : 1);
        for (int i = lowest; i < stack.cards.Count; i++) ShakeCard(stack.cards[i], playSound: i == lowest);
    }

    public override void ShakeCard(KDRCard card, bool playSound)
    {
        if (Settings.isReducedAnimationsEnabled) StartGameplayTimerIfNeeded();
        else if (card.sideShown == KDRCard.Side.Front) base.ShakeCard(card, playSound);
    }
}
