namespace Game.CardGame;

// What comes and goes. Nothing here moves a picture, and who adds a card has taken it off its old stack before.
public partial class KDRCardStack
{
    /// <summary>Null when there was no card.</summary>
    public static KDRCard? TransferTopCardAlways(KDRCardStack from, KDRCardStack to)
    {
        if (from.GetTopCard() is not { } card) return null;
        from.RemoveAlways(card, handleCardVisibility: true);
        to.AddAlways(card, handleCardVisibility: true);
        return card;
    }

    /// <summary>One by one, so they arrive in reverse order.</summary>
    public static void TransferAllCardsAlways(KDRCardStack from, KDRCardStack to)
    {
        for (int left = from.cards.Count; left > 0; left--) TransferTopCardAlways(from, to);
    }

    public virtual bool CanAdd(KDRCard card) => card.myStack != this;

    public virtual bool CanAdd(KDRTouchCardGroup group) => !group.cards.Exists(cards.Contains);

    public virtual bool CanRemove(KDRCard? card) => card?.myStack == this;

    public virtual bool CanRemove(KDRTouchCardGroup group) => group.cards.TrueForAll(cards.Contains);

    public virtual bool AddIfValid(KDRCard card) => CanAdd(card) && AddAlways(card, handleCardVisibility: true);

    public virtual bool AddIfValid(KDRTouchCardGroup group) => CanAdd(group) && AddAlways(group);

    public virtual bool RemoveIfValid(KDRCard card) => CanRemove(card) && RemoveAlways(card, handleCardVisibility: true);

    public virtual bool RemoveIfValid(KDRTouchCardGroup group) => CanRemove(group) && RemoveAlways(group);

    /// <summary>Puts a card on top without asking the rules.</summary>
    public virtual bool AddAlways(KDRCard? card, bool handleCardVisibility)
    {
        if (card is null || card.myStack == this) return false;
        cards.Add(card);
        card.myStack = this;
        HandleCardAdded(card);
        if (handleCardVisibility) SetMaxCardsVisible();
        return true;
    }

    /// <summary>Adds all that it can; true when that was every card.</summary>
    public virtual bool AddAlways(KDRTouchCardGroup group)
    {
        bool isWhole = true;
        foreach (KDRCard card in group.cards) isWhole &= AddAlways(card, handleCardVisibility: true);
        return isWhole;
    }

    public virtual bool RemoveAlways(KDRCard? card, bool handleCardVisibility)
    {
        if (card is null) return false;
        bool wasHere = cards.Remove(card);
        if (card.myStack == this) card.myStack = null;
        HandleCardRemoved(card);
        if (handleCardVisibility) SetMaxCardsVisible();
        return wasHere;
    }

    public virtual bool RemoveAlways(KDRTouchCardGroup group)
    {
        bool isWhole = true;
        foreach (KDRCard card in group.cards) isWhole &= RemoveAlways(card, handleCardVisibility: true);
        return isWhole;
    }

    public virtual void RemoveAllCards()
    {
        while (GetTopCard() is { } top) RemoveAlways(top, handleCardVisibility: true);
    }

    protected virtual void HandleCardAdded(KDRCard card) { }

    protected virtual void HandleCardRemoved(KDRCard card) { }
}
