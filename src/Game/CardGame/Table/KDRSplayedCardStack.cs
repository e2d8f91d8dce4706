namespace Game.CardGame;

/// <summary>A pile that is fanned out sideways: its top card lies at its own place, each lower one further to the left.</summary>
public abstract class KDRSplayedCardStack : KDRCardStack
{
    /// <summary>Between neighbouring cards.</summary>
    public float cardXOffset { get; set; }

    public abstract KDRCard.Side GetSideForCardIndex(int index);

    public KDRCard.Side GetSideForCard(KDRCard card) => GetSideForCardIndex(GetCardIndex(card));

    public override Vector3 GetPositionForCardIndex(int index) =>
        index < 0 ? LocalPosition : base.GetPositionForCardIndex(index) - new Vector3(cardXOffset * (cards.Count - 1 - index), 0, 0);
}
