namespace Game.CardGame;

/// <summary>A card on the table: what it is, which side it shows, and the stack it lies in.</summary>
public partial class KDRCard : MeshNode, IComparable<KDRCard>
{
    public const string TAG = "Card";

    public static readonly Rank[] allRanks =
    [
        Rank.Ace, Rank.Two, Rank.Three, Rank.Four, Rank.Five, Rank.Six, Rank.Seven,
        Rank.Eight, Rank.Nine, Rank.Ten, Rank.Jack, Rank.Queen, Rank.King,
    ];

    public static readonly Suit[] allSuits = [Suit.Spades, Suit.Diamonds, Suit.Clubs, Suit.Hearts];

    public static readonly Suit[] blackSuits = [Suit.Spades, Suit.Clubs], redSuits = [Suit.Diamonds, Suit.Hearts];

    public enum Side { Front, Back }

    /// <summary>The numbers are stored in saved games and deals.</summary>
    public enum Suit { None, Spades, Diamonds, Clubs, Hearts, Total }

    /// <summary>The numbers are stored in saved games and deals.</summary>
    public enum Rank { None, Ace, Two, Three, Four, Five, Six, Seven, Eight, Nine, Ten, Jack, Queen, King, Total }

    public enum SuitColor { None, Black, Red, Total }

    /// <summary>Null while the card lies in no stack.</summary>
    public KDRCardStack? myStack { get; internal set; }

    /// <summary>The next card that is seen above this one in its pile.</summary>
    public virtual KDRCard? CardOnTop => myStack?.GetCardOn(this);

    public Suit suit { get; private set; }

    public Rank rank { get; private set; }

    public Side sideShown { get; private set; }

    public SuitColor suitColor => suit switch
    {
        Suit.Spades or Suit.Clubs => SuitColor.Black,
        Suit.Diamonds or Suit.Hearts => SuitColor.Red,
        _ => SuitColor.None,
    };

    public static SuitColor GetStandardColorForSuit(Suit suit) => redSuits.Contains(suit) ? SuitColor.Red : SuitColor.Black;

    /// <summary>Makes the target look like the source, wherever it lies.</summary>
    public static void CopyCard(KDRCard source, KDRCard target, bool makeMaterialCopies)
    {
        target.SetRankAndSuit(source.rank, source.suit);
        (target.normalScale, target.LocalScale) = (source.normalScale, source.LocalScale);
        KDRMeshComponents.CopyMeshComponents(source, target, makeMaterialCopies);
        (target.shadow.Mesh, target.shadow.Material) = (source.shadow.Mesh, source.shadow.Material);
        target.FlipToSide(source.sideShown, animate: false);
    }

    public void Init(Rank rank, Suit suit)
    {
        Tag = TAG;
        SetRankAndSuit(rank, suit);
        sideShown = Side.Front;
    }

    public void SetRankAndSuit(Rank rank, Suit suit)
    {
        this.rank = rank;
        this.suit = suit;
    }

    public bool Equals(Rank rank, Suit suit) => this.rank == rank && this.suit == suit;

    /// <summary>Suit by suit, Ace to King.</summary>
    public int CompareTo(KDRCard? other) =>
        other is null ? 1 : (suit - other.suit) * (int)Rank.Total + (rank - other.rank);

    public override string ToString() => $"[KDRCard: rank={rank}, suit={suit}]";
}
