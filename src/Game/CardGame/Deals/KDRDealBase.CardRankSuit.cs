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
            bool hasRank = rank is > KDRCard.Rank.None and < KDRCard.Rank.Total;
            if (!hasRank || suit is not (> KDRCard.Suit.None and < KDRCard.Suit.Total))
                KDRLogger.LogError($"Attempting to encoded a CardRankSuit without valid suit and/or rank. Rank= {rank}, Suit= {suit}");
            return $"{(hasRank ? EncodedRanks[(int)rank - 1] : '1')}{(int)suit}";
        }

        public override string ToString() => $"Rank: {rank}, Suit: {suit}";
    }
}
