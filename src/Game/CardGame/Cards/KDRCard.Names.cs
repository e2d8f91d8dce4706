namespace Game.CardGame;

// What players read about cards. Suits come as small pictures inside a text.
public partial class KDRCard
{
    private const string Red = "#FF0016";
    private const string Black = "#050606";

    private static readonly LocKey.KDR[] RankKeys =
    [
        LocKey.KDR.INVALID_KEY, LocKey.KDR.ACE, LocKey.KDR.RANK_2, LocKey.KDR.RANK_3, LocKey.KDR.RANK_4, LocKey.KDR.RANK_5,
        LocKey.KDR.RANK_6, LocKey.KDR.RANK_7, LocKey.KDR.RANK_8, LocKey.KDR.RANK_9, LocKey.KDR.RANK_10,
        LocKey.KDR.JACK, LocKey.KDR.QUEEN, LocKey.KDR.KING,
    ];

    public static string GetCardRankName(Rank rank) => KDRLocalization.GetTranslatedValue(RankKeys.GetIndexOrDefault((int)rank));

    public static string FormatSuitToTMPLabel(Suit suit) =>
        $"<sprite name=\"{suit}\" color={(suit is Suit.Diamonds or Suit.Hearts ? Red : Black)}>";
}
