namespace Game.CardGame;

// Which cards lie under the pointer.
public abstract partial class KDRTouchInputManager
{
    private readonly List<KDRCard> cardsHitByTouch = [];

    /// <summary>The card that a touch on these cards means; null when none can be touched.</summary>
    protected virtual KDRCard? GetCardHit(List<KDRCard> cardsFrontFirst) => cardsFrontFirst[0];

    /// <summary>A touch just beside a card counts for it, but never one on the picture of another card.</summary>
    protected virtual KDRCard? GetCardHitByTouch(Vector2 worldPoint)
    {
        List<KDRCard> hit = GetAllCardsHit(worldPoint, enlargement: 1);
        if (hit.Count == 0) hit = GetAllCardsHit(worldPoint, KDRCardLoader.colliderScaleFactor);
        return hit.Count == 0 ? null : GetCardHit(hit);
    }

    /// <summary>The nearest one first. The list is valid until the next call.</summary>
    protected virtual List<KDRCard> GetAllCardsHit(Vector2 worldPoint, float enlargement)
    {
        cardsHitByTouch.Clear();
        foreach (KDRCard card in playfield.deck.myCards)
            if (card.IsTouchable() && card.Contains(worldPoint, enlargement)) cardsHitByTouch.Add(card);
        cardsHitByTouch.Sort(static (one, other) => one.WorldPosition.Z.CompareTo(other.WorldPosition.Z));
        return cardsHitByTouch;
    }

    /// <summary>The card and all that lie on it; of a waste pile only the top card.</summary>
    protected virtual void AddValidCardsToCardGroup(KDRTouchCardGroup group, KDRCard card, KDRCardStack stack) =>
        group.cards.AddRange(stack.type == KDRCardStack.StackType.WASTE ? stack.cards[^1..] : stack.cards[stack.GetCardIndex(card)..]);

    private KDRTouchCardGroup? CreateCardGroupForCardTouched(KDRCard? card)
    {
        if (card?.myStack is not { } stack) return null;
        var group = new KDRTouchCardGroup();
        AddValidCardsToCardGroup(group, card, stack);
        return group.cards.Count > 0 ? group : null;
    }
}
