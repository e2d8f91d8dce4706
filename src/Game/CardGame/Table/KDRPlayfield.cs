namespace Game.CardGame;

/// <summary>The table: its stacks and the deck whose cards lie in them. Cards and stacks stand in one space.</summary>
public abstract partial class KDRPlayfield : Node
{
    protected KDRPlayfield() => deck = Add(new KDRDeck());

    public KDRDeck deck { get; }

    /// <summary>Every stack of the current layout by its index; empty before a layout is chosen.</summary>
    public KDRCardStack[] allStacks { get; protected set; } = [];

    /// <summary>-1 before a layout is chosen.</summary>
    public int currLayoutId { get; private set; } = -1;

    public KDRCardStack? GetCardStackAtIndex(int index) => allStacks.GetIndexOrDefault(index);

    /// <summary>Builds the stacks of another layout; the cards stay with the deck.</summary>
    public void ChangeLayout(int layoutId)
    {
        if (layoutId == currLayoutId) return;
        currLayoutId = layoutId;
        DestroyAllStacks();
        CreateStacksBasedOnLayout();
    }

    public void ClearAllStacks()
    {
        foreach (KDRCardStack stack in allStacks) stack.RemoveAllCards();
        SetCardVisibility(false);
    }

    public void SetCardVisibility(bool show) => deck.SetCardsVisiblity(show);

    /// <summary>Puts every card at its place without animation.</summary>
    public abstract void PositionAllCards();

    /// <summary>Lays a deal's cards into the stacks.</summary>
    public abstract void AddDealCardsToStacks(KDRDealBase deal);

    /// <summary>Fills <see cref="allStacks"/> for <see cref="currLayoutId"/>.</summary>
    protected abstract void CreateStacksBasedOnLayout();

    private void DestroyAllStacks()
    {
        ClearAllStacks();
        foreach (KDRCardStack stack in allStacks) stack.Destroy();
        allStacks = [];
    }
}
