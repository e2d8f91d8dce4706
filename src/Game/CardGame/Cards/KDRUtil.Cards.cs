/*
 * Draws random suits, colours and ranks, and turns cards into numbers and back. The draws either
 * cast a random number straight to an enum or pick from a short list, so they rest on the enums'
 * values: suits run from 1 to 4 and ranks from 1 to 13. The mapping to numbers needs the same
 * values, and its two directions have to stay inverse to each other.
 */
namespace Game.Foundation;

public static partial class KDRUtil
{
    public static KDRCard.Suit GetRandomCardSuit() => (KDRCard.Suit)Stage.Current.Random.Next(1, 5);

    public static List<KDRCard.Suit> GetValidCardSuits() => [KDRCard.Suit.Clubs, KDRCard.Suit.Diamonds, KDRCard.Suit.Hearts, KDRCard.Suit.Spades];

    /// <summary>All four, shuffled.</summary>
    public static List<KDRCard.Suit> GetRandomizedCardSuit()
    {
        List<KDRCard.Suit> suits = GetValidCardSuits();
        suits.Shuffle();
        return suits;
    }

    /// <summary>
    /// A colour other than red or black leaves the choice open to all four suits.
    /// </summary>
    public static KDRCard.Suit GetRandomCardSuitByColor(KDRCard.SuitColor color) => color switch
    {
        KDRCard.SuitColor.Red => new[] { KDRCard.Suit.Diamonds, KDRCard.Suit.Hearts }.SelectRandom(),
        KDRCard.SuitColor.Black => new[] { KDRCard.Suit.Spades, KDRCard.Suit.Clubs }.SelectRandom(),
        _ => GetRandomCardSuit(),
    };

    public static KDRCard.SuitColor GetRandomCardSuitColor() => (KDRCard.SuitColor)Stage.Current.Random.Next(1, 3);

    /// <summary>Both ends can come.</summary>
    public static KDRCard.Rank GetRandomCardRank(int min, int max) =>
        (KDRCard.Rank)Stage.Current.Random.Next(min, max + 1);

    public static T GetRandomEnumValue<T>() where T : struct, Enum => Enum.GetValues<T>().SelectRandom(Stage.Current.Random);

    /// <summary>1 for the ace of spades to 52 for the king of hearts.</summary>
    public static int MapRankSuitToNumber(KDRCard.Rank rank, KDRCard.Suit suit) => (int)rank + 13 * ((int)suit - 1);

    public static int MapCardToNumber(KDRCard? card) => card is null ? -1 : MapRankSuitToNumber(card.rank, card.suit);

    /// <summary>
    /// Rounding up keeps a king in its own suit: 13 gives suit 1 and rank 13, while 14 gives suit 2
    /// and rank 1. Only 1 to 52 lead to a card; the -1 of a missing card would give suit 0.
    /// </summary>
    public static KDRTuple<KDRCard.Rank, KDRCard.Suit> GetRankSuitFromMappedNumber(int number)
    {
        int suit = (int)Math.Ceiling(number / 13.0);
        return new((KDRCard.Rank)(number - 13 * (suit - 1)), (KDRCard.Suit)suit);
    }
}
