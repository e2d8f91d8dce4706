namespace Game.CardGame;

/// <summary>A pile of cards on the table. It says what may be put on it or taken from it and where its cards lie;
/// the cards themselves belong to the deck.</summary>
public partial class KDRCardStack : Node
{
    protected const float CARDS_Z_ORDER_OFFSET = 0.1f;
    private const float BackgroundZ = 299; // behind all cards

    public enum StackType { DEFAULT, TABLEAU, WASTE, STOCK, FOUNDATION, PASSING, HAND, TRICK, COLLECTED, WILDCARD, EXTRA_CARDS }

    public StackType type { get; protected init; }

    /// <summary>The bottom card first.</summary>
    public List<KDRCard> cards { get; } = [];

    /// <summary>The place in the table's array of all stacks; moves and saved games name stacks by it.</summary>
    public int stackIndex { get; set; }

    public KDRCard? this[int index] => index >= 0 && index < cards.Count ? cards[index] : null;

    /// <summary>The picture of an empty place; null for stacks that show none.</summary>
    public KDRCardStackBackground? background { get; private set; }

    /// <summary>So many cards at the top are drawn.</summary>
    protected virtual int MaxCardShadowStackCount => int.MaxValue;

    /// <summary>Off for piles whose cards somebody else shows and hides.</summary>
    protected virtual bool ControlCardVisibility => true;

    public bool IsEmpty() => cards.Count == 0;

    public KDRCard? GetTopCard() => this[cards.Count - 1];

    public KDRCard? GetBottomCard() => this[0];

    public int GetCardIndex(KDRCard card) => cards.IndexOf(card);

    /// <summary>The next higher card that is seen.</summary>
    public KDRCard? GetCardOn(KDRCard card)
    {
        for (int i = GetCardIndex(card) + 1; i < cards.Count; i++)
            if (cards[i].Shown) return cards[i];
        return null;
    }

    public Vector3 GetPositionForCard(KDRCard card) => GetPositionForCardIndex(GetCardIndex(card));

    /// <summary>In the table's space; higher cards lie nearer to the viewer.</summary>
    public virtual Vector3 GetPositionForCardIndex(int index) =>
        LocalPosition - new Vector3(0, 0, CARDS_Z_ORDER_OFFSET * Math.Max(0, index));

    /// <summary>The area in which the stack can be touched. An empty stack has none.</summary>
    public virtual Rect GetHitRect() => KDRCard.GetHitRect(cards);

    /// <summary>Shows a picture where no card lies; none without a name.</summary>
    public void SetBackground(KDRCardLoader loader, string spriteName)
    {
        background ??= Add(new KDRCardStackBackground());
        background.Shown = spriteName.Length > 0;
        if (background.Shown) loader.SetQuadImage(background, KDRCard.Side.Front, spriteName);
        background.LocalPosition = new(0, 0, BackgroundZ - LocalPosition.Z);
    }

    /// <summary>Shows the cards that the pile's rule lets see, and hides the others.</summary>
    public virtual void SetMaxCardsVisible()
    {
        if (!ControlCardVisibility) return;
        for (int i = 0; i < cards.Count; i++) cards[i].SetVisibility(cards.Count - i <= MaxCardShadowStackCount, alsoSetShadowVisibility: true);
    }

    public override string ToString()
    {
        var text = new System.Text.StringBuilder($"[KDRCardStack: type={type}, stackIndex={stackIndex}, count={cards.Count}]");
        for (int i = 0; i < cards.Count; i++) text.Append($"\n  {i}: {cards[i]}");
        return text.ToString();
    }
}
