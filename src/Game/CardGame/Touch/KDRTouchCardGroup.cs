namespace Game.CardGame;

/// <summary>The cards that travel together: the touched one and all above it.</summary>
public sealed class KDRTouchCardGroup
{
    private readonly List<Vector3> dragPositions = []; // from each card to the pointer

    public KDRTouchCardGroup(params IEnumerable<KDRCard> cards) => this.cards = [.. cards];

    /// <summary>The touched card first.</summary>
    public List<KDRCard> cards { get; }

    public KDRCardStack? sourceStack => GetBottomCard()?.myStack;

    public KDRCard? GetTopCard() => cards.LastOrDefault();

    public KDRCard? GetBottomCard() => cards.FirstOrDefault();

    /// <summary>The cards keep their distance to this point while they are dragged.</summary>
    public void SetDragPositions(Vector3 touchWorldPos)
    {
        dragPositions.Clear();
        foreach (KDRCard card in cards) dragPositions.Add(touchWorldPos - card.LocalPosition);
    }

    public void MoveDraggedCards(Vector3 currTouchWorldPos)
    {
        for (int i = 0; i < cards.Count; i++)
        {
            Vector3 place = currTouchWorldPos - dragPositions[i];
            cards[i].LocalPosition = place with { Z = cards[i].LocalPosition.Z };
        }
    }

    public Rect GetHitRect() => KDRCard.GetHitRect(cards);

    public override string ToString() => "KDRTouchCardGroup, cards = " + string.Join(' ', cards);
}
