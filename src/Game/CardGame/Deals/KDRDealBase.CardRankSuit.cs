namespace Game.CardGame;

public abstract partial class KDRDealBase
{
    /// <summary>One card of a deal's order. As text it is a rank character and a suit digit: "11" is the Ace of Spades.</summary>
    public readonly record struct CardRankSuit(KDRCard.Rank rank, KDRCard.Suit suit)
    {
        private const string EncodedRanks = "123456789TJQK";

        public CardRankSuit(char rank, char suit) : this(GetRankForEncodedCharacter(rank), GetSuitForEncodedCharacter(suit)) { }

        /// <summary>Ranks from Ace; "A" also stands for the Ace. Anything else is no rank.</summary>
        public static KDRCard.Rank GetRankForEncodedCharacter(char character) =>
            character == 'A' ? KDRCard.Rank.Ace : (KDRCard.Rank)(EncodedRanks.IndexOf(character) + 1);

        public static KDRCard.Suit GetSuitForEncodedCharacter(char character) =>
            char.IsAsciiDigit(character) ? (KDRCard.Suit)(character - '0') : KDRCard.Suit.None;

        public string ToEncodedString()
        {
            bool isCard = rank is > KDRCard.Rank.None and < KDRCard.Rank.Total && suit is > KDRCard.Suit.None and < KDRCard.Suit.Total;
            if (!isCard)
                KDRLogger.LogError($"Attempting to encoded a CardRankSuit without valid suit and/or rank. Rank= {rank}, Suit= {suit}");
            char rankCharacter = rank is > KDRCard.Rank.None and < KDRCard.Rank.Total ? EncodedRanks[(int)rank - 1] : '1';
            return $"{rankCharacter}{(int)suit}";
        }

        public override string ToString() => $"Rank: {rank}, Suit: {suit}";
    }
}
