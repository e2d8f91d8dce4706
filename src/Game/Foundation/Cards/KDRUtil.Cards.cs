namespace Game.Foundation;

public static partial class KDRUtil
{
    public static KDRCard.Suit GetRandomCardSuit() => (KDRCard.Suit)Stage.Current.Random.Next(1, 5);

    /// <summary>Both ends can come.</summary>
    public static KDRCard.Rank GetRandomCardRank(int argMin, int argMax) =>
        (KDRCard.Rank)Stage.Current.Random.Next(argMin, argMax + 1);

    public static T GetRandomEnumValue<T>() where T : struct, Enum => Enum.GetValues<T>().SelectRandom(Stage.Current.Random);

    /// <summary>1 for the ace of spades to 52 for the king of hearts.</summary>
    public static int MapRankSuitToNumber(KDRCard.Rank rank, KDRCard.Suit suit) => (int)rank + 13 * ((int)suit - 1);
}
