namespace Game.Spider;

/// <summary>A column. A run of one suit can be picked up, and goes onto any card one rank higher or onto an empty column.</summary>
public sealed partial class SpiderTableauCardStack : KDRCardStack, IPile
{
    public SpiderTableauCardStack() => type = StackType.TABLEAU;

    /// <summary>The first card of the run at the top.</summary>
    public int cardGroupStart { get; private set; }

    public void SetCardGroupStartIndex(int index) => cardGroupStart = index;

    public KDRCard.Side GetSideForCardIndex(int index) => this[index]?.sideShown ?? KDRCard.Side.Back;

    /// <summary>The lowest one that lies face up.</summary>
    public KDRCard? GetBottomMostMovableCard() => cards.Find(static card => card.sideShown == KDRCard.Side.Front);

    /// <summary>A group goes with its lowest card: whoever takes that one takes all.</summary>
    public override bool CanAdd(KDRTouchCardGroup group) => group.GetBottomCard() is { } lowest && CanAdd(lowest);

    public override bool CanRemove(KDRTouchCardGroup group) => CanRemove(group.GetBottomCard());

    public override bool CanAdd(KDRCard card) =>
        GetTopCard() is not { } top || card.myStack != this && top.rank == card.rank + 1;

    public override bool CanRemove(KDRCard? card)
    {
        if (card?.myStack != this || card.sideShown == KDRCard.Side.Back) return false;
        for (int i = GetCardIndex(card) + 1; i < cards.Count; i++)
            if (cards[i].suit != card.suit || cards[i].rank != cards[i - 1].rank - 1) return false;
        return true;
    }

    int IPile.Count => cards.Count;

    Vector2? IPile.FindGrip(int count) => CardGrip.Find(this, count);
}
