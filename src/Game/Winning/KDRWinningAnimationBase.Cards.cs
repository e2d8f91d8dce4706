namespace Game.Winning;

// What animations do with all their cards at once.
public abstract partial class KDRWinningAnimationBase
{
    /// <summary>What cards form lies behind the piles from which others are still to come.</summary>
    protected const float BehindPiles = 150;

    private const float FarthestDepth = 50, DepthStep = 0.1f;

    /// <summary>Turns the order of <see cref="SortCardsByRank"/> round.</summary>
    public bool sortCardsAceToKing { get; set; }

    /// <summary>At first those of the game, in the deck's order: Spiderette leaves half of the deck aside.</summary>
    protected List<KDRCard> cards { get; private set; } = [];

    protected void UseCards(IEnumerable<KDRCard> chosen) => cards = [.. chosen];

    protected void FlipAllCardsToFront()
    {
        foreach (KDRCard card in cards) card.FlipToSideRotationOnly(KDRCard.Side.Front);
    }

    /// <summary>Cards that don't take part are always hidden. Only a preview may touch a game in progress.</summary>
    protected void SetAllCardsVisibility(bool visible, bool shadowVisible)
    {
        if (Logic.IsGameInProgress() && !isDisplayingPreview) return;
        deck.SetCardsVisiblity(false);
        foreach (KDRCard card in cards)
        {
            card.SetVisibility(visible, alsoSetShadowVisibility: false);
            card.SetShadowVisibility(shadowVisible);
        }
    }

    protected void ResetAllCardsRotation()
    {
        foreach (KDRCard card in cards)
        {
            card.SetNormalRotationZ(0);
            card.ResetRotation();
        }
    }

    protected void ResetAllCardsScaleToNormal()
    {
        foreach (KDRCard card in cards) card.ResetScaleToNormal();
    }

    /// <param name="share">Of the way from the table's size to this animation's.</param>
    protected void ResizeCards(float share)
    {
        float size = float.Lerp(1, cardScale, share);
        foreach (KDRCard card in cards) card.LocalScale = card.GetNormalScale() * new Vector3(size, size, 1);
    }

    /// <param name="ascending">Each card lies in front of the one before it; else behind.</param>
    protected void ReorderZValues(bool ascending)
    {
        for (int i = 0; i < cards.Count; i++)
        {
            KDRCard card = cards[ascending ? i : cards.Count - 1 - i];
            card.LocalPosition = card.LocalPosition with { Z = GetDepth(i) };
        }
    }

    protected static float GetDepth(int order) => FarthestDepth - DepthStep * order;

    /// <summary>Kings first; within a rank suit by suit.</summary>
    protected void SortCardsByRank()
    {
        UseCards(cards.OrderByDescending(card => card.rank).ThenBy(card => card.suit));
        if (sortCardsAceToKing) cards.Reverse();
    }

    /// <summary>Hearts first, spades last; each suit from its aces on.</summary>
    protected void SortCardsBySuit() => UseCards(cards.OrderByDescending(card => card.suit).ThenBy(card => card.rank));

    /// <summary>Takes back all that an animation may have done to a card, but for its place.</summary>
    private void ReturnCards()
    {
        foreach (KDRCard card in deck.myCards)
        {
            card.SetParent(deck);
            card.Layer = deck.Layer;
            card.ResetRotation();
            card.ResetScaleToNormal();
            card.SetVertexColor(Color.White);
        }
        deck.ReorderCardsInHierarchy();
    }
}
