namespace Game.CardGame;

// What players read about cards. Suits come as small pictures inside a text.
public partial class KDRCard
{
    private const string Red = "#FF0016";
    private const string Black = "#050606";

    private static readonly string[] CardTexts = ["", "A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

    private static readonly LocKey.KDR[] RankKeys =
    [
        LocKey.KDR.INVALID_KEY, LocKey.KDR.ACE, LocKey.KDR.RANK_2, LocKey.KDR.RANK_3, LocKey.KDR.RANK_4, LocKey.KDR.RANK_5,
        LocKey.KDR.RANK_6, LocKey.KDR.RANK_7, LocKey.KDR.RANK_8, LocKey.KDR.RANK_9, LocKey.KDR.RANK_10,
        LocKey.KDR.JACK, LocKey.KDR.QUEEN, LocKey.KDR.KING,
    ];

    private static readonly LocKey.KDR[] SuitKeys =
    [
        LocKey.KDR.INVALID_KEY,
        LocKey.KDR.CARD_SUIT_SPADES, LocKey.KDR.CARD_SUIT_DIAMONDS, LocKey.KDR.CARD_SUIT_CLUBS, LocKey.KDR.CARD_SUIT_HEARTS,
    ];

    public static string GetCardRankName(Rank rank) => KDRLocalization.GetTranslatedValue(RankKeys.GetIndexOrDefault((int)rank));

    public static string GetCardSuitName(Suit suit) => KDRLocalization.GetTranslatedValue(SuitKeys.GetIndexOrDefault((int)suit));

    /// <summary>As it stands on the card: "A", "10", "K".</summary>
    public static string GetCardRankCardText(Rank rank) => CardTexts.GetIndexOrDefault((int)rank) ?? "";

    /// <summary>Rank and suit, in the suit's colour or in that of the text around.</summary>
    public static string FormatCardToTMPLabel(Suit suit, Rank rank, bool colorize) => colorize
        ? $"<color={ColorOf(suit)}>{GetCardRankCardText(rank)}<sprite name=\"{suit}\" color={ColorOf(suit)}></color>"
        : $"{GetCardRankCardText(rank)}<sprite name=\"{suit}\">";

    public static string FormatSuitToTMPLabel(Suit suit) => $"<sprite name=\"{suit}\" color={ColorOf(suit)}>";

    private static string ColorOf(Suit suit) => suit is Suit.Diamonds or Suit.Hearts ? Red : Black;
}
