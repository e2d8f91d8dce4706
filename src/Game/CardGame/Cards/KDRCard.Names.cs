/*
 * Turns ranks and suits into translated names, short printed texts and rich text labels with suit
 * sprites. Names go from the enum number through a key table to the localization, while labels
 * join the printed rank with a sprite tag. The range checks at the end guard the table lookups,
 * and values outside them give an invalid key, an empty text or a plain number.
 */
namespace Game.CardGame;

// What players read about cards. Suits come as small pictures inside a text.
public partial class KDRCard
{
    /// <summary>
    /// Indexed by the number of the rank, so the order must follow the enum; entry 0 takes the
    /// place of None.
    /// </summary>
    private static readonly LocKey.KDR[] RankKeys =
    [
        LocKey.KDR.INVALID_KEY, LocKey.KDR.ACE, LocKey.KDR.RANK_2, LocKey.KDR.RANK_3, LocKey.KDR.RANK_4, LocKey.KDR.RANK_5,
        LocKey.KDR.RANK_6, LocKey.KDR.RANK_7, LocKey.KDR.RANK_8, LocKey.KDR.RANK_9, LocKey.KDR.RANK_10,
        LocKey.KDR.JACK, LocKey.KDR.QUEEN, LocKey.KDR.KING,
    ];

    /// <summary>
    /// Indexed like the ranks: spades 1, diamonds 2, clubs 3, hearts 4.
    /// </summary>
    private static readonly LocKey.KDR[] SuitKeys =
    [
        LocKey.KDR.INVALID_KEY,
        LocKey.KDR.CARD_SUIT_SPADES, LocKey.KDR.CARD_SUIT_DIAMONDS, LocKey.KDR.CARD_SUIT_CLUBS, LocKey.KDR.CARD_SUIT_HEARTS,
    ];

    public static LocKey.KDR GetLocKeyForCardRank(Rank rank) => IsValid(rank) ? RankKeys[(int)rank] : LocKey.KDR.INVALID_KEY;

    public static LocKey.KDR GetLocKeyForCardSuit(Suit suit) => IsValid(suit) ? SuitKeys[(int)suit] : LocKey.KDR.INVALID_KEY;

    /// <summary>
    /// An invalid rank is logged and comes back as its number, so Rank.Total reads "14".
    /// </summary>
    public static string GetCardRankName(Rank rank)
    {
        if (IsValid(rank)) return KDRLocalization.GetTranslatedValue(GetLocKeyForCardRank(rank));
        KDRLogger.LogWarning("Unable to convert card rank to localized key: " + rank);
        return ((int)rank).ToString();
    }

    public static string GetCardSuitName(Suit suit) => IsValid(suit) ? KDRLocalization.GetTranslatedValue(GetLocKeyForCardSuit(suit)) : "";

    /// <summary>As it is printed on the card.</summary>
    public static string GetCardRankCardText(Rank rank) => rank switch
    {
        Rank.Ace or Rank.Jack or Rank.Queen or Rank.King => rank.ToString()[..1],
        _ => IsValid(rank) ? ((int)rank).ToString() : "",
    };

    public static string GetCardSuitTMPSpriteName(Suit suit) => IsValid(suit) ? suit.ToString() : "";

    /// <summary>
    /// Whatever isn't Red gets the dark colour, SuitColor.None included.
    /// </summary>
    public static string GetCardSuitColorTMPColor(SuitColor color) => color == SuitColor.Red ? "#FF0016" : "#050606";

    /// <param name="colorize">In the suit's colour instead of the text's.</param>
    public static string FormatCardToTMPLabel(Suit suit, Rank rank, bool colorize) => colorize
        ? $"<color={ColorText(suit)}>{GetCardRankCardText(rank)}{FormatSuitToTMPLabel(suit)}</color>"
        : $"{GetCardRankCardText(rank)}<sprite name=\"{SuitSigns.NameOf(suit)}\">";

    public static string FormatSuitToTMPLabel(Suit suit) => $"<sprite name=\"{SuitSigns.NameOf(suit)}\" color={ColorText(suit)}>";

    /// <summary>With a white edge, for dark grounds.</summary>
    public static string FormatSuitToOutlinedTMPLabel(Suit suit) => $"<sprite=\"{SuitSigns.Outlined}\" name=\"{SuitSigns.NameOf(suit)}\">";

    public static string FormatSuitToGoldTMPLabel(Suit suit) => $"<sprite=\"{SuitSigns.Gold}\" name=\"{SuitSigns.NameOf(suit)}\">";

    public string FormatToTMPLabel(bool colorize) => FormatCardToTMPLabel(suit, rank, colorize);

    /// <summary>"10H" is the ten of hearts.</summary>
    public string ToSimpleString() => GetCardRankCardText(rank) + (IsValid(suit) ? suit.ToString()[..1] : "");

    private static string ColorText(Suit suit) => GetCardSuitColorTMPColor(GetStandardColorForSuit(suit));

    /// <summary>
    /// None is 0 and Total is 14, one past the last entry of RankKeys, so both must stay out.
    /// </summary>
    private static bool IsValid(Rank rank) => rank is >= Rank.Ace and <= Rank.King;

    private static bool IsValid(Suit suit) => suit is >= Suit.Spades and <= Suit.Hearts;
}
